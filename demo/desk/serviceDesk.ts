/*
 * Registers the routes for looking up service teams and for following a task. The team routes
 * mostly read from the desk and hand their rows to answerList, which gets the caller's address as
 * well. The follower routes keep no list of their own: the subscribers of a task are the
 * participants of its conversation, so each of them finds that channel first and changes are
 * pushed from there.
 */
import { showTeamInList } from './Desk';
import type { ServiceTeam } from './teams';
import { orNotFound, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import type { World } from '../world';
import { removeTaskCards } from '../feed/cards';
import type { Channel } from '../chat/conversations';
import { hasWords } from '../people/search';
import type { User } from '../people/users';

export function addServiceDeskRoutes(world: World): void {
  addTeamRoutes(world);
  addFollowers(world);
}

function addTeamRoutes({ desk, routes, tasks, users }: World): void {
  routes.get('case_mgmt/v0.1/service_team', ({ address }) =>
    // The list of a department's teams encodes its search twice.
    answerList(desk.allTeams().map(showTeamInList), address, { isFilterEncodedTwice: true }),
  );
  routes.get('case_mgmt/v0.1/service_team/:id', ({ params }) =>
    orNotFound(desk.findTeam(params.id)),
  );
  // This path and default_team also have the shape of service_team/:id, so they count on the
  // router telling a fixed word from a parameter.
  routes.get('case_mgmt/v0.1/service_team/my_teams', ({ address, user }) =>
    answerList(desk.findTeamsOf(user.id), address),
  );
  routes.get('case_mgmt/v0.1/service_team/default_team', () => desk.findTeam(desk.defaultTeamId));
  // Gives an object with one entry for each of the caller's teams, from team id to whether this
  // person has read its feed.
  routes.get('case_mgmt/v0.1/service_team/are_feeds_read', ({ user }) =>
    Object.fromEntries(
      desk.findTeamsOf(user.id).map(({ id }) => [id, tasks.isFeedRead(id, user.id)]),
    ),
  );
  routes.post('case_mgmt/v0.1/service_team/:id/set_feed_read', ({ params, user }) => {
    // The team is looked up before anything is marked, and its own numeric id is used instead of
    // the text from the path.
    tasks.markFeedRead(orNotFound(desk.findTeam(params.id)).id, user.id);
    return {};
  });
  routes.get('case_mgmt/v0.1/service_department/:id/members', ({ address, params }) => {
    // Somebody in two teams of the department still appears once, because the users are filtered
    // by id instead of being collected from the teams. An unknown department gives an empty list.
    const members = desk
      .allTeams()
      .filter((team) => team.service_department.id === Number(params.id))
      .flatMap(({ team_members: found }) => found.map(({ user }) => user));
    return answerList(
      users.all().filter(({ id }) => members.includes(id)),
      address,
    );
  });

  // For those who hand a case on.
  const summarise = ({ id, name, team_members: members }: ServiceTeam) => ({
    id,
    name,
    team_name: name,
    member_counts: members.length,
  });
  // Teams are matched by the department object itself, so desk.departments has to hold the very
  // objects the teams point to; an equal copy would match nothing. Departments without teams drop
  // out.
  routes.get('case_mgmt/v0.1/summary', ({ address }) =>
    answerList(
      desk.departments
        .all()
        .map((department) => ({
          id: department.id,
          department_name: department.display_name,
          service_teams: desk
            .allTeams()
            .filter((team) => team.service_department === department)
            .map(summarise),
        }))
        .filter(({ service_teams: teams }) => teams.length > 0),
      address,
      { isFilterEncodedTwice: true },
    ),
  );
  routes.get('search/v0.1/typeahead/case_mgmt.ServiceTeam', ({ address }) =>
    desk
      .allTeams()
      .filter(({ name }) => hasWords(address, name))
      .map((team) => ({
        pk: String(team.id),
        display_value: team.name,
        member_counts: team.team_members.length,
      })),
  );
}

/** Who follows a help request takes part in its conversation. */
function addFollowers(world: World): void {
  const { conversations, routes } = world;
  const findChannel = ({ params, user }: Call<User>) =>
    conversations.channelFor(user.id, conversations.findByTask(Number(params.id)).id);
  const setSubscribers = (channel: Channel, participants: readonly number[]) => {
    conversations.pushChannel(conversations.change(channel.id, { participants }));
    return { status: 200, subscribers: participants };
  };
  // Ids may come as numbers or as text. Anything but an array counts as nobody.
  const readIds = ({ body }: Call<User>) =>
    Array.isArray(body.subscribers) ? body.subscribers.map(Number) : [];
  routes.get('task/v0.1/tasks/:id/subscribe', (call) => ({
    status: 200,
    subscribers: findChannel(call).participants,
  }));
  routes.post('task/v0.1/tasks/:id/subscribe', (call) => {
    const channel = findChannel(call);
    // The Set keeps those already there and drops doubles: 105 and 144, joined by 144 and 110,
    // give 105, 144, 110.
    return setSubscribers(channel, [...new Set([...channel.participants, ...readIds(call)])]);
  });
  routes.post('task/v0.1/tasks/:id/unsubscribe', (call) => {
    const channel = findChannel(call);
    const leaving = readIds(call);
    // The channel has been found by now, so if that lookup throws, nobody loses a card.
    removeTaskCards(world, Number(call.params.id), leaving);
    return setSubscribers(
      channel,
      channel.participants.filter((id) => !leaving.includes(id)),
    );
  });
  // Held in memory by conversation id for as long as these routes live, not on the task or the
  // channel. Until a location is set, readers get an empty list.
  const scopes = new Map<string, unknown>();
  routes.get('task/v0.1/tasks/:id/subscription_scope', (call) => ({
    location: scopes.get(findChannel(call).id) ?? [],
  }));
  routes.post('task/v0.1/tasks/:id/subscription_scope', (call) => {
    scopes.set(findChannel(call).id, call.body.location);
    return { location: call.body.location };
  });
}
