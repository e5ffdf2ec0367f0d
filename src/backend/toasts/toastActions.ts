/*
 * Builds the plain actions that raise a toast and take it away again. The four kinds differ only
 * in className and share addToast, which gives each toast a fresh key; removeToast needs that key
 * as its toastID.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import { createUuid } from '#/core/utilities/createUuid';
import type { ToastKind, ToastRecord } from './records';

export type ToastOptions = Partial<
  Pick<ToastRecord, 'title' | 'message' | 'clickHandler' | 'dismissAfter'>
>;

export const toastActions = {
  error: (options: ToastOptions = {}) => addToast('error', options),
  info: (options: ToastOptions = {}) => addToast('info', options),
  success: (options: ToastOptions = {}) => addToast('success', options),
  warn: (options: ToastOptions = {}) => addToast('warn', options),
  removeToast: (toastID: string) => ({
    type: ACTION_TYPES.REMOVE_TOAST_NOTIFICATION,
    toastID,
  }),
};

function addToast(
  className: ToastKind,
  { title, message, clickHandler, dismissAfter = 3000 }: ToastOptions,
) {
  // The 3000 milliseconds stand in only for a missing dismissAfter; an explicit null is kept.
  const toast: ToastRecord = {
    title,
    message,
    className,
    clickHandler,
    dismissAfter,
    key: createUuid(),
    style: false,
  };
  return { type: ACTION_TYPES.ADD_TOAST_NOTIFICATION, toast };
}
