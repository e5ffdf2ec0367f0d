import { useCallback, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { useLoad } from '#/lumeno/admin/page/useLoad';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { Table } from '#/ui/kit/Table';
import { articleIntentThunks } from './articleIntentCommands';
import { MatchIntentDialog } from './MatchIntentDialog';
import styles from './MatchingIntents.module.css';
import { RelationRow } from './RelationRow';

/** The questions that lead to an article. Each change is saved at once. Another article needs a `key` of its own. */
export function MatchingIntents({ articleId }: { readonly articleId: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isAdding, setAdding] = useState(false);
  const load = useCallback(
    () => dispatch(articleIntentThunks.loadRelations(articleId)),
    [dispatch, articleId],
  );
  const { state, answer: relations = [], reload } = useLoad(load);
  return (
    <Section
      title={formatMessage({ id: 'console.articles.matching_intents' })}
      titlePost={
        <Button basic icon="add" onClick={() => setAdding(true)}>
          {formatMessage({ id: 'console.articles.match' })}
        </Button>
      }
    >
      <LoadFrame
        state={state}
        onRetry={reload}
        isEmpty={relations.length === 0}
        empty={
          <>
            <strong>{formatMessage({ id: 'console.articles.no_relationships' })}</strong>
            {formatMessage({ id: 'console.articles.no_relationships_hint' })}
          </>
        }
      >
        <Table
          aria-label={formatMessage({ id: 'console.articles.matching_intents' })}
          headers={[
            formatMessage({ id: 'console.relationships.intent_or_faq' }),
            formatMessage({ id: 'console.relationships.annotation' }),
            '',
          ]}
        >
          {relations.map((relation) => (
            <RelationRow key={relation.intentEID} relation={relation} onChanged={reload} />
          ))}
        </Table>
        <p className={styles.hint}>{formatMessage({ id: 'console.articles.order_hint' })}</p>
      </LoadFrame>
      {isAdding && (
        <MatchIntentDialog
          articleId={articleId}
          onClose={() => setAdding(false)}
          onAdded={() => {
            setAdding(false);
            reload();
          }}
        />
      )}
    </Section>
  );
}
