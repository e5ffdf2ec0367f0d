import { mapValues } from 'es-toolkit/object';
import type { ReactNode } from 'react';
import type { Product } from '#/catalog/records';
import { useIntl } from '#/i18n/useIntl';
import { FormScope } from '#/ui/fields/FormScope';
import { Form } from '#/ui/kit/Form';
import { PRODUCT_FORM, readProductValues, type ProductValues } from '../productValues';
import styles from '../storefront.module.css';
import { checkProduct } from './checkProduct';
import { ProductFields } from './ProductFields';

export interface CatalogDetailFormProps {
  /** Absent for a new one: nothing of it is saved before it is created. */
  readonly product?: Product;
  /** Stands beside the title. */
  readonly variants?: ReactNode;
}

/** What a product is, what it costs, and how people get it. `SavedProductForm` saves it. */
export function CatalogDetailForm({ product, variants }: CatalogDetailFormProps) {
  const { formatMessage } = useIntl();
  return (
    <FormScope
      form={PRODUCT_FORM}
      subject={product?.id}
      initialValues={readProductValues(product)}
      validate={(values) =>
        mapValues(checkProduct(values as ProductValues), (id) => formatMessage({ id }))
      }
      tellsWhenLeft
    >
      {(submit) => (
        <Form className={styles.form} onSubmit={() => void submit()}>
          <ProductFields isNew={!product} variants={variants} />
        </Form>
      )}
    </FormScope>
  );
}
