import {
  memo,
  useEffect,
  useEffectEvent,
  useRef,
  type ChangeEvent,
  type FocusEvent,
  type ReactElement,
} from 'react';
import { dateInputFormatFallback } from '#/core/dates/dateInputFormatFallback';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useIntl } from '#/i18n/useIntl';
import { Input, type InputProps } from '#/ui/kit/Input';
import { NumberInput } from '#/ui/kit/NumberInput';
import { BoundField } from './BoundField';
import type { BoundFieldProps } from './fieldProps';
import { useBoundField } from './useBoundField';

type InputSettings = Pick<
  InputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoFocus'
  | 'fluid'
  | 'icon'
  | 'iconAtStart'
  | 'id'
  | 'loading'
  | 'max'
  | 'maxLength'
  | 'min'
  | 'pattern'
  | 'placeholder'
  | 'size'
  | 'spellCheck'
  | 'transparent'
  | 'type'
>;

export interface InputFieldProps extends Omit<BoundFieldProps, 'label'>, InputSettings {
  /** An element stands joined to the start of the input instead of above it. */
  readonly label?: string | ReactElement;
  readonly hidden?: boolean;
  /** Takes the focus once, when it first appears. */
  readonly forceFocus?: boolean;
  /** Called once, after the field has appeared. */
  readonly onInputLoaded?: (input: BoundFieldProps['input']) => void;
  /** The owner's error about the length, shown after all others. */
  readonly charLimitError?: string;
}

/** A line of text in a form. Type "number" stores a number, null for nothing, or NaN for what isn't one: the form isn't valid then. */
export const InputField = memo(function InputField({
  charLimitError,
  forceFocus,
  onInputLoaded,
  ...props
}: InputFieldProps) {
  const { input, frame, change, rest } = useBoundField(props, charLimitError);
  const isUnreadable = Number.isNaN(input.value);
  const {
    label = '',
    type = 'text',
    autoComplete = 'false',
    placeholder,
    hidden,
    ...control
  } = rest;
  const element = useRef<HTMLInputElement>(null);
  const handleLoaded = useEffectEvent(() => {
    if (forceFocus) element.current?.focus();
    onInputLoaded?.(input);
  });
  useEffect(() => handleLoaded(), []);
  useEffect(() => {
    // The field has been away, and what was typed went with it.
    if (isUnreadable && element.current?.validity.badInput === false) input.onChange(null);
  }, [isUnreadable, input]);

  const handleChange = (event: ChangeEvent<HTMLInputElement>) => {
    const text = event.target.value;
    change({ value: type !== 'number' ? text : text === '' ? null : Number(text) }, event);
  };
  const handleBlur = (event: FocusEvent<HTMLInputElement>) => {
    if (typeof input.value === 'string' && input.value !== '' && input.value.trim() === '') {
      input.onChange('');
      input.onLeave?.();
    } else if (type === 'number') {
      // The control would give its text for the number that is stored.
      input.onBlur();
    } else {
      input.onBlur(event.target.value);
    }
  };
  const shared = {
    ...control,
    ref: element,
    name: input.name,
    autoComplete,
    addon: typeof label === 'string' ? undefined : label,
    placeholder: placeholder || dateInputFormatFallback(type),
    value: toText(input.value),
    onChange: handleChange,
    onBlur: handleBlur,
    onFocus: input.onFocus,
  };
  return (
    <BoundField
      {...frame}
      controlId={control.id}
      label={typeof label === 'string' ? label : undefined}
      hidden={hidden}
    >
      {isUnreadable && <NumberCheck name={input.name} />}
      {type === 'number' ? (
        <NumberInput {...shared} onUnreadable={(event) => change({ value: NaN }, event)} />
      ) : (
        <Input {...shared} type={type} />
      )}
    </BoundField>
  );
});

function NumberCheck({ name }: { readonly name: string }) {
  const { formatMessage } = useIntl();
  useFieldCheck(name, () => formatMessage({ id: 'ui.form.not_a_number' }));
  return null;
}

function toText(value: unknown): string | number {
  return typeof value === 'string' || typeof value === 'number' ? value : '';
}
