/*
 * Answers what the service desk asks: departments, teams and their members, which feeds have been
 * read, and who follows a help request. The first half reads the fixed lists of teams and
 * departments, with `tasks` remembering read feeds per person. The second half treats followers as
 * the participants of the request's conversation, so subscribing changes the channel and pushes
 * it.
 */
import { DEFAULT_TEAM, DEPARTMENTS, findTeam, isMember, TEAMS } from '../desk/teams';
import { orNotFound, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { Table } from '../engine/records';
import { addResource } from '../engine/resource';
import type { World } from '../world';
import { removeTaskCards } from './cards';
import type { Channel } from './conversations';
import { hasWords } from './search';
import type { User } from './users';

export function addServiceDeskRoutes(world: World): void {
  addTeamRoutes(world);
  addFollowers(world);
}

function addTeamRoutes({ routes, tasks, users }: World): void {
  addResource(routes, 'case_mgmt/v0.1/service_department', new Table(DEPARTMENTS));
  addResource(routes, 'case_mgmt/v0.1/service_team', new Table(TEAMS));
  const findOwn = (userId: number) => TEAMS.filter((team) => isMember(team, userId));
  routes.get('case_mgmt/v0.1/service_team/my_teams', ({ address, user }) =>
    answerList(findOwn(user.id), address),
  );
  routes.get('case_mgmt/v0.1/service_team/default_team', () => DEFAULT_TEAM);
  // An object from team id to whether the caller has read its feed; somebody in no team gets an
  // empty one.
  routes.get('case_mgmt/v0.1/service_team/are_feeds_read', ({ user }) =>
    Object.fromEntries(findOwn(user.id).map(({ id }) => [id, tasks.isFeedRead(id, user.id)])),
  );
  routes.post('case_mgmt/v0.1/service_team/:id/set_feed_read', ({ params, user }) => {
    tasks.markFeedRead(orNotFound(findTeam(params.id)).id, user.id);
    return {};
  });
  // Somebody in two teams of the department appears twice in `members` but once in the answer,
  // because the users are filtered rather than the ids looked up. An unknown department gives an
  // empty list.
  routes.get('case_mgmt/v0.1/service_department/:id/members', ({ address, params }) => {
    const members = TEAMS.filter(
      (team) => team.service_department.id === Number(params.id),
    ).flatMap(({ team_members: found }) => found.map(({ user }) => user));
    return answerList(
      users.all().filter(({ id }) => members.includes(id)),
      address,
    );
  });

  // For those who hand a case on.
  const summarise = ({ id, name, team_members: members }: (typeof TEAMS)[number]) => ({
    id,
    name,
    team_name: name,
    member_counts: members.length,
  });
  // Teams are matched by identity, not by id: this works as long as a team holds the very object
  // that stands in DEPARTMENTS. With copies, `service_teams` would come out empty.
  routes.get('case_mgmt/v0.1/summary', ({ address }) =>
    answerList(
      DEPARTMENTS.map((department) => ({
        id: department.id,
        department_name: department.display_name,
        service_teams: TEAMS.filter((team) => team.service_department === department).map(
          summarise,
        ),
      })),
      address,
      { isFilterEncodedTwice: true },
    ),
  );
  routes.get('search/v0.1/typeahead/case_mgmt.ServiceTeam', ({ address }) =>
    TEAMS.filter(({ name }) => hasWords(address, name)).map((team) => ({
      pk: String(team.id),
      display_value: team.name,
      member_counts: team.team_members.length,
    })),
  );
}

/** Who follows a help request takes part in its conversation. */
function addFollowers(world: World): void {
  const { conversations, routes } = world;
  // Goes from the task to its conversation and then to the channel as the caller has it.
  const findChannel = ({ params, user }: Call<User>) =>
    conversations.channelFor(user.id, conversations.findByTask(Number(params.id)).id);
  const setSubscribers = (channel: Channel, participants: readonly number[]) => {
    // The push carries the result of the change, so it has to come after it.
    conversations.pushChannel(conversations.change(channel.id, { participants }));
    return { status: 200, subscribers: participants };
  };
  // Ids may arrive as text; turned into numbers they can be compared with the participants.
  // Anything but a list counts as nobody.
  const readIds = ({ body }: Call<User>) =>
    Array.isArray(body.subscribers) ? body.subscribers.map(Number) : [];
  routes.get('task/v0.1/tasks/:id/subscribe', (call) => ({
    status: 200,
    subscribers: findChannel(call).participants,
  }));
  routes.post('task/v0.1/tasks/:id/subscribe', (call) => {
    const channel = findChannel(call);
    // With participants [3, 5] and "5" and 8 sent, the Set gives [3, 5, 8].
    return setSubscribers(channel, [...new Set([...channel.participants, ...readIds(call)])]);
  });
  routes.post('task/v0.1/tasks/:id/unsubscribe', (call) => {
    const channel = findChannel(call);
    const leaving = readIds(call);
    // Those who leave lose the cards of this task as well as their place in the conversation.
    removeTaskCards(world, Number(call.params.id), leaving);
    return setSubscribers(
      channel,
      channel.participants.filter((id) => !leaving.includes(id)),
    );
  });
  // Lives in memory for as long as these routes do, keyed by channel and kept just as it was sent.
  // A channel without an entry answers an empty list.
  const scopes = new Map<string, unknown>();
  routes.get('task/v0.1/tasks/:id/subscription_scope', (call) => ({
    location: scopes.get(findChannel(call).id) ?? [],
  }));
  routes.post('task/v0.1/tasks/:id/subscription_scope', (call) => {
    scopes.set(findChannel(call).id, call.body.location);
    return { location: call.body.location };
  });
}
