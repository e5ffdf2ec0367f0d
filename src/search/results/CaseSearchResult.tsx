import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { ListItem } from '#/ui/lists/ListItem';
import { HighlightedText } from '#/ui/text/HighlightedText';
import { excerptAroundTerm } from '../excerptAroundTerm';
import type { CaseResult } from '../records';
import type { ResultLineProps } from './resultLine';
import styles from './results.module.css';

/** What the fields of a found case are called. Others show their own names. */
const LABELS: Readonly<Record<string, MessageId | undefined>> = {
  assignee: 'label.task_assignee',
  assignment: 'label.task_assignment',
  category: 'label.task_category',
  location: 'label.task_location',
  notes: 'label.task_notes',
  parent_title: 'label.task_parent_title',
  ref_num: 'label.task_ref_num',
  reporter: 'label.task_reporter',
  status: 'label.task_status',
  summary: 'label.task_summary',
  sys_date_updated: 'label.task_sys_date_updated',
};

const NOT_LISTED = ['pk', 'notes_list', 'summary', 'display_value', 'sub_status'];

export function CaseSearchResult({ result, userInput, ...rest }: ResultLineProps<CaseResult>) {
  const { formatMessage } = useIntl();
  const fields = Object.keys(result)
    .filter((field) => !NOT_LISTED.includes(field))
    .map((field) => ({ field, text: formatField(result, field, userInput) }))
    .filter(({ text }) => text);
  return (
    <ListItem
      {...rest}
      isSearchResult
      name={<HighlightedText as="span" text={result.summary} term={userInput} />}
      content={fields.map(({ field, text }) => {
        const label = LABELS[field];
        return (
          <div key={field} className={styles.soft}>
            {withLabel(
              label ? formatMessage({ id: label }) : field.charAt(0).toUpperCase() + field.slice(1),
            )}
            <HighlightedText as="span" text={text} term={userInput} />
          </div>
        );
      })}
    />
  );
}

function formatField(result: CaseResult, field: string, userInput: string): string {
  const value = toText(result[field]);
  switch (field) {
    case 'status':
      return [value, toText(result.sub_status)].filter(Boolean).join(' - ');
    case 'sys_date_updated':
      return formatLocalizedDate(value, true) ?? value;
    case 'notes':
      return excerptAroundTerm(value, userInput, 25);
    default:
      return value;
  }
}

function toText(value: unknown): string {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
}
