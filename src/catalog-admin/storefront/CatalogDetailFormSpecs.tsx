import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';

interface CatalogDetailFormSpecsProps {
  /** "dpc": a product of the reference catalog, which companies only read. */
  readonly context?: string;
  /** Runs when somebody leaves the field. */
  readonly handleSave?: () => void;
}

/** What stands in the form of the same name. */
export function CatalogDetailFormSpecs({ context = '', handleSave }: CatalogDetailFormSpecsProps) {
  const { formatMessage } = useIntl();
  return (
    <div onBlur={handleSave}>
      <FormField
        name="specifications"
        component={TextAreaField}
        label={formatMessage({ id: 'console.product.specification' })}
        growing
        rows={6}
        readOnly={context === 'dpc'}
      />
    </div>
  );
}
