import { casesReducer } from './casesState';
import type { caseSubscriberActions } from './subscriberActions';

casesReducer.add<typeof caseSubscriberActions>({
  CASE_SUBSCRIBERS_START: ({ subscribersSelect }) => {
    subscribersSelect.isLoading = true;
  },
  CASE_SUBSCRIBERS_END: ({ subscribersSelect }) => {
    subscribersSelect.isLoading = false;
  },
  CASE_SET_DEFAULT_SUBSCRIBERS: ({ subscribersSelect }, { defaultSubscribers }) => {
    subscribersSelect.defaultSubscribers = [...new Set(defaultSubscribers)];
  },
  CASE_OPEN_ADD_SUBSCRIBERS: ({ subscribersSelect }, { taskId }) => {
    subscribersSelect.isModalOpen = true;
    subscribersSelect.forTaskId = taskId;
  },
  CASE_CLOSE_ADD_SUBSCRIBERS: ({ subscribersSelect }) => {
    subscribersSelect.isModalOpen = false;
    subscribersSelect.forTaskId = null;
  },
  SET_TMP_SUBSCRIBER_LOCATION_SELECTION: ({ subscribersSelect }, { locationId, locationName }) => {
    subscribersSelect.tmpSelectedLocationId = locationId;
    subscribersSelect.tmpSelectedLocationName = locationName;
  },
  CASE_SUBS_SCOPE_START: ({ subscribersSelect }) => {
    subscribersSelect.subscriptionScope = {};
  },
  CASE_SUBS_SCOPE_SUCCESS: ({ subscribersSelect }, { scope }) => {
    if (scope) subscribersSelect.subscriptionScope = { location: [...(scope.location ?? [])] };
    subscribersSelect.tmpSelectedLocationId = null;
    subscribersSelect.tmpSelectedLocationName = '';
  },
});
