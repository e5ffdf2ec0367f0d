import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { describeFailure } from '#/backend/http/describeFailure';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient, HttpResponse } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { toastActions } from '#/backend/toasts/toastActions';
import { readField, writeField, type FieldPath } from '#/core/forms/fieldPath';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { joinRunning } from '#/core/store/runningWork';
import type { TenantLabel } from '#/core/tenant/records';
import { formatMessage } from '#/i18n/formatMessage';
import { intlThunks } from '#/i18n/intlCommands';
import { selectSupportedLanguages } from '#/i18n/intlSelectors';
import { readTextKey } from '#/workflow/blob/readTextKey';
import { keepBlocks } from '../blockInputs';
import { recordCall } from '../recordCall';
import type { EditedTask } from '../records';
import { createTranslationKey } from './createTranslationKey';
import { wfIntlActions } from './wfIntlActions';
import { selectEnglishCode, selectTranslatedTask } from './wfIntlSelectors';

/** Under which name the texts of workflows stand among the company's own wordings. */
const APPLICATION = 'workflow';

export const wfIntlThunks = {
  /** Lists the texts of a task, and says how that has ended. */
  openTask:
    (enteredId: string): Command<Promise<void>> =>
    async (dispatch) => {
      const id = enteredId.trim();
      if (!id) return;
      dispatch(wfIntlActions.selectEditorTask(id));
      try {
        const task = await dispatch(wfIntlThunks.loadTask(id));
        // The server may know it by another name as well; it is changed under its own.
        if (String(task.id) !== id) {
          dispatch(wfIntlActions.loadTaskSuccess(task.id, task));
          dispatch(wfIntlActions.selectEditorTask(String(task.id)));
        }
      } catch (error) {
        const title = formatMessage({ id: 'console.intl.task_not_loaded', values: { id } });
        dispatch(toastActions.error({ title, message: describeFailure(error) }));
        return;
      }
      dispatch(tellSuccess('console.intl.task_loaded', { values: { id } }));
    },

  loadTask:
    (taskId: string): Command<Promise<EditedTask>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(wfIntlActions.loadTaskStart());
      try {
        const task = await fetchTask(APIcall, taskId);
        dispatch(wfIntlActions.loadTaskSuccess(taskId, task));
        return task;
      } catch (error) {
        dispatch(wfIntlActions.loadTaskError(taskId, error));
        throw error;
      }
    },

  /** Opens what translates a text, by its key or by itself, with the translations that there are, or a key for new ones. */
  openKey:
    (key: string, blobKeyPath: FieldPath): Command<Promise<void>> =>
    async (dispatch, getState) => {
      dispatch(wfIntlActions.launchIntlKeyEditor(key, blobKeyPath));
      // The editor says when this has failed.
      const texts = await dispatch(wfIntlThunks.loadLocalizationsForKey(key)).catch(passOver);
      const isOpen = getState().wfIntl.editorActiveKey === key;
      if (texts?.length === 0 && isOpen) dispatch(wfIntlThunks.generateNewTranslationKey(key));
    },

  /** All of its texts. What nobody can have saved as a key isn't asked for. */
  loadLocalizationsForKey:
    (key: string): Command<Promise<readonly TenantLabel[]>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(wfIntlActions.loadLocalizationsForKeyStart(key));
      try {
        if (selectSupportedLanguages(getState()).length === 0) {
          await dispatch(intlThunks.loadSupportedLanguages());
        }
        const texts = mayBeKey(key) ? await fetchTexts(APIcall, key) : [];
        dispatch(wfIntlActions.loadLocalizationsForKeySuccess(key, texts));
        return texts;
      } catch (error) {
        dispatch(wfIntlActions.loadLocalizationsForKeyError(key, error));
        throw error;
      }
    },

  /** Proposes a key for a text of the listed task. */
  generateNewTranslationKey:
    (text: string): Command<string> =>
    (dispatch, getState) => {
      const key = createTranslationKey(selectTranslatedTask(getState())?.eid ?? '', text);
      dispatch(wfIntlActions.proposeNewKey(key));
      return key;
    },

  saveNewTranslation:
    (language: string, key: string, text: string): Command<Promise<TenantLabel>> =>
    (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('commons.localization');
      const data = { application: APPLICATION, key, language, text };
      const save = () => forChanges(APIcall).post<TenantLabel>({ url, data, token: true });
      return dispatch(followSave(key, save, (one) => one.language === language));
    },

  editTranslation:
    (localizationID: number, text: string, key: string): Command<Promise<TenantLabel>> =>
    (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('commons.localization.instance', { localizationID });
      const data = { key, text };
      const save = () => forChanges(APIcall).patch<TenantLabel>({ url, data, token: true });
      return dispatch(followSave(key, save, (one) => one.id === localizationID));
    },

  /** Puts a key in the place of a text. Nothing for a task that isn't loaded. */
  patchFrontEndBlob:
    (taskId: string, blobKeyPath: FieldPath = [], key = ''): Command<Promise<EditedTask | void>> =>
    async (dispatch, getState, { APIcall }) => {
      const task = getState().wfIntl.editorTasks[taskId];
      if (!task || String(task.id) !== taskId) return;
      const data = {
        frontend_blob: writeField(task.frontend_blob, blobKeyPath, `[[${key}]]`),
        frontend_intl: { keys: [...(task.frontend_intl?.keys ?? []), key] },
      };
      try {
        const answer = await forChanges(APIcall).patch<EditedTask>({
          ...recordCall(task.url),
          data,
        });
        const place = { ...recordCall(task.url), known: () => task };
        const saved = await readChanged(APIcall, answer, place);
        dispatch(wfIntlActions.loadTaskSuccess(taskId, saved));
        return saved;
      } catch (error) {
        dispatch(wfIntlActions.loadTaskError(taskId, error));
        throw error;
      }
    },

  /** Saves the English text under the proposed key, and puts that into the task. The editor goes on with the key. */
  saveEnglishText: (): Command<Promise<void>> => (dispatch, getState) =>
    joinRunning(SAVING, async () => {
      const { wfIntl } = getState();
      const { editorActiveKey: text, editorActiveProposedKey: key } = wfIntl;
      const { editorActiveBlobPathKey: path, editorSelectedTask: taskId } = wfIntl;
      if (!text || !key || !path || taskId === null) return;
      await dispatch(requireInPlace(text, taskId, path));
      const language = selectEnglishCode(getState());
      const typed = wfIntl.editorActiveFormTranslations[language];
      await dispatch(wfIntlThunks.saveNewTranslation(language, key, typed || text));
      const opening = dispatch(wfIntlThunks.openKey(key, path));
      try {
        await dispatch(wfIntlThunks.patchFrontEndBlob(taskId, path, key));
      } catch (error) {
        // Nobody would read what is translated now: the task still has the bare text. The next try begins with that.
        await dispatch(wfIntlThunks.openKey(text, path));
        throw error;
      }
      await opening;
    }),

  /**
   * Saves what was typed for the open key, one language after the other. What nobody has changed isn't sent: it would
   * undo what a colleague has written meanwhile.
   */
  saveExistingTranslations:
    (): Command<Promise<void>> =>
    (dispatch, getState, { APIcall }) =>
      joinRunning(SAVING, async () => {
        const { wfIntl } = getState();
        const key = wfIntl.editorActiveKey;
        if (!key) return;
        // A colleague, or a try whose answer was lost, may have made some: a second one would hide the first.
        const texts = await fetchTexts(APIcall, key, { preventShowError: false });
        dispatch(wfIntlActions.loadLocalizationsForKeySuccess(key, texts));
        for (const { beCode } of selectSupportedLanguages(getState())) {
          const text = wfIntl.editorActiveFormTranslations[beCode];
          const stored = texts.find(({ language }) => language === beCode);
          if (!text || text === stored?.text) continue;
          await dispatch(
            stored
              ? wfIntlThunks.editTranslation(stored.id, text, key)
              : wfIntlThunks.saveNewTranslation(beCode, key, text),
          );
        }
        dispatch(tellSuccess('console.intl.saved'));
      }),
};

