import { requestsReducer } from '../requestsState';
import type { myRequestsActions } from './myRequestsActions';

requestsReducer.add<typeof myRequestsActions>({
  GET_REQUESTS_START: (state) => ({ ...state, isLoading: true }),
  GET_REQUESTS_SUCCESS: (state) => ({ ...state, isLoading: false }),
  GET_REQUESTS_ERROR: (state) => ({ ...state, isLoading: false }),
  GET_REQUEST_DETAIL_START: (state) => ({ ...state, isLoadingDetail: true }),
  GET_REQUEST_DETAIL_SUCCESS: (state, { request, approvalInfo, card }) => ({
    ...state,
    isLoadingDetail: false,
    request,
    approvalInfo,
    card,
  }),
  GET_REQUEST_DETAIL_ERROR: (state) => ({ ...state, isLoadingDetail: false }),
  NUDGE_REQUEST_START: (state) => ({ ...state, isNudging: true }),
  // Somebody may look at another request by now.
  NUDGE_REQUEST_SUCCESS: (state, { card }) => ({
    ...state,
    isNudging: false,
    card: state.card?.id === card.id ? card : state.card,
  }),
  NUDGE_REQUEST_ERROR: (state) => ({ ...state, isNudging: false }),
  SET_APPROVAL_INFO: (state, { approvalInfo }) => ({ ...state, approvalInfo }),
});
