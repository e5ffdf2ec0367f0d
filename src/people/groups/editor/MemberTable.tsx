import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Table } from '#/lumeno/table/Table';
import type { SelectionState } from '#/lumeno/table/useSelectionState';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { clampPage } from '#/ui/paging/clampPage';
import { PerPagePagination } from '#/ui/paging/PerPagePagination';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { BreakableAddress } from '../../names/BreakableAddress';
import type { GroupMember } from '../records';
import { useGroupMembers } from '../useGroupMembers';

interface MemberTableProps {
  readonly filter: string;
  /** The empty filter means nobody. */
  readonly forceFilter?: boolean;
  readonly selection?: SelectionState;
}

const COLUMNS = { user: 'console.users.one', email: 'label.Email' } as const;
const CELLS = {
  user: ({ first_name: first, last_name: last }: GroupMember) =>
    [first, last].filter(Boolean).join(' '),
  email: ({ email }: GroupMember) => <BreakableAddress address={email ?? ''} />,
};

/** The people whom an expression means, ten at a time. */
export function MemberTable({ filter, forceFilter, selection }: MemberTableProps) {
  const { formatMessage } = useIntl();
  const [paging, setPaging] = useState({ limit: 10, page: 1 });
  const { limit, page } = paging;
  const offset = limit * (page - 1);
  const found = useGroupMembers({ filter, forceFilter, limit, offset });
  const { count = 0, members, state, failure, reload } = found;
  // Another filter may have fewer pages.
  if (state === 'ready' && count > 0 && clampPage(page, count, limit) < page) {
    setPaging({ limit, page: 1 });
  }
  const columns = useTextColumns(COLUMNS);
  if (state === 'failed') {
    return (
      <LoadFailure
        header={formatMessage({ id: 'ui.load.failed' })}
        reason={failure}
        onTry={reload}
      />
    );
  }
  return (
    <LoadFrame
      state={state}
      onRetry={reload}
      isEmpty={members.length === 0}
      empty={formatMessage({ id: 'console.groups.nobody_found' })}
    >
      <PerPagePagination
        recordCount={count}
        currentPage={page}
        itemsPerPageLimit={limit}
        isAllOptionAvailable={false}
        entityNameSingular={formatMessage({ id: 'console.users.one' })}
        entityNamePlural={formatMessage({ id: 'label.admin_title_users' })}
        isLoading={state === 'loading'}
        onPaginationChange={(next) =>
          setPaging({ limit: next.limit, page: next.limit === limit ? next.page : 1 })
        }
      >
        <Table
          aria-label={formatMessage({ id: 'label.admin_title_users' })}
          data={members}
          dataDisplay={columns}
          cells={CELLS}
          selections={selection}
          uniqueIdAttribute="id"
          singleLined
        />
      </PerPagePagination>
    </LoadFrame>
  );
}
