import { createSelector } from '@reduxjs/toolkit';
import { deburr } from 'es-toolkit/string';
import { selectEntityList } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';
import { selectLanguage } from '#/i18n/intlSelectors';
import { getCardContent, getCardHeader, translateCard } from './cardTexts';
import { getChosenValue } from './homeFilterRules';
import { CARD_TYPES, HIDDEN_STATES, type Card } from './records';

/** All cards that are kept, in the order in which they came. */
export const selectTodoCards = (state: RootState) => selectEntityList(state, 'cards');

export const selectLiveTodoCards = createSelector([selectTodoCards], (cards) =>
  cards.filter(({ state }) => !HIDDEN_STATES.includes(state)),
);

export const selectSortedTodoCards = createSelector(
  [selectLiveTodoCards, ({ homeFilter }: RootState) => getChosenValue(homeFilter, 'sort')],
  sortCards,
);

export const selectLocalizedTodoCards = createSelector(
  [selectSortedTodoCards, selectLanguage],
  (cards, language) => cards.map((card) => translateCard(card, language)),
);

const selectWords = createSelector([({ search }: RootState) => search.userInput], splitWords);

/** What the feed shows: all of it, or what fits the words in the search box. */
export const selectVisibleTodoCards = createSelector(
  [selectLocalizedTodoCards, selectWords],
  (cards, words) => (words.length > 0 ? cards.filter((card) => hasWords(card, words)) : cards),
);

/** Compare the outcome by its entries: it is a new list whenever any card has changed. */
export const selectVisibleTodoCardIds = createSelector([selectVisibleTodoCards], (cards) =>
  cards.map(({ id }) => id),
);

export const selectAnnouncementIds = createSelector([selectTodoCards], (cards) =>
  cards.filter(({ type }) => type === CARD_TYPES.TYPE_ANNOUNCEMENT).map(({ id }) => id),
);

export const selectIsSearching = ({ search }: RootState) => search.userInput.trim() !== '';

/** In the order that somebody has chosen. */
export function sortCards(
  cards: readonly Card[],
  order: string | number | undefined,
): readonly Card[] {
  if (order === undefined) return cards;
  const isNewestFirst = String(order).startsWith('-');
  const field =
    order === 'sys_date_created' || order === '-sys_date_created' ? 'created' : 'updated';
  const rows = cards.map((card) => ({ card, time: Date.parse(card[`sys_date_${field}`] ?? '') }));
  if (order === 'smart') {
    rows.sort(
      (one, other) =>
        (one.card.priority ?? 0) - (other.card.priority ?? 0) || compareTimes(other.time, one.time),
    );
  } else {
    rows.sort((one, other) => compareTimes(one.time, other.time));
    if (isNewestFirst) rows.reverse();
  }
  return rows.map(({ card }) => card);
}

/** What is no date is as early as any other. */
function compareTimes(one: number, other: number): number {
  return one - other || 0;
}

function hasWords(card: Card, words: readonly string[]): boolean {
  const texts = [
    getCardHeader(card),
    ...getCardContent(card)
      .slice(-3)
      .map(({ text }) => text),
  ];
  const known = texts.flatMap((text) => splitWords(text ?? ''));
  return words.every((word) => known.some((one) => one.startsWith(word)));
}

function splitWords(text: string): readonly string[] {
  return deburr(text).toLowerCase().match(/\S+/g) ?? [];
}
