import type { workflowEditorActions } from '../workflowEditorActions';
import type { wfIntlActions } from './wfIntlActions';
import { wfIntlReducer, type WfIntlState } from './wfIntlState';

wfIntlReducer.add<typeof wfIntlActions | typeof workflowEditorActions>({
  WF_INTL_LOAD_TASK_START: (state) => {
    state.editorTaskIsLoading = true;
  },
  WF_INTL_LOAD_TASK_SUCCESS: (state, { taskId, task }) => ({
    ...state,
    editorTaskIsLoading: false,
    editorTasks: { ...state.editorTasks, [String(taskId)]: task },
  }),
  WF_INTL_LOAD_TASK_ERROR: (state, { error }) => ({
    ...state,
    editorTaskIsLoading: false,
    editorTaskError: error,
  }),
  // What the workflow editor has saved: the next translation builds on it.
  SAVE_TASK_SUCCESS: (state, { task }) =>
    Object.hasOwn(state.editorTasks, String(task.id))
      ? { ...state, editorTasks: { ...state.editorTasks, [String(task.id)]: task } }
      : state,
  WF_INTL_SELECT_TASK: (state, { taskId }) => {
    state.editorSelectedTask = taskId;
  },

  WF_INTL_LAUNCH_INTL_KEY_EDITOR: (state, { intlKey, blobKeyPath }) => ({
    ...state,
    editorIsKeyEditorOpen: true,
    editorActiveKey: intlKey,
    editorActiveProposedKey: null,
    editorActiveBlobPathKey: blobKeyPath,
    editorActiveKeyIntlResults: [],
  }),
  WF_INTL_CLOSE_INTL_KEY_EDITOR: (state) => ({
    ...state,
    editorIsKeyEditorOpen: false,
    editorActiveKey: null,
    editorActiveProposedKey: null,
    editorActiveBlobPathKey: null,
    editorActiveFormTranslations: {},
  }),
  WF_INTL_LOAD_KEY_START: (state) => {
    state.editorIntlKeyIsLoading = true;
  },
  WF_INTL_LOAD_KEY_SUCCESS: (state, { intlKey, keyLocalizations }) =>
    isForAnother(state, intlKey)
      ? state
      : {
          ...state,
          editorIntlKeyIsLoading: false,
          editorActiveKeyIntlResults: keyLocalizations,
        },
  WF_INTL_LOAD_KEY_ERROR: (state, { intlKey }) => {
    if (!isForAnother(state, intlKey)) state.editorIntlKeyIsLoading = false;
  },
  WF_INTL_NEW_KEY_PROSPECT: (state, { intlKey }) => {
    state.editorActiveProposedKey = intlKey;
  },

  WF_INTL_SAVE_TRANS_START: (state) => {
    state.editorIsSavigTranslations = true;
  },
  WF_INTL_SAVE_TRANS_SUCCESS: (state, { intlKey, translationBody: saved }) => {
    state.editorIsSavigTranslations = false;
    if (saved?.id === undefined || isForAnother(state, intlKey)) return;
    const texts = state.editorActiveKeyIntlResults;
    const place = texts.findIndex(({ language }) => language === saved.language);
    texts[place < 0 ? texts.length : place] = saved;
  },
  WF_INTL_SAVE_TRANS_ERROR: (state) => {
    state.editorIsSavigTranslations = false;
  },
  WF_INTL_TRANSLATION_CHANGE: (state, { lang, str }) => {
    if (lang) state.editorActiveFormTranslations[lang] = str;
    else {
      console.error(
        'Watch out, active translation form tried to change a translation but action didnt pass a language',
      );
    }
  },
});

/** Somebody has gone on to another text since this was asked. */
function isForAnother({ editorActiveKey }: Pick<WfIntlState, 'editorActiveKey'>, key: string) {
  return editorActiveKey !== null && editorActiveKey !== key;
}
