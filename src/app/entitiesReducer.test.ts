import { expect, test } from 'vitest';
import type { ActionKey } from '#/core/actionTypes';
import { createEntitiesReducer } from '#/core/entities/createEntitiesReducer';
import type { EntitiesState, EntityKind } from '#/core/entities/entityRecords';
import { entityRules } from '#/core/entities/entityRules';
import { putRecords } from '#/core/entities/entityTable';
import { entitiesReducer } from './entitiesReducer';

type Step = { readonly type: ActionKey; readonly [field: string]: unknown };

function reduce(steps: readonly Step[], state?: EntitiesState): EntitiesState {
  return steps.reduce<EntitiesState | undefined>(entitiesReducer, state) as EntitiesState;
}

const list = (state: EntitiesState, kind: EntityKind): readonly unknown[] =>
  state[kind].ids.map((id) => state[kind].entities[id]);

test.each<[string, EntityKind, readonly Step[], readonly unknown[]]>([
  [
    'a later page of cards adds to the first one and keeps fields that it lacks',
    'cards',
    [
      { type: 'LOAD_CARDS_SUCCESS', reset: true, cards: [{ id: 9, title: 'a' }, { id: 2 }] },
      { type: 'LOAD_CARDS_SUCCESS', cards: [{ id: 1 }, { id: 9, state: 'ACTIVE' }] },
    ],
    [{ id: 9, title: 'a', state: 'ACTIVE' }, { id: 2 }, { id: 1 }],
  ],
  [
    'a first page of cards leaves nothing else',
    'cards',
    [
      { type: 'LOAD_CARDS_SUCCESS', cards: [{ id: 1 }, { id: 2 }] },
      { type: 'LOAD_CARDS_SUCCESS', reset: true, cards: [{ id: 3 }, { id: 2 }] },
    ],
    [{ id: 3 }, { id: 2 }],
  ],
  [
    'a pushed card replaces the stored one, and a deleted one leaves',
    'cards',
    [
      { type: 'LOAD_CARDS_SUCCESS', cards: [{ id: 1, title: 'a' }, { id: 2 }] },
      { type: 'SINGLE_CARD_UPDATE', card: { id: 1, state: 'ACTIVE' } },
      { type: 'SINGLE_CARD_UPDATE', card: { id: 2, state: 'DELETED' } },
    ],
    [{ id: 1, state: 'ACTIVE' }],
  ],
  [
    'only the card of an automated task counts what is unread in its conversation',
    'cards',
    [
      {
        type: 'LOAD_CARDS_SUCCESS',
        cards: [
          { id: 1, channel_id: 7, card_meta: { task_type: 'case' } },
          { id: 2, channel_id: 7, card_meta: { task_type: 'automation' } },
        ],
      },
      {
        type: 'UPDATE_AUTOMATION_TASK_TYPE_CARD_FROM_CHANNEL',
        channel: { id: 7, message_count: 5, read_message_count: 3 },
      },
    ],
    [
      { id: 1, channel_id: 7, card_meta: { task_type: 'case' } },
      { id: 2, channel_id: 7, card_meta: { task_type: 'automation' }, unread_message_count: 2 },
    ],
  ],
  [
    'a message for a conversation that is not loaded waits there for the rest',
    'channels',
    [
      { type: 'CHAT_MESSAGE_RECEIVED', message: { id: 'm', channel: 4 } },
      { type: 'LOAD_CHANNEL_SUCCESS', channel: { id: 4, type: 'direct' } },
    ],
    [{ id: 4, type: 'direct', last_message: { id: 'm', channel: 4 } }],
  ],
  [
    'an updated task keeps its conditions, and its note is added once',
    'tasks',
    [
      { type: 'CASE_TASK_SUCCESS', task: { id: 1, task_conditions: ['c'], task_notes: [] } },
      { type: 'CASE_TASK_UPDATE', task: { id: 1, task_notes: [{ id: 5 }] } },
      { type: 'POST_CASE_NOTE_SUCCESS', taskId: 1, note: { id: 6 } },
      { type: 'POST_CASE_NOTE_SUCCESS', taskId: 1, note: { id: 6 } },
      { type: 'POST_CASE_NOTE_SUCCESS', taskId: 2, note: { id: 6 } },
    ],
    [{ id: 1, task_conditions: ['c'], task_notes: [{ id: 5 }, { id: 6 }] }],
  ],
  [
    'a feed fills in nested fields of a task',
    'tasks',
    [
      { type: 'CASE_TASK_SUCCESS', task: { id: 1, owner: { id: 2, name: 'n' }, tags: ['a', 'b'] } },
      { type: 'CASE_FEED_SUCCESS', tasks: [{ id: 1, owner: { id: 3 }, tags: ['c'] }] },
    ],
    [{ id: 1, owner: { id: 3, name: 'n' }, tags: ['c'] }],
  ],
  [
    'only service requests follow task updates into the list of requests',
    'requests',
    [
      { type: 'GET_REQUESTS_SUCCESS', requests: [{ id: 1 }, { id: 2 }] },
      { type: 'CASE_TASK_UPDATE', task: { id: 1, type: 'service_request' } },
      { type: 'CASE_TASK_UPDATE', task: { id: 3, type: 'qvr_service_request' } },
      { type: 'CASE_TASK_UPDATE', task: { id: 4, type: 'case' } },
    ],
    [{ id: 1, type: 'service_request' }, { id: 2 }, { id: 3, type: 'qvr_service_request' }],
  ],
  [
    'a product keeps its place until the list starts over',
    'products',
    [
      { type: 'LOAD_PRODUCTS_SUCCESS', products: [{ id: 5 }, { id: 6 }] },
      { type: 'LOAD_PRODUCTS_SUCCESS', products: [{ id: 6, name: 'n' }] },
    ],
    [
      { id: 5, _index: 0 },
      { id: 6, name: 'n', _index: 1 },
    ],
  ],
  [
    'a product list that starts over counts anew',
    'products',
    [
      { type: 'LOAD_PRODUCTS_SUCCESS', products: [{ id: 5 }, { id: 6 }] },
      { type: 'LOAD_PRODUCTS_SUCCESS', resetProductsList: true, products: [{ id: 6 }] },
    ],
    [{ id: 6, _index: 0 }],
  ],
  [
    'places without an id are passed over',
    'locations',
    [{ type: 'GET_ROOT_LOCATIONS_SUCCESS', rootLocations: [null, { name: 'x' }, { id: 1 }] }],
    [{ id: 1 }],
  ],
  [
    'people keep what a shorter record lacks, and are removed under either form of their id',
    'users',
    [
      { type: 'APP_BOOTSTRAP_SUCCESS', me: { id: 1, title: 't' } },
      { type: 'SELECT_DIRECTORY_USER_SUCCESS', user: { id: 1, email: 'e' }, manager: undefined },
      { type: 'CHANGE_START_DATE_USER_SUCCESS', userID: 1, startDate: '2026-01-02' },
      { type: 'CHANGE_START_DATE_USER_SUCCESS', userID: 8, startDate: '2026-01-02' },
      { type: 'ADD_USER_ENTITY_SUCCESS', user: { id: 2 } },
      { type: 'REMOVE_USER_ENTITY', userId: '2' },
    ],
    [{ id: 1, title: 't', email: 'e', start_date: '2026-01-02' }],
  ],
])('%s', (_name, kind, steps, expected) => {
  expect(list(reduce(steps), kind)).toEqual(expected);
});

