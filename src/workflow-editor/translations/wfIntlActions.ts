import { ACTION_TYPES } from '#/core/actionTypes';
import type { TenantLabel } from '#/core/tenant/records';
import type { EditedTask } from '../records';
import './wfIntlLateRules';

export const wfIntlActions = {
  loadTaskStart: () => ({ type: ACTION_TYPES.WF_INTL_LOAD_TASK_START }),
  loadTaskSuccess: (taskId: number | string, task: EditedTask) => ({
    type: ACTION_TYPES.WF_INTL_LOAD_TASK_SUCCESS,
    taskId,
    task,
  }),
  loadTaskError: (taskId: number | string, error: unknown) => ({
    type: ACTION_TYPES.WF_INTL_LOAD_TASK_ERROR,
    taskId,
    error,
  }),
  selectEditorTask: (taskId: string) => ({ type: ACTION_TYPES.WF_INTL_SELECT_TASK, taskId }),

  /** Opens what translates a text: by its key, or by the text itself while it has none. */
  launchIntlKeyEditor: (intlKey: string, blobKeyPath: readonly (string | number)[]) => ({
    type: ACTION_TYPES.WF_INTL_LAUNCH_INTL_KEY_EDITOR,
    intlKey,
    blobKeyPath,
  }),
  closeIntlKeyEditor: () => ({ type: ACTION_TYPES.WF_INTL_CLOSE_INTL_KEY_EDITOR }),
  loadLocalizationsForKeyStart: (intlKey: string) => ({
    type: ACTION_TYPES.WF_INTL_LOAD_KEY_START,
    intlKey,
  }),
  loadLocalizationsForKeySuccess: (
    intlKey: string,
    keyLocalizations: readonly TenantLabel[] = [],
  ) => ({ type: ACTION_TYPES.WF_INTL_LOAD_KEY_SUCCESS, intlKey, keyLocalizations }),
  loadLocalizationsForKeyError: (intlKey: string, error: unknown) => ({
    type: ACTION_TYPES.WF_INTL_LOAD_KEY_ERROR,
    intlKey,
    error,
  }),
  proposeNewKey: (intlKey: string) => ({ type: ACTION_TYPES.WF_INTL_NEW_KEY_PROSPECT, intlKey }),

  saveTranslationStart: (intlKey: string) => ({
    type: ACTION_TYPES.WF_INTL_SAVE_TRANS_START,
    intlKey,
  }),
  saveTranslationSuccess: (intlKey: string, translationBody?: TenantLabel) => ({
    type: ACTION_TYPES.WF_INTL_SAVE_TRANS_SUCCESS,
    intlKey,
    translationBody,
  }),
  saveTranslationError: (intlKey: string, error: unknown) => ({
    type: ACTION_TYPES.WF_INTL_SAVE_TRANS_ERROR,
    intlKey,
    error,
  }),
  /** What is typed for a language. */
  changeTranslation: (lang: string, str: string) => ({
    type: ACTION_TYPES.WF_INTL_TRANSLATION_CHANGE,
    lang,
    str,
  }),
};
