import type { FilterSection } from '#/core/store/filterSections';

export const CARD_TYPES = {
  DOWNLOAD_APP: 'DOWNLOAD_APP',
  /** Stands in a list while its first cards are on their way. */
  LOADING: 'LOADING',
  /** In the filter: every type that no other choice names. */
  OTHER: 'OTHER',
  TYPE_ANNOUNCEMENT: 'ANNOUNCEMENT',
  TYPE_APPROVAL: 'APPROVAL',
  TYPE_CART: 'CART',
  TYPE_CONVERSATION: 'CONVERSATION',
  /** Drawn from its `frontend_blob` alone. */
  TYPE_DUMMY: 'DUMMY',
  TYPE_EVENT: 'EVENT',
  TYPE_GREETING: 'GREETING',
  TYPE_LINK: 'LINK',
  TYPE_LOADING: 'LOADING',
  TYPE_SURVEY: 'SURVEY',
  /** A request or a case. */
  TYPE_TASK: 'TASK',
  /** About another person, or about a team. */
  TYPE_THIRD_PANEL: 'THIRD_PANEL',
  /** An activity of somebody's first weeks. */
  TYPE_TODO: 'TODO',
  TYPE_WORKFLOW: 'WORKFLOW',
} as const;

export const CARD_STATES = {
  ACTIVE: 'ACTIVE',
  DELETED: 'DELETED',
  RESOLVED: 'RESOLVED',
  SNOOZED: 'SNOOZED',
} as const;

/** Cards in these are kept, but not shown. */
export const HIDDEN_STATES: readonly unknown[] = [CARD_STATES.DELETED, CARD_STATES.SNOOZED];

/** What the person has done about a card, or that there is nothing left to do. */
export const CARD_OPERATION_STATES = {
  OPERATION_STATE_ACTIVE: 'ACTIVE',
  OPERATION_STATE_FOLLOWED: 'FOLLOWED',
  OPERATION_STATE_NUDGED: 'NUDGED',
  OPERATION_STATE_RESOLVED: 'RESOLVED',
} as const;

export const CARD_BEHAVIOR_TYPES = {
  ANNOUNCEMENT_SURVEY: 'ANNOUNCEMENT_SURVEY',
  ASSET_LINK: 'ASSET_LINK',
  CANCELLABLE: 'CARD_CANCELLABLE',
  CHAT: 'CHAT',
  /** A new colleague is behind with their activities. */
  ESCALATE: 'ESCALATE',
  INFORM: 'INFORM',
  /** Somebody was invited to a service team. */
  INVITE: 'INVITE',
  LINK: 'LINK',
  MANAGER_CONFIRM: 'MANAGER_CONFIRM',
  STANDARD: 'STANDARD',
} as const;

/** How many cards the feed asks for at a time. */
export const FEED_PAGE_SIZE = 10;

export interface CardText {
  readonly text?: string;
}

/** What a card knows of a subtask of its task. */
export interface SubtaskInfo {
  readonly ref_num?: string;
  readonly title?: string;
  readonly status?: string;
  readonly owner_id?: number | null;
}

/** How a card looks, where that differs from its own fields or from its type. */
export interface CardBlob {
  readonly header?: CardText | null;
  readonly content?: readonly CardText[] | null;
  /** What the card's button says. Only the first counts. */
  readonly cta_button?: readonly CardText[] | null;
  readonly card_image?: { readonly url?: string } | null;
  /** Header, content and picture of the blob are shown instead of the card's own. */
  readonly force_blob?: boolean;
  /** A link that leads to the application for phones. */
  readonly download_app?: boolean;
  readonly last_escalation?: unknown;
  /** Stands in the chat's box when the card opens a conversation. */
  readonly default_message?: string;
  readonly menu?: readonly unknown[] | null;
  /** By language: what replaces the fields above. */
  readonly intl?: Readonly<Record<string, CardBlob>> | null;
}

/** A button of an announcement. */
export interface CardButton {
  readonly button_text?: string;
  readonly button_type?: string;
  readonly is_button_positive?: boolean;
  readonly survey_identifier?: string;
  readonly target_url?: string;
  readonly intent_eid?: string;
  /** Absent counts as true. */
  readonly enable?: boolean;
}

/** An answer that a survey offers. */
export interface SurveyOption {
  readonly eid?: string;
  readonly label?: string;
  readonly value?: string | number | null;
  readonly action?: string;
  /** Names the option's icon. */
  readonly option_name?: string;
  readonly alt?: string;
  readonly enable?: boolean;
}

/** What goes back to the server with an answer, so that it knows which question it belongs to. */
export interface SurveyReference {
  readonly card_id?: number | string;
  readonly conversation_id?: number | string;
  readonly faq_eid?: string;
  readonly survey_identifier?: string;
  readonly task_id?: number | string;
  readonly user_id?: number | string;
}

