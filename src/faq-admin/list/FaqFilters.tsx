import { useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { getCurrentUserId } from '#/core/users/currentUser';
import { takeStart } from '#/core/utilities/takeStart';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { FilterDropdown } from '#/lumeno/admin/page/FilterDropdown';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { useWorkStatusOptions } from '../frame/useWorkStatusOptions';
import { AssigneeFilter } from './AssigneeFilter';
import styles from './FaqList.module.css';
import { findFaqAssignees } from './findAssignees';

type Options = readonly (readonly [value: string, text: MessageId])[];

const LONGEST_NAME = 20;

const ACTIVE: Options = [
  ['active', 'message.yes'],
  ['inactive', 'message.no'],
];

const RESPONSES: Options = [
  ['no_active_resp', 'console.faq_list.none_active'],
  ['researched', 'console.faq_list.researched'],
  ['none', 'console.faq_list.customer'],
  ['example', 'console.faq_list.example'],
];

const EXPIRATIONS: Options = [
  ['Expiring in 7 days', 'console.faq_list.in_7_days'],
  ['Expiring in 30 days', 'console.faq_list.in_30_days'],
  ['Expired', 'console.faq_list.expired'],
];

const REVIEWED: Options = [
  ['true', 'message.yes'],
  ['false', 'message.no'],
];

interface FaqFiltersProps {
  readonly choices: Readonly<Record<string, string | undefined>>;
  /** Somebody sees only what is theirs to look after. */
  readonly isAssigneeFixed: boolean;
  readonly onChoose: (name: string, value: string) => void;
}

/** What narrows a list of questions. */
export function FaqFilters({ choices, isAssigneeFixed, onChoose }: FaqFiltersProps) {
  const { formatMessage } = useIntl();
  const userID = useAppSelector(getCurrentUserId);
  const company = useAppSelector((state) => getTenantRecord(state)?.name) ?? '<Customer>';
  const isSearching = Boolean(choices.searchTerm);
  // On phones they stand there only when asked for.
  const [isOpen, setOpen] = useState(false);
  const statuses = useWorkStatusOptions();
  const translate = (options: Options) =>
    options.map(([value, id]) => ({ value, text: formatMessage({ id }) }));
  const draw = (
    name: string,
    label: MessageId,
    options: readonly { readonly value: string; readonly text: string }[],
    all = 'all',
  ) => (
    <FilterDropdown
      label={formatMessage({ id: label })}
      options={[{ value: all, text: formatMessage({ id: 'label.all' }) }, ...options]}
      value={choices[name] ?? all}
      disabled={isSearching && name === 'work_status'}
      onChange={(value) => onChoose(name, value)}
    />
  );
  return (
    <div className={classNames(styles.filters, isOpen && styles.open)}>
      <Button
        basic
        size="small"
        icon="filter"
        className={styles.opener}
        aria-expanded={isOpen}
        onClick={() => setOpen(!isOpen)}
      >
        {formatMessage({ id: 'label.filters' })}
      </Button>
      {draw(
        'work_status',
        'console.faqs.work_status',
        [{ value: 'None', text: formatMessage({ id: 'console.faq_list.no_status' }) }, ...statuses],
        '',
      )}
      {!isAssigneeFixed && (
        <AssigneeFilter
          disabled={isSearching}
          value={choices.assignee}
          userID={userID}
          findAssignees={findFaqAssignees}
          onChange={(value) => onChoose('assignee', value)}
        />
      )}
      {draw('display', 'label.active', translate(ACTIVE))}
      {draw('resp_type', 'console.faq_list.view_responses', translate(RESPONSES))}
      {draw('source', 'label.source', [
        { value: 'vtn', text: 'VTN' },
        {
          value: 'customer',
          text: company.length > LONGEST_NAME ? `${takeStart(company, LONGEST_NAME)}...` : company,
        },
      ])}
      {draw('expiration', 'console.faq_list.expiration', translate(EXPIRATIONS))}
      {draw('reviewed', 'console.faqs.reviewed', translate(REVIEWED))}
    </div>
  );
}
