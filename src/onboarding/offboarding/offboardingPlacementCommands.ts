import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { deleteRecord } from '#/backend/toasts/deleteRecord';
import type { Command } from '#/core/store/command';
import { creationThunks } from '../creationCommands';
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

  deleteScheduleToTemplate:
    ({ scheduleToTemplate: link }: ScheduledTemplateEntry): Command<Promise<void>> =>
    (dispatch) =>
      dispatch(deleteRecord(link.url ?? genLinkPath(link))),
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
    if (!moved) return complete(await dispatch(creationThunks.postPlacement(link)));
    const url = genLinkPath(moved.scheduleToTemplate);
    const call = { url, data: link, token: true, preventShowError: true };
    const answer = await forChanges(APIcall).patch<ScheduleTemplateLink>(call);
    return complete(await readChanged(APIcall, answer, { known: () => moved.scheduleToTemplate }));
  };
}

function genLinkPath({ id: scheduleToTemplatelID }: ScheduleTemplateLink): string {
  const path = 'qvrTodo.scheduleToTemplate.instance';
  return apiEndpoints.genPath(path, { scheduleToTemplatelID });
}
