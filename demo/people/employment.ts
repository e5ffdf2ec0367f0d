import { isDeepStrictEqual } from 'node:util';
import { orNotFound, Refusal, requireGroup, type Call } from '../engine/call';
import { toText } from '../engine/records';
import type { World } from '../world';
import { PEOPLE_ROLES } from './peopleRoutes';
import type { User } from './users';

const NO_CONTACTS = {
  HR_CONTACT: null,
  HR_RECRUITER: null,
  ENABLEMENT: null,
  IT_CONTACT: null,
  OPERATIONS: null,
  MANAGER: null,
};

/** What others decide about a person: roles, who looks after them, department, first and last day. */
export function addEmploymentRoutes({ departments, routes, sockets, users }: World): void {
  const addDecision = (
    name: string,
    decide: (user: User, call: Call<User>) => Partial<User>,
    roles: readonly string[] = [...PEOPLE_ROLES, 'MANAGER'],
  ) =>
    routes.post(`qvruser/v0.1/users/:id/${name}`, (call) => {
      const user = orNotFound(users.get(call.params.id));
      if (!isNewInTeamOf(call.user, user)) requireGroup(call, ...roles);
      const changed = orNotFound(users.change(user.id, decide(user, call)));
      if (!isDeepStrictEqual(changed.groups, user.groups))
        sockets.push('RbacRefresh', {}, [user.id]);
      return changed;
    });

  addDecision(
    'add_to_group',
    ({ groups }, call) => {
      const name = toText(call.body.name);
      if (name === 'ADMIN') requireGroup(call, name);
      return describeGroups([...new Set([...groups, name])]);
    },
    PEOPLE_ROLES,
  );
  addDecision(
    'remove_from_group',
    ({ groups }, { body }) => describeGroups(groups.filter((group) => group !== body.name)),
    PEOPLE_ROLES,
  );
  routes.post('qvruser/v0.1/users/:id/set_start_date', (call) => {
    const user = orNotFound(users.get(call.params.id));
    const isOwnBeginning = user.id === call.user.id && user.user_state !== 'MANAGER_CONFIRMED';
    if (!isOwnBeginning) requireGroup(call, ...PEOPLE_ROLES, 'MANAGER');
    if (!toText(call.body.reason).trim()) throw new Refusal(400, 'Please say why.', 'reason');
    return users.change(user.id, { start_date: toText(call.body.start_date) });
  });
  addDecision('change_department', (_user, { body }) => ({
    department: orNotFound(departments.get(toText(body.department))).name,
  }));
  addDecision('activate_user', () => ({ is_active: true }));
  addDecision('deactivate_user', () => ({ is_active: false }));

  const addContactRoute = (name: string, choose: (call: Call<User>) => number | null) =>
    routes.post(`qvruser/v0.1/users/:id/${name}`, (call) => {
      const role = toText(call.body.group_name);
      const user = orNotFound(users.get(call.params.id));
      if (!isNewInTeamOf(call.user, user)) requireGroup(call, role, ...PEOPLE_ROLES);
      const contacts = { ...NO_CONTACTS, ...user.contacts, [role]: choose(call) };
      return users.change(user.id, { contacts })?.contacts;
    });
  addContactRoute('take_assignment_for_group', ({ user }) => user.id);
  addContactRoute('take_assignment_for_group_as_admin', ({ body }) => Number(body.user));
  addContactRoute('remove_assignment_from_group', () => null);
  routes.get('qvruser/v0.1/users/:id/get_contact_for_all_groups', ({ params }) => ({
    ...NO_CONTACTS,
    ...orNotFound(users.get(params.id)).contacts,
  }));
}

/** Managers prepare everything for somebody whom they have announced. */
function isNewInTeamOf(manager: User, user: User): boolean {
  return user.manager === manager.url && user.user_state === 'USER_CREATED';
}

function describeGroups(groups: readonly string[]): Partial<User> {
  return {
    groups,
    is_admin: groups.includes('ADMIN'),
    is_manager: groups.includes('MANAGER'),
  };
}
