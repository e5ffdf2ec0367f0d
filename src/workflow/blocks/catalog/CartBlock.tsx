import { useCallback, useEffect, useState } from 'react';
import { cartThunks } from '#/catalog/cart/cartCommands';
import { cartFillThunks } from '#/catalog/cart/cartFillCommands';
import { CartList } from '#/catalog/cart/CartList';
import { ShopFailure } from '#/catalog/shop/ShopFailure';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useOnce } from '../useOnce';
import { useBusyBlock, useSkipHook, useSubmitHook } from '../WorkflowStep';
import type { cartDefinition } from './catalogDefinitions';

/** Shows what was chosen in the workflow, and orders it with Next. */
export function CartBlock({ managerSelect }: BlockProps<typeof cartDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState<'filling' | 'filled' | 'failed' | 'ordered' | 'skipped'>(
    'filling',
  );
  const isLoading = useAppSelector(({ cart }) => cart.isLoading || cart.isLoadingWFCart);
  useBusyBlock(isLoading || status === 'filling');

  const fill = useCallback(() => {
    dispatch(cartFillThunks.fillFromSelectMyGear(managerSelect))
      .then(() => dispatch(cartThunks.loadItemsCart()))
      .then(
        () => setStatus('filled'),
        () => setStatus('failed'),
      );
  }, [dispatch, managerSelect]);
  /** The rest of the workflow asks for it. */
  const tellWorkflow = useCallback(
    (goBack: 'skip' | 'noskip') =>
      dispatch(workflowScratchThunks.updateTempDataBackEndScratch({ goBack })),
    [dispatch],
  );
  useEffect(() => {
    tellWorkflow('noskip').catch(() => undefined);
    fill();
  }, [fill, tellWorkflow]);

  const doOnce = useOnce();
  useSubmitHook(async (proceed) => {
    if (status === 'skipped') {
      await dispatch(cartThunks.clearAllCartItems());
    } else {
      await doOnce('order', async () => {
        const order = await dispatch(cartThunks.submitOrder());
        if (order) setStatus('ordered');
      });
    }
    await proceed();
  });
  useSkipHook(async (proceed) => {
    await tellWorkflow('skip');
    setStatus('skipped');
    // Else it would lie in the cart of the shop.
    await dispatch(cartThunks.clearAllCartItems());
    await proceed();
  });

  if (status === 'skipped') return null;
  return (
    <BlockFrame>
      {status === 'ordered' && (
        <NoticeMessage header={formatMessage({ id: 'message.order_submitted' })} />
      )}
      {status === 'failed' && (
        <ShopFailure
          onRetry={() => {
            setStatus('filling');
            fill();
          }}
        />
      )}
      {(status === 'filling' || status === 'filled') && (
        <CartList autoCartLoad={false} isLoading={isLoading || status === 'filling'} />
      )}
    </BlockFrame>
  );
}
