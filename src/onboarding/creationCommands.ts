import { mapValues } from 'es-toolkit/object';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiCallOptions } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { Command } from '#/core/store/command';
import {
  OFFBOARDING,
  SCHEDULE_STATUSES,
  type ActivitySchedule,
  type ActivityTemplate,
  type RecipientGroup,
  type ScheduleTemplateLink,
} from './records';
import { toAudience } from './scheduleForm';

interface TemplateOptions extends Pick<ApiCallOptions, 'preventShowError'> {
  /** The template of which this is a copy: it has the same title. */
  readonly originalID?: number;
}

/**
 * What both halves of the console create, once each though the answer gets lost: people would get an activity twice that
 * stands twice in a schedule.
 */
export const creationThunks = {
  postTemplate:
    (
      data: { readonly title?: string; readonly activity_type?: unknown },
      { originalID, preventShowError = true }: TemplateOptions = {},
    ): Command<Promise<ActivityTemplate>> =>
    (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTodo.template');
      const common = { url, token: true, preventShowError };
      return createOnce({
        url,
        data,
        knownIds: [originalID],
        rewritten: ['intent'],
        create: async () =>
          readRecord(await forChanges(APIcall).post<ActivityTemplate>({ ...common, data })),
        find: async (isOurs) => {
          const kind = genKindFilter('activity_type', data.activity_type);
          const query = { qvr_filters: kind, limit: 24, order_by: '-sys_date_created' };
          const { results } = await fetchList<ActivityTemplate>(APIcall, { ...common, query });
          return results.find(isOurs);
        },
      });
    },

  /** With the id of the original, where it is a copy: the two may say the same. */
  postSchedule:
    <Schedule extends ActivitySchedule>(
      data: Omit<Schedule, 'id'>,
      originalID?: number,
    ): Command<Promise<Schedule>> =>
    (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTodo.schedule');
      const common = { url, token: true, preventShowError: true };
      return createOnce({
        url,
        data,
        knownIds: [originalID],
        create: async () =>
          readRecord(await forChanges(APIcall).post<Schedule>({ ...common, data })),
        find: async (isOurs) => {
          const query = { qvr_filters: genKindFilter('schedule_type', data.schedule_type) };
          const schedules = await fetchWholeList<Schedule>(APIcall, { ...common, query });
          if (schedules === 'dropped') return undefined;
          return schedules.find(
            (one) => isOurs(one) && one.status === SCHEDULE_STATUSES.STATUS_DRAFT,
          );
        },
      });
    },

  /** Adds a group to a schedule that is stored. `known` are those that it has already. */
  postGroup:
    (
      scheduleID: number,
      group: RecipientGroup,
      known: readonly RecipientGroup[],
    ): Command<Promise<RecipientGroup>> =>
    (_dispatch, _getState, { APIcall }) => {
      const common = { token: true, preventShowError: true };
      const url = apiEndpoints.genPath('qvrTodo.schedule.instance.groups', { scheduleID });
      const audience = toAudience(group);
      return createOnce({
        url,
        data: audience,
        knownIds: known.map(({ id }) => id),
        create: async () => {
          const call = { ...common, url, data: { ...group, todo_schedule: scheduleID } };
          return readRecord(await forChanges(APIcall).post<RecipientGroup>(call));
        },
        find: async (isOurs) => {
          const place = apiEndpoints.genPath('qvrTodo.schedule.instance', { scheduleID });
          const answer = await APIcall.get<ActivitySchedule>({ ...common, url: place });
          return readRecord(answer).groups?.find(
            (one) => isOurs(one) && areValuesEqual(sortAudience(one), sortAudience(group)),
          );
        },
      });
    },

  /** Places a template in a schedule that is stored. */
  postPlacement:
    (data: Omit<ScheduleTemplateLink, 'id'>): Command<Promise<ScheduleTemplateLink>> =>
    (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTodo.scheduleToTemplate');
      const common = { url, token: true, preventShowError: true };
      return createOnce({
        url,
        data,
        create: async () =>
          readRecord(await forChanges(APIcall).post<ScheduleTemplateLink>({ ...common, data })),
        find: async (isOurs) => {
          const query = { qvr_filters: `schedule__IN=${data.schedule}` };
          const links = await fetchWholeList<ScheduleTemplateLink>(APIcall, { ...common, query });
          return links === 'dropped' ? undefined : links.find(isOurs);
        },
      });
    },
};

/** The server may keep ids in an order of its own. */
function sortAudience(group: RecipientGroup) {
  const { include_remote: withRemote, ...lists } = toAudience(group);
  return { withRemote, ...mapValues(lists, (ids) => ids.toSorted((one, other) => one - other)) };
}

function genKindFilter(field: string, kind: unknown): string {
  return kind === OFFBOARDING ? `${field}__EQ=${OFFBOARDING}` : `${field}__ISNULL=True`;
}
