/*
 * Offers device names in a select with a search, for two blocks that differ only in their names:
 * telephones have a short list written here, computers the shared DEVICE_TYPES. Both pass their
 * props on to DeviceChoice, which ties the field to the block's id.
 */
import { DEVICE_TYPES } from '#/core/utilities/deviceTypes';
import { SelectField } from '#/ui/fields/SelectField';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useBlockError } from '../useBlockError';
import type { deviceDefinition } from './selectionDefinitions';

type Props = BlockProps<typeof deviceDefinition>;

/** The kind of telephone that somebody uses. */
export function PhoneSystemBlock(props: Props) {
  return <DeviceChoice {...props} names={['Android', 'iOS', 'Other']} />;
}

/** The kind of computer that somebody uses. */
export function ComputerSystemBlock(props: Props) {
  return <DeviceChoice {...props} names={DEVICE_TYPES.computer} />;
}

function DeviceChoice({
  id,
  inputRequired,
  label,
  placeholder,
  names,
}: Props & { readonly names: readonly string[] }) {
  const error = useBlockError();
  // A name is value and text in one, so choosing iOS stores 'iOS'. Renaming an entry would leave
  // earlier answers with a value that is no longer offered.
  return (
    <BlockFrame>
      <SelectField
        name={id}
        label={label}
        placeholder={placeholder}
        required={inputRequired}
        search
        options={names.map((name) => ({ value: name, text: name }))}
        formError={error}
      />
    </BlockFrame>
  );
}
