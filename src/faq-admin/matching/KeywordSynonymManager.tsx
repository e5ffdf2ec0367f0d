/*
 * Puts the keyword and synonym panels into a wizard of their own where words can be added and
 * changed. The mode decides whether it opens with keywords, with synonyms nested behind them, or
 * with synonyms alone. Both panels share one `editing`, so one edit is open at a time and the
 * other panel is disabled meanwhile. Closing goes through a check for unsaved changes.
 */
import { useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { AbandonQuestion } from '#/lumeno/actions/AbandonQuestion';
import type { WizardPanel } from '#/lumeno/admin/wizard/findPanels';
import { Wizard } from '#/lumeno/admin/wizard/Wizard';
import { Button } from '#/ui/kit/Button';
import { KeywordPanel } from './KeywordPanel';
import { SynonymPanel } from './SynonymPanel';
import type { MatchingLists } from './useMatchingLists';
import type { WordEditing, WordEditor } from './useWordEditing';
import styles from './matching.module.css';

/** Synonyms alone, or keywords too. */
export type ManagerMode = 'words' | 'synonyms';

interface KeywordSynonymManagerProps {
  /** Nothing while it is closed. */
  readonly mode: ManagerMode | undefined;
  readonly title: string;
  readonly lists: MatchingLists;
  /**
   * Owned by the parent, so an unfinished edit outlives this dialog unless it is cancelled.
   */
  readonly editing: WordEditing;
  readonly onClose: () => void;
}

/** Stands above the matching wizard, shares its choices, and changes the words there are to choose from. */
export function KeywordSynonymManager({
  mode,
  title,
  lists,
  editing,
  onClose,
}: KeywordSynonymManagerProps) {
  const { formatMessage } = useIntl();
  // An empty string stands for no chosen keyword.
  const hasKeyword = useAppSelector(
    (state) => state.matchingWizard.selections.entityWordEid !== '',
  );
  const [isAsking, setAsking] = useState(false);
  // Drops the edit before telling the parent, or it would still be open the next time.
  const leave = () => {
    setAsking(false);
    editing.cancel();
    onClose();
  };
  // While a save runs, closing does nothing. With unsaved changes it asks first, and `leave` then
  // follows from the confirmation; otherwise it leaves at once.
  const handleClose = () => {
    if (editing.isBusy) return;
    if (editing.isDirty) setAsking(true);
    else leave();
  };

  // False for both panels while nothing is edited. With a synonym open, it is true for "keywords"
  // and false for "synonyms".
  const isElsewhere = (editor: WordEditor) =>
    editing.edit !== undefined && editing.edit.editor !== editor;
  const synonyms: WizardPanel = {
    id: 'FaqSynonyms',
    panelContent: (
      <SynonymPanel
        lists={lists}
        header={formatMessage({ id: 'console.matching.synonyms' })}
        editing={editing}
      />
    ),
    panelAction: <EditorButtons editor="synonyms" editing={editing} />,
    isDisabled: isElsewhere('synonyms'),
  };
  // `condition` holds the panel that comes after this one, which is why `synonyms` has to be built
  // first.
  const keywords: WizardPanel = {
    id: 'FaqWords',
    panelContent: <KeywordPanel lists={lists} editing={editing} />,
    panelAction: <EditorButtons editor="keywords" editing={editing} />,
    isDisabled: isElsewhere('keywords'),
    condition: [synonyms],
  };
  // With a keyword chosen, the path gets a second step, from the keywords on to their synonyms.
  // While `mode` is `undefined` the keyword panel is still passed, but the wizard is closed.
  return (
    <>
      <Wizard
        open={mode !== undefined}
        onClose={handleClose}
        header={title}
        isDirty={editing.isDirty}
        panels={mode === 'synonyms' ? [synonyms] : [keywords]}
        activePanels={hasKeyword ? [0, 0] : [0]}
      />
      <AbandonQuestion open={isAsking} onCancel={() => setAsking(false)} onConfirm={leave} />
    </>
  );
}

function EditorButtons({
  editor,
  editing,
}: {
  readonly editor: WordEditor;
  readonly editing: WordEditing;
}) {
  const { formatMessage } = useIntl();
  const { edit, isBusy } = editing;
  // Covers no edit at all as well as one in the other panel. Past this point `edit` is known to
  // exist, so its text can be read below.
  if (edit?.editor !== editor) {
    return (
      <Button basic fluid icon="add" onClick={() => editing.start(editor)}>
        {formatMessage({ id: 'label.add' })}
      </Button>
    );
  }
  // Text of blanks alone can't be saved, since it is empty once trimmed. Cancelling has to wait
  // while a save runs.
  return (
    <div className={styles.editorButtons}>
      <Button basic disabled={isBusy} onClick={editing.cancel}>
        {formatMessage({ id: 'label.cancel' })}
      </Button>
      <Button
        primary
        loading={isBusy}
        disabled={!edit.text.trim()}
        onClick={() => void editing.save()}
      >
        {formatMessage({ id: 'label.save' })}
      </Button>
    </div>
  );
}
