import type { RouteKey } from '#/core/routes/routeTable';
import type { FeatureFlags } from '#/core/tenant/records';
import { hasMenuPermission, type MenuPermissionEntry } from '#/core/users/hasMenuPermission';
import type { User, UserRoleGroup } from '#/core/users/records';
import type { MessageId } from '#/i18n/messageIds';
import type { IconName } from '#/ui/kit/icons';

/** What decides which entries somebody sees. */
export interface MenuSituation {
  readonly user: User;
  readonly flags: FeatureFlags;
  /** A phone or tablet, or the mobile shell. */
  readonly isMobileDevice: boolean;
}

export interface NavigationEntry extends MenuPermissionEntry {
  /** Of the element, too. */
  readonly id: string;
  readonly route: RouteKey;
  readonly text: MessageId;
  readonly icon?: IconName;
  readonly isOffered?: (situation: MenuSituation) => boolean;
}

const FOR_SERVICE_TEAMS = {
  permissions: ['SERVICE_LEAD', 'SERVICE_AGENT'],
  noPermissions: ['ADMIN'],
  web_menu: 'caseMgmt',
} as const satisfies MenuPermissionEntry;

const NOT_FOR_KIOSKS = { noPermissions: ['KIOSK'] } as const satisfies MenuPermissionEntry;

const CONSOLE_ROLES: readonly UserRoleGroup[] = [
  'ADMIN',
  'CATALOG_MANAGER',
  'ACTIVITY_CREATOR',
  'ONBOARD_SCHEDULER',
  'FAQ_ADMIN',
  'FAQ_EDITOR',
  'SERVICE_LEAD',
  'HR_ADMIN',
  'IT_ADMIN',
  'CUSTOMER_SERVICE_ADMIN',
  'FINANCE_ADMIN',
  'SECURITY_ADMIN',
  'FACILITIES_ADMIN',
  'MARKETING_ADMIN',
  'SALES_ADMIN',
  'PAYROLL_ADMIN',
  'TELLWYN_ADMIN',
];

/** The entries that are always in sight. Contacts, cases on a phone, and the shop share one place. */
export const MAIN_ENTRIES: readonly NavigationEntry[] = [
  { id: 'nav-to-do', route: 'app.toDo', text: 'label.navigation_home', icon: 'home' },
  {
    id: 'nav-directory',
    route: 'app.directory',
    text: 'label.navigation_contacts',
    icon: 'users',
    isOffered: ({ flags }) => !areContactsHidden(flags),
  },
  {
    id: 'cases_main_menu_mobile',
    route: 'app.casesFeed',
    text: 'label.navigation_cases',
    icon: 'tasks',
    isOffered: replacesContactsWithCases,
    ...FOR_SERVICE_TEAMS,
  },
  {
    id: 'nav-shop',
    route: 'app.catalog',
    text: 'label.navigation_shop',
    icon: 'cart',
    isOffered: (situation) =>
      replacesContactsWithShop(situation.flags) && !replacesContactsWithCases(situation),
  },
  {
    id: 'nav-socialize',
    route: 'app.messages.navigation.scoped',
    text: 'label.navigation_messages',
    icon: 'chat',
  },
  {
    id: 'approvals_main_menu',
    route: 'app.approvalsFeed',
    text: 'label.navigation_approvals',
    icon: 'thumbs up outline',
    isOffered: ({ flags }) => Boolean(flags.approvalsMainMenu),
  },
  {
    id: 'cases_main_menu',
    route: 'app.casesFeed',
    text: 'label.navigation_cases',
    icon: 'tasks',
    isOffered: ({ flags, isMobileDevice }) => Boolean(flags.casesMainMenu) && !isMobileDevice,
    ...FOR_SERVICE_TEAMS,
  },
];

export const PROFILE_ENTRY: NavigationEntry = {
  id: 'edit_profile_btn',
  route: 'app.directory.detail',
  text: 'label.navigation_my_profile',
  icon: 'user',
};

export const CONSOLE_ENTRY: NavigationEntry = {
  id: 'nav-admin',
  route: 'admin',
  text: 'label.navigation_admin',
  icon: 'configure',
  permissions: CONSOLE_ROLES,
  isOffered: ({ isMobileDevice }) => !isMobileDevice,
};

export const LOGOUT_ENTRY: NavigationEntry = {
  id: 'logout-button',
  route: 'logout',
  text: 'label.navigation_logout',
  icon: 'sign out',
  ...NOT_FOR_KIOSKS,
};

/** The entries behind "More". */
export const MORE_ENTRIES: readonly NavigationEntry[] = [
  {
    id: 'cases_more_nav',
    route: 'app.casesFeed',
    text: 'label.navigation_cases',
    isOffered: ({ flags, isMobileDevice }) =>
      !flags.casesMainMenu || (isMobileDevice && !areContactsHidden(flags)),
    ...FOR_SERVICE_TEAMS,
  },
  PROFILE_ENTRY,
  {
    id: 'approvals_more_nav',
    route: 'app.approvalsFeed',
    text: 'label.navigation_approvals',
    web_menu: 'approvals',
    isOffered: ({ flags }) => !flags.approvalsMainMenu,
  },
  {
    id: 'requests_more_nav',
    route: 'app.requests',
    text: 'label.navigation_requests',
    web_menu: 'my_requests',
  },
  {
    id: 'equipment_more_nav',
    route: 'app.equipment',
    text: 'label.navigation_my_equipment',
    web_menu: 'my_equipment',
  },
  {
    id: 'shop_more_nav',
    route: 'app.catalog',
    text: 'label.navigation_shop',
    isOffered: ({ flags }) => !replacesContactsWithShop(flags),
  },
  {
    id: 'announcements_more_nav',
    route: 'app.announcements',
    text: 'label.navigation_announcements',
    permissions: ['ADMIN', 'ANNOUNCER'],
  },
  {
    id: 'new_hires_more_nav',
    route: 'app.newHireProgress',
    text: 'label.navigation_new_hire_progress',
    permissions: ['ADMIN', 'MANAGER'],
    web_menu: 'onboardingActivitiesManager',
    isOffered: ({ user }) => !user.is_admin || Boolean(user.is_manager),
  },
  CONSOLE_ENTRY,
  LOGOUT_ENTRY,
  {
    id: 'about-tellwyn',
    route: 'app.aboutTellwyn',
    text: 'label.navigation_about_tellwyn',
    ...NOT_FOR_KIOSKS,
  },
];

function areContactsHidden(flags: FeatureFlags): boolean {
  return Boolean(flags['disableDirectory_hideContacts']);
}

function replacesContactsWithCases({ user, flags, isMobileDevice }: MenuSituation): boolean {
  const hasPlace = areContactsHidden(flags) && Boolean(flags.casesMainMenu) && isMobileDevice;
  return hasPlace && hasMenuPermission(FOR_SERVICE_TEAMS, user, flags);
}

function replacesContactsWithShop(flags: FeatureFlags): boolean {
  return areContactsHidden(flags) && Boolean(flags.store);
}
