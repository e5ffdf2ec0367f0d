import { useCallback, useEffect, useState } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { useBusyBlock, useSkipHook, useSubmitHook } from '#/workflow/blocks/WorkflowStep';
import { workflowScratchThunks } from '#/workflow/workflowScratchCommands';
import { cartThunks } from '../cart/cartCommands';
import { CartList } from '../cart/CartList';
import { prepareGearOrder } from '../cart/gearOrderCommands';
import { ShopFailure } from '../shop/ShopFailure';
import type { cartDefinition } from './catalogDefinitions';

type Outcome = 'filled' | 'failed' | 'ordered';

/** Shows what was chosen in the workflow, and orders it with Next. */
export function CartBlock({ managerSelect }: BlockProps<typeof cartDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState<'filling' | 'skipped' | Outcome>('filling');
  const isLoading = useAppSelector(({ cart }) => cart.isLoading || cart.isLoadingWFCart);
  useBusyBlock(isLoading || status === 'filling');

  const fill = useCallback(() => {
    const filling: Promise<Outcome> = dispatch(prepareGearOrder(managerSelect));
    return filling
      .catch((): Outcome => 'failed')
      .then((outcome) => {
        setStatus(outcome);
        return outcome;
      });
  }, [dispatch, managerSelect]);
  const fillAgain = () => {
    setStatus('filling');
    return fill();
  };
  /** The rest of the workflow asks for it. */
  const tellWorkflow = useCallback(
    (goBack: 'skip' | 'noskip') =>
      dispatch(workflowScratchThunks.updateTempDataBackEndScratch({ goBack })),
    [dispatch],
  );
  useEffect(() => {
    tellWorkflow('noskip').catch(passOver);
    void fill();
  }, [fill, tellWorkflow]);

  const order = async () => {
    try {
      if (await dispatch(cartThunks.submitOrder())) setStatus('ordered');
    } catch (error) {
      // Another window has filled a cart in place of this one.
      if (isHttpFailure(error) && error.status === 404) void fillAgain();
      throw error;
    }
  };
  useSubmitHook(async (proceed) => {
    const now = status === 'failed' ? await fillAgain() : status;
    if (now === 'failed') return;
    if (now === 'filled') await order();
    if (now === 'skipped') await dispatch(cartThunks.clearAllCartItems());
    await proceed();
  });
  useSkipHook(async (proceed) => {
    if (status !== 'ordered') {
      await tellWorkflow('skip');
      setStatus('skipped');
      // Else it would lie in the cart of the shop.
      await dispatch(cartThunks.clearAllCartItems());
    }
    await proceed();
  });

  if (status === 'skipped') return null;
  return (
    <BlockFrame>
      {status === 'ordered' && (
        <NoticeMessage header={formatMessage({ id: 'message.order_submitted' })} />
      )}
      {status === 'failed' && <ShopFailure onRetry={() => void fillAgain()} />}
      {(status === 'filling' || status === 'filled') && (
        <CartList autoCartLoad={false} isLoading={isLoading || status === 'filling'} />
      )}
    </BlockFrame>
  );
}
