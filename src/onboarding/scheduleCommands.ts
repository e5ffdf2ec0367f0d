import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { readRecord } from '#/backend/http/readRecord';
import { toastActions } from '#/backend/toasts/toastActions';
import { formActions } from '#/core/forms/formActions';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { deleteRecord } from '#/backend/toasts/deleteRecord';
import { onboardActivityActions } from './onboardActivityActions';
import type { ListPage, SuccessTexts } from './performanceCommands';
import { placementThunks } from './placementCommands';
import { postScheduleStatus } from './postScheduleStatus';
import { escapeTerm } from './progressRequests';
import type { ActivitySchedule, ScheduledTemplateEntry, ScheduleTemplateLink } from './records';
import { isPlacedIn, saveSchedule } from './saveSchedule';
import { genScheduleFormName } from './scheduleFormName';

const listLoads = new NewestLoad();
const openedSchedules = new NewestLoad();

/** The schedules of onboarding. */
export const scheduleThunks = {
  loadScheduleActivityList: (page: ListPage = {}) => loadList(page, ''),

  /** The schedules whose name fits what is searched for. */
  searchTerm:
    (page: ListPage = {}): Command<Promise<'dropped' | void>> =>
    (dispatch, getState) => {
      dispatch(onboardActivityActions.setIsSearchingScheduleTerm());
      const term = escapeTerm(getState().onboardActivity.schedule.searchTerm);
      return dispatch(loadList(page, `&name__IC=${term}`));
    },

  /** Nothing stands in a schedule that is new, whatever was open before. */
  openNewSchedule: (): Command => (dispatch) => {
    openedSchedules.drop();
    dispatch(onboardActivityActions.loadScheduleActivityEnd());
    dispatch(onboardActivityActions.resetTemplateInterval());
  },

  /** Opens a schedule: sees to it that its record is there, and brings its activities. Those of another one go. */
  loadOneScheduleActivity:
    (scheduleID: number): Command<Promise<'dropped' | void>> =>
    async (dispatch, getState) => {
      const { templateSelected } = getState().onboardActivity.schedule;
      if (!templateSelected.every((entry) => isPlacedIn(entry, scheduleID))) {
        dispatch(onboardActivityActions.resetTemplateInterval());
      }
      dispatch(onboardActivityActions.loadScheduleActivityListStart());
      try {
        const schedule = await openedSchedules.begin(dispatch(fetchUnlisted(scheduleID)));
        if (schedule === 'dropped') return schedule;
        if (schedule) dispatch(onboardActivityActions.loadScheduleOneActivityListSuccess(schedule));
        const entries = await openedSchedules.add(dispatch(fetchEntries(scheduleID)));
        if (entries === 'dropped') return entries;
        dispatch(onboardActivityActions.loadTemplateInterval(entries));
        dispatch(onboardActivityActions.loadScheduleActivityEnd());
      } catch (error) {
        dispatch(onboardActivityActions.loadScheduleActivityEnd());
        throw error;
      }
    },

  saveSchedule,

  saveStatus:
    (scheduleID: number, status: string): Command<Promise<void>> =>
    async (dispatch, getState) => {
      await dispatch(postScheduleStatus(scheduleID, status));
      const form = genScheduleFormName(scheduleID);
      // Otherwise this would make one.
      if (getState().form[form]) dispatch(formActions.change(form, 'status', status));
      dispatch(onboardActivityActions.saveStatusSuccess(scheduleID, status));
    },

  deleteOneScheduleActivity:
    (scheduleID: number, { header: title, message }: SuccessTexts): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(onboardActivityActions.deleteScheduleActivityStart(scheduleID));
      try {
        const url = apiEndpoints.genPath('qvrTodo.schedule.instance', { scheduleID });
        await dispatch(deleteRecord(url));
      } catch (error) {
        dispatch(onboardActivityActions.deleteScheduleActivityFail());
        throw error;
      }
      dispatch(onboardActivityActions.deleteScheduleActivitySuccess(scheduleID));
      dispatch(toastActions.success({ title, message }));
    },
};

function loadList(
  { limit = 24, offset, orderBy }: ListPage,
  search: string,
): Command<Promise<'dropped' | void>> {
  return async (dispatch, _getState, { APIcall }) => {
    // Nobody has one open any more, and a late answer would stand in the list twice.
    openedSchedules.drop();
    dispatch(onboardActivityActions.loadScheduleActivityListStart());
    const request = fetchList<ActivitySchedule>(APIcall, {
      url: apiEndpoints.genPath('qvrTodo.schedule'),
      query: {
        qvr_filters: `schedule_type__ISNULL=True${search}`,
        limit,
        offset,
        order_by: orderBy,
      },
      token: true,
      preventShowError: true,
    });
    try {
      const page = await listLoads.begin(request);
      if (page === 'dropped') return page;
      dispatch(onboardActivityActions.loadScheduleActivityListSuccess(page.results, page.count));
    } catch (error) {
      dispatch(onboardActivityActions.loadScheduleActivityListFail());
      throw error;
    }
  };
}

/** The record of a schedule that isn't among those that are held. */
function fetchUnlisted(scheduleID: number): Command<Promise<ActivitySchedule | undefined>> {
  return async (_dispatch, getState, { APIcall }) => {
    const { list } = getState().onboardActivity.schedule;
    if (list.some(({ id }) => id === Number(scheduleID))) return undefined;
    const url = apiEndpoints.genPath('qvrTodo.schedule.instance', { scheduleID });
    const call = { url, token: true, preventShowError: true };
    return readRecord(await APIcall.get<ActivitySchedule>(call));
  };
}

function fetchEntries(scheduleID: number): Command<Promise<readonly ScheduledTemplateEntry[]>> {
  return async (dispatch, _getState, { APIcall }) => {
    const links = await fetchWholeList<ScheduleTemplateLink>(APIcall, {
      url: apiEndpoints.genPath('qvrTodo.scheduleToTemplate'),
      query: { qvr_filters: `schedule__IN=${scheduleID}` },
      token: true,
      preventShowError: true,
    });
    if (links === 'dropped') return [];
    return Promise.all(
      links.map((link) => dispatch(placementThunks.loadScheduleTemplateInterval(link))),
    );
  };
}
