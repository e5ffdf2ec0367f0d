/** How far an announcement has come. The lists show drafts, what is live, and what is over. */
export const ANNOUNCEMENT_STATUSES = {
  STATUS_ARCHIVED: 'ARCHIVED',
  STATUS_DRAFT: 'DRAFT',
  STATUS_PUBLISHED: 'PUBLISHED',
  STATUS_RESOLVED: 'RESOLVED',
  /** Published, and its text was changed since. */
  STATUS_UPDATED: 'UPDATED',
} as const;

export type AnnouncementStatus = (typeof ANNOUNCEMENT_STATUSES)[keyof typeof ANNOUNCEMENT_STATUSES];

export const ANNOUNCEMENT_TYPES = {
  GENERAL: { value: 'GENERAL', text: 'label.general' },
  SURVEY: { value: 'SURVEY', text: 'label.survey' },
} as const;

export const ANNOUNCEMENT_AUDIENCE_TYPES = {
  DIRECT_TO_USER: {
    value: 'direct_to_user',
    text: 'label.direct_to_user',
    description: 'label.direct_to_user_description',
  },
  SLACK: {
    value: 'slack',
    text: 'label.slack_audience',
    description: 'label.slack_audience_description',
  },
} as const;

/** What a button does besides telling who pressed it. */
export const ANNOUNCEMENT_BUTTON_TYPES = {
  /** Asks the agent for something. */
  INTENT: 'INTENT',
  REPORT_RESPONSE_ONLY: 'RESPONSE_ONLY',
  URL: 'URL',
} as const;

/** The text of a button that only records the answer stays below this. */
export const BUTTON_TEXT_MAX_LENGTH = 20;

/** What a new button says. */
export const DEFAULT_BUTTON_TEXT = 'VIEW';

/** The form of an announcement that isn't stored yet has this in place of an id. */
export const NEW_ANNOUNCEMENT = 'new';

/** As records or as addresses have it; "new" for one that isn't stored yet. */
export type AnnouncementId = number | string;

/** A button, and with a survey one of its answers. */
export interface AnnouncementActionButton {
  readonly button_text?: string;
  /** One of `SURVEY_BUTTON_KINDS`. */
  readonly button_type?: string;
  readonly is_button_positive?: boolean;
  /** One of `ANNOUNCEMENT_BUTTON_TYPES`. */
  readonly type?: string;
  readonly action_url?: string;
  readonly intent_eid?: string;
}

/** What a group can be narrowed down to. */
export const GROUP_DIMENSIONS = ['location', 'department', 'job_role'] as const;

export type GroupDimension = (typeof GROUP_DIMENSIONS)[number];

/** One id; null for all of them; absent while nothing is chosen. The three must never be mixed up. */
export type DimensionValue = number | null | undefined;

/** Some of those who get an announcement: a saved group, or who fits all three dimensions. */
export interface AnnouncementGroup {
  /** "tmp" until it is stored. */
  readonly id?: number | string;
  /** Where it can be changed and deleted. */
  readonly url?: string;
  /** The announcement; 0 while the server has not told the groups. */
  readonly notification?: AnnouncementId;
  readonly location?: DimensionValue;
  readonly department?: DimensionValue;
  readonly job_role?: DimensionValue;
  readonly include_remote?: boolean;
  /** Id of a saved group. */
  readonly adhoc_group?: DimensionValue;
  /** Who of them can be reached. */
  readonly user_count?: number;
  /** How many seconds it takes to reach them. */
  readonly time_limit?: number;
  /** All members of a saved group. */
  readonly real_members?: number;
}

export interface SlackChannel {
  readonly id: string;
  readonly name: string;
}

export interface SlackWorkspace {
  readonly id: string;
  readonly name: string;
  readonly channels: readonly SlackChannel[];
}

export interface AnnouncementSchedule {
  /** In UTC, like the end and the days. */
  readonly start_date?: string | null;
  readonly end_date?: string | null;
  /** Such as "mon". */
  readonly recurrence?: readonly string[] | null;
  /** 0 for never. */
  readonly auto_expire_days?: number | null;
}

export interface Announcement {
  readonly id: number;
  readonly name?: string;
  readonly subject?: string;
  readonly body?: string;
  /** A name of `ANNOUNCEMENT_CATEGORIES`; none counts as "Generic Announcement". */
  readonly category?: string | null;
  readonly type?: string;
  readonly status?: string;
  /** When an announced trouble should be over. */
  readonly eta?: string | null;
  readonly has_eta?: boolean;
  readonly action?: readonly AnnouncementActionButton[] | null;
  readonly survey_identifier?: string | null;
  readonly schedule?: AnnouncementSchedule | null;
  readonly groups?: readonly AnnouncementGroup[];
  readonly bot_channels_list?: {
    readonly bot_channels_dict?: readonly SlackWorkspace[] | null;
  } | null;
  readonly time_limit?: number;
  readonly user_count?: number;
  readonly real_members?: number;
  readonly sys_date_created?: string;
  readonly sys_created_by?: string | null;
  readonly sys_date_updated?: string;
  readonly sys_updated_by?: string | null;
}

/** A choice of a drop-down. */
export interface AudienceOption {
  readonly key: number;
  readonly text: string;
  readonly value: number | null;
}

/** The channels that the company's bot can write to. */
export interface SlackCatalogue {
  readonly channels: readonly SlackWorkspace[];
  readonly isSlackConfigured: boolean;
  readonly slackChannelsOptions: readonly {
    readonly key: string;
    readonly text: string;
    readonly value: string;
  }[];
}

/** Whom a group would reach. */
export interface RecipientCount {
  readonly userCount: number;
  readonly timeLimit: number;
  readonly realMembers?: number;
}
