import { useEffectEvent, useLayoutEffect, useState, type KeyboardEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Input } from '#/ui/kit/Input';
import { isComposingWord } from '#/ui/kit/isComposingWord';

const TYPING_PAUSE = 300;

export interface SearchFieldProps {
  /** What is searched for now. */
  readonly value: string;
  /** Hears of it after a pause in the typing, or at once with Enter. */
  readonly onSearch: (value: string) => void;
  /** Says what is searched: "Search by name or city". */
  readonly label?: string;
  /** How long that pause is, in milliseconds. */
  readonly wait?: number;
  readonly loading?: boolean;
  readonly maxLength?: number;
}

/** Searches while somebody types, without a question for each letter: `<SearchField value={term} onSearch={setTerm} />`. */
export function SearchField({
  value,
  onSearch,
  label,
  wait = TYPING_PAUSE,
  ...rest
}: SearchFieldProps) {
  const { formatMessage } = useIntl();
  const [text, setText] = useState(value);
  const [told, setTold] = useState(value);
  const [seen, setSeen] = useState(value);
  // Somebody else changed it: a reset, or another address. What was typed since the last answer stays otherwise.
  if (value !== seen) {
    setSeen(value);
    if (value !== told) {
      setTold(value);
      setText(value);
    }
  }

  const tell = useEffectEvent(() => {
    setTold(text);
    onSearch(text);
  });
  // Of all effects, only these end with a page that is still there, unseen, until the next one has loaded.
  useLayoutEffect(() => {
    if (text === told) return undefined;
    const timer = setTimeout(tell, wait);
    return () => clearTimeout(timer);
  }, [text, told, wait]);

  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' || isComposingWord(event)) return;
    // A form around it isn't meant.
    event.preventDefault();
    if (text === told) return;
    setTold(text);
    onSearch(text);
  };
  const name = label ?? formatMessage({ id: 'console.list.search' });
  return (
    <Input
      {...rest}
      type="search"
      icon="search"
      iconAtStart
      aria-label={name}
      placeholder={name}
      value={text}
      onChange={(event) => setText(event.target.value)}
      onKeyDown={handleKeyDown}
    />
  );
}
