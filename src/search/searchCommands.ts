import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { readFailure } from '#/backend/http/describeFailure';
import { readRows } from '#/backend/http/readRows';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import type { User } from '#/core/users/records';
import { fitShape } from '#/core/utilities/fitShape';
import { APP_MODELS, type SearchResult, type UserResult, type AppModel } from './records';
import { searchActions } from './searchActions';
import { findSearchContext } from './searchContexts';

type GroupId = number | string;

/** Results are drawn together, and some of their texts are compared first: none may take the others with it. */
const RESULT = {
  category: [{ label: 'text' }],
  description: 'text',
  display_value: 'text',
  last_name: 'text',
  nickname: 'text',
  participants: [{ nickname: 'text', last_name: 'text', title: 'text' }],
  summary: 'text',
  title: 'text',
} as const;

export const searchThunks = { search, searchUsers, findSnowUser };

/** Looks for what stands in the box. An answer that comes when something else stands there is dropped. */
function search(groupId?: GroupId): Command<Promise<readonly SearchResult[] | undefined>> {
  return async (dispatch, getState, { APIcall }) => {
    const { userInput } = getState().search;
    const appModel = getModel(getState());
    if (!appModel) throw new Error('There is nothing to search at this place.');
    if (appModel === APP_MODELS.FEED_CARD) return undefined;

    const isWanted = () =>
      getState().search.userInput === userInput && getModel(getState()) === appModel;
    dispatch(searchActions.searchStart());
    try {
      const answer = await APIcall.get<readonly SearchResult[]>({
        url: genSearchUrl(appModel),
        token: true,
        query: createQuery(userInput, groupId),
        // The place of the results tells of it, and not one more toast after each pause in typing.
        preventShowError: true,
      });
      if (!isWanted()) return undefined;
      const results = fitShape(readRows(answer), [RESULT]) ?? [];
      dispatch(searchActions.searchSuccess(results));
      return results;
    } catch (failure) {
      if (!isWanted()) return undefined;
      const error = readFailure(failure);
      dispatch(searchActions.searchFail(error));
      throw error;
    }
  };
}

let newestUserSearch: object | undefined;

/** Looks for people, for the pickers. */
function searchUsers(groupId?: GroupId): Command<Promise<readonly UserResult[] | undefined>> {
  return (dispatch, getState, { APIcall }) => {
    const { userInput } = getState().search.userSearch;
    return dispatch(
      runUserSearch(async () => {
        const users = readRows(
          await APIcall.get<readonly UserResult[]>({
            url: genSearchUrl(APP_MODELS.USER),
            token: true,
            query: createQuery(userInput, groupId),
          }),
        );
        return { answer: users, users };
      }),
    );
  };
}

/** Finds the person that another system knows by this id. */
function findSnowUser(remoteId: string): Command<Promise<User | undefined>> {
  return (dispatch, _getState, { APIcall }) =>
    dispatch(
      runUserSearch(async () => {
        const { body } = await APIcall.post<User>({
          url: apiEndpoints.genPath('qvrUser.users.findUserRemoteId'),
          token: true,
          data: { remote_id: remoteId },
        });
        return { answer: body, users: [body] };
      }),
    );
}

interface FoundUsers<Answer> {
  readonly answer: Answer;
  readonly users: readonly (UserResult | User)[];
}

/** Only the newest search of people may say what was found, and none once its words have been taken away. */
function runUserSearch<Answer>(
  find: () => Promise<FoundUsers<Answer>>,
): Command<Promise<Answer | undefined>> {
  return async (dispatch, getState) => {
    const hasInput = () => getState().search.userSearch.userInput.trim() !== '';
    const hadInput = hasInput();
    const thisSearch = {};
    newestUserSearch = thisSearch;
    const isWanted = () => newestUserSearch === thisSearch && (hasInput() || !hadInput);
    dispatch(searchActions.searchUserStart());
    try {
      const { answer, users } = await find();
      if (!isWanted()) return undefined;
      dispatch(searchActions.searchUserSuccess(users));
      return answer;
    } catch (failure) {
      if (!isWanted()) return undefined;
      const error = readFailure(failure);
      dispatch(searchActions.searchUserFail(error));
      throw error;
    }
  };
}

function getModel({ search: { contextName } }: RootState): AppModel | undefined {
  return findSearchContext(contextName)?.appModel;
}

function genSearchUrl(model: AppModel): string {
  switch (model) {
    case APP_MODELS.DIRECT_CHAT_CHANNEL:
      return apiEndpoints.genPath('qvrChat.directChannels.searchMessages');
    case APP_MODELS.SCOPED_CHAT_CHANNEL:
      return apiEndpoints.genPath('qvrChat.scopedChannels.searchMessages');
    case APP_MODELS.CATALOG_PRODUCT:
      return apiEndpoints.genPath('qvrSearch.catalog');
    case APP_MODELS.EQUIPMENT:
      return apiEndpoints.genPath('qvrSearch.myEquipment');
    default:
      return apiEndpoints.genPath('qvrSearch.typeAhead', { model });
  }
}

function createQuery(q: string, groupId: GroupId | undefined) {
  if (!groupId) return { q };
  return { q, qvr_filters: new FilterQueryBuilder().equalTo('groups', groupId).asQueryString() };
}
