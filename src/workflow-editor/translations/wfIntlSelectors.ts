import type { RootState } from '#/core/store/rootState';
import { selectSupportedLanguages } from '#/i18n/intlSelectors';
import type { EditedTask } from '../records';

export const selectIntlEditorActiveBlobPathKey = ({ wfIntl }: RootState) =>
  wfIntl.editorActiveBlobPathKey;

/** The one whose texts are listed; none until it is loaded. */
export function selectTranslatedTask({ wfIntl }: RootState): EditedTask | undefined {
  const { editorSelectedTask: id, editorTasks } = wfIntl;
  return id !== null && Object.hasOwn(editorTasks, id) ? editorTasks[id] : undefined;
}

/** Under which code the company keeps its English texts. */
export function selectEnglishCode(state: RootState): string {
  const codes = selectSupportedLanguages(state).map(({ beCode }) => beCode);
  return codes.includes('en') ? 'en' : (codes.find((code) => code.startsWith('en')) ?? 'en');
}

/** The open text has a key with texts, which are there. */
export function selectHasBeenTranslated({ wfIntl }: RootState): boolean {
  const { editorActiveKey, editorActiveKeyIntlResults, editorIntlKeyIsLoading } = wfIntl;
  return (
    Boolean(editorActiveKey) && !editorIntlKeyIsLoading && editorActiveKeyIntlResults.length > 0
  );
}

/** Something is typed for the open text that the server doesn't have. */
export function selectIsTextUnsaved({ wfIntl }: RootState): boolean {
  const { editorActiveFormTranslations, editorActiveKeyIntlResults } = wfIntl;
  return Object.entries(editorActiveFormTranslations).some(
    ([code, typed]) =>
      typed && typed !== editorActiveKeyIntlResults.find(({ language }) => language === code)?.text,
  );
}
