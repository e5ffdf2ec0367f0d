import { useId, useLayoutEffect, useRef, useState, type SyntheticEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Input, type InputProps } from './Input';
import { keepDecimalComma } from './keepDecimalComma';
import { Label } from './Label';

export interface NumberInputProps extends Omit<InputProps, 'type'> {
  /** Called in place of `onChange` for what is no number. The owner then holds NaN and says what is wrong. */
  readonly onUnreadable?: (event: SyntheticEvent<HTMLInputElement>) => void;
}

/**
 * A number; what `onChange` gets is still text. Browsers report what they can't read as one ("1-2", in Firefox and Safari
 * also a pasted "$1 200") as nothing, and leave it in sight. Owners would take that for an emptied field. So they hear of
 * it by `onUnreadable`, or get back what stood there before, and the input says itself what is wrong.
 */
export function NumberInput({
  value,
  onChange,
  onFocus,
  onBlur,
  onUnreadable,
  ...rest
}: NumberInputProps) {
  const { formatMessage } = useIntl();
  const problemId = useId();
  const before = useRef(value);
  const unread = useRef<HTMLInputElement>(null);
  const [kept, setKept] = useState<{ readonly text: string; readonly isLeft?: boolean }>();
  const isKept = kept?.text === toText(value);
  // The owner holds something else by now. What stood there before may come back.
  if (kept && !isKept) setKept(undefined);
  const isUnread = isKept || Number.isNaN(value);
  const hasProblem = isKept && kept.isLeft === true;

  useLayoutEffect(() => {
    if (isUnread || !unread.current) return;
    // The owner holds something else by now. React sees no difference between nothing and what can't be read.
    if (unread.current.validity.badInput) unread.current.value = '';
    unread.current = null;
  });

  // React's `onChange` is silent between nothing and what can't be read.
  const handleInput = (event: SyntheticEvent<HTMLInputElement>) => {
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
    const text = toText(before.current);
    setKept({ ...kept, text });
    const former = input.cloneNode() as HTMLInputElement;
    former.value = text;
    tell(former);
  };
  return (
    <>
      <Input
        onBeforeInput={keepDecimalComma}
        {...rest}
        {...(hasProblem && { 'aria-invalid': true, 'aria-describedby': problemId })}
        type="number"
        value={isUnread ? '' : value}
        onInput={handleInput}
        // Some tools that fill in forms tell only of the change.
        onChange={(event) => {
          if (event.nativeEvent.type === 'change') handleInput(event);
        }}
        onFocus={(event) => {
          before.current = value;
          onFocus?.(event);
        }}
        onBlur={(event) => {
          if (kept) setKept({ ...kept, isLeft: true });
          onBlur?.(event);
        }}
      />
      {hasProblem && (
        <div className="problem" id={problemId} role="alert">
          <Label basic tone="negative" pointing="above">
            {formatMessage({ id: 'ui.form.not_a_number' })}
          </Label>
        </div>
      )}
    </>
  );
}

function toText(value: InputProps['value']): string {
  return String(value ?? '');
}
