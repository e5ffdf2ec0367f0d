import { orNotFound, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { Table } from '../engine/records';
import { addResource } from '../engine/resource';
import { people } from '../people';
import type { World } from '../world';
import { removeTaskCards } from './cards';
import type { Channel } from './conversations';
import type { User } from './users';

export type ServiceDepartment = {
  readonly id: number;
  readonly eid: string;
  readonly display_name: string;
  /** The kind of department, by which messages name it. */
  readonly service_department: string;
  readonly service_department_type_id: string;
  readonly loc_display_preference: string;
};

/** People who look after requests of one kind; the first member leads the others. */
export type ServiceTeam = {
  readonly id: number;
  readonly eid: string;
  readonly name: string;
  readonly description: string;
  readonly service_department: ServiceDepartment;
  readonly team_lead: number;
  readonly team_members: readonly {
    readonly id: number;
    readonly user: number;
    readonly auth_group: 'SERVICE_LEAD' | 'SERVICE_AGENT';
  }[];
};

const DEPARTMENTS = (
  [
    ['IT', 'IT'],
    ['People', 'HR'],
    ['Buildings', 'FACILITIES'],
  ] as const
).map(([name, kind], index) => ({
  id: 601 + index,
  eid: `00000000-0000-4000-8000-000000000${601 + index}`,
  display_name: name,
  service_department: kind,
  service_department_type_id: kind,
  loc_display_preference: 'none',
}));

const TEAMS = (
  [
    ['Help Desk', 0, [116, people.serviceAgent.id, 126, 127]],
    ['Networks', 0, [116, 126]],
    ['People Partners', 1, [112, 129]],
    ['Repairs', 2, [143]],
  ] as const
).flatMap(([name, departmentIndex, members], index): ServiceTeam[] => {
  const department = DEPARTMENTS[departmentIndex];
  if (!department) return [];
  return [
    {
      id: 701 + index,
      eid: `00000000-0000-4000-8000-000000000${701 + index}`,
      name,
      description: '',
      service_department: department,
      team_lead: members[0],
      team_members: members.map((user, position) => ({
        id: (701 + index) * 100 + position,
        user,
        auth_group: position === 0 ? 'SERVICE_LEAD' : 'SERVICE_AGENT',
      })),
    },
  ];
});

/** The teams that somebody belongs to, and the same by department, as a person's record has them. */
export function describeService(userId: number) {
  const teams = TEAMS.filter((team) => isMember(team, userId));
  return {
    join_service_teams: teams.map(({ id, name }) => ({ id, name })),
    service_departments: DEPARTMENTS.map((department) => ({
      department_display_name: department.display_name,
      service_teams: teams
        .filter((team) => team.service_department === department)
        .map(({ id, name }) => ({ id, team_name: name })),
    })).filter(({ service_teams: found }) => found.length > 0),
  };
}

function isMember({ team_members: members }: ServiceTeam, userId: number): boolean {
  return members.some(({ user }) => user === userId);
}

export function addServiceDeskRoutes(world: World): void {
  const { conversations, routes, users } = world;
  const teams = new Table(TEAMS);
  addResource(routes, 'case_mgmt/v0.1/service_department', new Table(DEPARTMENTS));
  addResource(routes, 'case_mgmt/v0.1/service_team', teams);
  routes.get('case_mgmt/v0.1/service_team/my_teams', ({ address, user }) =>
    answerList(
      TEAMS.filter((team) => isMember(team, user.id)),
      address,
    ),
  );
  routes.get('case_mgmt/v0.1/service_team/default_team', () => orNotFound(TEAMS[0]));
  routes.get('case_mgmt/v0.1/service_team/are_feeds_read', () =>
    Object.fromEntries(TEAMS.map(({ id }) => [id, true])),
  );
  routes.get('case_mgmt/v0.1/service_department/:id/members', ({ address, params }) => {
    const members = TEAMS.filter(
      (team) => team.service_department.id === Number(params.id),
    ).flatMap(({ team_members: found }) => found.map(({ user }) => user));
    return answerList(
      users.all().filter(({ id }) => members.includes(id)),
      address,
    );
  });

  // Who follows a help request takes part in its conversation.
  const findChannel = ({ params, user }: Call<User>) =>
    conversations.channelFor(user.id, conversations.findByTask(Number(params.id)).id);
  const setSubscribers = (channel: Channel, participants: readonly number[]) => {
    conversations.pushChannel(conversations.change(channel.id, { participants }));
    return { status: 200, subscribers: participants };
  };
  const readIds = ({ body }: Call<User>) =>
    Array.isArray(body.subscribers) ? body.subscribers.map(Number) : [];
  routes.get('task/v0.1/tasks/:id/subscribe', (call) => ({
    status: 200,
    subscribers: findChannel(call).participants,
  }));
  routes.post('task/v0.1/tasks/:id/subscribe', (call) => {
    const channel = findChannel(call);
    return setSubscribers(channel, [...new Set([...channel.participants, ...readIds(call)])]);
  });
  routes.post('task/v0.1/tasks/:id/unsubscribe', (call) => {
    const channel = findChannel(call);
    const leaving = readIds(call);
    removeTaskCards(world, Number(call.params.id), leaving);
    return setSubscribers(
      channel,
      channel.participants.filter((id) => !leaving.includes(id)),
    );
  });
  const scopes = new Map<string, unknown>();
  routes.get('task/v0.1/tasks/:id/subscription_scope', (call) => ({
    location: scopes.get(findChannel(call).id) ?? [],
  }));
  routes.post('task/v0.1/tasks/:id/subscription_scope', (call) => {
    scopes.set(findChannel(call).id, call.body.location);
    return { location: call.body.location };
  });
}
