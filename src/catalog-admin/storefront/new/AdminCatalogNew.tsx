/*
 * Draws the page on which a new product is described, and creates the product once a status is
 * picked in the bar. What is typed lives in the store under `PRODUCT_FORM`; the page itself keeps
 * only the status that is being created. `create` dispatches `createProduct`, which reads the form
 * from the store, then goes on to the new product's detail page. When that fails, the page stays
 * open and the bar can be used again.
 */
import { useEffect, useState } from 'react';
import { catalogActions } from '#/catalog/catalogActions';
import type { Product } from '#/catalog/records';
import { getFormValues, isFormPristine } from '#/core/forms/formSelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { Section } from '#/lumeno/Section';
import { dpcActions } from '../../dpcActions';
import { ProductImageCarousel } from '../../pictures/ProductImageCarousel';
import { productThunks } from '../../productCommands';
import { CatalogDetailForm } from '../form/CatalogDetailForm';
import { isProductComplete } from '../form/checkProduct';
import { ProductStatusBar } from '../ProductStatusBar';
import { PRODUCT_FORM, toProductRecord, type ProductValues } from '../productValues';
import styles from '../storefront.module.css';

/** A product that is being described. Nothing of it reaches the server before it is created. */
export function AdminCatalogNew({ history }: RouteViewProps<'admin.storefrontDesigner.new'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const images = useAppSelector(({ catalog }) => catalog.temporaryImages);
  const isValid = useAppSelector(isProductComplete);
  const isTyped = useAppSelector((state) => !isFormPristine(state, PRODUCT_FORM));
  // Undefined while nothing is on its way. It is more than a sign of progress: while it is set,
  // `LeaveQuestion` isn't dirty, so the move to the detail page doesn't ask about unsaved changes.
  const [creating, setCreating] = useState<string>();
  useEffect(() => {
    dispatch(catalogActions.setActiveProduct(null));
    // Else it would be filled with what was chosen for another one.
    dispatch(dpcActions.resetCopyAttributesProduct());
  }, [dispatch]);

  const create = async (status: string) => {
    setCreating(status);
    // Read before the wait, because `history.location` is looked at again after it and tells then
    // where the person is by that time.
    const { pathname } = history.location;
    try {
      const { id: productID } = await dispatch(createProduct(status));
      // Whoever has gone elsewhere meanwhile stays there.
      if (history.location.pathname !== pathname) return;
      history.push(appRoutes.genPath('admin.storefrontDesigner.detail', { productID }));
    } catch (error) {
      passOver(error);
      // Turns the question about unsaved changes on again, since nothing was created and leaving
      // would lose what was typed.
      setCreating(undefined);
    }
  };
  return (
    <ConsolePage
      title={formatMessage({ id: 'console.product.new' })}
      sub={formatMessage({ id: 'label.admin_title_storefront_designer' })}
      backTo={appRoutes.genPath('admin.storefrontDesigner.list', { page: 1 })}
      actions={
        <ProductStatusBar
          saving={creating}
          isIncomplete={!isValid}
          onSave={(status) => void create(status)}
        />
      }
    >
      <LeaveQuestion
        isDirty={isTyped && !creating}
        question={formatMessage({ id: 'message.unsaved_changes_content' })}
      />
      <Section>
        <div className={styles.head}>
          <ProductImageCarousel
            images={images}
            owner="new product"
            ribbon={formatMessage({ id: 'label.draft' })}
          />
          <CatalogDetailForm />
        </div>
      </Section>
    </ConsolePage>
  );
}

/**
 * Reads the form at the moment it is dispatched, so the page needn't subscribe to the values. They
 * must be in the store by then: without them `toProductRecord` has nothing to take apart and
 * throws, which ends in the `catch` of `create`. For a product of the cart, `target_intent` and
 * `tellwyn_url` go out as null, whatever the form holds.
 */
function createProduct(status: string): Command<Promise<Product>> {
  return (dispatch, getState) => {
    const values = getFormValues(getState(), PRODUCT_FORM) as ProductValues;
    return dispatch(productThunks.createNewProduct(toProductRecord(values), status));
  };
}
