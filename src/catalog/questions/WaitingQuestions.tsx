import { useAppSelector } from '#/core/store/hooks';
import { lateModule } from '#/ui/kit/lateModule';
import { getWaitingProducts } from '../cart/cartSelectors';

const useLateModal = lateModule(() => import('./AddToCartFulfillmentModal'));

/** Stands wherever products are put into the cart: the window with their questions loads with the first that has some. */
export function WaitingQuestions() {
  const isAsked = useAppSelector((state) => getWaitingProducts(state).length > 0);
  const late = useLateModal(isAsked);
  return late && <late.AddToCartFulfillmentModal />;
}
