/*
 * Shows a dialog with two tabs, the search for products and the cart, and orders what is in the
 * cart. The open dialog is a component of its own, so its tab and its ordering state start afresh
 * each time. It renews the cart when it opens and clears the search when it goes. There are two
 * ways out: closing also leaves the cart, whereas a successful order only closes the dialog.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Tabs } from '#/ui/kit/Tabs';
import { CloseButton } from '#/ui/modals/CloseButton';
import { QvrModal } from '#/ui/modals/QvrModal';
import { cartThunks } from '../cart/cartCommands';
import { CartList } from '../cart/CartList';
import { leaveCart } from '../cart/leaveCart';
import { reviewCart } from '../cart/reviewCart';
import { showNewLines } from '../cart/showNewLines';
import { WaitingQuestions } from '../questions/WaitingQuestions';
import { ShopModalCatalog } from './ShopModalCatalog';
import { shopSearchThunks } from './shopSearchCommands';

interface ShopModalProps {
  readonly open: boolean;
  readonly onCloseModal: () => void;
  /** Orders the cart. When it rejects, the dialog stays for another try. */
  readonly onSubmit: () => Promise<unknown>;
}

const SHOP_MODAL_TABS = { CART: 'CART', CATALOG: 'CATALOG' } as const;

/** Looks for products and orders them without leaving the page. Whoever closes it without ordering empties the cart. */
export function ShopModal(props: ShopModalProps) {
  // Nothing of before is there when it opens again.
  return props.open && <OpenShop {...props} />;
}

function OpenShop({ onCloseModal, onSubmit }: ShopModalProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [tab, setTab] = useState<string>(SHOP_MODAL_TABS.CATALOG);
  // Stays true until the order has ended in whatever way. Meanwhile the button shows that it is
  // loading, and an empty or loading cart doesn't disable it.
  const [isOrdering, setOrdering] = useState(false);
  const lines = useAppSelector(({ cart }) => cart.cartItems.length);
  const isLoading = useAppSelector(({ cart }) => cart.isLoading);

  // An effect event sees the current number of lines without being a dependency. Were lines one,
  // each change to the cart would load it again and reset the search.
  const renew = useEffectEvent(() => {
    // What is held may be an old state of the cart, or somebody else's. An empty list loads by itself.
    if (lines > 0) dispatch(cartThunks.loadUserCart()).catch(passOver);
  });
  useEffect(() => {
    renew();
    return () => dispatch(shopSearchThunks.reset());
  }, [dispatch]);

  // Only for closing without an order. The cart's list gets onCloseModal itself, so leaving
  // through it doesn't empty the cart.
  const close = () => {
    onCloseModal();
    dispatch(leaveCart()).catch(passOver);
  };
  const order = async () => {
    setOrdering(true);
    try {
      // A truthy answer stops here: nothing is submitted and the dialog stays open, while the
      // finally below still releases the button.
      if (await dispatch(showNewLines())) return;
      await onSubmit();
      onCloseModal();
    } catch {
      // Reached when either step above rejects. The dialog is still open, since onCloseModal comes
      // after onSubmit.
      await dispatch(reviewCart());
    } finally {
      setOrdering(false);
    }
  };
  const cart = formatMessage({ id: 'label.Cart' });
  return (
    <QvrModal
      open
      size="medium"
      closeOnDimmerClick={false}
      header={cart}
      onClose={close}
      closeIcon={<CloseButton text="label.close" className="close" onClick={close} />}
      content={
        <>
          <Tabs
            aria-label={cart}
            keepsPanels
            active={tab}
            onChange={setTab}
            items={[
              {
                key: SHOP_MODAL_TABS.CATALOG,
                title: formatMessage({ id: 'label.catalog' }),
                content: <ShopModalCatalog onOpenCart={() => setTab(SHOP_MODAL_TABS.CART)} />,
              },
              {
                key: SHOP_MODAL_TABS.CART,
                title: `${cart} (${lines})`,
                content: <CartList isLink isModal handleClose={onCloseModal} />,
              },
            ]}
          />
          <WaitingQuestions />
        </>
      }
      actions={
        tab === SHOP_MODAL_TABS.CART ? (
          <Button
            primary
            loading={isOrdering}
            disabled={(lines === 0 || isLoading) && !isOrdering}
            onClick={() => void order()}
          >
            {formatMessage({ id: 'label.submit_order' })}
          </Button>
        ) : undefined
      }
    />
  );
}
