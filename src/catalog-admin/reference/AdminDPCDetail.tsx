/*
 * Shows one product of the reference catalog with its pictures, facts and tabs, and lets the
 * company copy it. `openReferenceProduct` loads the product, then its family and the company's
 * copies; the product comes back as the answer of `useLoad`, while the rest is read from the
 * store. The nested route is drawn inside `OpenReferenceContext`, which hands it the product and
 * the family. Copying ends in a reload, which runs the same chain again.
 */
import { useCallback, useEffect } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { wsActions } from '#/backend/socket/wsActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { NavLink } from '#/core/routes/NavLink';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { SectionTabs } from '#/lumeno/admin/SectionTabs';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { adminSearchActions } from '../adminSearchActions';
import { dpcActions } from '../dpcActions';
import { dpcThunks } from '../dpcCommands';
import type { ReferenceProduct } from '../dpcState';
import { ProductImageCarousel } from '../pictures/ProductImageCarousel';
import { productThunks } from '../productCommands';
import styles from './AdminDPCDetail.module.css';
import { CategoryTrail } from './CategoryTrail';
import { OpenReferenceContext } from './openReference';
import { ReferenceFacts } from './ReferenceFacts';
import { selectCopies } from './selectCopies';

type DetailProps = RouteViewProps<'admin.dpc.detail'>;

/** A product of the reference catalog. */
export function AdminDPCDetail(props: DetailProps) {
  // The key mounts a new `ReferenceDetail` for each product, so nothing of the one shown before
  // lingers while the next one loads.
  return <ReferenceDetail key={props.params.productID} {...props} />;
}

function ReferenceDetail({ params, location: { pathname }, children }: DetailProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const productID = Number(params.productID);
  const { copyIsLoading, productFamily } = useAppSelector(({ dpc }) => dpc);
  const copies = useAppSelector(selectCopies);
  const {
    state,
    answer: product,
    failure,
    reload,
  } = useLoad(useCallback(() => dispatch(openReferenceProduct(productID)), [dispatch, productID]));
  useEffect(() => {
    dispatch(adminSearchActions.setUrl(pathname));
  }, [dispatch, pathname]);

  // Copies are looked up by `eid`, the key shared with the reference product, not by the numeric
  // id; undefined means that there is no copy.
  const copy = product && copies.get(product.eid);
  // The slice holds one family at a time, which may belong to a product opened earlier or have
  // failed to load. It counts only if its id is the one this product names.
  const family = productFamily?.id === product?.product_family ? productFamily : null;
  const label = formatMessage({ id: 'label.admin_title_dpc' });
  // A product that doesn't exist is no reason to offer a retry: the frame is told that it is ready
  // and empty, and shows the text for an unknown product.
  const isGone = isHttpFailure(failure) && failure.status === 404;
  const copyProduct = async ({ eid }: ReferenceProduct) => {
    try {
      // Connecting and reloading happen only after the server has accepted the copy; a refusal
      // skips both.
      await dispatch(dpcThunks.copyToCatalog([eid]));
      // The server copies in the background, and tells of each copy over the live connection.
      dispatch(wsActions.connect());
      reload();
    } catch {
      // The person has been told.
    }
  };
  // While a copy is being made the button shows that it is loading and isn't disabled, even if the
  // copy is already known. After that, an existing copy disables it.
  return (
    <ConsolePage
      title={product?.name ?? (isGone ? label : '')}
      sub={product && label}
      backTo={appRoutes.genPath('admin.dpc.list', { page: 1 })}
      actions={
        product && (
          <Button
            primary
            loading={copyIsLoading}
            disabled={copy !== undefined && !copyIsLoading}
            onClick={() => void copyProduct(product)}
          >
            {formatMessage({ id: 'console.reference.copy_one' })}
          </Button>
        )
      }
    >
      <LoadFrame
        state={isGone ? 'ready' : state}
        onRetry={reload}
        isEmpty={!product}
        empty={formatMessage({ id: 'console.reference.unknown' })}
      >
        {product && (
          <>
            <CategoryTrail product={product} />
            <Section>
              <div className={styles.head}>
                <ProductImageCarousel
                  images={product.images ?? []}
                  ribbon={formatMessage({
                    id: copy ? 'console.reference.owned' : 'console.reference.not_owned',
                  })}
                />
                <ReferenceFacts product={product} copy={copy} family={family} />
              </div>
            </Section>
            <ReferenceTabs product={product} />
            <OpenReferenceContext value={{ product, family }}>
              <Section>{children}</Section>
            </OpenReferenceContext>
          </>
        )}
      </LoadFrame>
    </ConsolePage>
  );
}

/** The product with its variants and the company's copy. Those that don't come leave the product as it is. */
function openReferenceProduct(productID: number): Command<Promise<ReferenceProduct>> {
  // Only the first request can make the whole command fail, and its failure is what the page reads
  // the 404 from. It must also come first, because the family and the copies are asked for with
  // ids from its answer.
  return async (dispatch, getState) => {
    const product = await dispatch(dpcThunks.loadOneProduct(productID, true));
    const { eid, product_family: familyID } = product;
    // A product without a family clears the slice, so that no earlier family stays there.
    if (familyID) await dispatch(dpcThunks.loadProductFamily(familyID)).catch(passOver);
    else dispatch(dpcActions.setProductFamilySuccess(null));
    // Awaited, so that the ribbon and the copy button don't first claim that there is no copy when
    // the page becomes ready.
    await dispatch(productThunks.loadProductsByEid(eid)).catch(passOver);
    // Read after the requests above, so categories that arrived meanwhile aren't loaded again.
    const { categories, subcategories } = getState().dpc;
    if (categories.length === 0 || subcategories.length === 0) {
      // Not awaited: the product can be shown without its categories, and they reach the page
      // through the store later.
      dispatch(dpcThunks.loadDPCCategories()).catch(passOver);
    }
    return product;
  };
}

interface ReferenceTabsProps {
  readonly product: ReferenceProduct;
}

/**
 * Draws the specifications tab for every product and the tab of variants only for one that names a
 * family.
 */
function ReferenceTabs({ product: { id, product_family: family } }: ReferenceTabsProps) {
  const { formatMessage } = useIntl();
  const params = { productID: id };
  // Both tabs replace the history entry, so going back leaves the product instead of stepping
  // through the tabs.
  const draw = (label: string, to: string) => ({
    label,
    linkComponent: NavLink,
    linkComponentProps: { to, exact: true, replace: true },
  });
  return (
    <SectionTabs
      links={[
        draw(
          formatMessage({ id: 'label.specifications' }),
          appRoutes.genPath('admin.dpc.detail', params),
        ),
        ...(family
          ? [
              draw(
                formatMessage({ id: 'console.reference.children' }),
                appRoutes.genPath('admin.dpc.detail.family', params),
              ),
            ]
          : []),
      ]}
    />
  );
}
