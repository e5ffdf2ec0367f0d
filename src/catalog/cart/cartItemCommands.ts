import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { tellFailure } from '#/backend/toasts/tellFailure';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { isRunning, joinRunning, RunningWork, waitUntilDone } from '#/core/store/runningWork';
import { getCurrentUserId } from '#/core/users/currentUser';
import { catalogThunks } from '../catalogCommands';
import { CART_STATUS, type CartItem, type FulfillmentAnswers } from '../records';
import { cartActions } from './cartActions';
import {
  cartLoadThunks,
  fetchItems,
  findOpenCart,
  reloadItems,
  waitForCartLoads,
} from './cartLoadCommands';

const adds = new RunningWork();
/** What "Add" has begun, from the product's questions on. */
const presses = new RunningWork();

/** Changes what lies in the cart. All of them reject when the server refuses, unless they say otherwise. */
export const cartItemThunks = {
  /**
   * What "Add" does. It gives `true` when the product lies in the cart; `false` when it doesn't, because something went
   * wrong (the person has been told) or because its questions are now asked.
   */
  addCartProduct:
    (productId: number, quantity: number): Command<Promise<boolean>> =>
    (dispatch) => {
      const add = async () => {
        dispatch(cartActions.cartIsloading());
        try {
          const outcome = await dispatch(
            cartItemThunks.addCartProductCheckingFulfillment(productId, quantity),
          );
          if (outcome === 'asked') return false;
          dispatch(reloadItems());
          return true;
        } catch {
          dispatch(reloadItems());
          return false;
        }
      };
      return presses.follow(joinRunning(`add ${productId} ${quantity}`, add));
    },

  /** Adds at once, or lets the questions of the product be asked first. */
  addCartProductCheckingFulfillment:
    (productId: number, quantity: number): Command<Promise<'added' | 'asked'>> =>
    async (dispatch) => {
      const questions = await dispatch(
        catalogThunks.getFulfillmentQuestionsByProduct(productId),
      ).catch((error: unknown) => {
        dispatch(tellFailure('ui.cart.add_failed', error));
        throw error;
      });
      if (questions.length === 0) {
        // What comes after "Submit order" belongs into the next cart.
        await waitUntilDone('order');
        await dispatch(cartItemThunks.addProduct(productId, quantity));
        return 'added';
      }
      dispatch(cartActions.loadUserCartLoadingEnd());
      dispatch(cartItemThunks.markPendingQuestionsForProduct(productId, quantity));
      return 'asked';
    },

  markPendingQuestionsForProduct:
    (productId: number, quantity: number): Command =>
    (dispatch) => {
      dispatch(cartActions.fulfillmentQuestionsStarted(productId, quantity));
    },

  /** Puts a product into the person's own cart. It gives the new line, or nothing when one was raised. */
  addProduct:
    (
      productId: number,
      quantity: number,
      isAlwaysNew = false,
      weight?: number,
    ): Command<Promise<CartItem | undefined>> =>
    (dispatch) => {
      const add = async () => {
        dispatch(cartActions.addCatalogItemStart(productId));
        try {
          await joinRunning('open cart', () => dispatch(openOwnCart()));
          // Reading a cart has ended the loading; adding goes on.
          dispatch(cartActions.addCatalogItemStart(productId));
          return await dispatch(putIn(productId, quantity, isAlwaysNew, weight));
        } catch (error) {
          dispatch(cartActions.addCatalogItemFailure());
          dispatch(tellFailure('ui.cart.add_failed', error));
          throw error;
        }
      };
      return adds.follow(add());
    },

  /** Adds a product that waited for its answers as a line of its own. It is in the cart with all of them, or not at all. */
  saveFulfillmentAnswers:
    (answers: FulfillmentAnswers, productId: number): Command<Promise<void>> =>
    (dispatch, getState) =>
      joinRunning(`answers ${productId}`, async () => {
        const quantity = getState().cart.productsToBeFulfilled[productId] ?? 1;
        await waitUntilDone('order');
        try {
          const item = await dispatch(cartItemThunks.addProduct(productId, quantity, true));
          if (item) await dispatch(answerOrRemove(item.id, answers));
          dispatch(cartActions.fulfillmentQuestionsFinished(productId));
          dispatch(reloadItems());
        } catch (error) {
          dispatch(cartActions.loadCartFailure(error));
          throw error;
        }
      }),

  saveCartItemAnswer:
    (cartItemID: number, option: string, value: unknown): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const answer = typeof value === 'boolean' ? (value ? 'True' : 'False') : value;
      try {
        await forChanges(APIcall).post({
          url: apiEndpoints.genPath('qvrCatalog.cartItems.instance.answers', { cartItemID }),
          data: { cart_item: cartItemID, option, value: answer },
          token: true,
          // One sentence for all answers of a product is enough.
          preventShowError: true,
        });
      } catch (error) {
        dispatch(cartActions.loadCartFailure(error));
        throw error;
      }
    },

  updateProduct:
    (
      productId: number,
      cartItemId: number,
      quantity: number,
      weight?: number,
    ): Command<Promise<void>> =>
    async (dispatch) => {
      try {
        await dispatch(saveItem(productId, cartItemId, quantity, weight));
      } catch (error) {
        dispatch(tellFailure('ui.cart.change_failed', error));
        throw error;
      }
    },

  removeProduct:
    (cartItemId: number): Command<Promise<void>> =>
    (dispatch) =>
      joinRunning(`remove ${cartItemId}`, async () => {
        dispatch(cartActions.removeItemStart(cartItemId));
        await dispatch(deleteItem(cartItemId));
      }),

  /** As `removeProduct`, without a mark at the line. */
  clearCartItems:
    (cartItemId: number): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(cartActions.cartIsloading());
      await dispatch(deleteItem(cartItemId));
    },

  /** Empties the cart that is held, if there is one. What is just being ordered stays. */
  clearAllCartItems:
    (): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const { id: cartID } = getState().cart;
      if (cartID === null || isRunning('order') || isRunning('submit')) return;
      try {
        const url = apiEndpoints.genPath('qvrCatalog.carts.instance.items', { cartID });
        await forChanges(APIcall).del({ url, token: true });
        dispatch(cartActions.clearCart());
      } catch (error) {
        dispatch(cartActions.loadCartFailure(error));
        throw error;
      }
    },
};

