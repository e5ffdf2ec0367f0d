import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';

/** The company's own word for one of the application's terms. */
export function CustomLabelField({ name }: { readonly name: string }) {
  const { formatMessage } = useIntl();
  return (
    <FormField
      name={name}
      label={name}
      placeholder={formatMessage({ id: 'console.customization.enter_name' }, { name })}
    />
  );
}
