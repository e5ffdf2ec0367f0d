import {
  useId,
  useRef,
  useState,
  type ChangeEvent,
  type CSSProperties,
  type KeyboardEvent,
} from 'react';
import type { Dayjs } from '#/core/dates/dateLibrary';
import { toLibraryLocale } from '#/core/dates/dateLocales';
import { readDate } from '#/core/dates/readDate';
import { useIntl } from '#/i18n/useIntl';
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

const useLateColumns = lateModule(() => import('./TimeColumns'));

/** A time to type, or to pick from columns that load when they are first opened. */
export function TimeInput({ format = 'HH:mm', lang, onChange, ...rest }: TimeInputProps) {
  const { formatMessage } = useIntl();
  const panelId = useId();
  const box = useRef<HTMLElement>(null);
  const input = useRef<HTMLInputElement>(null);
  const [value, setValue] = useState<Dayjs>();
  const [typed, setTyped] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  const late = useLateColumns(isOpen);

  const locale = findPickerLocale(lang)?.lang.locale;
  const write = (time: Dayjs) =>
    (locale ? time.locale(toLibraryLocale(locale)) : time).format(format);
  const text = value ? write(value) : '';

  const take = (time: Dayjs) => {
    setTyped(undefined);
    setOpen(false);
    setValue(time);
    onChange(time, write(time));
  };
  const takeTyped = () => {
    const time = readDate(typed, { pattern: format });
    if (typed !== undefined && typed !== text && time.isValid()) take(time);
    else setTyped(undefined);
  };
  // Text that nobody has taken yet and open columns exclude each other.
  const handleTyping = (event: ChangeEvent<HTMLInputElement>) => {
    setTyped(event.target.value);
    setOpen(false);
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'ArrowDown') {
      event.preventDefault();
      setOpen(true);
    } else if (event.key === 'Enter' && typed !== undefined && !isComposingWord(event)) {
      event.preventDefault();
      takeTyped();
    }
  };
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
        placeholder={format}
        value={typed ?? text}
        onChange={handleTyping}
        onBlur={takeTyped}
        onClick={() => typed === undefined && setOpen(true)}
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
            if (reason === 'escape') input.current?.focus();
          }}
        >
          <late.TimeColumns
            value={value}
            hasHalves={/h/.test(format)}
            onPick={(time) => {
              input.current?.focus();
              take(time);
            }}
          />
        </Floating>
      )}
    </>
  );
}
