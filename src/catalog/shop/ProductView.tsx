import { useState, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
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

interface ProductViewProps {
  readonly productId: number;
  /** Names the product above its pictures. */
  readonly drawHeader: (product: Product | undefined) => ReactNode;
  /** Stands before the button that adds it. */
  readonly back?: ReactNode;
  readonly onOpenCart: () => void;
}

/** A product with all that helps to decide, and the button that puts it into the cart. Give it a key of the product. */
export function ProductView({ productId, drawHeader, ...bar }: ProductViewProps) {
  const { formatMessage } = useIntl();
  // People may look at another variant without leaving the page.
  const [variantId, setVariantId] = useState(productId);
  const { product, status, retry } = useShownProduct(variantId);
  if (product) {
    return (
      <>
        {drawHeader(product)}
        <ProductDescription
          product={product}
          // The list of variants has gone back to the one that is shown.
          onChooseVariant={(id) => (id === variantId ? retry() : setVariantId(id))}
          variantNotice={
            product.id !== variantId && <VariantNotice status={status} onRetry={retry} />
          }
        />
        <OrderBar
          product={product}
          isReady={product.id === variantId || status !== 'loading'}
          {...bar}
        />
      </>
    );
  }
  return (
    <>
      {drawHeader(undefined)}
      {status === 'loading' && <Loader size="large" />}
      {status === 'gone' && (
        <NoticeMessage picture="search" content={formatMessage({ id: 'ui.shop.gone' })} />
      )}
      {status === 'failed' && <ShopFailure onRetry={retry} />}
    </>
  );
}

interface VariantNoticeProps {
  readonly status: string;
  readonly onRetry: () => void;
}

/** Why the variant that somebody has chosen isn't shown. */
function VariantNotice({ status, onRetry }: VariantNoticeProps) {
  const { formatMessage } = useIntl();
  if (status === 'gone') {
    return <Message kind="warning">{formatMessage({ id: 'ui.shop.gone' })}</Message>;
  }
  return (
    status === 'failed' && (
      <LoadFailure header={formatMessage({ id: 'ui.load.failed' })} onTry={onRetry} />
    )
  );
}

interface OrderBarProps extends Pick<ProductViewProps, 'back' | 'onOpenCart'> {
  readonly product: Product;
  /** False while another variant is on its way. */
  readonly isReady: boolean;
}

function OrderBar({ product, isReady, back, onOpenCart }: OrderBarProps) {
  const [qty, setQty] = useState(1);
  const { add, isAdding } = useAddProduct();
  const cartQty = useSteadyCart((state) => getCartQty(state, product.id));
  return (
    <ProductAddToCartBar
      price={writePrice(product)}
      qty={qty}
      onSelectQty={setQty}
      cartQty={cartQty}
      onClickQty={onOpenCart}
      isTellwynChatItem={isRequested(product)}
      isLoading={isAdding || !isReady}
      onClick={() => void add(product, qty)}
      back={back}
    />
  );
}
