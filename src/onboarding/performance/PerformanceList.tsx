import type { ReactNode } from 'react';
import type { LoadState } from '#/core/store/loadState';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { ListChoice } from '#/lumeno/admin/page/ListChoice';
import type { ListAddress } from '#/lumeno/admin/page/useListAddress';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { PERFORMANCE_LIST, PERFORMANCE_ORDERS } from './performanceOptions';

interface PerformanceListProps {
  readonly address: ListAddress;
  readonly state: LoadState;
  readonly onRetry: () => void;
  readonly count: number | undefined;
  /** Whose activities can be listed, and whose are. */
  readonly roles: Readonly<Record<string, MessageId>>;
  readonly role: string;
  /** The search finds people of one role only, so the choice of another ends it. */
  readonly isSearchLimited?: boolean;
  /** The table. */
  readonly children: ReactNode;
}

/** The frame of both lists of progress: whom they show, in which order, and a search by name. */
export function PerformanceList({
  address,
  roles,
  role,
  isSearchLimited = false,
  children,
  ...rest
}: PerformanceListProps) {
  const { formatMessage } = useIntl();
  return (
    <AddressedList
      {...rest}
      address={address}
      // One role is always chosen.
      onReset={undefined}
      search={{ choice: 'searchTerm' }}
      filters={
        <>
          <ListChoice
            label={formatMessage({ id: 'label.show' })}
            options={roles}
            value={role}
            onChange={(show) =>
              address.change({ show, ...(isSearchLimited && { searchTerm: undefined }) })
            }
          />
          <ListChoice
            label={formatMessage({ id: 'label.sort_by' })}
            options={PERFORMANCE_ORDERS}
            value={address.paging.orderBy ?? PERFORMANCE_LIST.usualOrder}
            onChange={(orderBy) => address.change({ orderBy })}
          />
        </>
      }
      empty={
        <NoticeMessage
          picture="search"
          header={formatMessage({ id: 'console.progress.nobody' })}
          content={formatMessage({ id: 'console.progress.nobody_hint' })}
        />
      }
    >
      {children}
    </AddressedList>
  );
}
