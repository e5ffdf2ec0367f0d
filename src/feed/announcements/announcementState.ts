import { tableReducer } from '#/core/store/tableReducer';
import type { Announcement, AudienceOption, SlackCatalogue } from './records';

interface OptionLoad {
  readonly loadDone: boolean;
  readonly loading: boolean;
}

interface NeighbourPages {
  readonly next?: string | null;
  readonly prev?: string | null;
  /** How many had left the status when the page was asked for. Each one more lets `next` pass over another. */
  readonly goneBefore?: number;
}

/** The company's announcements, and what their editor offers as an audience. */
export interface AnnouncementState {
  readonly announcements: readonly Announcement[];
  readonly countByStatus: Readonly<Record<string, number>>;
  readonly departments: readonly AudienceOption[] | null;
  readonly error: string;
  /** Of the last load or save of a single announcement. */
  readonly errorManage: string;
  /** How many have left a status since the application was loaded. */
  readonly goneByStatus: Readonly<Record<string, number>>;
  readonly isLoading: boolean;
  readonly isUpdating: boolean;
  readonly jobRoles: readonly AudienceOption[] | null;
  readonly loadStates: {
    /** By id, or "new": whether it is being saved, deleted or recalled. */
    readonly announcements: Readonly<Record<string, boolean>>;
    readonly departments: OptionLoad;
    readonly jobRoles: OptionLoad;
  };
  readonly loaded: boolean;
  /** By status. */
  readonly pagination: Readonly<Record<string, NeighbourPages>>;
  readonly slackChannels: SlackCatalogue;
  readonly testAnnouncement: {
    readonly invalidEmails: readonly string[];
    readonly isLoading: boolean;
    /** 200 sent, 401 some addresses are unknown, 0 neither. */
    readonly status: number;
  };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly announcement: AnnouncementState;
  }
}

const INITIAL: AnnouncementState = {
  announcements: [],
  countByStatus: {},
  departments: null,
  error: '',
  errorManage: '',
  goneByStatus: {},
  isLoading: false,
  isUpdating: false,
  jobRoles: null,
  loadStates: {
    announcements: {},
    departments: { loadDone: false, loading: false },
    jobRoles: { loadDone: false, loading: false },
  },
  loaded: false,
  pagination: {},
  slackChannels: { channels: [], isSlackConfigured: false, slackChannelsOptions: [] },
  testAnnouncement: { invalidEmails: [], isLoading: false, status: 0 },
};

export const announcementReducer = tableReducer<AnnouncementState>(INITIAL, {});
