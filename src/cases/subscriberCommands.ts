import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { teamContextThunks } from '#/service-desk/teamContextCommands';
import { caseSubscriberActions, type SubscriptionScope } from './subscriberActions';

interface SubscribersAnswer {
  readonly status?: number;
  readonly subscribers?: readonly number[];
}

/** A failure is told once, by who asked. */
const IN_OWN_WORDS = { token: true, preventShowError: true };

const subscriberLoads = new NewestLoad();
const scopeLoads = new NewestLoad();

/** Who follows a case besides the people whose case it is: `cases.subscribersSelect`. */
export const caseSubscriberThunks = {
  /** Opens the dialog to add more, which waits for those who follow already. What can't be loaded counts as missing. */
  openSubscribers:
    (taskId: number): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(caseSubscriberActions.openAddSubscribers(taskId));
      dispatch(caseSubscriberActions.setDefaultSubscribers([]));
      dispatch(caseSubscriberActions.loadCaseSubscriberStart());
      await Promise.allSettled([
        dispatch(teamContextThunks.getDefaultServiceTeam()),
        dispatch(caseSubscriberThunks.loadDefaultSubscribers(taskId)),
        dispatch(caseSubscriberThunks.loadSubscriptionScope(taskId)),
      ]);
      dispatch(caseSubscriberActions.loadCaseSubscriberEnd());
    },

  loadDefaultSubscribers:
    (taskPK: number): Command<Promise<readonly number[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.subscribe', { taskPK });
      const request = APIcall.get<SubscribersAnswer>({ url, ...IN_OWN_WORDS });
      const answer = await subscriberLoads.begin(request);
      if (answer === 'dropped') return answer;
      const { status, subscribers = [] } = answer.body;
      if (status !== 200) return [];
      dispatch(caseSubscriberActions.setDefaultSubscribers(subscribers));
      return subscribers;
    },

  saveSubscriber:
    (userId: number, taskPK: number): Command<Promise<SubscribersAnswer>> =>
    async (dispatch, getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.subscribe', { taskPK });
      const call = { url, data: { subscribers: [userId] }, ...IN_OWN_WORDS };
      const answer = await readChanged(
        APIcall,
        await forChanges(APIcall).post<SubscribersAnswer>(call),
        {
          key: 'subscribers',
          known: () => ({
            subscribers: getState().cases.subscribersSelect.defaultSubscribers,
          }),
        },
      );
      dispatch(caseSubscriberActions.setDefaultSubscribers(answer.subscribers ?? []));
      return answer;
    },

  unsubscribeUser:
    (userId: number, taskPK: number): Command<Promise<readonly number[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseSubscriberActions.loadCaseSubscriberStart());
      try {
        const url = apiEndpoints.genPath('task.tasks.instance.unsubscribe', { taskPK });
        const data = { subscribers: [userId] };
        const { body } = await forChanges(APIcall).post<SubscribersAnswer | null>({
          url,
          data,
          ...IN_OWN_WORDS,
        });
        return body?.subscribers ?? [];
      } finally {
        dispatch(caseSubscriberActions.loadCaseSubscriberEnd());
      }
    },

  /** The places in which everybody follows the case. */
  loadSubscriptionScope:
    (taskPK: number): Command<Promise<SubscriptionScope | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseSubscriberActions.loadSubscriptionScopeStart(taskPK));
      const url = apiEndpoints.genPath('task.tasks.instance.subscriptionScope', { taskPK });
      const answer = await scopeLoads.begin(
        APIcall.get<SubscriptionScope>({ url, ...IN_OWN_WORDS }),
      );
      if (answer === 'dropped') return answer;
      dispatch(caseSubscriberActions.loadSubscriptionScopeSuccess(taskPK, answer.body));
      return answer.body;
    },

  saveSubscriptionScope:
    (
      taskPK: number,
      { locationId }: { readonly locationId: number },
    ): Command<Promise<SubscriptionScope>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.subscriptionScope', { taskPK });
      const data = { location: [locationId] };
      const answer = await forChanges(APIcall).post<SubscriptionScope>({
        url,
        data,
        ...IN_OWN_WORDS,
      });
      const scope = await readChanged(APIcall, answer, { key: 'location', changes: data });
      dispatch(caseSubscriberActions.loadSubscriptionScopeSuccess(taskPK, scope));
      return scope;
    },
};
