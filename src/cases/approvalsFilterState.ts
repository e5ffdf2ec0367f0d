import type { FilterSection } from '#/core/store/filterSections';
import { tableReducer } from '#/core/store/tableReducer';

/** What the list of approvals shows, in which order, from which time. */
export type ApprovalsFilterState = readonly FilterSection[];

declare module '#/core/store/rootState' {
  interface RootState {
    readonly approvalsFilter: ApprovalsFilterState;
  }
}

const INITIAL: ApprovalsFilterState = [
  {
    title: 'label.show',
    filters: [
      {
        key: 'stateIs',
        type: 'radio',
        label: '',
        options: [
          { text: 'label.pending_approval', value: 'pending_approval', checked: true },
          { text: 'label.approved', value: 'approved' },
          { text: 'label.rejected', value: 'rejected' },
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
          { text: 'filter.created_new_old', value: '-sys_date_created', checked: true },
          { text: 'filter.created_old_new', value: 'sys_date_created' },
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
        ],
      },
    ],
  },
];

export const approvalsFilterReducer = tableReducer<ApprovalsFilterState>(INITIAL);