test('what brings nothing new leaves the very same state', () => {
  const message = { id: 'm', channel: 4 };
  const steps: Step[] = [
    { type: 'LOAD_CARDS_SUCCESS', reset: true, cards: [{ id: 1, meta: { a: 1 } }] },
    { type: 'GET_DIRECTORY_USERS_SUCCESS', users: [{ id: 1, groups: ['ADMIN'] }] },
    { type: 'CHAT_MESSAGE_RECEIVED', message },
  ];
  const state = reduce(steps);
  const again = structuredClone(steps);
  expect(reduce([...again, { type: 'LOAD_CARDS_FAIL' }], state)).toBe(state);
});

test('rules that load later than their kind count at once', () => {
  const rules = entityRules<{ readonly id: number }>();
  const reducer = createEntitiesReducer({ productImages: rules });
  const before = reducer(undefined, { type: 'ADD_PRODUCT_IMAGE_ENTITY', productImage: { id: 1 } });
  rules.add({
    ADD_PRODUCT_IMAGE_ENTITY: (images, { productImage }: { productImage: { id: number } }) =>
      putRecords(images, productImage),
  });
  const after = reducer(before, { type: 'ADD_PRODUCT_IMAGE_ENTITY', productImage: { id: 2 } });
  expect([list(before, 'productImages'), list(after, 'productImages')]).toEqual([[], [{ id: 2 }]]);
});
