import { useCallback, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { SearchAddModal } from '#/lumeno/admin/page/SearchAddModal';
import { Table } from '#/lumeno/table/Table';
import { useSelectionState } from '#/lumeno/table/useSelectionState';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { PerPagePagination } from '#/ui/paging/PerPagePagination';
import { kbRelationshipThunks } from '../kbRelationshipCommands';
import { KB_PAGE_SIZE, type KbRelationshipItem, type KbRelationshipRow } from '../kbRelationships';
import { FaqResponsesLink } from './FaqResponsesLink';
import { KbArticleLink } from './KbArticleLink';

interface AssociateArticlesDialogProps {
  readonly faqEid: string;
  /** Those that can't be added again. */
  readonly related: readonly KbRelationshipItem[];
  readonly onClose: () => void;
  readonly onAdded: () => void;
}

const COLUMNS = {
  number: 'console.common.number',
  title: 'label.title',
} as const;

/** Finds articles that can help with a question. */
export function AssociateArticlesDialog({
  faqEid,
  related,
  onClose,
  onAdded,
}: AssociateArticlesDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const selection = useSelectionState();
  const [{ text, page }, setSearch] = useState({ text: '', page: 1 });
  const load = useCallback(
    () => dispatch(kbRelationshipThunks.searchKbArticles(text, page)),
    [dispatch, text, page],
  );
  const { state, answer, reload } = useLoad(load);
  const count = answer?.count ?? 0;
  const columns = useTextColumns(COLUMNS);
  return (
    <SearchAddModal
      title={formatMessage({ id: 'console.relationships.associate' })}
      search={{
        value: text,
        onSearch: (words) => setSearch({ text: words.trim(), page: 1 }),
      }}
      selection={selection}
      onAdd={(eids) =>
        dispatch(
          kbRelationshipThunks.addKbRelationships(
            faqEid,
            eids.map((eid) => ({ eid_kb: eid })),
          ),
        )
      }
      onDone={onAdded}
      onClose={onClose}
    >
      <LoadFrame
        state={state}
        onRetry={reload}
        isEmpty={count === 0}
        empty={
          <>
            <strong>{formatMessage({ id: 'console.relationships.nothing_found' })}</strong>
            {formatMessage({ id: 'console.relationships.try_other_words' })}
          </>
        }
      >
        <PerPagePagination
          recordCount={count}
          currentPage={page}
          itemsPerPageLimit={KB_PAGE_SIZE}
          entityNameSingular={formatMessage({ id: 'console.articles.one' })}
          entityNamePlural={formatMessage({ id: 'label.knowledge_articles' })}
          isLoading={state === 'loading'}
          onPaginationChange={(next) => setSearch({ text, page: next.page })}
        >
          <Table
            aria-label={formatMessage({ id: 'label.knowledge_articles' })}
            data={answer?.rows}
            dataDisplay={columns}
            cells={CELLS}
            selections={selection}
            isSelectable={(row) => !related.some(({ id }) => id === row.id)}
            uniqueIdAttribute="eid_kb"
          />
        </PerPagePagination>
      </LoadFrame>
    </SearchAddModal>
  );
}

const CELLS = {
  number: ({ id, isFAQ, number }: KbRelationshipRow) =>
    isFAQ ? number : <KbArticleLink id={id} text={number} />,
  title: ({ id, isFAQ, title }: KbRelationshipRow) =>
    isFAQ ? <FaqResponsesLink id={id} title={title} /> : <KbArticleLink id={id} text={title} />,
};
