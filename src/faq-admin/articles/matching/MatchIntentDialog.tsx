import { useCallback, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { SearchAddModal } from '#/lumeno/admin/page/SearchAddModal';
import { Table } from '#/lumeno/table/Table';
import { useSelectionState } from '#/lumeno/table/useSelectionState';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { clampPage } from '#/ui/paging/clampPage';
import { PerPagePagination } from '#/ui/paging/PerPagePagination';
import { KB_PAGE_SIZE } from '../../kbRelationships';
import { FaqResponsesLink } from '../../relationships/FaqResponsesLink';
import { articleIntentThunks, type FoundIntent } from './articleIntentCommands';

interface MatchIntentDialogProps {
  readonly articleId: string;
  readonly onClose: () => void;
  readonly onAdded: () => void;
}

const COLUMNS = { name: 'console.articles.intent_name' } as const;
const FIRST_PAGE = { text: '', limit: KB_PAGE_SIZE, page: 1 };

/** Finds what people ask the agent for, and lets it lead to the article. */
export function MatchIntentDialog({ articleId, onClose, onAdded }: MatchIntentDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const selection = useSelectionState();
  const [search, setSearch] = useState(FIRST_PAGE);
  const load = useCallback(
    () => dispatch(articleIntentThunks.searchIntents(search)),
    [dispatch, search],
  );
  const { state, answer, reload } = useLoad(load);
  const count = answer?.count ?? 0;

  const columns = useTextColumns(COLUMNS);
  return (
    <SearchAddModal
      title={formatMessage({ id: 'console.articles.match_title' })}
      search={{
        value: search.text,
        onSearch: (text) => setSearch({ ...search, text: text.trim(), page: 1 }),
      }}
      selection={selection}
      onAdd={(eids) => dispatch(articleIntentThunks.addRelations(articleId, eids))}
      onDone={onAdded}
      onClose={onClose}
    >
      <LoadFrame
        state={state}
        onRetry={reload}
        isEmpty={count === 0}
        empty={formatMessage({ id: 'console.articles.no_intents_found' })}
      >
        <PerPagePagination
          recordCount={count}
          currentPage={search.page}
          itemsPerPageLimit={search.limit}
          entityNameSingular={formatMessage({ id: 'console.relationships.intent_or_faq' })}
          entityNamePlural={formatMessage({ id: 'console.relationships.intents_or_faqs' })}
          isLoading={state === 'loading'}
          onPaginationChange={({ limit, page }) =>
            setSearch({
              ...search,
              limit,
              page: limit === search.limit ? clampPage(page, count, limit) : 1,
            })
          }
        >
          <Table
            aria-label={formatMessage({ id: 'console.relationships.intents_or_faqs' })}
            data={answer?.results}
            dataDisplay={columns}
            cells={CELLS}
            selections={selection}
            uniqueIdAttribute="eid"
          />
        </PerPagePagination>
      </LoadFrame>
    </SearchAddModal>
  );
}

const CELLS = {
  name: ({ app_type: type, eid, name }: FoundIntent) =>
    type === 'FAQ' ? <FaqResponsesLink id={eid} title={name || eid} /> : name || eid,
};
