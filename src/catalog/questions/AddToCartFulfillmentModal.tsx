/*
 * Shows a dialog for the first product that waits for its answers, and nothing when none waits.
 * The button lies outside the form, so it asks for a submit by the form's name; the form then
 * checks the values and hands them to add, which saves them and reports success. Closing the
 * dialog instead dispatches fulfillmentQuestionsFinished for that product.
 */
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { QvrModal } from '#/ui/modals/QvrModal';
import { cartActions } from '../cart/cartActions';
import { cartThunks } from '../cart/cartCommands';
import { getWaitingProducts } from '../cart/cartSelectors';
import { ProductFulfillmentQuestions } from './ProductFulfillmentQuestions';
import { areQuestionsAnswered, getQuestionsForm } from './questionSelectors';

/** Asks the questions of what is on its way into the cart, one product after the other. */
export function AddToCartFulfillmentModal() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const productId = useAppSelector((state) => getWaitingProducts(state)[0]);
  const isLoading = useAppSelector(({ cart }) => cart.isLoading);
  const isAnswered = useAppSelector(
    (state) => productId !== undefined && areQuestionsAnswered(state, [productId]),
  );
  // Stays below the hooks, which React needs in the same order on each render.
  if (productId === undefined) return null;

  const add = async (answers: FormValues) => {
    // Awaited so that a save that rejects skips the success message. The form gets this promise as
    // well.
    await dispatch(cartThunks.saveFulfillmentAnswers(answers, productId));
    dispatch(tellSuccess('message.product_added_to_cart', { title: 'message.success_order' }));
  };
  // The key gives each product a dialog and form of its own, so nothing typed for one is carried
  // over to the next.
  return (
    <QvrModal
      key={productId}
      open
      closeOnDimmerClick={false}
      header={formatMessage({ id: 'message.answer_fulfillment_options' })}
      onClose={() => dispatch(cartActions.fulfillmentQuestionsFinished(productId))}
      content={
        <ProductFulfillmentQuestions productId={productId} hideSubmit lastOne onSubmit={add} />
      }
      actions={
        <Button
          primary
          loading={isLoading}
          disabled={isLoading || !isAnswered}
          onClick={() => dispatch(formActions.requestSubmit(getQuestionsForm(productId)))}
        >
          {formatMessage({ id: 'label.add_to_cart' })}
        </Button>
      }
    />
  );
}
