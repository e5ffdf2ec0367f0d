import { useMemo } from 'react';
import { ChatMessageText } from '#/chat/markdown/ChatMessageText';
import { DateTools } from '#/core/dates/DateTools';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useHistory } from '#/core/routes/routerContext';
import { useCanOpen } from '#/core/routes/useCanOpen';
import { joinQueries } from '#/core/urls/joinQueries';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import type { DataDisplayEntry } from '#/lumeno/records';
import { Table } from '#/lumeno/table/Table';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { useWorkStatusOptions } from '../frame/useWorkStatusOptions';
import type { Faq } from '../records';
import { sortLines } from '../sortLines';
import { FaqExpirationMarker } from './FaqExpirationMarker';
import styles from './FaqList.module.css';
import { FaqSwitch, type FaqSwitchProps } from './FaqSwitch';
import { writeAssignee } from './writeAssignee';

/** "DEFAULT" shows what there is to do about questions, "METRIC" how they are used. */
export type ColumnView = 'DEFAULT' | 'METRIC';

type Column = readonly [attribute: string, label: MessageId, module?: 'number'];

export const FAQ_LIST_COLUMNS: Readonly<Record<ColumnView, readonly Column[]>> = {
  DEFAULT: [
    ['name_and_responses', 'console.faqs.name'],
    ['work_status', 'console.faqs.work_status'],
    ['assignee', 'label.assign_to'],
    ['answer_expiry_info', 'console.faq_list.expiration'],
    ['sys_date_updated', 'label.updated'],
    ['reviewed', 'console.faqs.reviewed'],
    ['active', 'label.active'],
  ],
  METRIC: [
    ['name', 'console.faqs.name'],
    ['triggered_total', 'console.faq_list.triggered', 'number'],
    ['last_used', 'console.faq_list.last_triggered'],
    ['percent_not_helpful', 'console.faq_list.not_helpful', 'number'],
    ['cases_created', 'console.faq_list.cases', 'number'],
    ['active', 'label.active'],
  ],
};

interface FaqListTableProps {
  readonly columnView?: ColumnView;
  readonly faqs: readonly Faq[];
  /** Where the list stands, for the way to a question. */
  readonly applicationEID?: string;
  readonly departmentID?: number;
  readonly search: string;
  /** Nothing can be switched. */
  readonly disableActions: boolean;
  readonly onToggle: FaqSwitchProps['onToggle'];
}

/** Questions, each with what the agent answers. They are switched on and off in their place. */
export function FaqListTable({
  columnView = 'DEFAULT',
  faqs,
  applicationEID = '0',
  departmentID = 0,
  search,
  disableActions,
  onToggle,
}: FaqListTableProps) {
  const intl = useIntl();
  const history = useHistory();
  const columns = useMemo(
    () =>
      FAQ_LIST_COLUMNS[columnView].map(([attribute, id, module]): DataDisplayEntry => ({
        module: module ?? 'text',
        attribute,
        label: intl.formatMessage({ id }),
      })),
    [intl, columnView],
  );
  const hasInteractions = useCanOpen('admin.interactionsDashboard.drillDown');
  const menu = useMemo<readonly MenuEntry<Faq>[]>(
    () =>
      hasInteractions
        ? [
            {
              icon: 'chart bar',
              text: 'console.faq_list.view_interactions',
              opensPage: true,
              run:
                ({ application_eid: topic }) =>
                async () =>
                  history.push(
                    appRoutes.genPath('admin.interactionsDashboard.drillDown') +
                      joinQueries(search, { actual_matched_application_eid: topic }),
                  ),
            },
          ]
        : [],
    [hasInteractions, history, search],
  );

  const cells = useMemo(
    () => createCells({ intl, applicationEID, departmentID, search, disableActions, onToggle }),
    [intl, applicationEID, departmentID, search, disableActions, onToggle],
  );
  return (
    <div className={styles.table}>
      <Table
        aria-label={intl.formatMessage({ id: 'label.admin_faqs_v2' })}
        data={faqs}
        dataDisplay={columns}
        cells={cells}
        menu={menu}
        uniqueIdAttribute="eid"
      />
    </div>
  );
}

interface CellSurroundings extends Pick<
  FaqListTableProps,
  'disableActions' | 'onToggle' | 'search'
> {
  readonly intl: ReturnType<typeof useIntl>;
  readonly applicationEID: string;
  readonly departmentID: number;
}

function createCells({ intl, disableActions, onToggle, search, ...place }: CellSurroundings) {
  const drawName = ({ eid, name }: Faq) => {
    const ids = { ...place, faqEID: eid, categoryID: 0, intentSearch: 0 };
    return (
      <Link to={appRoutes.genPath('admin.faqsV2.detail.responses', ids) + search}>
        {name || intl.formatMessage({ id: 'console.faqs.details' })}
      </Link>
    );
  };
  const drawSwitch = (field: 'active' | 'reviewed', faq: Faq) => (
    <FaqSwitch field={field} faq={faq} disabled={disableActions} onToggle={onToggle} />
  );
  return {
    name: drawName,
    name_and_responses: (faq: Faq) => (
      <>
        {drawName(faq)}
        <FaqLines faq={faq} />
      </>
    ),
    work_status: (faq: Faq) => <WorkStatus value={faq.work_status} />,
    assignee: (faq: Faq) =>
      writeAssignee(faq) ||
      (place.applicationEID !== '0' ? '' : intl.formatMessage({ id: 'console.faq_list.nobody' })),
    answer_expiry_info: (faq: Faq) => (
      <FaqExpirationMarker expirationInfo={faq.answer_expiry_info} />
    ),
    sys_date_updated: ({ sys_date_updated: date, sys_updated_by: editor }: Faq) => (
      <div className={styles.updated}>
        {formatLocalizedDate(date, false, intl.locale)}
        <div className={styles.editor} title={editor}>
          {editor}
        </div>
      </div>
    ),
    reviewed: (faq: Faq) => drawSwitch('reviewed', faq),
    active: (faq: Faq) => drawSwitch('active', faq),
    triggered_total: ({ triggered_total: total, triggered_misspell_total: misspelt }: Faq) => (
      <div>
        {total}
        <div className={styles.lines}>{misspelt}</div>
      </div>
    ),
    last_used: ({ last_used: moment }: Faq) =>
      moment && DateTools.isValid(moment) ? DateTools.getTimeAgo(new Date(), moment) : NOTHING,
    percent_not_helpful: (faq: Faq) => faq.percent_not_helpful ?? NOTHING,
  };
}

const NOTHING = 'N/A';

function WorkStatus({ value: status }: { readonly value: Faq['work_status'] }) {
  return useWorkStatusOptions().find(({ value }) => value === status)?.text ?? null;
}

/** What the agent answers now, a few lines of it. */
function FaqLines({ faq: { answers } }: { readonly faq: Faq }) {
  const lines = (answers ?? [])
    .filter(({ active }) => active)
    .flatMap(sortLines)
    .filter(({ phrase }) => phrase);
  if (lines.length === 0) return null;
  return (
    <div className={styles.lines}>
      {lines.map(({ eid, phrase, is_protected: isProtected }, index) => (
        <div key={eid ?? index}>
          <ChatMessageText
            isTellwyn
            avoidFollowLinks
            text={`${isProtected ? '[VTN] ' : ''}${phrase}`}
          />
        </div>
      ))}
    </div>
  );
}
