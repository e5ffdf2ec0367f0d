import { describe, expect, it } from 'vitest';
// A test needs the whole store.
import { createAppStore } from '#/app/createAppStore';
import { ACTION_TYPES } from '#/core/actionTypes';
import { TestServer } from '#/testing/TestServer';
import * as assignment from './assignmentHelpers';
import { canViewEmployeeNumber } from './canViewEmployeeNumber';
import { getCurrentUser } from './currentUser';
import { getUserById } from './getUserById';
import { hasMenuPermission, type MenuPermissionEntry } from './hasMenuPermission';
import type { User } from './records';
import * as roles from './userRoleHelpers';

const confirmed = (...groups: string[]): User => ({
  id: 1,
  groups,
  user_state: 'MANAGER_CONFIRMED',
});
const CASES_MENU: MenuPermissionEntry = {
  web_menu: 'caseMgmt',
  permissions: ['SERVICE_LEAD', 'SERVICE_AGENT'],
  noPermissions: ['ADMIN'],
};

describe('hasMenuPermission', () => {
  it.each<[string, MenuPermissionEntry, User, Record<string, unknown>, boolean]>([
    ['cases, only an admin', CASES_MENU, confirmed('ADMIN'), {}, false],
    ['cases, admin and agent', CASES_MENU, confirmed('ADMIN', 'SERVICE_AGENT'), {}, true],
    ['cases, agent', CASES_MENU, confirmed('SERVICE_AGENT'), {}, true],
    ['cases, agent not confirmed', CASES_MENU, { id: 1, groups: ['SERVICE_AGENT'] }, {}, false],
    ['cases, switched off', CASES_MENU, confirmed('SERVICE_AGENT'), { caseMgmt: false }, false],
    ['cases, the text "false"', CASES_MENU, confirmed('SERVICE_LEAD'), { caseMgmt: 'false' }, true],
    ['no kiosks, a kiosk', { noPermissions: ['KIOSK'] }, confirmed('KIOSK'), {}, false],
    [
      'no kiosks, an admin kiosk',
      { noPermissions: ['KIOSK'] },
      confirmed('KIOSK', 'ADMIN'),
      {},
      true,
    ],
    ['no kiosks, nobody special', { noPermissions: ['KIOSK'] }, { id: 1 }, {}, true],
    ['for everybody', {}, { id: 1 }, {}, true],
    ['for no role', { permissions: [] }, confirmed('MANAGER'), {}, false],
    ['for no role, an admin', { permissions: [] }, confirmed('ADMIN'), {}, true],
    ['an admin by flag alone', { permissions: ['X'] }, { id: 1, is_admin: true }, {}, false],
  ])('%s', (_name, entry, user, flags, isAllowed) => {
    expect(hasMenuPermission(entry, user, flags)).toBe(isAllowed);
  });
});

it('answers who may do what for whom', () => {
  const agent = confirmed('IT_CONTACT');
  const hire: User = { id: 9, manager: { id: 1 }, employee_number: 'E9' };
  const assigned = (contacts: Record<string, number | null>) => ({ 9: { groups: contacts } });
  const view = { user: hire, currentUser: agent, isViewingMyself: false };
  const yesterday = new Date(Date.now() - 86_400_000).toISOString();

  expect({
    newHiresOfContact: assignment.canViewNewHires(agent),
    newHiresOfUnconfirmedManager: assignment.canViewNewHires({ id: 1, groups: ['MANAGER'] }),
    terminateOwnReport: assignment.canTerminateUser(view),
    terminateByAddressOnly: assignment.canTerminateUser({
      ...view,
      user: { id: 9, manager: '/1/' },
    }),
    takeFreeHire: assignment.canTakeAssignment({
      ...view,
      userAssignment: assigned({ HR_CONTACT: null }),
    }),
    takeTakenHire: assignment.canTakeAssignment({
      ...view,
      userAssignment: assigned({ HR_CONTACT: 5 }),
    }),
    removeMine: assignment.canRemoveAssignment({
      ...view,
      userAssignment: assigned({ HR_CONTACT: 1 }),
    }),
    removeAsManager: assignment.canRemoveAssignment({
      ...view,
      userAssignment: assigned({ MANAGER: 1 }),
    }),
    startedYesterday: roles.isAfterStartDate({ id: 1, start_date: yesterday }),
    startsToday: roles.isAfterStartDate({ id: 1, start_date: toLocalDate(new Date()) }),
    startsLater: roles.isAfterStartDate({ id: 1, start_date: '2999-01-01' }),
    numberByDefault: canViewEmployeeNumber({ ...view, configurationTenantMenu: {} }),
    numberSwitchedOff: canViewEmployeeNumber({
      ...view,
      configurationTenantMenu: { publicEmployeeNumber: false },
    }),
  }).toEqual({
    newHiresOfContact: true,
    newHiresOfUnconfirmedManager: false,
    terminateOwnReport: true,
    terminateByAddressOnly: false,
    takeFreeHire: true,
    takeTakenHire: false,
    removeMine: true,
    removeAsManager: false,
    startedYesterday: true,
    startsToday: true,
    startsLater: false,
    numberByDefault: true,
    numberSwitchedOff: false,
  });
});

it('counts an administrator by flag among the administrators, and leaves the record alone', () => {
  const store = createAppStore({ APIcall: new TestServer() });
  const me: User = { id: 7, is_admin: true, groups: ['MANAGER'] };
  store.dispatch({ type: ACTION_TYPES.APP_BOOTSTRAP_SUCCESS, bootstrapData: {}, me });

  const state = store.getState();
  expect(getCurrentUser(state)?.groups).toEqual(['MANAGER', 'ADMIN']);
  expect(getCurrentUser(state)).toBe(getCurrentUser({ ...state }));
  expect(getUserById(state, 7)?.groups).toEqual(['MANAGER']);
  expect(getUserById(state, '7')).toBeUndefined();
});

function toLocalDate(date: Date): string {
  const pad = (part: number) => String(part).padStart(2, '0');
  return `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
}
