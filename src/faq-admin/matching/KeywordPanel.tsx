/*
 * Shows the keywords of the chosen category with a search, and serves both for choosing and for
 * editing. Words and choice are read from the store, the term and load state from `lists`, and a
 * selection is dispatched at once, so that other panels reading it follow. Passing `editing` turns
 * the rows of `WordEditorList` into ones that can be changed.
 */
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { PanelHeader } from '#/lumeno/admin/wizard/PanelHeader';
import { PanelSearch } from '#/lumeno/admin/wizard/PanelSearch';
import { faqWizardActions } from '../faqWizardActions';
import { CtaMessage } from './CtaMessage';
import type { MatchingLists } from './useMatchingLists';
import { WordEditorList } from './WordEditorList';
import type { WordEditing } from './useWordEditing';

interface KeywordPanelProps {
  readonly lists: MatchingLists;
  /** Given, the keywords can be changed. */
  readonly editing?: WordEditing;
  /** Offered where a search has found nothing. */
  readonly onAdd?: () => void;
}

/** The keywords of the chosen category. */
export function KeywordPanel({ lists, editing, onAdd }: KeywordPanelProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // The header counts these, so during a search its number is that of the words found, not of the
  // whole category.
  const words = useAppSelector((state) => state.matchingWizard.entityWordsResults);
  const chosen = useAppSelector((state) => state.matchingWizard.selections.entityWordEid);
  const { keywordTerm: term } = lists;
  // The search goes away while any edit is open, one of synonyms included, so the list can't be
  // searched anew under an unfinished change. In an empty list the term decides the headline: "not
  // found" with one, "no keywords" without. The hint and the button depend on `onAdd` alone;
  // without it both are `undefined` and `CtaMessage` leaves them out.
  return (
    <>
      <PanelHeader
        content={formatMessage({ id: 'console.matching.keywords' }, { count: words.length })}
        subheader={formatMessage({ id: 'console.matching.keywords_hint' })}
      />
      {!editing?.edit && (
        <PanelSearch
          label={formatMessage({ id: 'console.matching.browse_keywords' })}
          value={term}
          onSearch={lists.searchKeywords}
          loading={lists.keywords.state === 'loading'}
        />
      )}
      <WordEditorList
        editor="keywords"
        words={words}
        load={lists.keywords}
        chosen={chosen}
        editing={editing}
        onSelection={(eid) => dispatch(faqWizardActions.selectEntityWord(eid))}
        empty={
          <CtaMessage
            header={
              term
                ? formatMessage({ id: 'console.matching.not_found' }, { term })
                : formatMessage({ id: 'console.matching.no_keywords' })
            }
            text={onAdd && formatMessage({ id: 'console.matching.add_in_manager' })}
            action={onAdd && formatMessage({ id: 'console.matching.add_keyword' })}
            onAction={onAdd}
          />
        }
      />
    </>
  );
}
