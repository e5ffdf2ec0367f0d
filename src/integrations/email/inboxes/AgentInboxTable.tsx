/*
 * Lays out inboxes as a table with the account, the last scan and the department, and a menu on
 * each row. It keeps no state of its own: a menu entry hands the row, or its credential, to the
 * parent, which opens the dialogs.
 */
import { useMemo } from 'react';
import { readDate } from '#/core/dates/readDate';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Header } from '#/ui/kit/Header';
import type { EmailCredential, TellwynInbox } from '../records';

/**
 * The credential is required here, so cells and menu read it without a check. Whoever builds the
 * list must leave out inboxes that lack one.
 */
export type ListedInbox = TellwynInbox & { readonly credential: EmailCredential };

interface AgentInboxTableProps {
  readonly inboxes: readonly ListedInbox[];
  readonly onTest: (credential: EmailCredential) => void;
  readonly onEdit: (inbox: ListedInbox) => void;
  readonly onDelete: (inbox: ListedInbox) => void;
}

/**
 * The keys name the columns and must match those of `cells` below; the values are message ids.
 */
const COLUMNS = {
  credential: 'console.inboxes.inbox',
  last_email_scan_time: 'console.inboxes.last_scan',
  qvr_service_department: 'console.common.service_department',
} as const;

export function AgentInboxTable({ inboxes, onTest, onEdit, onDelete }: AgentInboxTableProps) {
  const { formatMessage, locale } = useIntl();
  const columns = useTextColumns(COLUMNS);
  // Depends on the locale as well, since the dates are written in it.
  const cells = useMemo(
    () => ({
      credential: ({ credential }: ListedInbox) => (
        <Header as="h3" size="small" sub={credential.email_address}>
          {credential.name}
        </Header>
      ),
      // A time that gives no valid date reads as not scanned yet. Otherwise the date stands above
      // the time, which is put in lower case: in English "3:05 PM" becomes "3:05 pm".
      last_email_scan_time: ({ last_email_scan_time: time }: ListedInbox) => {
        const date = readDate(time, { locale });
        if (!date.isValid()) return formatMessage({ id: 'console.inboxes.not_scanned' });
        return (
          <>
            {date.format('LL')}
            <br />
            {date.format('LT').toLowerCase()}
          </>
        );
      },
      // An inbox for all departments has none of its own, which leaves the cell without text.
      qvr_service_department: ({ qvr_service_department: department }: ListedInbox) =>
        department?.name,
    }),
    [formatMessage, locale],
  );
  // Each `run` takes the row first and returns the async function that acts on it. A test needs
  // just the credential; editing and deleting need the inbox itself.
  const menu = useMemo<readonly MenuEntry<ListedInbox>[]>(
    () => [
      {
        icon: 'plug',
        text: 'console.inboxes.test',
        opensDialog: true,
        run:
          ({ credential }) =>
          async () =>
            onTest(credential),
      },
      {
        icon: 'edit',
        text: 'label.edit',
        opensDialog: true,
        run: (inbox) => async () => onEdit(inbox),
      },
      {
        icon: 'trash',
        text: 'label.delete',
        isNegative: true,
        opensDialog: true,
        run: (inbox) => async () => onDelete(inbox),
      },
    ],
    [onTest, onEdit, onDelete],
  );
  return (
    <Table
      aria-label={formatMessage({ id: 'console.integrations.agent_inboxes' })}
      data={inboxes}
      dataDisplay={columns}
      cells={cells}
      menu={menu}
      // Two inboxes may read the same account.
      uniqueIdAttribute="id"
    />
  );
}
