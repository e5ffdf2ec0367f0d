import { useStoreField } from '#/core/forms/useStoreField';
import { PhoneNumberField } from '../../fields/PhoneNumberField';

interface OwnPhoneFieldProps {
  readonly name: string;
  readonly label: string;
  readonly autoComplete: string;
}

/** A telephone number that says what is wrong with it as soon as it is left. */
export function OwnPhoneField({ name, ...look }: OwnPhoneFieldProps) {
  const { active, error, touched } = useStoreField(name).meta;
  const isTold = touched && !active && typeof error === 'string';
  return <PhoneNumberField name={name} {...look} formError={isTold ? error : ''} />;
}
