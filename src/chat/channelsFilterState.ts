import type { FilterSection } from '#/core/store/filterSections';
import { tableReducer } from '#/core/store/tableReducer';

/** What the list of conversations shows, in which order, from which time. */
export type ChannelsFilterState = readonly FilterSection[];

declare module '#/core/store/rootState' {
  interface RootState {
    readonly channelsFilter: ChannelsFilterState;
  }
}

const INITIAL: ChannelsFilterState = [
  {
    title: 'label.show',
    filters: [
      {
        key: 'typeIs',
        type: 'radio',
        label: 'label.show',
        options: [
          { text: 'label.help_requests', value: 'scoped', checked: true },
          { text: 'label.my_messages', value: 'direct' },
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
          { text: 'filter.new_old', value: '-last_message_date', checked: true },
          { text: 'filter.old_new', value: 'last_message_date' },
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
          { text: 'filter.last_24_hours', value: 86_400_000 },
          { text: 'filter.last_7_days', value: 604_800_000 },
          { text: 'filter.last_30_days', value: 2_592_000_000 },
        ],
      },
    ],
  },
];

export const channelsFilterReducer = tableReducer<ChannelsFilterState>(INITIAL, {});
