import { configureStore } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import { cardActions } from '#/feed/cardActions';
import { tableReducer } from './tableReducer';

test('rules that load after the store count at once, beside the first ones, and a reset starts over', () => {
  const reducer = tableReducer<readonly number[], typeof cardActions>([], {
    DELETE_CARD_SUCCESS: (ids, { cardId }) => ids.filter((id) => id !== cardId),
  });
  const store = configureStore({ reducer });

  reducer.add<typeof cardActions>({
    CARD_ACTION_START: (ids, { cardId }) => [...ids, cardId],
    // @ts-expect-error -- the creator sends a card, and no id
    SINGLE_CARD_UPDATE: (ids, { cardId }) => [...ids, cardId],
  });
  store.dispatch(cardActions.actionStart(7));
  store.dispatch(cardActions.actionStart(8));
  store.dispatch(cardActions.deleteCardSuccess(7));

  expect(store.getState()).toEqual([8]);
  expect(reducer(undefined, { type: 'USER_LOGOUT' })).toEqual([]);
});
