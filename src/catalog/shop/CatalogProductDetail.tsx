import { useState } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Loader } from '#/ui/kit/Loader';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { MainPanel } from '#/ui/panels/MainPanel';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { cartActions } from '../cart/cartActions';
import { getCartQty } from '../cart/cartSelectors';
import { useSteadyCart } from '../cart/useSteadyCart';
import type { Product } from '../records';
import { writePrice } from '../writePrice';
import { ProductAddToCartBar } from './ProductAddToCartBar';
import { ProductDescription } from './ProductDescription';
import { isRequested } from './requestProduct';
import { ShopFailure } from './ShopFailure';
import { useAddProduct } from './useAddProduct';
import { useShownProduct } from './useShownProduct';

interface CatalogProductDetailProps {
  readonly productId: number;
  /** The address names the product; else it only stands beside a list. */
  readonly active?: boolean;
}

/** A product, with all that helps to decide. Give it a key of the product. */
export function CatalogProductDetail({ productId, active = false }: CatalogProductDetailProps) {
  const { formatMessage } = useIntl();
  // People may look at another variant without leaving the page.
  const [variantId, setVariantId] = useState(productId);
  const { product, status, retry } = useShownProduct(variantId);
  return (
    <Boundaries>
      <BodyClassName className={active ? 'main-active' : ''} />
      <MainPanel>
        <BackTitleMenu noBack={!active} title={product?.name} />
        {active && product?.name && <PageTitle title={product.name} />}
        {product && (
          <>
            <ProductDescription product={product} onChooseVariant={setVariantId} />
            <Order product={product} isReady={product.id === variantId || status !== 'loading'} />
          </>
        )}
        {!product && status === 'loading' && <Loader size="large" />}
        {!product && status === 'gone' && (
          <NoticeMessage
            picture="search"
            content={formatMessage({ id: 'message.no_items_matching' })}
          />
        )}
        {!product && status === 'failed' && <ShopFailure onRetry={retry} />}
      </MainPanel>
    </Boundaries>
  );
}

interface OrderProps {
  readonly product: Product;
  /** False while another variant is on its way. */
  readonly isReady: boolean;
}

function Order({ product, isReady }: OrderProps) {
  const dispatch = useAppDispatch();
  const [qty, setQty] = useState(1);
  const { add, isAdding } = useAddProduct();
  const cartQty = useSteadyCart((state) => getCartQty(state, product.id));
  return (
    <ProductAddToCartBar
      price={writePrice(product)}
      qty={qty}
      onSelectQty={setQty}
      cartQty={cartQty}
      onClickQty={() => dispatch(cartActions.cartOpenModal())}
      isTellwynChatItem={isRequested(product)}
      isLoading={isAdding || !isReady}
      onClick={() => void add(product, qty)}
    />
  );
}

function PageTitle({ title }: { readonly title: string }) {
  usePageTitle(title);
  return null;
}
