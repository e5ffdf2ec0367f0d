import { isShopAddress } from '#/catalog/isShopAddress';
import { useLocation } from '#/core/routes/useLocation';
import { classNames } from '#/ui/kit/classNames';
import { lateModule } from '#/ui/kit/lateModule';
import styles from './HeaderCart.module.css';

const useLateModal = lateModule(() => import('./HeaderCartModal'));

/** The cart, as long as somebody is in the shop. Its place is kept while it loads. */
export function HeaderCart() {
  const { pathname } = useLocation();
  const isInShop = isShopAddress(pathname);
  const late = useLateModal(isInShop);
  return (
    isInShop && (
      <div className={classNames('header-cart-modal', styles.place)}>
        {late && <late.HeaderCartModal />}
      </div>
    )
  );
}
