/*
 * Lists example phrases for the match that is being put together, each with its keyword marked.
 * Templates and synonyms are read from the store and joined by `fillExamples`; the load state
 * comes from the parent, so this panel starts no load of its own except through the retry.
 */
import { useMemo } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { PanelHeader } from '#/lumeno/admin/wizard/PanelHeader';
import { PanelList } from '#/lumeno/admin/wizard/PanelList';
import { CtaMessage } from './CtaMessage';
import { fillExamples } from './matchingPhrases';
import type { ListLoad } from './useMatchingLists';
import styles from './matching.module.css';

/** What people could now say to get this answer. */
export function ExampleMatchesPanel({ load: { state, reload } }: { readonly load: ListLoad }) {
  const { formatMessage } = useIntl();
  const examples = useAppSelector((all) => all.matchingWizard.exampleResults);
  const synonyms = useAppSelector((all) => all.matchingWizard.wordSynonymsResults);
  // Chosen by chance: once for each list, or the phrases would change under the reader's eyes.
  const filled = useMemo(() => fillExamples(examples, synonyms), [examples, synonyms]);
  // `before`, `word` and `after` are rendered as separate pieces, so the keyword can be marked
  // without putting HTML into a string.
  return (
    <>
      <PanelHeader
        content={formatMessage({ id: 'console.matching.examples' })}
        subheader={formatMessage({ id: 'console.matching.examples_hint' })}
      />
      <PanelList
        isNumbered
        state={state}
        onRetry={reload}
        items={filled.map(({ after, before, eid, word }) => ({
          key: eid,
          description: (
            <>
              {before}
              <mark className={styles.word}>{word}</mark>
              {after}
            </>
          ),
        }))}
        empty={
          <CtaMessage
            header={formatMessage({ id: 'console.matching.no_examples' })}
            text={formatMessage({ id: 'console.matching.no_examples_hint' })}
          />
        }
      />
    </>
  );
}
