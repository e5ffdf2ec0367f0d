import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { Command } from '#/core/store/command';
import { caseSubscriberActions, type SubscriptionScope } from './subscriberActions';

interface SubscribersAnswer {
  readonly status?: number;
  readonly subscribers?: readonly number[];
}

/** A failure is told once, by who asked. */
const IN_OWN_WORDS = { token: true, preventShowError: true };

/** Who follows a case besides the people whose case it is. */
export const caseSubscriberThunks = {
  loadDefaultSubscribers:
    (taskPK: number): Command<Promise<readonly number[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.subscribe', { taskPK });
      const { body } = await APIcall.get<SubscribersAnswer>({ url, ...IN_OWN_WORDS });
      if (body.status !== 200) return [];
      const { subscribers = [] } = body;
      dispatch(caseSubscriberActions.setDefaultSubscribers(subscribers));
      return subscribers;
    },

  saveSubscriber:
    (userId: number, taskPK: number): Command<Promise<SubscribersAnswer>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.subscribe', { taskPK });
      const data = { subscribers: [userId] };
      const { body } = await APIcall.post<SubscribersAnswer>({ url, data, ...IN_OWN_WORDS });
      dispatch(caseSubscriberActions.setDefaultSubscribers(body.subscribers ?? []));
      return body;
    },

  unsubscribeUser:
    (userId: number, taskPK: number): Command<Promise<readonly number[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseSubscriberActions.loadCaseSubscriberStart());
      try {
        const url = apiEndpoints.genPath('task.tasks.instance.unsubscribe', { taskPK });
        const data = { subscribers: [userId] };
        const { body } = await APIcall.post<SubscribersAnswer>({ url, data, ...IN_OWN_WORDS });
        return body.subscribers ?? [];
      } finally {
        dispatch(caseSubscriberActions.loadCaseSubscriberEnd());
      }
    },

  /** The places in which everybody follows the case. */
  loadSubscriptionScope:
    (taskPK: number): Command<Promise<SubscriptionScope>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseSubscriberActions.loadSubscriptionScopeStart(taskPK));
      const url = apiEndpoints.genPath('task.tasks.instance.subscriptionScope', { taskPK });
      const { body } = await APIcall.get<SubscriptionScope>({ url, ...IN_OWN_WORDS });
      dispatch(caseSubscriberActions.loadSubscriptionScopeSuccess(taskPK, body));
      return body;
    },

  saveSubscriptionScope:
    (
      taskPK: number,
      { locationId }: { readonly locationId: number },
    ): Command<Promise<SubscriptionScope>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.subscriptionScope', { taskPK });
      const data = { location: [locationId] };
      const { body } = await APIcall.post<SubscriptionScope>({ url, data, ...IN_OWN_WORDS });
      dispatch(caseSubscriberActions.loadSubscriptionScopeSuccess(taskPK, body));
      return body;
    },
};