export interface SurveyBlob extends SurveyReference {
  readonly header?: CardText | null;
  readonly widget?: {
    readonly subtype?: string;
    readonly survey_buttons?: { readonly options?: readonly SurveyOption[] } | null;
  } | null;
}

/** One entry of a person's feed. */
export interface Card {
  readonly id: number;
  readonly eid?: string;
  /** One of `CARD_TYPES`. */
  readonly type?: string;
  /** One of `CARD_BEHAVIOR_TYPES`. */
  readonly behavior_type?: string | null;
  /** One of `CARD_STATES`; an onboarding activity has its progress here. */
  readonly state?: string;
  /** One of `CARD_OPERATION_STATES`. */
  readonly operation_state?: string;
  /** The record behind the card, by its type: a task, an announcement, a workflow request, a person ... */
  readonly object_id?: number | null;
  readonly channel_id?: number | string | null;
  readonly card_meta?: {
    readonly task_type?: string;
    readonly task_status?: string;
    readonly cart_status?: string;
    /** Absent counts as true. */
    readonly cancelable?: boolean | null;
    readonly announcement_category?: string;
    readonly onboard_activity_category?: string;
    /** The subtasks, by id. */
    readonly children?: {
      readonly brief_info?: Readonly<Record<string, SubtaskInfo>> | null;
    } | null;
  } | null;
  /** What matters most has the smallest. */
  readonly priority?: number;
  readonly header?: CardText | null;
  readonly content?: readonly CardText[] | null;
  readonly frontend_blob?: CardBlob | null;
  readonly backend_blob?: SurveyBlob | null;
  readonly cta_button?: readonly CardButton[] | null;
  readonly unread_message_count?: number;
  /** Who has to act. */
  readonly assigned_user?: number | null;
  readonly business_obj_owner?: number | null;
  readonly owner?: number | null;
  /** The person follows the task behind the card. */
  readonly is_subscriber?: boolean;
  readonly asset_model?: string | null;
  readonly asset_id?: number | string | null;
  /** Whether `eta` is shown. */
  readonly as_eta?: boolean;
  readonly eta?: string | null;
  readonly due_date?: string | null;
  readonly name?: string;
  readonly default_message?: string;
  readonly sys_date_created?: string;
  readonly sys_date_updated?: string;
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    cards: Card;
  }
}

/** In milliseconds. */
export const HOME_FEED_TIME_PERIODS = {
  LAST_15_MINUTES: 900_000,
  LAST_30_MINUTES: 1_800_000,
  LAST_4_HOURS: 14_400_000,
  LAST_24_HOURS: 86_400_000,
  LAST_7_DAYS: 604_800_000,
  LAST_30_DAYS: 2_592_000_000,
} as const;

/** How the home feed is filtered until somebody changes it. */
export const HOME_FEED_FILTERS: readonly FilterSection[] = [
  {
    title: 'label.show',
    filters: [
      {
        key: 'typeIs',
        type: 'checkbox',
        label: 'label.show',
        isForced: true,
        options: [
          { text: 'label.navigation_announcements', value: 'ANNOUNCEMENT', checked: true },
          { text: 'label.navigation_approvals', value: 'APPROVAL', checked: true },
          { text: 'label.requests', value: 'TASK', checked: true },
          { text: 'label.other', value: 'OTHER', checked: true },
        ],
      },
    ],
  },
  {
    title: 'label.sort_by',
    filters: [
      {
        key: 'sort',
        type: 'radio',
        options: [
          { text: 'filter.smart_sort', value: 'smart', checked: true },
          { text: 'filter.created_new_old', value: '-sys_date_created' },
          { text: 'filter.created_old_new', value: 'sys_date_created' },
          { text: 'filter.updated_new_old', value: '-sys_date_updated' },
          { text: 'filter.updated_old_new', value: 'sys_date_updated' },
        ],
      },
    ],
  },
  {
    title: 'label.time_period',
    filters: [
      {
        key: 'time',
        type: 'radio',
        options: [
          { text: 'label.all', value: 'all', checked: true },
          { text: 'filter.last_15_minutes', value: HOME_FEED_TIME_PERIODS.LAST_15_MINUTES },
          { text: 'filter.last_30_minutes', value: HOME_FEED_TIME_PERIODS.LAST_30_MINUTES },
          { text: 'filter.last_4_hours', value: HOME_FEED_TIME_PERIODS.LAST_4_HOURS },
          { text: 'filter.last_24_hours', value: HOME_FEED_TIME_PERIODS.LAST_24_HOURS },
          { text: 'filter.last_7_days', value: HOME_FEED_TIME_PERIODS.LAST_7_DAYS },
          { text: 'filter.last_30_days', value: HOME_FEED_TIME_PERIODS.LAST_30_DAYS },
        ],
      },
    ],
  },
];
