import { expect, test } from 'vitest';
import type { FeatureFlags } from '#/core/tenant/records';
import type { User } from '#/core/users/records';
import { isEntryOffered } from './isEntryOffered';
import { MAIN_ENTRIES, MORE_ENTRIES, type NavigationEntry } from './navigationEntries';

interface Situation {
  readonly who?: Partial<User>;
  readonly flags?: FeatureFlags;
  readonly onPhone?: boolean;
}

const AGENT = { groups: ['SERVICE_AGENT'] };
const ADMIN = { groups: ['ADMIN'], is_admin: true };
const NO_CONTACTS = { disableDirectory_hideContacts: true };
const ON = { casesMainMenu: true, approvalsMainMenu: true, store: true };

/** In short: each entry by the last part of its route. */
function list(
  entries: readonly NavigationEntry[],
  { who, flags = {}, onPhone = false }: Situation,
) {
  const user: User = { id: 7, user_state: 'MANAGER_CONFIRMED', groups: [], ...who };
  const situation = { user, flags, isMobileDevice: onPhone };
  return entries
    .filter((entry) => isEntryOffered(entry, situation))
    .map(({ route }) => route.replace(/^app\.|\.(navigation|detail).*/g, ''))
    .join(' ');
}

test.each<[string, Situation, string, string]>([
  [
    'nothing switched on',
    {},
    'toDo directory messages',
    'directory approvalsFeed requests equipment catalog logout aboutTellwyn',
  ],
  [
    'a service agent with everything on',
    { who: AGENT, flags: ON },
    'toDo directory messages approvalsFeed casesFeed',
    'directory requests equipment catalog logout aboutTellwyn',
  ],
  [
    'the same on a phone',
    { who: AGENT, flags: ON, onPhone: true },
    'toDo directory messages approvalsFeed',
    'casesFeed directory requests equipment catalog logout aboutTellwyn',
  ],
  [
    'the same without contacts: the cases take their place',
    { who: AGENT, flags: { ...ON, ...NO_CONTACTS }, onPhone: true },
    'toDo casesFeed messages approvalsFeed',
    'directory requests equipment logout aboutTellwyn',
  ],
  [
    'somebody without cases: the shop takes their place',
    { flags: { ...ON, ...NO_CONTACTS }, onPhone: true },
    'toDo catalog messages approvalsFeed',
    'directory requests equipment logout aboutTellwyn',
  ],
  [
    'neither contacts nor a shop',
    { flags: NO_CONTACTS },
    'toDo messages',
    'directory approvalsFeed requests equipment catalog logout aboutTellwyn',
  ],
  [
    'an administrator who manages nobody',
    { who: ADMIN, flags: { ...ON, my_requests: false } },
    'toDo directory messages approvalsFeed',
    'directory equipment catalog announcements admin logout aboutTellwyn',
  ],
  [
    'an administrator on a phone',
    { who: { ...ADMIN, is_manager: true }, flags: ON, onPhone: true },
    'toDo directory messages approvalsFeed',
    'directory requests equipment catalog announcements newHireProgress logout aboutTellwyn',
  ],
  [
    'a kiosk',
    { who: { groups: ['KIOSK'] }, flags: ON },
    'toDo directory messages approvalsFeed',
    'directory requests equipment catalog',
  ],
])('%s', (_name, situation, main, more) => {
  expect([list(MAIN_ENTRIES, situation), list(MORE_ENTRIES, situation)]).toEqual([main, more]);
});
