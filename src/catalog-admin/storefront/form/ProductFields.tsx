import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { InputField, type InputFieldProps } from '#/ui/fields/InputField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Fields } from '#/ui/kit/Fields';
import { Header } from '#/ui/kit/Header';
import styles from '../storefront.module.css';
import { LONGEST } from './checkProduct';
import { ProductCategoryFields } from './ProductCategoryFields';
import { PERIODS } from './periods';
import { RequestMethodFields } from './RequestMethodFields';

interface ProductFieldsProps {
  readonly isNew: boolean;
  /** Stands beside the title. */
  readonly variants?: ReactNode;
}

export function ProductFields({ isNew, variants }: ProductFieldsProps) {
  const { formatMessage } = useIntl();
  return (
    <>
      <Fields layout="equal">
        <FormField name="name" required label={formatMessage({ id: 'label.title' })} />
        {variants}
      </Fields>
      <ProductCategoryFields isNew={isNew} />
      <RequestMethodFields isNew={isNew} />
      <FormField
        name="description"
        component={TextAreaField}
        required
        growing
        rows={4}
        charLimit={LONGEST.description}
        label={formatMessage({ id: 'label.description' })}
      />
      <FormField
        name="short_description"
        component={TextAreaField}
        required
        growing
        rows={2}
        charLimit={LONGEST.short_description}
        label={formatMessage({ id: 'label.short_description' })}
      />
      <Header as="h3">{formatMessage({ id: 'console.product.optional' })}</Header>
      <Fields layout="equal" className={styles.three}>
        <FormField name="brand_name" label={formatMessage({ id: 'console.product.brand' })} />
        <FormField name="model_name" label={formatMessage({ id: 'console.product.model_line' })} />
        <FormField name="model_no" label={formatMessage({ id: 'console.product.model_number' })} />
      </Fields>
      <Fields layout="equal" className={styles.three}>
        <FormField
          name="price"
          component={AmountInput}
          label={formatMessage({ id: 'label.price' })}
        />
        <FormField
          name="recurring_price"
          component={AmountInput}
          label={formatMessage({ id: 'console.product.recurring_price' })}
        />
        <FormField
          name="recurring_price_time_period"
          component={DropdownField}
          label={formatMessage({ id: 'console.product.frequency' })}
          options={Object.entries(PERIODS).map(([value, id]) => ({
            value,
            text: formatMessage({ id }),
          }))}
        />
      </Fields>
      <FormField
        name="cost"
        component={AmountInput}
        label={formatMessage({ id: 'console.catalog.cost' })}
      />
      <FormField
        name="specifications"
        component={TextAreaField}
        growing
        rows={4}
        label={formatMessage({ id: 'label.specifications' })}
      />
    </>
  );
}

/** The form holds the amount as it is typed, "19.00": a number would lose its zeros, and 0 is a price, but nothing is none. */
function AmountInput(props: InputFieldProps) {
  const { onChange } = props.input;
  return (
    <InputField
      {...props}
      type="number"
      min={0}
      onChange={(event, { value }) => onChange(Number.isNaN(value) ? value : event)}
    />
  );
}
