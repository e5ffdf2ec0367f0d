import type { MessageId } from '#/i18n/messageIds';
import type { CaseSearchType } from '../users/userSearchCommands';

/** Where a picker of people looks, or that it offers whole buildings. */
export type CandidateSource =
  | CaseSearchType
  | 'everybody'
  | 'employees'
  | 'favorites'
  | 'ownTeam'
  | 'buildings';

interface UserSlide {
  readonly title: MessageId;
  readonly source: CandidateSource;
}

/** Whom a picker offers. More than one list stands under tabs. */
export const USER_SCOPES = {
  /** All people, also those who have left. */
  everybody: [{ title: 'label.all_employees', source: 'everybody' }],
  /** All who work here. */
  employees: [{ title: 'label.all_employees', source: 'employees' }],
  /** All who work here, except oneself. */
  colleagues: [{ title: 'label.all_employees', source: 'forSubscriberAllEmployees' }],
  ownTeam: [{ title: 'label.my_team', source: 'ownTeam' }],
  favorites: [{ title: 'label.my_favorites', source: 'favorites' }],
  /** The agents of one service team. */
  serviceTeam: [{ title: 'label.my_team', source: 'forCasesTeam' }],
  /** Who can take over a case. The choice includes the team in which they do. */
  agents: [
    { title: 'label.my_team', source: 'forCasesTeam' },
    { title: 'label.my_department', source: 'forCasesDepartment' },
    { title: 'label.agents', source: 'forAllAgent' },
  ],
  /** Who can follow a case: people, or everybody in a building. */
  subscribers: [
    { title: 'label.my_team', source: 'forCasesTeam' },
    { title: 'label.all_employees', source: 'forSubscriberAllEmployees' },
    { title: 'label.location', source: 'buildings' },
  ],
} as const satisfies Record<string, readonly UserSlide[]>;

export type UserScope = keyof typeof USER_SCOPES;
