import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { describeFailure } from '#/backend/http/describeFailure';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import { moveNextPage } from '#/backend/http/moveNextPage';
import { selectEntity, selectEntityList } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import type { SectionChoices } from '#/core/store/filterSections';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { RootState } from '#/core/store/rootState';
import { watchSession } from '#/core/store/sessionEnd';
import { unlessDropped } from '#/core/store/unlessDropped';
import { getCurrentUserId } from '#/core/users/currentUser';
import { cardActions } from './cardActions';
import { sortCards } from './feedSelectors';
import {
  applyFilterValues,
  buildHomeFilterQuery,
  findSortSection,
  getChosenValue,
  mergeSavedHomeFilters,
} from './homeFilterRules';
import { CARD_STATES, FEED_PAGE_SIZE, type Card } from './records';
import { updateCards, updateFirstPage } from './updateCards';

interface SettingsAnswer {
  readonly user_settings?: { readonly homeFeed_filters?: unknown } | null;
}

const feedLoads = new NewestLoad();
/** Of the card that the address names. */
const cardLoads = new NewestLoad();
/** By person. What the server knows of their settings meanwhile is older. */
const ordersBeingSaved = new Map<number, object>();

/** Loads the feed and single cards, and keeps the filter. */
export const feedThunks = {
  /** Starts the feed over, or adds its next page. How it ended stands in the store. */
  loadCards:
    (reset = false, limit = FEED_PAGE_SIZE): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(cardActions.loadCardsStart());
      const start = getState();
      const { homeFilter, todo } = start;
      const next = reset ? null : genNextUrl(start);
      const request = APIcall.get<ListAnswer<Card>>({
        url: next || genFeedUrl(buildHomeFilterQuery(homeFilter), limit),
        token: true,
        // Why it has no cards stands above the feed: far from who has read down to its end.
        preventShowError: reset,
      });
      try {
        const answer = await (reset ? feedLoads.begin(request) : feedLoads.add(request));
        if (answer === 'dropped') return;
        const { next: nextLink, previous, results } = readList(answer);
        const update = reset ? updateFirstPage : updateCards;
        const cards = update(results, start, getState());
        const pagination = {
          next: nextLink,
          prev: previous,
          goneBefore: todo.goneCount,
          last: results.at(-1),
          held: reset ? results : [...selectEntityList(start, 'cards'), ...results],
        };
        // Where cards have left while a page was on its way, it may have passed over as many: it is asked for again.
        const isDoubtful = !reset && countLeft(getState()) > countLeft(start);
        dispatch(
          cardActions.loadCardsSuccess(cards, isDoubtful ? todo.pagination : pagination, reset),
        );
      } catch (error) {
        dispatch(cardActions.loadCardsFailure(describeFailure(error)));
      }
    },

  loadCardById:
    (cardId: number, preventShowError = false): Command<Promise<Card | 'dropped'>> =>
    async (dispatch) => {
      if (!cardId) throw new Error('card ID must be provided');
      dispatch(cardActions.loadCardByIdStart());
      try {
        const load = dispatch(fetchCard(cardId, preventShowError));
        const card = await unlessDropped(load, watchSession());
        if (card !== 'dropped') dispatch(cardActions.loadCardByIdSuccess(card));
        return card;
      } catch (error) {
        dispatch(cardActions.loadCardByIdFailure(error));
        throw error;
      }
    },

  /** Finds the card of an announcement, a task ... The detail waits for the newest of these loads alone. */
  loadCardByTypeAndAnnouncementId:
    (
      type: string,
      objectId: number | string,
      preventShowError = false,
    ): Command<Promise<Card | 'dropped'>> =>
    async (dispatch) => {
      if (!type) throw new Error('type must be provided');
      if (!objectId) throw new Error('announcement ID must be provided');
      const load = async () => {
        const cardId = await dispatch(findCardId(type, objectId, preventShowError));
        return dispatch(fetchCard(cardId, preventShowError));
      };
      dispatch(cardActions.loadCardByTypeAndAnnouncementIdStart());
      try {
        const card = await cardLoads.begin(load());
        if (card === 'dropped') return card;
        dispatch(cardActions.loadCardByIdSuccess(card));
        dispatch(cardActions.loadCardByTypeAndAnnouncementIdSuccess(card));
        return card;
      } catch (error) {
        dispatch(cardActions.loadCardByTypeAndAnnouncementIdFailure(error));
        throw error;
      }
    },

  /** Sets the filter for a new visit, from what the person has saved. */
  setInitialHomeFilters:
    (saved?: unknown): Command<Promise<unknown>> =>
    async (dispatch, getState, { APIcall }) => {
      const userID = getCurrentUserId(getState());
      const unsaved = ordersBeingSaved.get(userID ?? 0);
      if (saved && Object.keys(saved).length > 0) {
        dispatch(cardActions.updateHomeFilter(mergeSavedHomeFilters(unsaved ?? saved)));
        return undefined;
      }
      if (!userID) return undefined;
      const { homeFilter } = getState();
      const { body } = await forExtras(APIcall).get<SettingsAnswer>({
        url: apiEndpoints.genPath('qvrUser.users.instance.userSettings', { userID }),
        token: true,
        // The feed then comes in its usual order, or says itself that it could not be loaded.
        preventShowError: true,
      });
      // Whoever has chosen something meanwhile keeps it.
      if (body.user_settings && getState().homeFilter === homeFilter) {
        const filters = unsaved ?? body.user_settings.homeFeed_filters;
        dispatch(cardActions.updateHomeFilter(mergeSavedHomeFilters(filters)));
      }
      return body;
    },

  /** Takes over what the list filter reports, and saves the order for the next visit. */
  updateHomeFilter:
    (values: SectionChoices): Command<Promise<unknown>> =>
    async (dispatch, getState, { APIcall }) => {
      const userID = getCurrentUserId(getState());
      if (!userID) return undefined;
      const homeFilter = applyFilterValues(getState().homeFilter, values);
      dispatch(cardActions.updateHomeFilter(homeFilter));
      const order = { sort_by: findSortSection(homeFilter) };
      ordersBeingSaved.set(userID, order);
      try {
        const { body } = await forChanges(APIcall).post({
          url: apiEndpoints.genPath('qvrUser.users.instance.userSettings', { userID }),
          data: { user_settings: { homeFeed_filters: order } },
          token: true,
        });
        return body;
      } finally {
        if (ordersBeingSaved.get(userID) === order) ordersBeingSaved.delete(userID);
      }
    },
};

