import type { ActionKey } from '#/core/actionTypes';
import type { EntityId, EntityKind, UnknownRecord } from './entityRecords';
import {
  changeRecord,
  EMPTY_TABLE,
  merge,
  mergeDeep,
  putRecords,
  removeRecord,
  replace,
  replaceRecords,
  type Combine,
  type RecordTable,
} from './entityTable';

/** What an action does to one kind of record. */
export type EntityRule = (table: RecordTable, action: UnknownRecord) => RecordTable;

/** The action of the profile's people, whose type stands beside its creator. */
type ActionName = ActionKey | 'GET_USERS_PROFILE_SUCCESS';

type RulesOfKind = { readonly [Name in ActionName]?: EntityRule };

/** Puts what the named fields of the action hold, one after the other. */
const putBy =
  (combine: Combine) =>
  (...fields: readonly string[]): EntityRule =>
  (table, action) =>
    fields.reduce((next, field) => putRecords(next, action[field], combine), table);

const set = putBy(replace);
const mergeIn = putBy(merge);
const mergeDeepIn = putBy(mergeDeep);

const clear: EntityRule = () => EMPTY_TABLE;

const remove =
  (field: string): EntityRule =>
  (table, action) =>
    removeRecord(table, action[field]);

const replaceAll =
  (field: string): EntityRule =>
  (table, action) =>
    replaceRecords(table, action[field], replace);

/** A first page replaces everything; later ones add to it. */
const mergePage =
  (field: string): EntityRule =>
  (table, action) =>
    (action.reset === true ? replaceAll : mergeIn)(field)(table, action);

/** A card that the server deleted leaves. */
const setCard: EntityRule = (table, action) => {
  const card = action.card as { readonly id?: EntityId; readonly state?: string } | undefined;
  return card?.state === 'DELETED' ? removeRecord(table, card.id) : set('card')(table, action);
};

const CHANNEL_TASK_TYPES: readonly unknown[] = ['automation', 'approval_manager'];

/** The card of an automated task shows how much is unread in its conversation. */
const countUnreadOfChannel: EntityRule = (table, action) => {
  const channel = (action.channel ?? {}) as {
    readonly id?: EntityId;
    readonly message_count?: number;
    readonly read_message_count?: number;
  };
  const { message_count: total, read_message_count: read = 0 } = channel;
  if (!total) return table;
  const cardId = table.ids.find((id) => {
    const card = table.entities[id];
    const meta = card?.card_meta as { readonly task_type?: string } | null | undefined;
    return card?.channel_id === channel.id && CHANNEL_TASK_TYPES.includes(meta?.task_type);
  });
  return changeRecord(table, cardId, () => ({ unread_message_count: total - read }));
};

/** A conversation that isn't loaded yet is noted with its message alone; its load adds the rest. */
const setLastMessage: EntityRule = (table, action) => {
  const message = action.message as { readonly id: unknown; readonly channel: EntityId };
  const stored = table.entities[message.channel]?.last_message as { id: unknown } | undefined;
  if (stored?.id === message.id) return table;
  return putRecords(table, { id: message.channel, last_message: message }, merge);
};

/** Products keep the place that they had when they first came. */
const withIndex: Combine = (product, stored, position) => ({
  ...product,
  _index: stored?._index ?? position,
});

const setProducts = putBy(withIndex);

const setProductPage: EntityRule = (table, action) =>
  action.resetProductsList === true
    ? replaceRecords(table, action.products, withIndex)
    : setProducts('products')(table, action);

const REQUEST_TYPES: readonly unknown[] = ['qvr_service_request', 'service_request'];

const setRequest: EntityRule = (table, action) =>
  REQUEST_TYPES.includes((action.task as { readonly type?: string } | undefined)?.type)
    ? set('task')(table, action)
    : table;

/** Updates of a task may come without its conditions, which then still hold. */
const setTask = putBy((task, stored) =>
  stored && 'task_conditions' in stored && !('task_conditions' in task)
    ? { ...task, task_conditions: stored.task_conditions }
    : task,
)('task');

const addNote: EntityRule = (table, { taskId, note }) =>
  changeRecord(table, taskId, ({ task_notes: stored }) => {
    const notes = (stored ?? []) as readonly { readonly id: unknown }[];
    const added = note as { readonly id: unknown };
    return { task_notes: notes.some(({ id }) => id === added.id) ? notes : [...notes, added] };
  });

/** Here a "record" is the whole list of one person's activities, kept under the person's id. */
const setPerformances: EntityRule = (table, { performances, userID }) => {
  const id = Number(userID);
  return {
    ids: table.entities[id] ? table.ids : [...table.ids, id],
    entities: { ...table.entities, [id]: performances as UnknownRecord },
  };
};

