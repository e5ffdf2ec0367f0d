import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { Command } from '#/core/store/command';
import type { PickerServiceTeam } from '#/people/pickers/loadCandidates';

interface Subscribers {
  readonly status?: number;
  readonly subscribers?: readonly number[];
}

interface SubscriptionScope {
  readonly location?: readonly number[];
}

/** What the dialog has to know before somebody can be chosen in it. */
export interface SubscriberSituation {
  readonly serviceTeam: PickerServiceTeam | null;
  readonly subscribers: readonly number[];
  /** The building that follows the case. */
  readonly locationID: number | null;
}

/** Who follows a case besides the people whose case it is. The owner tells how it ended. */
export const subscriberThunks = {
  /** What can't be loaded counts as missing: people can be added all the same. */
  loadSituation:
    (taskPK: number): Command<Promise<SubscriberSituation>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const get = <Body>(url: string) =>
        APIcall.get<Body>({ url, token: true }).then(
          ({ body }) => body,
          () => null,
        );
      const [serviceTeam, followers, scope] = await Promise.all([
        get<PickerServiceTeam>(apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.defaultTeam')),
        get<Subscribers>(apiEndpoints.genPath('task.tasks.instance.subscribe', { taskPK })),
        get<SubscriptionScope>(
          apiEndpoints.genPath('task.tasks.instance.subscriptionScope', { taskPK }),
        ),
      ]);
      return {
        serviceTeam,
        subscribers: (followers?.status === 200 && followers.subscribers) || [],
        locationID: scope?.location?.[0] ?? null,
      };
    },

  saveSubscriber:
    (userID: number, taskPK: number): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.subscribe', { taskPK });
      await APIcall.post({ url, data: { subscribers: [userID] }, ...IN_OWN_WORDS });
    },

  /** Lets everybody in a building follow. */
  saveSubscriptionScope:
    (locationID: number, taskPK: number): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.subscriptionScope', { taskPK });
      await APIcall.post({ url, data: { location: [locationID] }, ...IN_OWN_WORDS });
    },

  unsubscribeUser:
    (userID: number, taskPK: number): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.unsubscribe', { taskPK });
      await APIcall.post({ url, data: { subscribers: [userID] }, ...IN_OWN_WORDS });
    },
};

/** A failure is told once, by who asked. */
const IN_OWN_WORDS = { token: true, preventShowError: true };
