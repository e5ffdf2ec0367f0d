import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient, ListAnswer } from '#/backend/http/httpTypes';
import { addCreated } from '#/backend/http/partlyCreated';
import { readRecord } from '#/backend/http/readRecord';
import { deleteRecord } from '#/backend/toasts/deleteRecord';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { formActions } from '#/core/forms/formActions';
import { getFormValues } from '#/core/forms/formSelectors';
import type { Command } from '#/core/store/command';
import { creationThunks } from '../creationCommands';
import type { ListPage } from '../performanceCommands';
import { placementThunks } from '../placementCommands';
import { postScheduleStatus } from '../postScheduleStatus';
import { escapeTerm } from '../progressRequests';
import {
  OFFBOARDING,
  SCHEDULE_STATUSES,
  type RecipientGroup,
  type ScheduledTemplateEntry,
  type ScheduleTemplateLink,
} from '../records';
import {
  genOffboardingFormName,
  GROUPS_FIELD,
  mergeChanges,
  writeSchedule,
  type OffboardingSchedule,
  type OffboardingScheduleFormValues,
} from './offboardingSchedule';

interface SchedulePage extends ListPage {
  readonly searchTerm?: string;
}

/** What is planned for people who leave. The pages keep what these commands bring. */
export const offboardingScheduleThunks = {
  loadOffboardingSchedules:
    ({
      limit = 24,
      offset,
      orderBy,
      searchTerm = '',
    }: SchedulePage): Command<Promise<ListAnswer<OffboardingSchedule>>> =>
    (_dispatch, _getState, { APIcall }) => {
      const term = searchTerm && `&name__IC=${escapeTerm(encodeURI(searchTerm))}`;
      return fetchList<OffboardingSchedule>(APIcall, {
        url: apiEndpoints.genPath('qvrTodo.schedule'),
        query: { qvr_filters: `schedule_type__EQ=${OFFBOARDING}${term}`, limit, offset, orderBy },
        token: true,
        preventShowError: true,
      });
    },

  loadSchedule:
    (scheduleID: number): Command<Promise<OffboardingSchedule>> =>
    (_dispatch, _getState, { APIcall }) =>
      readSchedule(APIcall, scheduleID),

  /** The activities of a schedule. */
  loadOneScheduleActivity:
    (scheduleID: number): Command<Promise<readonly ScheduledTemplateEntry[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      const links = await fetchWholeList<ScheduleTemplateLink>(APIcall, {
        url: apiEndpoints.genPath('qvrTodo.scheduleToTemplate'),
        query: { qvr_filters: `schedule__IN=${scheduleID}` },
        token: true,
        preventShowError: true,
      });
      if (links === 'dropped') return links;
      return Promise.all(
        links.map(async (link) => ({
          ...(await dispatch(placementThunks.loadScheduleTemplateInterval(link))),
          schedule_type: OFFBOARDING,
        })),
      );
    },

  /**
   * Stores the form of a schedule as a draft, then its groups, and gives its id: a new one for "new" and for a copy. Where a
   * group is refused, `readCreated` finds the id in the failure, and the other groups have their addresses in the form, so
   * that the next try doesn't add them again. What a colleague has changed meanwhile stays; with `keepsStatus`, a schedule
   * that was published meanwhile stays published.
   */
  saveDraft:
    (
      scheduleKey: number | 'new',
      isCopy = false,
      { keepsStatus = false } = {},
    ): Command<Promise<number>> =>
    async (dispatch, getState, { APIcall }) => {
      const { STATUS_DRAFT } = SCHEDULE_STATUSES;
      const form = genOffboardingFormName(scheduleKey, isCopy);
      const values = getFormValues(getState(), form) as unknown as OffboardingScheduleFormValues;
      if (scheduleKey === 'new' || isCopy) {
        const data = writeSchedule(values, STATUS_DRAFT);
        const originalID = isCopy ? Number(scheduleKey) : undefined;
        const { postSchedule } = creationThunks;
        return (await dispatch(postSchedule<OffboardingSchedule>(data, originalID))).id;
      }
      const before = getState().form[form]?.initialValues as unknown as typeof values;
      const newest = await readSchedule(forChanges(APIcall), scheduleKey);
      const status = (keepsStatus && newest.status) || STATUS_DRAFT;
      const data = writeSchedule(mergeChanges(values, before, newest), status);
      const url = apiEndpoints.genPath('qvrTodo.schedule.instance', { scheduleID: scheduleKey });
      await forChanges(APIcall).put({ url, data, token: true, preventShowError: true });
      const stored = before.departingEmployeeRecipients.groups;
      const groups: RecipientGroup[] = [];
      const failures: unknown[] = [];
      // One after the other: of two that are alike, sent at once, the client sends only one.
      for (const group of data.groups) {
        try {
          const isStored = group.url && stored.some((known) => areValuesEqual(known, group));
          const known = [...data.groups, ...groups];
          groups.push(isStored ? group : await dispatch(saveGroup(group, scheduleKey, known)));
        } catch (error) {
          groups.push(group);
          failures.push(error);
        }
      }
      // Whoever has left the page meanwhile gets no form back.
      if (getState().form[form]) dispatch(formActions.change(form, GROUPS_FIELD, groups));
      if (failures.length > 0) throw addCreated(failures[0], { id: scheduleKey });
      return scheduleKey;
    },

  updateScheduleStatus: postScheduleStatus,

  deleteScheduleActivity: (scheduleID: number) =>
    deleteRecord(apiEndpoints.genPath('qvrTodo.schedule.instance', { scheduleID })),
};

async function readSchedule(
  client: Pick<ApiClient, 'get'>,
  scheduleID: number,
): Promise<OffboardingSchedule> {
  const url = apiEndpoints.genPath('qvrTodo.schedule.instance', { scheduleID });
  return readRecord(
    await client.get<OffboardingSchedule>({ url, token: true, preventShowError: true }),
  );
}

/** Gives the group with its address, to which later changes go. */
function saveGroup(
  group: RecipientGroup,
  scheduleID: number,
  known: readonly RecipientGroup[],
): Command<Promise<RecipientGroup>> {
  return async (dispatch, _getState, { APIcall }) => {
    const { departments, include_remote, job_roles, locations, url } = group;
    const data = { departments, include_remote, job_roles, locations };
    if (url) {
      await forChanges(APIcall).put({ url, data, token: true, preventShowError: true });
      return group;
    }
    return { ...group, ...(await dispatch(creationThunks.postGroup(scheduleID, data, known))) };
  };
}
