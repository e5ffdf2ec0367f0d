import { useCallback, useEffect, useState } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { bundleSelectThunks } from '#/catalog/bundles/bundleSelectCommands';
import { catalogActions } from '#/catalog/catalogActions';
import { catalogThunks } from '#/catalog/catalogCommands';
import { getSelectedProduct } from '#/catalog/catalogSelectors';
import { PRODUCT_STATUSES, type Product } from '#/catalog/records';
import { isFormPristine } from '#/core/forms/formSelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Section } from '#/lumeno/Section';
import { adminSearchActions } from '../../adminSearchActions';
import { dpcActions } from '../../dpcActions';
import { STATUS_WORDS } from '../../list/statusWords';
import { ProductImageCarousel } from '../../pictures/ProductImageCarousel';
import { productThunks } from '../../productCommands';
import { FulfillmentOptionsAdmin } from '../../questions/FulfillmentOptionsAdmin';
import { useTurns } from '../../useTurns';
import { ProductPermissionGroups } from '../../visibility/ProductPermissionGroups';
import { isProductComplete } from '../form/checkProduct';
import { SavedProductForm } from '../form/SavedProductForm';
import { ProductStatusBar } from '../ProductStatusBar';
import { PRODUCT_FORM } from '../productValues';
import styles from '../storefront.module.css';
import { CopyAttributesModal } from './CopyAttributesModal';
import { ProductFacts } from './ProductFacts';
import { VariantPicker } from './VariantPicker';

type DetailProps = RouteViewProps<'admin.storefrontDesigner.detail'>;

/** A product of the company's own catalog. Every change counts at once. */
export function AdminCatalogDetail(props: DetailProps) {
  return <ProductDetail key={props.params.productID} {...props} />;
}

function ProductDetail({ history, location: { pathname }, params }: DetailProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const takeTurn = useTurns();
  const productID = Number(params.productID);
  const { answer, failure, reload, state } = useLoad(
    useCallback(() => dispatch(openProduct(productID)), [dispatch, productID]),
  );
  // Until then the store may hold a product of the reference catalog under the same number.
  const product = useAppSelector((store) => answer && getSelectedProduct(store, productID));
  const isValid = useAppSelector(isProductComplete);
  const isPristine = useAppSelector((store) => isFormPristine(store, PRODUCT_FORM));
  const hasNoQuestions = useAppSelector(
    ({ catalog }) => catalog.fulfillmentOptions[productID]?.length === 0,
  );
  const [saving, setSaving] = useState<string>();
  useEffect(() => {
    dispatch(dpcActions.resetCopyAttributesProduct());
    dispatch(adminSearchActions.setUrl(pathname));
  }, [dispatch, pathname]);

  const label = formatMessage({ id: 'label.admin_title_storefront_designer' });
  const isGone = isHttpFailure(failure) && [403, 404].includes(failure.status ?? 0);
  const saveStatus = async (status: string) => {
    setSaving(status);
    await takeTurn(() => dispatch(productThunks.changeProductStatus(productID, status))).catch(
      passOver,
    );
    setSaving(undefined);
  };
  return (
    <ConsolePage
      title={product?.name ?? (state === 'failed' ? label : '')}
      sub={product && label}
      backTo={appRoutes.genPath('admin.storefrontDesigner.list', { page: 1 })}
      actions={
        product && (
          <>
            <CopyAttributesModal product={product} takeTurn={takeTurn} />
            <ProductStatusBar
              status={product.status}
              saving={saving}
              isIncomplete={!isValid || isDraftWithoutShelf(product)}
              onSave={(status) => void saveStatus(status)}
            />
          </>
        )
      }
    >
      {/* What is wrong can't be saved, and would be gone. */}
      <LeaveQuestion
        isDirty={!isPristine && !isValid}
        question={formatMessage({ id: 'message.unsaved_changes_content' })}
      />
      <LoadFrame
        state={product || isGone ? 'ready' : state}
        onRetry={reload}
        isEmpty={!product}
        empty={formatMessage({ id: 'console.product.unknown' })}
      >
        {product && (
          <>
            <Section>
              <div className={styles.head}>
                <ProductImageCarousel
                  images={product.images ?? []}
                  owner={{ productID }}
                  ribbon={describeStatus(product)}
                />
                <div>
                  <SavedProductForm
                    product={product}
                    takeTurn={takeTurn}
                    variants={
                      <VariantPicker
                        product={product}
                        onPick={(id) =>
                          history.push(
                            appRoutes.genPath('admin.storefrontDesigner.detail', { productID: id }),
                          )
                        }
                      />
                    }
                  />
                  <ProductFacts product={product} />
                </div>
              </div>
            </Section>
            <Section
              title={formatMessage({ id: 'console.product.visibility' })}
              titleSub={formatMessage({ id: 'console.product.visibility_hint' })}
            >
              <ProductPermissionGroups product={product} />
            </Section>
            <Section title={formatMessage({ id: 'console.product.fulfillment' })}>
              {hasNoQuestions && <p>{formatMessage({ id: 'console.product.no_questions' })}</p>}
              <FulfillmentOptionsAdmin productID={productID} />
            </Section>
          </>
        )}
      </LoadFrame>
    </ConsolePage>
  );

  function describeStatus({ status = '' }: Product) {
    const word = STATUS_WORDS[status];
    return word && formatMessage({ id: word });
  }
}

function isDraftWithoutShelf({ category = [], status }: Product): boolean {
  return status === PRODUCT_STATUSES.DRAFT && category.length === 0;
}

/** Its variants and the bundles that hold it come after it. */
function openProduct(productID: number): Command<Promise<Product>> {
  return async (dispatch) => {
    dispatch(catalogActions.setActiveProduct(productID));
    const product = await dispatch(catalogThunks.loadOneProduct(productID, true));
    const { product_family: familyID } = product;
    if (familyID) dispatch(catalogThunks.loadProductFamily(familyID)).catch(passOver);
    dispatch(bundleSelectThunks.loadProductBundles()).catch(passOver);
    return product;
  };
}
