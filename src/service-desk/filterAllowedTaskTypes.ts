import { caseTaskTypeOptions, highLevelTaskTypeOptions } from '#/cases/taskTypeOptions';

type Translate = Parameters<typeof caseTaskTypeOptions>[0];

/** The types that a department allows, to choose from: those of subtasks, or those of cases that stand alone. */
export function filterAllowedTaskTypes(
  allowed: readonly string[] | undefined,
  isSubtask: boolean,
  formatMessage: Translate,
) {
  const options = (isSubtask ? highLevelTaskTypeOptions : caseTaskTypeOptions)(formatMessage);
  return options.filter(({ value }) => allowed?.includes(value));
}
