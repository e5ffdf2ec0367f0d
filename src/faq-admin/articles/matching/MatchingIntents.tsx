import { useCallback, useMemo, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Section } from '#/lumeno/Section';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { Button } from '#/ui/kit/Button';
import { FaqResponsesLink } from '../../relationships/FaqResponsesLink';
import { articleIntentThunks, type ArticleIntentRelation } from './articleIntentCommands';
import styles from './MatchingIntents.module.css';
import { MatchIntentDialog } from './MatchIntentDialog';
import { RelationTools } from './RelationTools';

const COLUMNS = {
  title: 'console.relationships.intent_or_faq',
  annotation: 'console.relationships.annotation',
} as const;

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
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      title: ({ intentEID, isFAQ, title }: ArticleIntentRelation) =>
        isFAQ ? <FaqResponsesLink id={intentEID} title={title} /> : title,
      annotation: (relation: ArticleIntentRelation) => (
        <RelationTools relation={relation} onChanged={reload} />
      ),
    }),
    [reload],
  );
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
          data={relations}
          dataDisplay={columns}
          cells={cells}
          uniqueIdAttribute="intentEID"
        />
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