function genFeedUrl(query: string, limit: number): string {
  return `${apiEndpoints.genPath('qvrCards.cards')}${query || '?'}${query && '&'}limit=${limit}`;
}

/** The link that came with the last page, moved up by the cards that are before it no more. */
function genNextUrl(state: RootState): string | undefined {
  const { next } = state.todo.pagination;
  return next ? moveNextPage(next, countLeft(state)) : undefined;
}

function countLeft(state: RootState): number {
  const { goneCount, pagination } = state.todo;
  const { goneBefore = goneCount } = pagination;
  return goneCount - goneBefore + countFallen(state);
}

/** Cards that stood before the end of the last page, and have come to stand behind it. */
function countFallen(state: RootState): number {
  const { held = [], last } = state.todo.pagination;
  const order = getChosenValue(state.homeFilter, 'sort');
  const isBehind = (card: Card) =>
    last !== undefined && card !== last && sortCards([card, last], order)[0] === last;
  return held.filter((card) => {
    const current = selectEntity(state, 'cards', card.id) ?? card;
    return current !== card && isBehind(current) && !isBehind(card);
  }).length;
}

function fetchCard(cardID: number, preventShowError: boolean): Command<Promise<Card>> {
  return async (_dispatch, getState, { APIcall }) => {
    const start = getState();
    const url = apiEndpoints.genPath('qvrCards.cards.instance', { cardID });
    const answered = readRecord(await APIcall.get<Card>({ url, token: true, preventShowError }));
    const [card] = updateCards([answered], start, getState());
    return card ?? { ...answered, state: CARD_STATES.DELETED };
  };
}

function findCardId(
  type: string,
  objectId: number | string,
  preventShowError: boolean,
): Command<Promise<number>> {
  return async (_dispatch, _getState, { APIcall }) => {
    // Both may come from an address that somebody was sent, and must not say more than a type and a number.
    if (!/^\w+$/.test(type) || !/^\d+$/.test(String(objectId))) throw new Error('Card not found');
    const terms = new FilterQueryBuilder()
      .equalTo('type', type.toUpperCase())
      .equalTo('object_id', objectId);
    const answer = await fetchList<Card>(APIcall, {
      url: apiEndpoints.genPath('qvrCards.cards'),
      query: { qvr_filters: terms.asQueryString() },
      token: true,
      preventShowError,
    });
    const [found] = answer.results;
    if (!found) throw new Error('Card not found');
    return found.id;
  };
}
