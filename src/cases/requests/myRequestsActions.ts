import { ACTION_TYPES } from '#/core/actionTypes';
import type { Card } from '#/feed/records';
import type { Task } from '../records';
import './requestsLateRules';
import type { ApprovalInfo } from './records';

export const myRequestsActions = {
  getRequestsStart: () => ({ type: ACTION_TYPES.GET_REQUESTS_START }),
  getRequestsSuccess: (requests: readonly Task[]) => ({
    type: ACTION_TYPES.GET_REQUESTS_SUCCESS,
    requests,
  }),
  getRequestsError: () => ({ type: ACTION_TYPES.GET_REQUESTS_ERROR }),
  getRequestDetailStart: () => ({ type: ACTION_TYPES.GET_REQUEST_DETAIL_START }),
  getRequestDetailSuccess: (request: Task, approvalInfo: ApprovalInfo, card: Card | null) => ({
    type: ACTION_TYPES.GET_REQUEST_DETAIL_SUCCESS,
    request,
    approvalInfo,
    card,
  }),
  getRequestDetailError: () => ({ type: ACTION_TYPES.GET_REQUEST_DETAIL_ERROR }),
  nudgeRequestStart: () => ({ type: ACTION_TYPES.NUDGE_REQUEST_START }),
  nudgeRequestSuccess: (card: Card) => ({ type: ACTION_TYPES.NUDGE_REQUEST_SUCCESS, card }),
  nudgeRequestError: () => ({ type: ACTION_TYPES.NUDGE_REQUEST_ERROR }),
  setApprovalInfo: (approvalInfo: ApprovalInfo) => ({
    type: ACTION_TYPES.SET_APPROVAL_INFO,
    approvalInfo,
  }),
};
