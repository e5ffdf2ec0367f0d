import type { FeatureFlags } from '#/core/tenant/records';

/** The form's fields, with whether each is on for a company that has never chosen. */
const FIRST_VALUES = {
  store: true,
  my_equipment: true,
  my_requests: true,
  full_edit_profile: true,
  publicEmployeeNumber: false,
  disable_contacts: false,
  approvalsMainMenu: false,
  casesMainMenu: false,
};

export type MenuSwitch = keyof typeof FIRST_VALUES;
export type MenuValues = Readonly<Record<MenuSwitch, boolean>>;

/** In the order in which the form shows them. */
export const MENU_SWITCHES = Object.keys(FIRST_VALUES) as readonly MenuSwitch[];

/** These keep the name of their field. */
const PLAIN_KEYS = [
  'approvalsMainMenu',
  'casesMainMenu',
  'store',
  'my_equipment',
  'my_requests',
  'full_edit_profile',
  'publicEmployeeNumber',
] as const satisfies readonly MenuSwitch[];

/** What "Disable Contacts" stands for. */
const CONTACT_KEYS = [
  'disableDirectory_hideContacts',
  'disableDirectory_hideMyMessages',
  'disableDirectory_disableLinksToProfiles',
] as const;

export function readMenuValues(flags: FeatureFlags): MenuValues {
  const values = PLAIN_KEYS.map((key) => {
    const { [key]: stored } = flags;
    return [key, typeof stored === 'boolean' ? stored : FIRST_VALUES[key]];
  });
  return {
    ...FIRST_VALUES,
    ...Object.fromEntries(values),
    disable_contacts: CONTACT_KEYS.every((key) => flags[key] === true),
  };
}

export function toMenuEntries(values: MenuValues) {
  return [
    ...PLAIN_KEYS.map((key) => ({ key, value: values[key] })),
    ...CONTACT_KEYS.map((key) => ({ key, value: values.disable_contacts })),
  ];
}
