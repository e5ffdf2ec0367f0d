import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Icon } from '#/ui/kit/Icon';
import type { ReportCheckbox } from '../../reportRecords';
import { translateOptions, type FixedOption } from '../../translateOptions';

interface ReportOptionsPanelProps {
  /** The series that can be switched off. */
  readonly checkboxes?: readonly ReportCheckbox[];
  /** The names of those that are shown. */
  readonly shown: ReadonlySet<string>;
  readonly timeOptions: readonly FixedOption[];
  readonly selectedTime: string;
  readonly displayOptions: readonly FixedOption[];
  readonly selectedDisplay: string;
  readonly onCheckboxChange: (name: string) => void;
  readonly onTimePeriodChange: (value: string) => void;
  readonly onDisplayChange: (value: string) => void;
}

/** What a chart shows, of which time, and how finely. */
export function ReportOptionsPanel(props: ReportOptionsPanelProps) {
  const { checkboxes = [], shown, onCheckboxChange } = props;
  const intl = useIntl();
  const { formatMessage } = intl;
  return (
    <Section
      title={formatMessage({ id: 'console.reports.filters' })}
      titlePre={<Icon name="sliders" />}
    >
      {checkboxes.length > 0 && (
        <Fields label={formatMessage({ id: 'console.reports.show' })}>
          {checkboxes.map(({ name, label, disabled }) => (
            <Checkbox
              key={name}
              label={formatMessage({ id: label })}
              checked={shown.has(name)}
              disabled={disabled}
              onChange={() => onCheckboxChange(name)}
            />
          ))}
        </Fields>
      )}
      <Field label={formatMessage({ id: 'console.reports.time_period' })}>
        <Dropdown
          options={translateOptions(props.timeOptions, intl)}
          value={props.selectedTime}
          onChange={props.onTimePeriodChange}
        />
      </Field>
      <Field label={formatMessage({ id: 'console.reports.display' })}>
        <Dropdown
          options={translateOptions(props.displayOptions, intl)}
          value={props.selectedDisplay}
          onChange={props.onDisplayChange}
        />
      </Field>
    </Section>
  );
}
