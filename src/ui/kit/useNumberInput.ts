import { useLayoutEffect, useRef, useState } from 'react';
import type { InputProps } from './Input';

type Value = InputProps['value'];

/**
 * Browsers report what they can't read as a number ("1-2", in Firefox and Safari also a pasted "$1 200") as nothing, and
 * leave it in sight. Owners would take that for an emptied field. So they hear of it by `onUnreadable` and hold NaN, or
 * get back what stood there before, and the input says itself what is wrong.
 */
export function useNumberInput({
  type,
  value,
  onChange,
  onFocus,
  onBlur,
  onUnreadable,
}: InputProps) {
  const before = useRef(value);
  const unread = useRef<HTMLInputElement>(null);
  const [kept, setKept] = useState<{ readonly value: Value; readonly isLeft?: boolean }>();
  const isKept = kept !== undefined && type === 'number' && toText(kept.value) === toText(value);
  // The owner holds something else by now, or asks for a text. What stood there before may come back.
  if (kept && !isKept) setKept(undefined);
  const isUnread = isKept || Number.isNaN(value);

  useLayoutEffect(() => {
    if (isUnread || !unread.current) return;
    // The owner holds something else by now. React sees no difference between nothing and what can't be read.
    if (unread.current.validity.badInput) unread.current.value = '';
    unread.current = null;
  });

  return {
    hasProblem: isKept && kept.isLeft === true,
    props: {
      value: isUnread ? '' : value,
      // React's `onChange` is silent between nothing and what can't be read.
      onInput: (event) => {
        const input = event.currentTarget;
        const tell = (target: HTMLInputElement) =>
          onChange?.({ ...event, target, currentTarget: target });
        if (!input.validity.badInput) {
          setKept(undefined);
          tell(input);
          return;
        }
        unread.current = input;
        if (onUnreadable) {
          onUnreadable(event);
          return;
        }
        setKept({ ...kept, value: before.current });
        const former = input.cloneNode() as HTMLInputElement;
        former.value = toText(before.current);
        tell(former);
      },
      onFocus: (event) => {
        before.current = value;
        onFocus?.(event);
      },
      onBlur: (event) => {
        if (kept) setKept({ ...kept, isLeft: true });
        onBlur?.(event);
      },
    } satisfies InputProps,
  };
}

function toText(value: Value): string {
  return String(value ?? '');
}
