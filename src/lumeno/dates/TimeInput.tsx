/*
 * Offers a text input and a popup with columns as two ways to the same time. Typed text is read by
 * `readTime` when it is settled, by Enter or by leaving the input; a picked time comes ready from
 * the columns. Both end in `take`, which closes the popup, keeps the time and tells the owner. The
 * time lives in here: the owner hears of it but can't set it.
 */
import {
  useId,
  useRef,
  useState,
  type ChangeEvent,
  type CSSProperties,
  type KeyboardEvent,
} from 'react';
import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';
import { toLibraryLocale } from '#/core/dates/dateLocales';
import { readDate } from '#/core/dates/readDate';
import { useIntl } from '#/i18n/useIntl';
import { useTypedText } from '#/ui/calendar/useTypedText';
import { Floating } from '#/ui/kit/Floating';
import { Input } from '#/ui/kit/Input';
import { isComposingWord } from '#/ui/kit/isComposingWord';
import { lateModule } from '#/ui/kit/lateModule';
import { findPickerLocale } from './locales';

export interface TimeInputProps {
  /** How the time is written: "H:mm", or "h:mm a". */
  readonly format?: string;
  /** A tag of `locales`. */
  readonly lang?: string;
  readonly onChange: (value: Dayjs, text: string) => void;
  readonly name?: string;
  readonly disabled?: boolean;
  readonly className?: string;
  readonly style?: CSSProperties;
  readonly 'aria-label'?: string;
}

/**
 * An afternoon time, so that the placeholder shows which clock is meant: "14:30" for "HH:mm", but
 * a 2 with its half of the day for "h:mm a".
 */
const EXAMPLE = dayjs('2027-01-01T14:30');

const useLateColumns = lateModule(() => import('./TimeColumns'));

/** A time to type, or to pick from columns that load when they are first opened. */
export function TimeInput({ format = 'HH:mm', lang, onChange, ...rest }: TimeInputProps) {
  const { formatMessage } = useIntl();
  const panelId = useId();
  const box = useRef<HTMLElement>(null);
  const input = useRef<HTMLInputElement>(null);
  const [value, setValue] = useState<Dayjs>();
  const [isOpen, setOpen] = useState(false);
  // The popup waits for this as well as for `isOpen`, so it appears once the columns have loaded.
  const late = useLateColumns(isOpen);

  const locale = findPickerLocale(lang)?.lang.locale;
  // Without a known `lang` the time keeps the locale it already has.
  const write = (time: Dayjs) =>
    (locale ? time.locale(toLibraryLocale(locale)) : time).format(format);
  const text = value ? write(value) : '';

  // The owner gets the text as `format` writes it, not as it was typed: "2pm" arrives as "14:00"
  // with "H:mm".
  const take = (time: Dayjs) => {
    setOpen(false);
    setValue(time);
    onChange(time, write(time));
  };
  // Answers whether the text can be accepted. Blank text can, but no time is taken, so `onChange`
  // isn't called.
  const typing = useTypedText(text, (typed) => {
    const time = readTime(typed, format);
    if (time.isValid()) take(time);
    return time.isValid() || typed.trim() === '';
  });
  // Text that nobody has taken yet and open columns exclude each other.
  const handleTyping = (event: ChangeEvent<HTMLInputElement>) => {
    typing.type(event.target.value);
    setOpen(false);
  };
  // Enter is held back only while there is typed text to settle; otherwise it keeps its usual
  // effect, such as sending a form. An Enter that belongs to composing a word is left alone too.
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'ArrowDown') {
      event.preventDefault();
      setOpen(true);
    } else if (event.key === 'Enter' && typing.isTyped && !isComposingWord(event)) {
      event.preventDefault();
      typing.settle();
    }
  };
  // The popup is anchored to the element around the input, which is found here through its parent.
  const findBox = (element: HTMLInputElement | null) => {
    input.current = element;
    box.current = element?.parentElement ?? null;
  };
  return (
    <>
      <Input
        aria-label={formatMessage({ id: 'label.time' })}
        {...rest}
        ref={findBox}
        autoComplete="off"
        icon="clock"
        placeholder={write(EXAMPLE)}
        value={typing.shown}
        aria-invalid={typing.isWrong || undefined}
        onChange={handleTyping}
        onBlur={typing.settle}
        onClick={() => (!typing.isTyped || typing.isWrong) && setOpen(true)}
        onKeyDown={handleKeyDown}
        // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- an input that opens something
        role="combobox"
        aria-haspopup="dialog"
        aria-expanded={isOpen}
        aria-controls={isOpen ? panelId : undefined}
      />
      {isOpen && late && (
        <Floating
          id={panelId}
          // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- a dialog element would cover the input
          role="dialog"
          aria-label={formatMessage({ id: 'label.time' })}
          anchor={box}
          className="popup"
          onClose={(reason) => {
            setOpen(false);
            // Only Escape brings the focus back; after other ways of closing it stays where the
            // user has put it.
            if (reason === 'escape') input.current?.focus();
          }}
        >
          <late.TimeColumns
            value={value}
            hasHalves={/h/.test(format)}
            onPick={(time) => {
              // The focus moves first, because `take` closes the popup and the pressed button goes
              // with it.
              input.current?.focus();
              typing.forget();
              take(time);
            }}
          />
        </Floating>
      )}
    </>
  );
}

/**
 * Minutes need two digits, so "230pm" gives 2 and 30, while "2 pm" gives 2 and no minutes. The
 * dots of "p.m." are optional.
 */
const HALF_DAY = /(\d{1,2}?)(?:\D*(\d{2}))?\D*?([ap])\.?m/i;

/** "2 pm" and "2:30 p.m." say the same to everybody, however the time is written here. */
function readTime(text: string, format: string): Dayjs {
  const [, hour, minute = '00', half] = HALF_DAY.exec(text) ?? [];
  // With a half of the day, the parts are put together anew, "2:30 p.m." as "2:30 pm", and read by
  // a fixed pattern. Any other text has to fit `format`.
  return hour
    ? readDate(`${hour}:${minute} ${half}m`, { pattern: 'h:mm a' })
    : readDate(text, { pattern: format });
}
