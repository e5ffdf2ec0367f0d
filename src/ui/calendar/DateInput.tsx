import {
  useId,
  useRef,
  useState,
  type ChangeEvent,
  type CSSProperties,
  type KeyboardEvent,
} from 'react';
import type { Dayjs } from '#/core/dates/dateLibrary';
import { isWholeDate, readDate } from '#/core/dates/readDate';
import { useIntl } from '#/i18n/useIntl';
import { Input } from '#/ui/kit/Input';
import { isComposingWord } from '#/ui/kit/isComposingWord';
import { lateModule } from '#/ui/kit/lateModule';
import type { CalendarProps } from './Calendar';
import { useTypedText } from './useTypedText';

export interface DateInputProps extends Pick<CalendarProps, 'unit' | 'isBlocked' | 'locale'> {
  readonly value?: Dayjs | null;
  /** Gets the date and its text; `null` and the empty text when somebody has cleared the field. */
  readonly onChange: (value: Dayjs | null, text: string) => void;
  /** How the date is written, and read when somebody types it. */
  readonly format?: string;
  /** Also takes a blocked date when somebody types it: the owner then says what is wrong with it. */
  readonly takesBlockedText?: boolean;
  readonly placeholder?: string;
  readonly disabled?: boolean;
  readonly fluid?: boolean;
  readonly id?: string;
  readonly name?: string;
  readonly className?: string;
  readonly style?: CSSProperties;
  readonly 'aria-label'?: string;
}

const useLatePopup = lateModule(() => import('./CalendarPopup'));

/**
 * A date to type or to pick from a calendar, which loads when it is first opened:
 *
 * `<DateInput aria-label="From" value={from} onChange={setFrom} format="DD.MM.YYYY" />`
 */
export function DateInput({
  value,
  onChange,
  format = 'YYYY-MM-DD',
  unit,
  isBlocked,
  takesBlockedText = false,
  locale,
  ...rest
}: DateInputProps) {
  const intl = useIntl();
  const panelId = useId();
  const box = useRef<HTMLElement>(null);
  const input = useRef<HTMLInputElement>(null);
  const [opened, setOpened] = useState<'pointer' | 'keys'>();
  const late = useLatePopup(opened !== undefined);
  const text = value?.isValid() ? value.format(format) : '';

  const change = (next: Dayjs | null) => onChange(next, next?.format(format) ?? '');
  const typing = useTypedText(text, (typed) => {
    const date = readDate(typed, { pattern: format, locale: locale ?? intl.locale });
    const isEmpty = typed.trim() === '';
    const isTaken = takesBlockedText || !isBlocked?.(date);
    const isRight = date.isValid() && isWholeDate(typed, format) && isTaken;
    if (!isEmpty && !isRight) return false;
    change(isEmpty ? null : date);
    return true;
  });
  // Text that nobody has taken yet and an open calendar exclude each other.
  const handleTyping = (event: ChangeEvent<HTMLInputElement>) => {
    typing.type(event.target.value);
    setOpened(undefined);
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'ArrowDown') {
      event.preventDefault();
      typing.settle();
      setOpened('keys');
    } else if (event.key === 'Enter' && typing.isTyped && !isComposingWord(event)) {
      event.preventDefault();
      typing.settle();
    }
  };
  const handlePick = (date: Dayjs) => {
    setOpened(undefined);
    input.current?.focus();
    typing.forget();
    change(date);
  };
  const findBox = (element: HTMLInputElement | null) => {
    input.current = element;
    box.current = element?.parentElement ?? null;
  };
  return (
    <>
      <Input
        {...rest}
        ref={findBox}
        autoComplete="off"
        // The keyboard of a phone would cover the calendar.
        inputMode={hasFinePointer() ? undefined : 'none'}
        value={typing.shown}
        aria-invalid={typing.isWrong || undefined}
        onChange={handleTyping}
        onBlur={typing.settle}
        onClick={() => (!typing.isTyped || typing.isWrong) && setOpened('pointer')}
        onKeyDown={handleKeyDown}
        icon="calendar"
        // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- an input that opens something
        role="combobox"
        aria-haspopup="dialog"
        aria-expanded={opened !== undefined}
        aria-controls={opened && panelId}
      />
      {opened && late && (
        <late.CalendarPopup
          id={panelId}
          anchor={box}
          unit={unit}
          value={value}
          isBlocked={isBlocked}
          locale={locale}
          takesFocus={opened === 'keys'}
          onChange={handlePick}
          onClose={(reason) => {
            setOpened(undefined);
            if (reason === 'escape') input.current?.focus();
          }}
        />
      )}
    </>
  );
}

function hasFinePointer(): boolean {
  return window.matchMedia?.('(pointer: fine)').matches ?? true;
}
