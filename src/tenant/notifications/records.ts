import type { MessageId } from '#/i18n/messageIds';

/** One way on which a notification reaches people, as the server keeps it. */
export interface ChannelCondition {
  readonly type: string;
  readonly condition: string;
}

/** A kind of notification, and where it goes. */
export interface NotificationPolicyEntry {
  readonly policy?: {
    readonly id?: number;
    readonly method_order_and_condition?: readonly ChannelCondition[];
  };
  readonly audience?: string;
  readonly description?: string;
  readonly feature?: string;
  readonly title?: string;
}

/** The same as a row of the table. */
export interface NotificationPolicy {
  readonly id: number;
  readonly name: string;
  readonly feature?: string;
  readonly audience?: string;
  readonly description?: string;
  readonly conditions: readonly ChannelCondition[];
  /** What the filter goes by: whoever switches a channel off still sees the row, and can switch it on again. */
  readonly listedFor: readonly ChannelCondition[];
}

/** The columns of switches. */
export const CHANNELS = {
  IN_APP: 'console.notifications.mobile',
  DESKTOP: 'console.notifications.desktop',
  EMAIL: 'console.notifications.email',
  SMS: 'console.notifications.sms',
  SLACK: 'console.notifications.slack',
  TEAMS: 'console.notifications.teams',
} as const satisfies Record<string, MessageId>;

export type Channel = keyof typeof CHANNELS;

export const CHANNEL_NAMES = Object.keys(CHANNELS) as readonly Channel[];

/** Channels that can be switched off for everybody, and where the server keeps that. There `true` means off. */
export const GLOBAL_CHANNELS = {
  EMAIL: { key: 'notification.email.disable', endpoint: 'qvrConfig.globalNotificationEmail' },
  SMS: { key: 'notification.sms.disable', endpoint: 'qvrConfig.globalNotificationSMS' },
} as const;

export type GlobalChannel = keyof typeof GLOBAL_CHANNELS;

/** In filters, whatever there is. */
export const ALL = 'all';

/** The server's words, with ours. */
export const FEATURES: Readonly<Record<string, MessageId>> = {
  Announcement: 'console.notifications.announcement',
  Case: 'console.notifications.case',
  'Employee Management': 'console.notifications.employee_management',
  'FAQ Management': 'console.notifications.faq_management',
  Onboarding: 'console.notifications.onboarding',
  Shop: 'console.notifications.shop',
  Social: 'console.notifications.social',
  Tasks: 'console.notifications.tasks',
  Workflow: 'console.notifications.workflow',
};

export const FAQ_EDITOR = 'FAQ Editor';

export const AUDIENCES: Readonly<Record<string, MessageId>> = {
  Employee: 'console.notifications.employee',
  [FAQ_EDITOR]: 'console.notifications.faq_editor',
  Manager: 'console.notifications.manager',
  'Service Team Agent': 'console.notifications.team_agent',
  'Service Team Lead': 'console.notifications.team_lead',
  'Workflow Users': 'console.notifications.workflow_users',
};

export const CHANNEL_CHOICES: Readonly<Record<string, MessageId>> = {
  EMAIL: 'console.notifications.email',
  DESKTOP: 'console.notifications.desktop_apps',
  TEAMS: 'console.notifications.microsoft_teams',
  IN_APP: 'console.notifications.mobile_apps',
  SLACK: 'console.notifications.slack',
  SMS: 'console.notifications.sms',
};
