/** The form of a schedule's editor: of its id, "new", or for a copy the id of its original. */
export function genScheduleFormName(scheduleKey: number | string): string {
  return `ScheduleActivityForm_${scheduleKey}`;
}
