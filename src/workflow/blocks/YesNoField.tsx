import { useEffect } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import {
  CheckboxToggleField,
  type CheckboxToggleFieldProps,
} from '#/ui/fields/CheckboxToggleField';

type YesNoFieldProps = Omit<CheckboxToggleFieldProps, 'input' | 'meta'> & { readonly name: string };

/** A box to tick, in a task. */
export function YesNoField({ name, ...rest }: YesNoFieldProps) {
  const { input, meta } = useStoreField(name);
  const { value, onChange } = input;
  useEffect(() => {
    // The author's own value is a text, and "false" would count as an answer.
    if (typeof value === 'string' && value !== '') onChange(value === 'true');
  }, [value, onChange]);
  return <CheckboxToggleField {...rest} input={input} meta={meta} />;
}
