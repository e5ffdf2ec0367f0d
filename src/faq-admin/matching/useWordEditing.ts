import { useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIsShown } from '#/ui/useIsShown';
import { faqWizardActions } from '../faqWizardActions';
import { matchingWizardThunks } from '../matchingWizardCommands';

export type WordEditor = 'keywords' | 'synonyms';

interface WordEdit {
  readonly editor: WordEditor;
  /** A new word has none. */
  readonly eid?: string;
  readonly text: string;
  /** What it was at the beginning. */
  readonly start: string;
}

/** Changes the keywords of the chosen category and the synonyms of the chosen keyword, one word at a time. */
export function useWordEditing() {
  const dispatch = useAppDispatch();
  const { entityEid, entityWordEid } = useAppSelector((state) => state.matchingWizard.selections);
  const [edit, setEdit] = useState<WordEdit>();
  const [isBusy, setBusy] = useState(false);
  const isShown = useIsShown();

  /** Once at a time. The client tells of a failure, and what was typed stays. */
  const run = async (change: Command<Promise<MessageId>>) => {
    if (isBusy) return;
    setBusy(true);
    try {
      const message = await dispatch(change);
      setEdit(undefined);
      dispatch(tellSuccess(message));
    } catch {
      // The next press tries again.
    } finally {
      setBusy(false);
    }
  };

  const write =
    ({ editor, eid }: WordEdit, text: string): Command<Promise<MessageId>> =>
    async () => {
      if (editor === 'synonyms') {
        if (eid) {
          await dispatch(matchingWizardThunks.editSynonym(entityEid, entityWordEid, eid, text));
          return 'console.matching.synonym_saved';
        }
        await dispatch(matchingWizardThunks.addNewSynonym(entityEid, entityWordEid, text));
        return 'console.matching.synonym_added';
      }
      if (eid) {
        await dispatch(matchingWizardThunks.editKeyword(entityEid, eid, text));
        return 'console.matching.keyword_saved';
      }
      const added = await dispatch(matchingWizardThunks.addNewKeyword(entityEid, text));
      // Another question may be open by now.
      if (isShown.current) dispatch(faqWizardActions.selectEntityWord(added.eid));
      return 'console.matching.keyword_added';
    };

  const erase =
    (editor: WordEditor, eid: string): Command<Promise<MessageId>> =>
    async () => {
      if (editor === 'synonyms') {
        await dispatch(matchingWizardThunks.deleteSynonym(entityEid, entityWordEid, eid));
        return 'console.matching.synonym_deleted';
      }
      await dispatch(matchingWizardThunks.deleteKeyword(entityEid, eid));
      if (isShown.current) dispatch(faqWizardActions.resetSelectedWord());
      return 'console.matching.keyword_deleted';
    };

  return {
    edit,
    isBusy,
    /** Somebody has typed something that would be lost. */
    isDirty: edit !== undefined && edit.text.trim() !== edit.start,
    /** Without an eid it is a new word, for which there may be a proposal. */
    start: (editor: WordEditor, eid?: string, text = '') =>
      setEdit({ editor, eid, text, start: eid ? text : '' }),
    type: (text: string) => setEdit((last) => last && { ...last, text }),
    cancel: () => setEdit(undefined),
    save: async () => {
      const text = edit?.text.trim();
      if (edit && text) await run(write(edit, text));
    },
    remove: async (editor: WordEditor, eid: string) => {
      const text = editor === 'keywords' ? 'delete_keyword' : 'delete_synonym';
      if (await askToConfirm({ text: `console.matching.${text}` })) await run(erase(editor, eid));
    },
  };
}

export type WordEditing = ReturnType<typeof useWordEditing>;
