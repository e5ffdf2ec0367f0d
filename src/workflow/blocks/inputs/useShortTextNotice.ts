import { useEffect, useRef, useState } from 'react';
import { useIntl } from '#/i18n/useIntl';

const TYPING_PAUSE = 600;

/** Says that the text of a field is too short, a moment after the last change. `hear` gets each change. */
export function useShortTextNotice(name: string, shortest = 0) {
  const { formatMessage } = useIntl();
  const [isShown, setShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  useEffect(() => {
    // It appears below the text, where there may be no room left.
    const field = isShown && document.getElementById(name)?.closest('.field');
    if (field) field.scrollIntoView?.({ block: 'nearest' });
  }, [isShown, name]);
  const hear = (text: unknown) => {
    clearTimeout(timer.current);
    setShown(false);
    if (typeof text === 'string' && text.length < shortest) {
      timer.current = setTimeout(() => setShown(true), TYPING_PAUSE);
    }
  };
  const text = isShown
    ? formatMessage({ id: 'message.characters_minimum' }, { number: shortest })
    : undefined;
  return { hear, text };
}
