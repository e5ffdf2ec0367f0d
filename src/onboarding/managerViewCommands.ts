import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ApiCallOptions, ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { RootState } from '#/core/store/rootState';
import { userLoadThunks } from '#/people/users/userLoadCommands';
import { onboardProgressManagerViewActions } from './managerViewActions';
import { NEW_HIRE, type ProgressSummary } from './records';

const listLoads = new NewestLoad();

/** A manager's new colleagues. These commands report through the store and come back at once. */
export const onboardProgressManagerViewThunks = {
  getOnboardProgressManagerView: (): Command => (dispatch, getState) => {
    const isOvertaken = watchOptions(getState);
    const url = apiEndpoints.genPath('qvrTodo.progressSummary.managerView');
    const query = { order_by: getState().onboardProgressManagerView.sortBy };
    dispatch(onboardProgressManagerViewActions.getOnboardProgressManagerViewStart());
    // The list says itself that it didn't come.
    const request = dispatch(fetchPage({ url, query, preventShowError: true }));
    listLoads.begin(request).then(
      (page) => {
        if (page === 'dropped' || isOvertaken()) return;
        const { next, previous: prev, results } = page;
        dispatch(
          onboardProgressManagerViewActions.getOnboardProgressManagerViewSuccess(results, {
            next,
            prev,
          }),
        );
      },
      () => {
        if (isOvertaken()) return;
        dispatch(onboardProgressManagerViewActions.getOnboardProgressManagerViewFail());
      },
    );
  },

  getNextOnboardProgressManagerView: (): Command => (dispatch, getState) => {
    const { isLoadingNext, pagination } = getList(getState());
    if (isLoadingNext || !pagination.next) return;
    const isOvertaken = watchOptions(getState);
    // After a reload the list goes on somewhere else.
    const isCurrent = () => getList(getState()).pagination.next === pagination.next;
    dispatch(onboardProgressManagerViewActions.getNextOnboardProgressManagerViewStart());
    listLoads.add(dispatch(fetchPage({ url: pagination.next }))).then(
      (page) => {
        if (page === 'dropped' || isOvertaken() || !isCurrent()) return;
        const { next, previous: prev, results } = page;
        dispatch(
          onboardProgressManagerViewActions.getNextOnboardProgressManagerViewSuccess(results, {
            next,
            prev,
          }),
        );
      },
      () => {
        if (isOvertaken()) return;
        dispatch(onboardProgressManagerViewActions.getNextOnboardProgressManagerViewFail());
      },
    );
  },
};

/** The summaries, once the people they are about are there too. */
function fetchPage(call: ApiCallOptions): Command<Promise<ListAnswer<ProgressSummary>>> {
  return async (dispatch, _getState, { APIcall }) => {
    const data = { activity_recipients: [NEW_HIRE] };
    const page = readList(
      await APIcall.post<ListAnswer<ProgressSummary>>({ ...call, data, token: true }),
    );
    const ids = page.results.map(({ user }) => user);
    await dispatch(userLoadThunks.getListUsersByID(ids, true, call.preventShowError === true));
    return page;
  };
}

/** Whether something else is listed by now. */
function watchOptions(getState: () => RootState): () => boolean {
  const { filterBy, sortBy } = getState().onboardProgressManagerView;
  return () => {
    const now = getState().onboardProgressManagerView;
    return now.filterBy !== filterBy || now.sortBy !== sortBy;
  };
}

function getList(state: RootState) {
  return state.onboardProgressManagerView.getOnboardProgressManagerView;
}
