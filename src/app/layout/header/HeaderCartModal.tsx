import { useEffect, useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { cartActions } from '#/catalog/cart/cartActions';
import { cartThunks } from '#/catalog/cart/cartCommands';
import { waitForFill } from '#/catalog/cart/cartFill';
import { CartList } from '#/catalog/cart/CartList';
import { getCartTotalQty } from '#/catalog/cart/cartSelectors';
import { reviewCart } from '#/catalog/cart/reviewCart';
import { showNewLines } from '#/catalog/cart/showNewLines';
import { useSteadyCart } from '#/catalog/cart/useSteadyCart';
import { WaitingQuestions } from '#/catalog/questions/WaitingQuestions';
import { useLocation } from '#/core/routes/useLocation';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Label } from '#/ui/kit/Label';
import { CloseButton } from '#/ui/modals/CloseButton';
import { QvrModal } from '#/ui/modals/QvrModal';
import { getSectionName } from '../getSectionName';
import styles from './HeaderCartModal.module.css';

/** The cart of the shop: how much lies in it, and behind that all of it, to change and to order. */
export function HeaderCartModal() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const section = getSectionName(useLocation().pathname);
  const count = useSteadyCart(getCartTotalQty);
  const isOpen = useAppSelector(({ catalog }) => catalog.shopCartOpened);
  const isLoading = useAppSelector(({ cart }) => cart.isLoading);
  const isEmpty = useAppSelector(({ cart }) => cart.cartItems.length === 0);
  const [isOrdering, setOrdering] = useState(false);

  // A workflow may have held the cart of somebody else, and may still be filling it.
  const isWorkflowOpen = useAppSelector(({ appUI }) => appUI.workflowModal.isOpen);
  useEffect(() => {
    if (isWorkflowOpen) return;
    void waitForFill().then(() => dispatch(cartThunks.loadUserCart()).catch(passOver));
  }, [dispatch, isWorkflowOpen, section]);

  const close = () => dispatch(cartActions.cartCloseModal());
  // Whoever goes back out of the shop finds the dialog closed the next time.
  useEffect(() => () => void dispatch(cartActions.cartCloseModal()), [dispatch]);
  const order = async () => {
    setOrdering(true);
    try {
      if (await dispatch(showNewLines())) return;
      const answer = await dispatch(cartThunks.submitOrder());
      if (!answer) return;
      close();
      dispatch(tellSuccess('message.order_submitted', { title: 'message.success_order' }));
    } catch {
      await dispatch(reviewCart());
    } finally {
      setOrdering(false);
    }
  };
  const title = formatMessage({ id: 'label.Cart' });
  return (
    <>
      <Button
        transparent
        icon="cart"
        aria-label={count ? `${title} (${count})` : title}
        className={styles.open}
        onClick={() => dispatch(cartActions.cartOpenModal())}
      />
      {count > 0 && (
        <Label floating className={styles.count} aria-hidden>
          {count}
        </Label>
      )}
      <QvrModal
        open={isOpen}
        closeOnDimmerClick={false}
        header={title}
        onClose={close}
        closeIcon={<CloseButton text="label.close" className="close" onClick={close} />}
        content={<CartList isLink handleClose={close} />}
        actions={
          <Button
            primary
            loading={isOrdering}
            disabled={(isEmpty || isLoading) && !isOrdering}
            onClick={() => void order()}
          >
            {formatMessage({ id: 'label.submit_order' })}
          </Button>
        }
      />
      <WaitingQuestions />
    </>
  );
}
