import { ACTION_TYPES } from '#/core/actionTypes';
import './subscriberLateRules';

/** The people and buildings that a case follows. */
export interface SubscriptionScope {
  readonly location?: readonly number[];
}

/** Who follows a case besides the people whose case it is. */
export const caseSubscriberActions = {
  loadCaseSubscriberStart: () => ({ type: ACTION_TYPES.CASE_SUBSCRIBERS_START }),
  loadCaseSubscriberEnd: () => ({ type: ACTION_TYPES.CASE_SUBSCRIBERS_END }),
  setDefaultSubscribers: (defaultSubscribers: readonly number[]) => ({
    type: ACTION_TYPES.CASE_SET_DEFAULT_SUBSCRIBERS,
    defaultSubscribers,
  }),
  openAddSubscribers: (taskId: number) => ({
    type: ACTION_TYPES.CASE_OPEN_ADD_SUBSCRIBERS,
    taskId,
  }),
  closeAddSubscribers: () => ({ type: ACTION_TYPES.CASE_CLOSE_ADD_SUBSCRIBERS }),
  setTmpSubscriberLocationSelection: (locationId: number | null, locationName: string) => ({
    type: ACTION_TYPES.SET_TMP_SUBSCRIBER_LOCATION_SELECTION,
    locationId,
    locationName,
  }),
  loadSubscriptionScopeStart: (taskId: number) => ({
    type: ACTION_TYPES.CASE_SUBS_SCOPE_START,
    taskId,
  }),
  loadSubscriptionScopeSuccess: (taskId: number, scope?: SubscriptionScope) => ({
    type: ACTION_TYPES.CASE_SUBS_SCOPE_SUCCESS,
    taskId,
    scope,
  }),
  loadSubscriptionScopeFail: (taskId: number) => ({
    type: ACTION_TYPES.CASE_SUBS_SCOPE_FAIL,
    taskId,
  }),
};
