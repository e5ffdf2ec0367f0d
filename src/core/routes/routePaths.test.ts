import { expect, test } from 'vitest';
import type { User } from '#/core/users/records';
import { getReturnPath } from './getReturnPath';
import { matchPath } from './matchPath';
import { canOpenPath } from './routePermissions';
import { typeCastParams } from './typeCastParams';

test.each([
  ['/app/feedback', '/app/feedback/', false, {}],
  ['/app/home/12', '/app/home', false, {}],
  ['/app/homestead', '/app/home', false, null],
  ['/app/home/12', '/app/home', true, null],
  ['/ADMIN/integrations', '/admin', false, null],
  [
    '/app/search/shop/7',
    '/app/search/:section/:subSection?/:resultID',
    true,
    { section: 'shop', resultID: '7' },
  ],
  ['/app/cases/a%20b', '/app/cases/:caseID', true, { caseID: 'a b' }],
  ['/app/cases/100%', '/app/cases/:caseID', true, { caseID: '100%' }],
])('%s against %s', (pathname, pattern, exact, params) => {
  const match = matchPath(pathname, pattern, exact);
  expect(match && JSON.parse(JSON.stringify(match.params))).toEqual(params);
});

test.each([
  ['/app/approvals/12/questions', { caseID: '12' }, { caseID: 12 }],
  ['/app/cases/12', { caseID: '12' }, { caseID: '12' }],
  [
    '/app/search/shop/7',
    { section: 'shop', subSection: undefined, resultID: '7' },
    { section: 'shop', subSection: undefined, resultID: '7' },
  ],
  ['/nowhere/12', { caseID: '12' }, { caseID: '12' }],
])('the parameters of %s', (pathname, params, expected) => {
  expect(typeCastParams(pathname, params)).toStrictEqual(expected);
});

test.each<[string, string[], boolean]>([
  ['/admin/trc/list/1', ['CATALOG_MANAGER'], true],
  ['/admin/trc/list/1', ['ANNOUNCER'], false],
  ['/admin/users/user/5', ['CATALOG_MANAGER'], false],
  ['/admin/admin-activities/onboarding-activities/schedule', ['ACTIVITY_CREATOR'], true],
  ['/admin/admin-activities/onboarding-activities/schedule', ['MANAGER'], false],
  ['/admin/admin-activities/offboarding', [], true],
  ['/admin/knowledge-articles', [], true],
  ['/admin/interactions-dashboard', ['LEGAL_ADMIN'], true],
  ['/admin/global-settings/menu', ['HR_ADMIN'], false],
  ['/app/approvals/12/questions', ['MANAGER'], true],
  ['/app/approvals/12/questions', ['ADMIN'], false],
  ['/app/cases', ['ADMIN'], false],
  ['/app/cases', ['ADMIN', 'SERVICE_AGENT'], true],
  ['/app/announcements', ['ADMIN'], true],
  ['/editor/4', ['HR_ADMIN'], false],
  ['/editor/4', ['ADMIN'], true],
])('%s opens for %j: %s', (pathname, groups, expected) => {
  const user = { groups, is_admin: groups.includes('ADMIN') } as unknown as User;
  expect(canOpenPath(user, pathname)).toBe(expected);
});

test.each([
  ['//stranger.example/x', '?a=1', '/stranger.example/x?a=1'],
  ['///app/home', '', ''],
  ['/app//cases', '', '/app//cases'],
])('after the sign-in, %s%s leads back to "%s"', (pathname, search, expected) => {
  expect(getReturnPath({ pathname, search })).toBe(expected);
});
