import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { FAQ_WORK_STATUSES } from '../records';

interface WorkStatusDropdownProps {
  readonly name: string;
  readonly value?: string | null;
  readonly label?: string;
  readonly placeholder?: string;
  readonly onlyRead?: boolean;
  readonly handleSelection?: (name: string, value: string) => void;
}

const TEXTS = {
  TODO: 'console.faqs.status_todo',
  'IN PROGRESS': 'console.faqs.status_in_progress',
  COMPLETED: 'console.faqs.status_completed',
} as const;

/** How far the work on a question is. */
export function WorkStatusDropdown({
  name,
  value,
  label,
  placeholder = '',
  onlyRead,
  handleSelection,
}: WorkStatusDropdownProps) {
  const { formatMessage } = useIntl();
  const options = useWorkStatusOptions();
  const shownLabel = label ?? formatMessage({ id: 'console.faqs.work_status' });
  if (onlyRead) {
    const text = options.find((option) => option.value === value)?.text ?? '-';
    return (
      <div className="field">
        <span className="label">{shownLabel}</span>
        <p>{value ? text : formatMessage({ id: 'label.none' })}</p>
      </div>
    );
  }
  return (
    <Field label={shownLabel}>
      <Dropdown
        options={options}
        placeholder={placeholder}
        value={value}
        onChange={(status) => handleSelection?.(name, status)}
      />
    </Field>
  );
}

/** For drop-downs in forms. */
export function useWorkStatusOptions() {
  const { formatMessage } = useIntl();
  return FAQ_WORK_STATUSES.map((status) => ({
    value: status as string,
    text: formatMessage({ id: TEXTS[status] }),
  }));
}
