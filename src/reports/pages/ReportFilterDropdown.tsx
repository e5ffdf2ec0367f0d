import { useIntl } from '#/i18n/useIntl';
import type { MessageId } from '#/i18n/messageIds';
import { Dropdown } from '#/ui/kit/Dropdown';
import { translateOptions, type FixedOption } from '../translateOptions';

interface ReportFilterDropdownProps {
  readonly label?: MessageId;
  readonly options?: readonly FixedOption[];
  readonly value: string;
  readonly readOnly?: boolean;
  readonly onChange: (value: string) => void;
}

/** A choice above a report. Closed, it says what it is about as well: "Show: Top 25 topics". */
export function ReportFilterDropdown({
  label: labelId,
  options = [],
  value,
  readOnly,
  onChange,
}: ReportFilterDropdownProps) {
  const intl = useIntl();
  const label = labelId ? intl.formatMessage({ id: labelId }) : '';
  return (
    <Dropdown
      size="small"
      aria-label={label}
      options={translateOptions(options, intl).map((option) => ({
        ...option,
        shortText: `${label} ${option.text}`,
      }))}
      value={value}
      readOnly={readOnly}
      onChange={onChange}
    />
  );
}
