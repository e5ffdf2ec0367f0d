import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { findOrCreateInterval } from '../findOrCreateInterval';
import type { AlreadyThere } from '../placementCommands';
import {
  OFFBOARDING,
  type ActivityTemplate,
  type ScheduledTemplateEntry,
  type ScheduleTemplateLink,
} from '../records';

interface Placement {
  readonly template: ActivityTemplate;
  /** The distance to the last day: -3 lies three days before it. */
  readonly days: number;
  /** Absent for a copy that isn't stored: then nothing of this is, either. */
  readonly scheduleID?: number;
  /** All activities of the schedule. */
  readonly entries: readonly ScheduledTemplateEntry[];
}

/** What happens on which day around somebody's last one. Each gives the activity at its new place. */
export const offboardingPlacementThunks = {
  createActivityInterval: (
    placement: Placement,
  ): Command<Promise<ScheduledTemplateEntry | AlreadyThere>> => place(placement),

  updateActivityInterval: (
    placement: Placement & { readonly moved: ScheduledTemplateEntry },
  ): Command<Promise<ScheduledTemplateEntry | AlreadyThere>> => place(placement, placement.moved),

  /** People hear of a failure from the client. */
  deleteScheduleToTemplate:
    ({ scheduleToTemplate: link }: ScheduledTemplateEntry): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      await APIcall.del({ url: link.url ?? genLinkPath(link), token: true });
    },
};

function place(
  { template, days, scheduleID, entries }: Placement,
  moved?: ScheduledTemplateEntry,
): Command<Promise<ScheduledTemplateEntry | AlreadyThere>> {
  return async (dispatch, _getState, { APIcall }) => {
    const interval = await dispatch(findOrCreateInterval(days));
    const isThere = entries.some(
      (entry) => entry.interval.id === interval.id && entry.template.id === template.id,
    );
    if (isThere) return { alreadyExist: true };
    const complete = (scheduleToTemplate: ScheduleTemplateLink) => ({
      interval,
      scheduleToTemplate,
      template,
      schedule_type: OFFBOARDING,
    });
    const link = { interval: interval.id, schedule: scheduleID ?? 'new', template: template.id };
    if (!scheduleID) return complete({ ...link, id: `new_${entries.length + 1}` });
    const call = { data: link, token: true, preventShowError: true };
    const answer = moved
      ? APIcall.patch<ScheduleTemplateLink>({ ...call, url: genLinkPath(moved.scheduleToTemplate) })
      : APIcall.post<ScheduleTemplateLink>({
          ...call,
          url: apiEndpoints.genPath('qvrTodo.scheduleToTemplate'),
        });
    return complete(readRecord(await answer));
  };
}

function genLinkPath({ id: scheduleToTemplatelID }: ScheduleTemplateLink): string {
  const path = 'qvrTodo.scheduleToTemplate.instance';
  return apiEndpoints.genPath(path, { scheduleToTemplatelID });
}
