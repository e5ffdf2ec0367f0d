import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import { RunningWork } from '#/core/store/runningWork';
import { watchSession } from '#/core/store/sessionEnd';
import { getCurrentUserId } from '#/core/users/currentUser';
import { catalogActions } from '../catalogActions';
import { fetchVisibleProduct } from '../fetchVisibleProduct';
import { CART_STATUS, type Cart, type CartItem, type Product } from '../records';
import { cartActions } from './cartActions';
import { forgetFailedFill } from './cartFill';

const cartSearches = new NewestLoad();
const itemLoads = new NewestLoad();
const cartLoads = new RunningWork();

/**
 * Keeps the cart that is held the same as the one on the server. Whoever shows it says that it could not be loaded: those
 * who read it only reject.
 */
export const cartLoadThunks = {
  /** The person's own open cart with what lies in it. */
  loadUserCart: (): Command<Promise<void>> => (dispatch) => {
    forgetFailedFill();
    return cartLoads.follow(dispatch(readUserCart()));
  },

  /** What lies in the cart that is held. */
  loadItemsCart: (): Command<Promise<void>> => (dispatch) =>
    cartLoads.follow(dispatch(readItems())),

  /** Holds one line. When its product is gone, the line stays without it, so that people can take it out. */
  getProduct:
    (productId: number, citemId: number, quantity?: number): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const fill = (qty = 1) =>
        dispatch(cartActions.fillCartSuccess({ citemId, id: productId, qty }));
      if (selectEntity(getState(), 'products', productId)) {
        fill(quantity);
        return;
      }
      try {
        const product = await dispatch(fetchVisibleProduct(productId));
        fill(quantity || product?.quantity);
        if (product) dispatch(catalogActions.loadProductsSuccess([product]));
      } catch (error) {
        dispatch(cartActions.loadCartFailure(error));
        throw error;
      }
    },

  createCart:
    (preventShowError = false): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(cartActions.loadCartStart());
      const user = getCurrentUserId(getState());
      const hasSessionEnded = watchSession();
      try {
        const { body } = await forChanges(APIcall).post<Cart>({
          url: apiEndpoints.genPath('qvrCatalog.carts'),
          data: {
            assigned_to: user,
            requested_for: user,
            requester: user,
            sys_custom_fields: null,
          },
          token: true,
          preventShowError,
        });
        // Another window may have opened one at the same moment: all take the first that the server names.
        await dispatch(cartLoadThunks.loadUserCart());
        if (getState().cart.id === null && !hasSessionEnded())
          dispatch(cartActions.loadUserCartSuccess(body));
      } catch (error) {
        dispatch(cartActions.loadCartFailure(error));
        throw error;
      }
    },

  deleteCart:
    (): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(cartActions.loadCartStart());
      try {
        const cartID = getState().cart.id ?? '';
        const url = apiEndpoints.genPath('qvrCatalog.carts.instance', { cartID });
        await forChanges(APIcall).del({ url, token: true });
        dispatch(cartActions.resetCartSuccess());
      } catch (error) {
        dispatch(cartActions.loadCartFailure(error));
        throw error;
      }
    },
};

/** Another cart takes the place of the one that is held: what is still on its way belongs to the old one. */
export function dropCartLoads(): void {
  cartSearches.drop();
  itemLoads.drop();
}

/** Ends when nothing is being read any more, well or badly. */
export function waitForCartLoads(): Promise<void> {
  return cartLoads.settle();
}

export function findOpenCart(userId: number | null): Command<Promise<Cart | undefined>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const filter = `status__EQ=${CART_STATUS.CREATED}&requested_for__EQ=${userId}`;
    const answer = await fetchList<Cart>(APIcall, {
      url: apiEndpoints.genPath('qvrCatalog.carts'),
      query: { qvr_filters: encodeURI(filter) },
      token: true,
      preventShowError: true,
    });
    return answer.results[0];
  };
}

/** The lines of the cart that is held, as the server has them. */
export function fetchItems(): Command<Promise<readonly CartItem[] | 'dropped'>> {
  return (_dispatch, getState, { APIcall }) => {
    const { id } = getState().cart;
    return fetchWholeList<CartItem>(APIcall, {
      url: apiEndpoints.genPath('qvrCatalog.cartItems'),
      query: id === null ? undefined : { qvr_filters: encodeURI(`cart__EQ=${id}`) },
      token: true,
      preventShowError: true,
    });
  };
}

/** After a change. How it ended stands in the store. */
export function reloadItems(): Command {
  return (dispatch, getState) => {
    // Without a cart the server would name the lines of all carts, also of those that are ordered.
    if (getState().cart.id === null) dispatch(cartActions.loadUserCartLoadingEnd());
    else dispatch(cartLoadThunks.loadItemsCart()).catch(passOver);
  };
}

function readUserCart(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(cartActions.loadCartStart());
    let cart: Cart | undefined | 'dropped';
    try {
      cart = await cartSearches.begin(dispatch(findOpenCart(getCurrentUserId(getState()))));
    } catch (error) {
      dispatch(cartActions.loadCartFailure(error));
      throw error;
    }
    if (cart === 'dropped') return;
    if (cart) {
      dispatch(cartActions.loadUserCartSuccess(cart));
      await dispatch(readItems());
    } else {
      dispatch(cartActions.loadUserCartLoadingEnd(true));
    }
  };
}

function readItems(): Command<Promise<void>> {
  return async (dispatch) => {
    dispatch(cartActions.loadCartStart());
    try {
      const items = await itemLoads.begin(
        dispatch(fetchItems()).then(async (items) => {
          if (items !== 'dropped') await dispatch(loadMissingProducts(items));
          return items;
        }),
      );
      if (items === 'dropped') return;
      await Promise.all(
        items.map((item) =>
          dispatch(cartLoadThunks.getProduct(item.product, item.id, item.quantity)),
        ),
      );
      dispatch(cartActions.stopLoadCartWF());
      dispatch(cartActions.loadCartSuccess());
    } catch (error) {
      dispatch(cartActions.stopLoadCartWF());
      dispatch(cartActions.loadCartFailure(error));
      throw error;
    }
  };
}

function loadMissingProducts(items: readonly CartItem[]): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    const ids = items.map(({ product }) => product);
    const missing = ids.filter((id) => !selectEntity(getState(), 'products', id));
    if (missing.length === 0) return;
    const products = await fetchWholeList<Product>(APIcall, {
      url: apiEndpoints.genPath('qvrCatalog.products'),
      query: { qvr_filters: `id__IN=${missing.join(',')}` },
      token: true,
      preventShowError: true,
    });
    if (products !== 'dropped') dispatch(catalogActions.loadProductsSuccess(products));
  };
}
