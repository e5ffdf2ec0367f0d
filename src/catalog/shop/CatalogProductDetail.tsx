/*
 * Draws one product's page by wrapping ProductView in a panel and handing it two callbacks, one
 * that opens the cart and one that draws the header. The header is drawn with undefined until a
 * product has arrived, so it has to cope without a name. Being active adds the body class, the way
 * back and the window title.
 */
import { WindowTitle } from '#/core/routes/pageTitles';
import { useLocation } from '#/core/routes/useLocation';
import { useAppDispatch } from '#/core/store/hooks';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { MainPanel } from '#/ui/panels/MainPanel';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { cartActions } from '../cart/cartActions';
import { ProductView } from './ProductView';

interface CatalogProductDetailProps {
  /**
   * ProductView copies this into state when it mounts, so without a new key a changed id would
   * leave the old product standing.
   */
  readonly productId: number;
  /** The address names the product; else it only stands beside a list. */
  readonly active?: boolean;
}

/** The page of a product. Give it a key of the product. */
export function CatalogProductDetail({ productId, active = false }: CatalogProductDetailProps) {
  const dispatch = useAppDispatch();
  const { pathname, search } = useLocation();
  // Cuts the last segment and keeps the query: /shop/3/45 with ?q=oak becomes /shop/3?q=oak.
  const listPath = pathname.replace(/\/[^/]*$/, '') + search;
  return (
    <Boundaries>
      <BodyClassName className={active ? 'main-active' : ''} />
      <MainPanel>
        <ProductView
          productId={productId}
          onOpenCart={() => dispatch(cartActions.cartOpenModal())}
          drawHeader={(product) => (
            <>
              <BackTitleMenu noBack={!active} fallbackUrl={listPath} title={product?.name} />
              {active && product?.name && <WindowTitle title={product.name} />}
            </>
          )}
        />
      </MainPanel>
    </Boundaries>
  );
}
