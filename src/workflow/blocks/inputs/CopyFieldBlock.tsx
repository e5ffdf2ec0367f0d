/*
 * Shows the stored value of a form field as a fixed answer with a button that copies it. The line
 * and the button get the same text.
 */
import { useStoreField } from '#/core/forms/useStoreField';
import { CopyButton } from '#/ui/text/CopyButton';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { FixedAnswer } from '../FixedAnswer';
import type { fieldDefinition } from './inputDefinitions';
import styles from './inputs.module.css';

/** A line to take along, such as an address. */
export function CopyFieldBlock({ id, inputType, labelText }: BlockProps<typeof fieldDefinition>) {
  const { value } = useStoreField(id).input;
  // A number becomes text, so 0 can be copied as "0". Any other kind of value gives an empty text,
  // which disables the button.
  const text = typeof value === 'string' || typeof value === 'number' ? String(value) : '';
  return (
    <BlockFrame className={styles.copied}>
      <FixedAnswer
        label={labelText}
        text={text}
        type={inputType === 'password' ? inputType : undefined}
      />
      <CopyButton text={text} size="small" disabled={text === ''} />
    </BlockFrame>
  );
}
