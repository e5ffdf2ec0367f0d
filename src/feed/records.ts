import type { FilterSection } from '#/core/store/filterSections';

export const CARD_STATES = {
  ACTIVE: 'ACTIVE',
  DELETED: 'DELETED',
  RESOLVED: 'RESOLVED',
  SNOOZED: 'SNOOZED',
} as const;

/** One entry of a person's feed. */
export interface Card {
  readonly id: number;
  readonly type?: string;
  /** One of `CARD_STATES`; an onboarding activity has its progress here. */
  readonly state?: string;
  /** The record behind the card, by its type: a task, an announcement, a workflow request ... */
  readonly object_id?: number | null;
  readonly channel_id?: number | string | null;
  readonly card_meta?: { readonly task_type?: string } | null;
  readonly unread_message_count?: number;
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    cards: Card;
  }
}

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
          { text: 'filter.last_15_minutes', value: 900_000 },
          { text: 'filter.last_30_minutes', value: 1_800_000 },
          { text: 'filter.last_4_hours', value: 14_400_000 },
          { text: 'filter.last_24_hours', value: 86_400_000 },
          { text: 'filter.last_7_days', value: 604_800_000 },
          { text: 'filter.last_30_days', value: 2_592_000_000 },
        ],
      },
    ],
  },
];
