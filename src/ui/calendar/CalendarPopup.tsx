import { useIntl } from '#/i18n/useIntl';
import { Floating, type FloatingProps } from '#/ui/kit/Floating';
import { Calendar, type CalendarProps } from './Calendar';

interface CalendarPopupProps
  extends CalendarProps, Pick<FloatingProps, 'id' | 'anchor' | 'onClose'> {}

/** A calendar that opens below its field. */
export function CalendarPopup({ id, anchor, onClose, ...calendar }: CalendarPopupProps) {
  const intl = useIntl();
  return (
    <Floating
      id={id}
      // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- a dialog element would cover the input
      role="dialog"
      aria-label={intl.formatMessage({ id: 'label.select_date' })}
      anchor={anchor}
      className="popup"
      onClose={onClose}
    >
      <Calendar {...calendar} hasOutsideDays />
    </Floating>
  );
}