const SAVING = 'saving translations';

/** A long text doesn't fit into the address in which keys are looked up. Keys have letters, digits and these signs. */
function mayBeKey(text: string): boolean {
  if (/&|__/.test(text)) return false;
  return encodeURIComponent(text).length <= 2000 || /^[\w.-]+$/.test(text);
}

/**
 * The blocks of a task are saved as a whole, so a key goes into those that there are by now. Where the text stands at
 * another place since, or says something else, people see the task as it is and open the text again.
 */
function requireInPlace(text: string, taskId: string, path: FieldPath): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    try {
      const task = await fetchTask(APIcall, taskId);
      dispatch(wfIntlActions.loadTaskSuccess(taskId, task));
      const now = readField(task.frontend_blob, path);
      if (typeof now !== 'string' || (readTextKey(now) ?? now) !== text) {
        throw new Error(formatMessage({ id: 'console.intl.text_moved' }));
      }
    } catch (error) {
      dispatch(tellFailure('console.intl.not_saved', error));
      throw error;
    }
  };
}

function followSave(
  key: string,
  save: () => Promise<HttpResponse<TenantLabel>>,
  isIt: (text: TenantLabel) => boolean,
): Command<Promise<TenantLabel>> {
  return async (dispatch, getState, { APIcall }) => {
    dispatch(wfIntlActions.saveTranslationStart(key));
    try {
      const text = await readChanged(APIcall, await save(), {
        find: async () => (await fetchTexts(APIcall, key)).find(isIt),
        known: () => getState().wfIntl.editorActiveKeyIntlResults.find(isIt),
      });
      dispatch(wfIntlActions.saveTranslationSuccess(key, text));
      return text;
    } catch (error) {
      dispatch(wfIntlActions.saveTranslationError(key, error));
      throw error;
    }
  };
}

async function fetchTask(APIcall: ApiClient, taskID: string): Promise<EditedTask> {
  const url = apiEndpoints.genPath('workflow.tasks.instance', { taskID });
  const answer = await APIcall.get<EditedTask>({ url, token: true, preventShowError: true });
  return keepBlocks(readRecord(answer));
}

/** The company's labels and tips have keys of their own, which a text may be by chance. */
async function fetchTexts(
  APIcall: ApiClient,
  key: string,
  { preventShowError = true } = {},
): Promise<readonly TenantLabel[]> {
  const texts = await fetchWholeList<TenantLabel>(APIcall, {
    url: apiEndpoints.genPath('commons.localization'),
    query: { qvr_filters: new FilterQueryBuilder().equalTo('key', key).asQueryString() },
    token: true,
    preventShowError,
  });
  return texts === 'dropped' ? [] : texts.filter(({ application }) => application === APPLICATION);
}