/** Which action changes which kind, by which field, in which way. */
export const ENTITY_RULES: { readonly [Kind in EntityKind]: RulesOfKind } = {
  bundles: {
    RESET_BUNDLES_LIST: clear,
    LOAD_BUNDLES_SUCCESS: set('bundles'),
    LOAD_CHILD_BUNDLES_SUCCESS: set('bundles'),
    GET_HARDWARE_BUNDLE_PRODUCTS_SUCCESS: set('topLevelBundle', 'hardwareBundle'),
    GET_JOB_ROLES_WITH_BUNDLES_SUCCESS: set('allBundles'),
    BUNDLE_ADMIN_CREATE_SUCCESS: set('bundle'),
  },
  cards: {
    LOAD_CARDS_SUCCESS: mergePage('cards'),
    UPDATE_AUTOMATION_TASK_TYPE_CARD_FROM_CHANNEL: countUnreadOfChannel,
    CANCEL_CARD_SUCCESS: setCard,
    FOLLOW_CARD_SUCCESS: setCard,
    LOAD_CARD_BY_ID_SUCCESS: setCard,
    SINGLE_CARD_UPDATE: setCard,
    SNOOZE_CARD_SUCCESS: setCard,
    NUDGE_CARD_SUCCESS: set('card'),
    DISMISS_CARD_SUCCESS: remove('cardId'),
    DELETE_CARD_SUCCESS: remove('cardId'),
    UNSUBSCRIBE_CARD_SUCCESS: remove('cardId'),
  },
  channels: {
    GET_CHANNELS_SUCCESS: mergePage('channels'),
    GET_DIRECT_CHANNEL_FOR_USER_SUCCESS: mergeIn('directChannel'),
    LOAD_CHANNEL_SUCCESS: mergeIn('channel'),
    UPDATE_CHANNEL_READ_COUNT: mergeIn('channel'),
    CHAT_MESSAGE_RECEIVED: setLastMessage,
    DELETE_CHANNELS: clear,
    DELETE_CHAT_CHANNEL: remove('channelId'),
  },
  departments: {
    GET_ROOT_DEPARTMENTS_SUCCESS: set('rootDepartments'),
    GET_CHILDREN_DEPARTMENTS_SUCCESS: set('childrenDepartments'),
    GET_DEFAULT_SELECTED_DEPARTMENT_SUCCESS: set('departments'),
    GET_PRODUCT_PERMISSION_GROUPS_SUCCESS: set('departments'),
  },
  jobRoles: {
    GET_JOB_ROLES_SUCCESS: set('jobRoles'),
    GET_JOB_ROLES_WITH_BUNDLES_SUCCESS: set('jobRoles'),
  },
  locations: {
    GET_ROOT_LOCATIONS_SUCCESS: set('rootLocations'),
    GET_CHILDREN_LOCATIONS_SUCCESS: set('childrenLocations'),
    GET_DEFAULT_SELECTED_LOCATION_SUCCESS: set('locations'),
    GET_PRODUCT_PERMISSION_GROUPS_SUCCESS: set('locations'),
  },
  orders: {
    GET_PENDING_ORDERS_SUCCESS: set('orders'),
  },
  performances: {
    LOAD_ONBOARD_PERFORMANCE_DETAIL_SUCCESS: setPerformances,
  },
  productImages: {
    ADD_PRODUCT_IMAGE_ENTITY: set('productImage'),
  },
  products: {
    LOAD_PRODUCTS_SUCCESS: setProductPage,
    LOAD_ONE_PRODUCT_SUCCESS: mergeIn('product'),
    GET_HARDWARE_BUNDLE_PRODUCTS_SUCCESS: setProducts('hardwareBundleProducts'),
    UPDATE_PRODUCTS_IMAGES_SUCCESS: setProducts('products'),
    RESET_PRODUCTS_SUCCESS: clear,
  },
  requests: {
    GET_REQUESTS_SUCCESS: replaceAll('requests'),
    CASE_TASK_UPDATE: setRequest,
  },
  tasks: {
    RESET_TASKS: clear,
    CASE_FEED_SUCCESS: mergeDeepIn('tasks'),
    APPROVAL_FEED_SUCCESS: mergeDeepIn('tasks'),
    CASE_TASK_SUCCESS: setTask,
    CASE_TASK_UPDATE: setTask,
    CREATE_CASE_SUCCESS: mergeDeepIn('task'),
    POST_CASE_NOTE_SUCCESS: addNote,
    DELETE_CASE: remove('taskId'),
  },
  userRules: {
    USER_RULES_SUCCESS: set('userRules'),
  },
  users: {
    ADD_USER_ENTITY_SUCCESS: mergeIn('user'),
    ADD_USERS_ENTITIES_SUCCESS: mergeIn('users'),
    GET_DIRECTORY_USERS_SUCCESS: mergeIn('users'),
    GET_PREV_DIRECTORY_USERS_SUCCESS: mergeIn('users'),
    GET_NEXT_DIRECTORY_USERS_SUCCESS: mergeIn('users'),
    GET_USERS_PROFILE_SUCCESS: mergeIn('users'),
    REMOVE_USER_ENTITY: remove('userId'),
    USER_LOGIN_SUCCESS: mergeIn('currentUser'),
    APP_BOOTSTRAP_SUCCESS: mergeIn('me'),
    WHO_AM_I: mergeIn('me'),
    SELECT_DIRECTORY_USER_SUCCESS: mergeIn('user', 'manager'),
    NO_SELECT_DIRECTORY_USER_SUCCESS: mergeIn('user', 'manager'),
    RESUME_WORKFLOW_SUCCESS: mergeIn('requestedForUserData'),
    UPDATE_WORKFLOW_REQUESTED_FOR_USER_SUCCESS: mergeIn('requestedForUser'),
    CHANGE_START_DATE_USER_SUCCESS: (table, { userID, startDate }) =>
      changeRecord(table, userID, () => ({ start_date: startDate })),
    CHANGE_DEPARTMENT_USER_SUCCESS: mergeIn('data'),
    GET_USER_DEPARTMENT_ID_SUCCESS: (table, { userID, department }) =>
      changeRecord(table, userID, () => ({
        departmentId: (department as { readonly id?: EntityId } | undefined)?.id,
      })),
  },
};
