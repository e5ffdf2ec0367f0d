/*
 * Asks a yes-or-no question as part of a task. The block's id serves as the name of the form
 * field, and the error found for the block is handed to that field.
 */
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useBlockError } from '../useBlockError';
import { YesNoField } from '../YesNoField';
import type { checkboxDefinition } from './inputDefinitions';

export function CheckboxBlock({
  id,
  hidden,
  inputRequired,
  labelText,
  readOnly,
}: BlockProps<typeof checkboxDefinition>) {
  const error = useBlockError();
  return (
    <BlockFrame>
      <YesNoField
        name={id}
        label={labelText}
        hidden={hidden}
        required={inputRequired}
        readOnly={readOnly}
        formError={error}
      />
    </BlockFrame>
  );
}
