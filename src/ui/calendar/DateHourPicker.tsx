import { useEffect, useEffectEvent, useState, type KeyboardEvent, type ReactNode } from 'react';
import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import type { FieldInput, FieldMeta } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { FieldError } from '#/ui/fields/FieldError';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import type { IconName } from '#/ui/kit/icons';
import { Input } from '#/ui/kit/Input';
import { lateModule } from '#/ui/kit/lateModule';
import { HourSelect } from './HourSelect';
import { readStoredDate, writeStoredDate } from './storedDate';

export interface DateHourPickerProps {
  readonly input: FieldInput;
  readonly meta?: FieldMeta;
  readonly label?: string;
  /** Heads the calendar in place of the label. */
  readonly title?: string;
  readonly required?: boolean;
  readonly disabled?: boolean;
  /** Shows the date alone. */
  readonly readOnly?: boolean;
  readonly iconPosition?: 'left';
  /** What an empty field begins with; otherwise it begins with today. */
  readonly initialDate?: string | null;
  /** False: no day before today, or before the stored date if that lies further back. */
  readonly enablePastDate?: boolean;
  /** Also shows the days of the months around. */
  readonly enableOutsideDays?: boolean;
  /** Adds a choice of whole hours. */
  readonly hours?: boolean;
  readonly iconHour?: IconName;
  readonly placeholderHour?: string;
  /** An error that the owner sets. */
  readonly formError?: string;
  /** False keeps people from taking the picked day. */
  readonly isValid?: boolean;
  /** Asks the owner by `setStartingDate` before a picked day is taken. */
  readonly changebackValue?: boolean;
  /**
   * Answer by calling `onAnswer`: with something truthy the day is taken, otherwise the calendar stays open. A block
   * modal also reports the date that it begins with, marked `isInitial`.
   */
  readonly setStartingDate?: (
    date: string,
    onAnswer: (isTaken: unknown) => void,
    isInitial?: boolean,
  ) => void;
  /** Opens the calendar from outside. */
  readonly open?: boolean;
  readonly onClose?: () => void;
  /** Opens the calendar over a part of the page, as the steps of a workflow need it; `mountNodeSelector` names it. */
  readonly blockModal?: boolean;
  readonly mountNodeSelector?: string;
  /** Stand above and below the calendar. */
  readonly beforeElement?: ReactNode;
  readonly afterElement?: ReactNode;
}

const useLatePanel = lateModule(() => import('./DatePickerPanel'));

/** A date in a form, picked from a calendar and taken by "Select". It stores "2024-03-05T00:00:00+01:00". */
export function DateHourPicker(props: DateHourPickerProps) {
  const { input, meta, label, initialDate, readOnly = false, disabled = false, formError } = props;
  const intl = useIntl();
  const [isOpen, setOpen] = useState(false);
  const isShown = isOpen || props.open === true;
  const panel = useLatePanel(isShown);
  const stored = readStoredDate(input.value);
  useFirstDate(props, stored);

  const date = stored ?? readStoredDate(initialDate) ?? dayjs();
  const store = (next: Dayjs) => input.onChange(writeStoredDate(next));
  const close = () => {
    setOpen(false);
    props.onClose?.();
  };
  const take = (picked: Dayjs) => {
    store(picked);
    close();
  };
  const handleSelect = (picked: Dayjs) => {
    if (!props.changebackValue) {
      take(picked);
      return;
    }
    props.setStartingDate?.(writeStoredDate(picked), (isTaken) => {
      if (isTaken) take(picked);
    });
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    if (!['Enter', ' ', 'ArrowDown'].includes(event.key)) return;
    event.preventDefault();
    setOpen(true);
  };

  const text = formatLocalizedDate(date, false, intl.locale) ?? '';
  if (readOnly) {
    return (
      <Field label={label} controlId={input.name}>
        <Input readOnly transparent value={text} />
      </Field>
    );
  }
  const checkError = meta?.submitFailed && typeof meta.error === 'string' ? meta.error : '';
  const errors = [checkError, formError].filter(Boolean);
  const field = (
    <Field
      label={label}
      controlId={input.name}
      required={props.required}
      error={
        errors.length > 0 &&
        errors.map((error) => (
          <FieldError key={error} error={error} inputName={input.name} pointing="above" />
        ))
      }
    >
      <Input
        // Nothing can be typed, so that phones keep their keyboard away.
        readOnly
        aria-haspopup="dialog"
        icon="calendar"
        iconAtStart={props.iconPosition === 'left'}
        placeholder={intl.formatMessage({ id: 'label.select_date' })}
        disabled={disabled}
        value={text}
        onClick={() => setOpen(true)}
        onKeyDown={handleKeyDown}
      />
    </Field>
  );
  return (
    <>
      {props.hours ? (
        <Fields layout="equal">
          {field}
          <HourSelect
            date={date}
            disabled={disabled}
            icon={props.iconHour}
            placeholder={props.placeholderHour}
            onChange={store}
          />
        </Fields>
      ) : (
        field
      )}
      {panel && (
        <panel.DatePickerPanel
          {...props}
          open={isShown}
          date={date}
          onSelect={handleSelect}
          onClose={close}
        />
      )}
    </>
  );
}

/** An empty field takes its first date at once; one in a block modal tells its owner of the date that it has. */
function useFirstDate(props: DateHourPickerProps, stored: Dayjs | undefined) {
  const isEmpty = stored === undefined;
  const fill = useEffectEvent(() => {
    const first = readStoredDate(props.initialDate) ?? dayjs().startOf('day');
    props.input.onChange(writeStoredDate(first));
  });
  useEffect(() => {
    if (isEmpty) fill();
  }, [isEmpty]);

  const tellOwner = useEffectEvent(() => {
    if (!props.blockModal || props.readOnly || props.initialDate || !stored) return;
    props.setStartingDate?.(writeStoredDate(stored), () => {}, true);
  });
  useEffect(() => tellOwner(), []);
}