/** Ends when nothing is being added any more, well or badly. */
export function waitForAdds(): Promise<void> {
  return adds.settle();
}

/** The same for all that "Add" does. */
export function waitForPresses(): Promise<void> {
  return presses.settle();
}

/** A new line in the cart that is held, whoever's it is. */
export function createItem(
  product: number,
  quantity: number,
  weight?: number,
): Command<Promise<CartItem>> {
  return async (dispatch, getState, { APIcall }) => {
    const isNew = isNewLine(getState(), product);
    try {
      const answer = await forChanges(APIcall).post<CartItem>({
        url: apiEndpoints.genPath('qvrCatalog.cartItems'),
        data: {
          bundle: null,
          cart: getState().cart.id,
          product,
          quantity,
          status: CART_STATUS.CREATED,
          sys_custom_fields: null,
          ...(weight !== undefined && { weight }),
        },
        token: true,
        // Whoever adds says it in words of its own.
        preventShowError: true,
      });
      const find = async () => {
        const lines = await dispatch(fetchItems());
        return lines === 'dropped' ? undefined : lines.findLast(isNew);
      };
      const item = readRecord({ body: await readChanged(APIcall, answer, { find }) });
      dispatch(cartActions.addCatalogItemSuccess());
      return item;
    } catch (error) {
      dispatch(cartActions.loadCartFailure());
      throw error;
    }
  };
}

/** Tells a line that has come since from those that are held. */
function isNewLine({ cart: { cartItems } }: RootState, product: number) {
  return (line: CartItem): boolean =>
    line.product === product && cartItems.every(({ citemId }) => citemId !== line.id);
}

export function answerQuestions(
  cartItemId: number,
  answers: FulfillmentAnswers,
): Command<Promise<void>> {
  return async (dispatch) => {
    const outcomes = await Promise.allSettled(
      Object.entries(answers).map(([option, value]) =>
        dispatch(cartItemThunks.saveCartItemAnswer(cartItemId, option, value)),
      ),
    );
    const failed = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failed) throw failed.reason;
  };
}

