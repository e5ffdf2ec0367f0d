import { useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { Button, type ButtonProps } from '#/ui/kit/Button';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import type { buttonDefinition } from '#/workflow/blocks/presentation/presentationDefinitions';
import type { Proceed } from '#/workflow/blocks/StepHooks';
import { useOnce } from '#/workflow/blocks/useOnce';
import { useHold, useSubmitHook } from '#/workflow/blocks/WorkflowStep';
import { cartThunks } from '../cart/cartCommands';
import { cartFillThunks } from '../cart/cartFillCommands';

type Props = BlockProps<typeof buttonDefinition>;

/**
 * Puts the bundle into the cart. The task waits until all of it is there: whoever closed the window meanwhile would
 * order half of it in the next one.
 */
export function AddToCartButtonBlock({ text }: Props) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(cartThunks.loadUserCart()).catch(passOver);
  }, [dispatch]);
  const press = usePressWork(() => cartFillThunks.fillFromBundle());
  return (
    <CartButton primary basic onClick={press}>
      {text}
    </CartButton>
  );
}

/** Empties the cart, unless people go on by another button. */
export function CancelCartButtonBlock({ text }: Props) {
  const press = usePressWork(emptyCart);
  return (
    <CartButton negative onClick={press}>
      {text}
    </CartButton>
  );
}

/** Orders the cart, also when people go on by the form's own button. */
export function SubmitCartButtonBlock({ text }: Props) {
  const dispatch = useAppDispatch();
  const doOnce = useOnce();
  useSubmitHook(async (proceed) => {
    await doOnce('order', () => dispatch(cartThunks.submitOrder()));
    await proceed();
  });
  return <CartButton negative>{text}</CartButton>;
}

function CartButton(props: ButtonProps) {
  useHold('leading');
  return (
    <BlockFrame align="centered">
      <Button {...props} type="submit" size="large" />
    </BlockFrame>
  );
}

/** What a button does before the task moves on. Where another one is pressed, that does its own work. */
function usePressWork(work: () => Command<Promise<void>>): () => void {
  const dispatch = useAppDispatch();
  const [isPressed, setPressed] = useState(false);
  const run = async (proceed: Proceed) => {
    setPressed(false);
    await dispatch(work());
    await proceed();
  };
  useSubmitHook(isPressed ? run : undefined);
  // The same click submits the form, which has to know by then.
  return () => flushSync(() => setPressed(true));
}

/** After a reload the cart isn't known yet. */
function emptyCart(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    if (getState().cart.id === null) await dispatch(cartThunks.loadUserCart());
    await dispatch(cartThunks.clearAllCartItems());
  };
}
