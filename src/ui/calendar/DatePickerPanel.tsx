/*
 * Keeps a picked day apart from the field until "Select" hands it to `onSelect`. The same content
 * and button go into one of two modals, chosen by `blockModal`. The owner decides when the panel
 * closes and what is stored.
 */
import { useState } from 'react';
import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';
import { useIntl } from '#/i18n/useIntl';
import { FieldError } from '#/ui/fields/FieldError';
import { Button } from '#/ui/kit/Button';
import { BlockModal } from '#/ui/modals/BlockModal';
import { CloseButton } from '#/ui/modals/CloseButton';
import { QvrModal } from '#/ui/modals/QvrModal';
import { Calendar } from './Calendar';
import type { DateHourPickerProps } from './DateHourPicker';
import styles from './DatePickerPanel.module.css';

interface DatePickerPanelProps extends DateHourPickerProps {
  readonly open: boolean;
  /** The day that the field holds. */
  readonly date: Dayjs;
  readonly onSelect: (picked: Dayjs) => void;
  readonly onClose: () => void;
}

/** The calendar of a `DateHourPicker`. What is picked counts only with "Select", and is forgotten when it closes. */
export function DatePickerPanel(props: DatePickerPanelProps) {
  const { open, date, input, title, label, blockModal, isValid = true, formError, onClose } = props;
  const intl = useIntl();
  // Undefined until a day is picked; "Select" then hands over the field's own date.
  const [picked, setPicked] = useState<Dayjs>();
  const [wasOpen, setWasOpen] = useState(open);
  // The panel can stay mounted while closed, so its state would outlast the closing. Resetting
  // during the render keeps an old pick from showing when it opens again.
  if (open !== wasOpen) {
    setWasOpen(open);
    setPicked(undefined);
  }

  const today = dayjs();
  // The earlier of the two days, so a stored date in the past stays pickable: with 1 March stored
  // and today 5 March, days from 1 March on are open.
  const firstDay = date.isBefore(today, 'day') ? date : today;
  const isPastBlocked = props.enablePastDate === false;
  const day = picked ?? date;
  // The calendar gives midnight, so the field's hour is put back: 5 March 14:00 and a pick of the
  // 7th make 7 March 14:00. In a block modal it stays midnight.
  const handlePick = (start: Dayjs) => setPicked(blockModal ? start : start.hour(date.hour()));

  // An empty title also gives way to the label.
  const heading = title || label;
  const action = (
    <Button primary disabled={!isValid} onClick={() => props.onSelect(day)}>
      {intl.formatMessage({ id: 'label.select' })}
    </Button>
  );
  const content = (
    <>
      {props.beforeElement}
      <div className={styles.calendar}>
        <Calendar
          value={day}
          onChange={handlePick}
          isBlocked={(start) => isPastBlocked && start.isBefore(firstDay, 'day')}
          hasOutsideDays={props.enableOutsideDays}
          takesFocus
        />
      </div>
      {formError && <FieldError error={formError} inputName={input.name} pointing="above" />}
      {props.afterElement}
    </>
  );
  return blockModal ? (
    <BlockModal
      open={open}
      onClose={onClose}
      closeText={intl.formatMessage({ id: 'label.close' })}
      modalTitle={heading}
      modalActions={action}
      mountNodeSelector={props.mountNodeSelector || undefined}
    >
      {content}
    </BlockModal>
  ) : (
    <QvrModal
      open={open}
      onClose={onClose}
      closeIcon={<CloseButton className="close" text="label.close" onClick={onClose} />}
      header={heading}
      aria-label={heading ? undefined : intl.formatMessage({ id: 'label.select_date' })}
      content={content}
      actions={action}
    />
  );
}
