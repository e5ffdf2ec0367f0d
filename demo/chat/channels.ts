import { Refusal, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import type { World } from '../world';
import type { Channel } from './conversations';
import { hasWords } from '../people/search';
import { isAdministrator } from '../reports/findInteractions';
import { recallConversation } from '../reports/recallConversation';
import type { User } from '../people/users';

export function addChannelRoutes(world: World): void {
  for (const kind of ['channels', 'direct_channels']) addChannelKind(world, kind);
  addAdminChannels(world);
  addChannelLists(world, 'direct', {
    list: 'chat/v0.1/direct_channels',
    unread: 'chat/v0.1/direct_channels/total_unread',
    search: 'chat/v0.1/direct_channels/search_messages',
  });
  addChannelLists(world, 'scoped', {
    list: 'task/v0.1/tasks/my_help_requests',
    unread: 'task/v0.1/tasks/my_help_requests_total_unread',
    search: 'chat/v0.1/scoped_channels/search_messages',
  });

  const { conversations, routes, users } = world;
  routes.post('chat/v0.1/direct_channels/with_users', ({ body, user }) => {
    const otherId = Array.isArray(body.users) ? Number(body.users[0]) : Number.NaN;
    if (!users.get(otherId)) throw new Refusal(400, 'Nobody here has this id.', 'users');
    const channel =
      conversations.findDirect(user.id, otherId) ??
      conversations.open({ type: 'direct', participants: [user.id, otherId] });
    return conversations.show(channel, user.id);
  });
  routes.post('task/v0.1/tasks/:id/mark_read_all', ({ params, user }) => {
    const { id } = conversations.findByTask(Number(params.id));
    conversations.markRead(conversations.channelFor(user.id, id), user.id);
    return {};
  });
}

function addChannelKind({ conversations, routes, sockets }: World, kind: string): void {
  const path = `chat/v0.1/${kind}/:id`;
  const find = ({ params, user }: Call<User>) => conversations.channelFor(user.id, params.id);
  routes.get(path, (call) => conversations.show(find(call), call.user.id));
  routes.get(`${path}/messages`, (call) => conversations.listMessages(find(call).id, call.address));
  routes.post(`${path}/mark_read`, (call) => {
    conversations.markRead(find(call), call.user.id);
    return {};
  });
  routes.post(`${path}/rte`, (call) => {
    const { id, participants } = find(call);
    const signal = { channel_id: id, type: 'typing', userId: call.user.id };
    const others = participants.filter((other) => other !== call.user.id);
    sockets.push('rte.Typing', signal, others);
    return {};
  });
}

/** Conversations as those see them who review the agent's work: all of them, and only to read. */
function addAdminChannels(world: World): void {
  const { conversations, routes } = world;
  const find = (call: Call<User>) => {
    if (!isAdministrator(call.user)) requireGroup(call, 'SERVICE_LEAD');
    recallConversation(world, call.params.id);
    return conversations.channelById(call.params.id);
  };
  routes.get('chat/v0.1/admin_channels/:id', (call) =>
    conversations.show(find(call), call.user.id),
  );
  routes.get('chat/v0.1/admin_channels/:id/messages', (call) =>
    conversations.listMessages(find(call).id, call.address),
  );
}

function addChannelLists(
  world: World,
  type: Channel['type'],
  paths: Readonly<Record<'list' | 'unread' | 'search', string>>,
): void {
  const { conversations, routes } = world;
  routes.get(paths.list, ({ address, user }) =>
    answerList(
      conversations
        .channelsOf(user.id, type)
        .map((channel) => conversations.show(channel, user.id)),
      address,
    ),
  );
  routes.get(paths.unread, ({ user }) => ({
    total_unread: conversations
      .channelsOf(user.id, type)
      .reduce((total, channel) => total + conversations.countUnread(channel, user.id), 0),
  }));
  routes.get(paths.search, ({ address, user }) =>
    conversations
      .channelsOf(user.id, type)
      .flatMap((channel) => searchChannel(world, channel, address, user.id)),
  );
}

/** Finds a conversation by its name, its people or what was said in it. */
function searchChannel(
  { conversations, users }: World,
  channel: Channel,
  address: URL,
  userId: number,
) {
  const messages = conversations.messagesIn(channel.id);
  const matches = messages.filter(({ text }) => hasWords(address, text));
  const people = channel.participants.flatMap((id) => users.get(id) ?? []);
  const names = people.filter(({ id }) => id !== userId).map(({ full_name: name }) => name);
  if (matches.length === 0 && !hasWords(address, channel.name, ...names)) return [];
  return [
    {
      pk: channel.id,
      display_value: channel.name,
      participants: people.map(({ id, nickname, last_name: lastName, title }) => ({
        id,
        nickname,
        last_name: lastName,
        title,
      })),
      last_message: messages.at(-1) ?? null,
      messages: matches
        .toReversed()
        .slice(0, 5)
        .map(({ id, text, user_id: writer }) => ({ pk: id, display_value: text, user_id: writer })),
      total_messages: matches.length,
    },
  ];
}
