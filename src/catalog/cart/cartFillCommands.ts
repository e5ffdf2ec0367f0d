import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import { watchSession } from '#/core/store/sessionEnd';
import { getCurrentUserId } from '#/core/users/currentUser';
import { loadBundleTree } from '../bundles/bundleLoadCommands';
import { getChosenBundleId, getKeptDeviceId } from '../bundles/bundleSelectors';
import type { Bundle, Cart, FulfillmentAnswers } from '../records';
import type { GearProgress } from '../selectMyGear/records';
import { cartActions } from './cartActions';
import { runFill } from './cartFill';
import { answerQuestions, createItem } from './cartItemCommands';
import { cartLoadThunks, dropCartLoads, findOpenCart } from './cartLoadCommands';

/** Something that was chosen in a workflow. */
interface Line {
  readonly productId: number;
  readonly weight?: number;
  readonly answers?: FulfillmentAnswers;
}

/** Puts what was chosen in a workflow into the cart, in place of all that lay there. */
export const cartFillThunks = {
  /** The gear that was chosen step by step; for the person whom the workflow is about, or for whoever is signed in. */
  fillFromSelectMyGear:
    (isForRequestedUser = false): Command<Promise<void>> =>
    (dispatch, getState) => {
      const { user, lines } = readChosenGear(getState(), isForRequestedUser);
      return dispatch(
        runFill(JSON.stringify([user, lines]), async () => {
          dispatch(cartActions.startLoadCartWF());
          try {
            await dispatch(fillCart(user, lines, true));
          } catch (error) {
            dispatch(cartActions.stopLoadCartWF());
            throw error;
          }
        }),
      );
    },

  /** The given products, or all of the bundle that was chosen. */
  fillFromBundle:
    (
      entries?: readonly (number | { readonly id: number; readonly weight?: number })[] | null,
    ): Command<Promise<void>> =>
    (dispatch, getState) => {
      const user = getCurrentUserId(getState());
      const bundleId = getChosenBundleId(getState());
      return dispatch(
        runFill(JSON.stringify([user, bundleId, entries]), async () => {
          dispatch(cartActions.loadCartStart());
          if (!entries && bundleId) await dispatch(loadBundleTree(bundleId));
          const chosen = entries ?? collectBundleProductIds(getState(), bundleId);
          const answers = readAnswers(getState());
          const lines = chosen.map((entry) => {
            const { id, weight } = typeof entry === 'number' ? { id: entry } : entry;
            return { productId: id, weight, answers: answers[id] };
          });
          await dispatch(fillCart(user, lines, false));
          dispatch(cartLoadThunks.loadItemsCart()).catch(passOver);
        }),
      );
    },
};

function fillCart(
  userId: number | null,
  lines: readonly Line[],
  isStillLoading: boolean,
): Command<Promise<void>> {
  return async (dispatch) => {
    const hasSessionEnded = watchSession();
    dispatch(cartActions.loadCartStart());
    dropCartLoads();
    try {
      const cart = await dispatch(replaceOpenCart(userId));
      if (hasSessionEnded()) return;
      dispatch(cartActions.loadUserCartSuccess(cart, isStillLoading));
      const outcomes = await Promise.allSettled(lines.map((line) => dispatch(addLine(line))));
      const failed = outcomes.find((outcome) => outcome.status === 'rejected');
      if (failed) throw failed.reason;
    } catch (error) {
      dispatch(cartActions.loadCartFailure(error));
      dispatch(tellFailure('ui.cart.add_failed', error));
      throw error;
    }
  };
}

function addLine({ productId, weight, answers }: Line): Command<Promise<void>> {
  return async (dispatch) => {
    const item = await dispatch(createItem(productId, 1, weight));
    if (answers) await dispatch(answerQuestions(item.id, answers));
  };
}

function replaceOpenCart(userId: number | null): Command<Promise<Cart>> {
  return async (dispatch, _getState, { APIcall }) => {
    const quietly = { token: true, preventShowError: true };
    const old = await dispatch(findOpenCart(userId));
    if (old) {
      const url = apiEndpoints.genPath('qvrCatalog.carts.instance', { cartID: old.id });
      await forChanges(APIcall).del({ url, ...quietly });
    }
    const url = apiEndpoints.genPath('qvrCatalog.carts');
    const data = { assigned_to: userId, requested_for: userId };
    const answer = await forChanges(APIcall).post<Cart>({ url, data, ...quietly });
    const find = () => dispatch(findOpenCart(userId));
    return readRecord({ body: await readChanged(APIcall, answer, { find }) });
  };
}

/** The gear that was chosen in the workflow, and for whom. */
export function readChosenGear(state: RootState, isForRequestedUser: boolean) {
  const { frontendScratch, sessionId } = state.workflowState;
  const progress = frontendScratch?.selectMyGear as Partial<GearProgress> | undefined;
  const { selectedProductIDs = [], weights = [], fulfillmentAnswers = [] } = progress ?? {};
  const lines = selectedProductIDs.flatMap((ids, step) =>
    ids.map((productId): Line => ({
      productId,
      weight: weights[step]?.[productId],
      answers: fulfillmentAnswers[step]?.[productId],
    })),
  );
  const user = (isForRequestedUser && sessionId.userRequestedFor) || getCurrentUserId(state);
  return { user, lines };
}

function readAnswers({
  workflowState,
}: RootState): Readonly<Record<number, FulfillmentAnswers | undefined>> {
  return (workflowState.frontendScratch?.fulfillmentAnswers ?? {}) as Readonly<
    Record<number, FulfillmentAnswers | undefined>
  >;
}

/** Of hardware, only what was chosen. */
function collectBundleProductIds(state: RootState, bundleId?: number): readonly number[] {
  const bundle: Bundle | undefined = selectEntity(state, 'bundles', bundleId);
  if (!bundle) return [];
  const { child_bundles: children = [], products = [], tags } = bundle;
  const { selectedHardwareBundleProductId: picked } = state.bundles;
  const device = picked !== null && products.includes(picked) ? picked : getKeptDeviceId(state);
  return [
    ...products.filter((id) => tags !== 'hardware' || id === device),
    ...children.flatMap((id) => collectBundleProductIds(state, id)),
  ];
}
