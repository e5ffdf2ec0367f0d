import type { User, UserImage } from '#/core/users/records';

/** The kinds of record that the server's search knows. */
export const APP_MODELS = {
  CASES: 'task',
  CATALOG_PRODUCT: 'catalog.QvrProduct',
  DIRECT_CHAT_CHANNEL: 'chat.Channel.d',
  EQUIPMENT: 'assets.QvrAsset',
  FEED_CARD: 'cards.QvrCard',
  SCOPED_CHAT_CHANNEL: 'chat.Channel.s',
  SERVICE_TEAM: 'case_mgmt.ServiceTeam',
  USER: 'qvruser.Qvruser',
} as const;

export type AppModel = (typeof APP_MODELS)[keyof typeof APP_MODELS];

/** The places that have a search of their own, and for each the page of all its results. */
export const SEARCH_CONTEXTS = {
  CASESFEED: 'CASESFEED',
  CASES_FULL_RESULTS: 'CASES_FULL_RESULTS',
  CATALOG: 'CATALOG',
  CATALOG_FULL_RESULTS: 'CATALOG_FULL_RESULTS',
  DIRECTORY: 'DIRECTORY',
  DIRECTORY_FULL_RESULTS: 'DIRECTORY_FULL_RESULTS',
  DIRECT_CHATS: 'DIRECT_CHATS',
  DIRECT_CHATS_FULL_RESULTS: 'DIRECT_CHATS_FULL_RESULTS',
  EQUIPMENT: 'EQUIPMENT',
  EQUIPMENT_FULL_RESULTS: 'EQUIPMENT_FULL_RESULTS',
  FEED: 'FEED',
  SCOPED_CHATS: 'SCOPED_CHATS',
  SCOPED_CHATS_FULL_RESULTS: 'SCOPED_CHATS_FULL_RESULTS',
} as const;

export type SearchContextName = keyof typeof SEARCH_CONTEXTS;

export interface UserResult {
  readonly pk: number;
  readonly nickname?: string | null;
  readonly last_name?: string | null;
  readonly title?: string | null;
  readonly email?: string | null;
  readonly department?: string | null;
  /** Names of the places around somebody's desk, by kind: {"city": "Bergen"}. */
  readonly location?: { readonly ancestry?: Readonly<Record<string, unknown>> } | null;
  readonly images?: readonly UserImage[];
}

export interface EquipmentResult {
  readonly pk: number;
  readonly display_value: string;
  readonly description?: string | null;
  /** A picture's address. */
  readonly image?: string | null;
}

export interface ProductResult extends EquipmentResult {
  readonly category?: readonly {
    readonly pk: number;
    readonly parent: number | null;
    readonly label: string;
  }[];
}

export type Participant = Pick<User, 'id' | 'nickname' | 'last_name' | 'title'>;

/** A conversation of two, found by a name or by what was said in it. */
export interface DirectChatResult {
  readonly pk: string | number;
  readonly participants?: readonly Participant[];
  /** How many messages hold what was searched for. */
  readonly total_messages?: number;
}

/** A conversation about a request for help. */
export interface ScopedChatResult extends DirectChatResult {
  readonly display_value: string;
  /** Of the messages that were found, the newest. */
  readonly messages?: readonly {
    readonly display_value: string;
    readonly user_id: number | null;
  }[];
  readonly last_message?: { readonly text: string; readonly user_id: number | null } | null;
}

/** Which further fields there are is up to the company. */
export interface CaseResult {
  readonly pk: number;
  readonly summary: string;
  readonly [field: string]: unknown;
}

/** What the search answers, by the kind of record that was searched. */
export interface ResultsByModel {
  readonly [APP_MODELS.USER]: UserResult;
  readonly [APP_MODELS.CATALOG_PRODUCT]: ProductResult;
  readonly [APP_MODELS.EQUIPMENT]: EquipmentResult;
  readonly [APP_MODELS.DIRECT_CHAT_CHANNEL]: DirectChatResult;
  readonly [APP_MODELS.SCOPED_CHAT_CHANNEL]: ScopedChatResult;
  readonly [APP_MODELS.CASES]: CaseResult;
}

export type SearchResult = ResultsByModel[keyof ResultsByModel];
