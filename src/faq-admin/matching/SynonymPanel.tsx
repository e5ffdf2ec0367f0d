/*
 * Lists the synonyms of the chosen keyword under a header given by the caller. The rows come from
 * the store, the load state and retry from lists, and WordEditorList draws both.
 */
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { PanelHeader } from '#/lumeno/admin/wizard/PanelHeader';
import { CtaMessage } from './CtaMessage';
import type { MatchingLists } from './useMatchingLists';
import { WordEditorList } from './WordEditorList';
import type { WordEditing } from './useWordEditing';

interface SynonymPanelProps {
  readonly lists: MatchingLists;
  readonly header: string;
  /** Given, the synonyms can be changed. */
  readonly editing?: WordEditing;
  /**
   * Used by the message for an empty list. Without it that message gets neither a label nor a
   * handler for its action.
   */
  readonly onAdd?: () => void;
}

/** Other words for the chosen keyword. */
export function SynonymPanel({ lists, header, editing, onAdd }: SynonymPanelProps) {
  const { formatMessage } = useIntl();
  // Read from the slice and not from lists, whose synonyms entry carries just the state of the
  // load and its retry.
  const synonyms = useAppSelector((state) => state.matchingWizard.wordSynonymsResults);
  return (
    <>
      <PanelHeader
        content={header}
        subheader={formatMessage({ id: 'console.matching.synonyms_hint' })}
      />
      <WordEditorList
        editor="synonyms"
        words={synonyms}
        load={lists.synonyms}
        editing={editing}
        empty={
          <CtaMessage
            header={formatMessage({ id: 'console.matching.no_synonyms' })}
            action={onAdd && formatMessage({ id: 'console.matching.add_synonym' })}
            onAction={onAdd}
          />
        }
      />
    </>
  );
}
