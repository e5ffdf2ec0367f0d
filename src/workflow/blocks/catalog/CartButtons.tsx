import { useEffect, useState } from 'react';
import { cartThunks } from '#/catalog/cart/cartCommands';
import { cartFillThunks } from '#/catalog/cart/cartFillCommands';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { Button, type ButtonProps } from '#/ui/kit/Button';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { buttonDefinition } from '../presentation/presentationDefinitions';
import { useOnce } from '../useOnce';
import { useSubmitHook } from '../WorkflowStep';

type Props = BlockProps<typeof buttonDefinition>;

/** Puts the bundle into the cart and goes on meanwhile: whoever orders later waits for it. */
export function AddToCartButtonBlock({ text }: Props) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(cartThunks.loadUserCart()).catch(() => undefined);
  }, [dispatch]);
  const fill = () => {
    dispatch(cartFillThunks.fillFromBundle()).catch(() => undefined);
  };
  return (
    <CartButton primary basic onClick={fill}>
      {text}
    </CartButton>
  );
}

/** Empties the cart, unless people go on by the form's own button. */
export function CancelCartButtonBlock({ text }: Props) {
  const dispatch = useAppDispatch();
  const [isPressed, setPressed] = useState(false);
  useSubmitHook(async (proceed) => {
    if (isPressed) await dispatch(emptyCart());
    await proceed();
  });
  return (
    <CartButton negative onClick={() => setPressed(true)}>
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
  return (
    <BlockFrame align="centered">
      <Button {...props} type="submit" size="large" />
    </BlockFrame>
  );
}

/** After a reload the cart isn't known yet. */
function emptyCart(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    if (getState().cart.id === null) await dispatch(cartThunks.loadUserCart());
    await dispatch(cartThunks.clearAllCartItems());
  };
}
