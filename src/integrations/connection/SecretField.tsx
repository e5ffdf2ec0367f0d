import { useState } from 'react';
import { InputField, type InputFieldProps } from '#/ui/fields/InputField';

interface SecretFieldProps extends InputFieldProps {
  /** The secret as the server knows it, or what the server shows in its place. */
  readonly stored?: string;
  /** Whoever enters the field has to type a new one. */
  readonly forgetsStored?: boolean;
}

/**
 * A password, key or token in a form. Nobody can change a part of what they can't read: so it is empty for a new one as soon
 * as it has the focus. Left empty, it stands for the stored one again. The form's value differs from `stored` only when
 * there is a new one.
 *
 * `<FormField name="api_token" component={SecretField} stored={credentials.api_token} required label="API Token" />`
 */
export function SecretField({
  stored = '',
  forgetsStored = false,
  input,
  ...rest
}: SecretFieldProps) {
  const [typed, setTyped] = useState<string>();
  const isStored = input.value === stored;
  return (
    <InputField
      // Not the one that the browser remembers for our own login.
      autoComplete="new-password"
      {...rest}
      type="password"
      input={{
        ...input,
        value: typed ?? input.value,
        onChange: (value) => {
          const text = typeof value === 'string' ? value : '';
          setTyped(text);
          input.onChange(text || (forgetsStored ? '' : stored));
        },
        onFocus: (event) => {
          input.onFocus(event);
          if (!isStored || stored === '') return;
          if (forgetsStored) input.onChange('');
          else setTyped('');
        },
        onBlur: () => {
          setTyped(undefined);
          input.onBlur();
        },
        onLeave: () => {
          setTyped(undefined);
          input.onLeave?.();
        },
      }}
    />
  );
}