/**
 * Sees to it that the person's one open cart is held, with its lines: another window may have ordered the one that was,
 * opened one or changed what lies in it, and a workflow may have filled that of somebody else.
 */
function openOwnCart(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    await waitForCartLoads();
    const open = await dispatch(findOpenCart(getCurrentUserId(getState())));
    const { error, id, num_items: count } = getState().cart;
    if (!open) {
      await dispatch(cartLoadThunks.createCart(true));
      return;
    }
    const hasOtherLines = (open.num_sum_items ?? count) !== count;
    if (open.id !== id || error || hasOtherLines) await dispatch(cartLoadThunks.loadUserCart());
  };
}

/** Gives the new line, or nothing when one was raised. */
function putIn(
  product: number,
  quantity: number,
  isAlwaysNew: boolean,
  weight?: number,
): Command<Promise<CartItem | undefined>> {
  return async (dispatch, getState) => {
    const { cartItems } = getState().cart;
    const known = isAlwaysNew ? undefined : cartItems.findLast(({ id }) => id === product);
    if (!known) {
      const isNew = isNewLine(getState(), product);
      return dispatch(createItem(product, quantity, weight)).catch((error: unknown) =>
        dispatch(findArrived(error, isNew)),
      );
    }
    const total = known.qty + quantity;
    await dispatch(saveItem(product, known.citemId, total, weight)).catch((error: unknown) =>
      dispatch(
        findArrived(error, ({ id, quantity: now }) => id === known.citemId && now === total),
      ),
    );
    return undefined;
  };
}

/**
 * Without an answer nobody knows whether a line has reached the cart, and another press would add it once more. Gives the
 * line when it is there, and else fails as the call did.
 */
function findArrived(
  error: unknown,
  isIt: (line: CartItem) => boolean,
): Command<Promise<CartItem>> {
  return async (dispatch) => {
    if (isHttpFailure(error) && error.response) throw error;
    const lines = await dispatch(fetchItems()).catch(() => 'dropped' as const);
    const line = lines === 'dropped' ? undefined : lines.findLast(isIt);
    if (!line) throw error;
    dispatch(cartActions.addCatalogItemSuccess());
    return line;
  };
}

function saveItem(
  product: number,
  cartItemID: number,
  quantity: number,
  weight?: number,
): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrCatalog.cartItems.instance', { cartItemID });
    dispatch(cartActions.cartIsloading());
    try {
      const answer = await forChanges(APIcall).put<CartItem>({
        url,
        data: {
          bundle: null,
          cart: getState().cart.id,
          id: cartItemID,
          product,
          quantity,
          status: CART_STATUS.CREATED,
          sys_custom_fields: null,
          url,
          ...(weight && { weight }),
        },
        token: true,
        preventShowError: true,
      });
      dispatch(cartActions.updateCartSuccess(await readChanged(APIcall, answer)));
    } catch (error) {
      dispatch(cartActions.loadCartFailure(error));
      throw error;
    }
  };
}

function deleteItem(cartItemID: number): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    try {
      const url = apiEndpoints.genPath('qvrCatalog.cartItems.instance', { cartItemID });
      await forChanges(APIcall).del({ url, token: true, preventShowError: true });
    } catch (error) {
      // Another window was quicker: it is gone, as it should be.
      if (!isHttpFailure(error) || error.status !== 404) {
        dispatch(cartActions.loadCartFailure(error));
        dispatch(tellFailure('ui.cart.remove_failed', error));
        throw error;
      }
    }
    dispatch(cartActions.removeItem(cartItemID));
  };
}

/** A line without all of its answers can't be delivered, and a second press would add one more. */
function answerOrRemove(cartItemId: number, answers: FulfillmentAnswers): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(answerQuestions(cartItemId, answers));
    } catch (error) {
      dispatch(tellFailure('ui.cart.add_failed', error));
      // Where even that fails, the cart shows the line after it is read again.
      await dispatch(deleteItem(cartItemId)).catch(() => dispatch(reloadItems()));
      throw error;
    }
  };
}
