/*
 * Registers the routes through which people read, write and search messages in their channels, and
 * comment on tasks, whose channels have the type 'scoped'. A handler typically looks up the
 * channel or message under the caller's id, lets conversations do the work, and returns a plain
 * object or a list as the answer. Messages and task comments share one path, which also wakes the
 * agent in channels of type 'tellwyn'. Clicks and typing are pushed over the sockets to the
 * participants from here. All state lives in the world that is passed in; the helpers only close
 * over it.
 */
import { Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import type { World } from '../world';
import type { Channel, Message } from './conversations';
import { hasWords } from './search';
import type { User } from './users';

export function addChatRoutes(world: World): void {
  const { agent, conversations, files, routes, sockets, users } = world;

  // Serves both the message route and task comments, so a change here reaches both. The answer is
  // an empty object: the new message itself is not sent back to the caller.
  const say = (user: User, channel: Channel, text: string, metadata: Fields | null) => {
    // The user's message goes in before the agent is asked, so that an answer can only come after
    // its question.
    conversations.say(channel.id, { user_id: user.id, text, metadata });
    // The void marks that nobody waits for the agent: the request is answered at once, however
    // long the agent takes. In channels of other types the agent is not called.
    if (channel.type === 'tellwyn') void agent.answer(channel, user, text, metadata);
    return {};
  };
  const sendFile = async (user: User, channel: Channel, file: File) => {
    // The file has to be stored first, because the message refers to it by the id that comes back.
    // That id is taken out of the rest here and returns below as attachment_eid.
    const { id, ...picture } = await files.store(file);
    // The size and type stand after the spread, so they win over fields of the same name from the
    // store. The type is whatever follows the last dot: 'plan.v2.pdf' gives 'pdf', while a name
    // without a dot, such as 'README', gives the whole name. The agent is not asked about
    // attachments, since this does not go through say.
    conversations.say(channel.id, {
      user_id: user.id,
      type: 'attachment',
      text: '',
      metadata: {
        ...picture,
        size: file.size,
        type: file.name.split('.').at(-1),
        attachment_eid: id,
      },
    });
    // A sent file is answered with the status 201 alone, whereas a text message gets an empty
    // object.
    return new Reply(201);
  };
  routes.post('chat/v0.1/messages', ({ body, files: { file }, user }) => {
    const channel = conversations.channelFor(user.id, body.channel_id);
    // A file takes precedence: text and metadata in the same request are not read then.
    if (file) return sendFile(user, channel, file);
    // Anything that is not a record, a missing field included, becomes null, so say gets either
    // fields or nothing.
    const metadata = isRecord(body.metadata) ? body.metadata : null;
    return say(user, channel, toText(body.text), metadata);
  });
  routes.get('chat/v0.1/messages/:id', ({ params, user }) =>
    conversations.findMessage(user.id, params.id),
  );
  // Marks the button of a message as clicked and tells the participants. A second click sets the
  // same flag again and changes nothing more in it.
  routes.post('chat/v0.1/messages/:id/click', ({ params, user }) => {
    const message = conversations.findMessage(user.id, params.id);
    // Each missing level is replaced by an empty object, so the spreads below work on a message
    // without user input, too. It then ends up with an api_action_button that holds nothing but
    // clicked.
    const input = isRecord(message.metadata?.user_input) ? message.metadata.user_input : {};
    const button = isRecord(input.api_action_button) ? input.api_action_button : {};
    // Both levels are copied with their other fields before clicked is set. Without the spreads,
    // the rest of the input and the button's own fields would be missing from the new value.
    const changed = conversations.changeMessage(message, {
      user_input: { ...input, api_action_button: { ...button, clicked: true } },
    });
    const channel = conversations.channelFor(user.id, message.channel);
    // The changed message goes to all participants, whoever clicked among them, unlike the typing
    // signal further down, which leaves its sender out.
    sockets.push('chat.Message', changed, channel.participants);
    return {};
  });

  const find = ({ params, user }: Call<User>) => conversations.channelFor(user.id, params.id);
  // Finds a channel by its id alone, without asking whose it is, which is why the groups are
  // checked first. The result of requireGroup is not used, so it can stop the call only by
  // throwing, and it has to stay ahead of the lookup.
  const findAsAdmin = (call: Call<User>) => {
    requireGroup(call, 'ADMIN', 'SERVICE_LEAD', 'FAQ_ADMIN');
    return conversations.channelById(call.params.id);
  };
  // Pages run from the newest message to the oldest. The conversation itself is kept oldest first,
  // as the search below relies on when it takes the last message from the end; toReversed makes a
  // copy and leaves that order alone.
  const listMessages = (channel: Channel, address: URL) =>
    answerList(conversations.messagesIn(channel.id).toReversed(), address, {
      pageSize: conversations.pageSize,
    });
  // Gives the three kinds of address the same handlers and varies only the way a channel is found.
  // The first two kinds get four routes each, the admin kind only the two that read. The "as
  // const" keeps each row a pair of name and function for the type checker.
  for (const [kind, findChannel] of [
    ['channels', find],
    ['direct_channels', find],
    ['admin_channels', findAsAdmin],
  ] as const) {
    // The channel is shown from the caller's side even under the admin address, because the id
    // passed on is the caller's.
    routes.get(`chat/v0.1/${kind}/:id`, (call) =>
      conversations.show(findChannel(call), call.user.id),
    );
    routes.get(`chat/v0.1/${kind}/:id/messages`, (call) =>
      listMessages(findChannel(call), call.address),
    );
    // Admins may look but leave no trace: for them, neither mark_read nor rte is registered. The
    // check compares the functions themselves, so wrapping findAsAdmin in the table above would
    // let those two routes through.
    if (findChannel === findAsAdmin) continue;
    routes.post(`chat/v0.1/${kind}/:id/mark_read`, (call) => {
      // Using find directly is the same as findChannel here, since the admin row has already been
      // skipped.
      conversations.markRead(find(call), call.user.id);
      return {};
    });
    // Passes on that somebody is typing. Nothing is written into the conversation; the signal only
    // goes over the sockets.
    routes.post(`chat/v0.1/${kind}/:id/rte`, (call) => {
      const channel = find(call);
      // The sender is left out, so nobody is told about their own typing. With participants 4 and
      // 7 and a call from 4, only 7 hears of it.
      const others = channel.participants.filter((id) => id !== call.user.id);
      sockets.push(
        'rte.Typing',
        { channel_id: channel.id, type: 'typing', userId: call.user.id },
        others,
      );
      return {};
    });
  }

  // Opens a direct conversation with one other person, or returns the one that exists.
  routes.post('chat/v0.1/direct_channels/with_users', ({ body, user }) => {
    // Only the first id in the list counts. Number accepts 12 and '12' alike, and a missing or
    // empty list ends as NaN, which is no user's id and so leads to the refusal below.
    const otherId = Array.isArray(body.users) ? Number(body.users[0]) : Number.NaN;
    if (!users.get(otherId)) throw new Refusal(400, 'Nobody here has this id.', 'users');
    // Looking first keeps one conversation per pair: asking twice gives the same channel. The ??
    // matters for the order, too, as open is called only when nothing was found.
    const channel =
      conversations.findDirect(user.id, otherId) ??
      conversations.open({ type: 'direct', participants: [user.id, otherId] });
    return conversations.show(channel, user.id);
  });

  // Serves direct conversations and help requests alike. The channels are converted by show before
  // answerList cuts them into a page, and no page size is given here, unlike for messages.
  const listChannels = ({ address, user }: Call<User>, type: Channel['type']) =>
    answerList(
      conversations
        .channelsOf(user.id, type)
        .map((channel) => conversations.show(channel, user.id)),
      address,
    );
  // Adds up unread messages, not channels with something unread: three channels with 2, 0 and 3
  // give 5. The starting value 0 is also the answer for somebody without channels, where reduce
  // would otherwise throw.
  const countUnread = ({ user }: Call<User>, type: Channel['type']) => ({
    total_unread: conversations
      .channelsOf(user.id, type)
      .reduce((total, channel) => total + conversations.countUnread(channel, user.id), 0),
  });
  routes.get('chat/v0.1/direct_channels', (call) => listChannels(call, 'direct'));
  // This address also has the form of direct_channels/:id, registered in the loop above. It relies
  // on the router preferring the fixed word, or total_unread would be looked up as a channel id.
  routes.get('chat/v0.1/direct_channels/total_unread', (call) => countUnread(call, 'direct'));
  // Help requests are the channels of type 'scoped'. They are listed under the task address but
  // built exactly like direct conversations.
  routes.get('task/v0.1/tasks/my_help_requests', (call) => listChannels(call, 'scoped'));
  routes.get('task/v0.1/tasks/my_help_requests_total_unread', (call) =>
    countUnread(call, 'scoped'),
  );

  // Goes through the caller's channels of one type and keeps those that match. The words to look
  // for are still in the address, from which hasWords reads them. The flag isFound serves only the
  // filter and is taken off before the answer, which is a plain array without pages.
  const searchMessages = ({ address, user }: Call<User>, type: Channel['type']) =>
    conversations
      .channelsOf(user.id, type)
      .map((channel) => toSearchResult(world, channel, address, user.id))
      .filter(({ isFound }) => isFound)
      .map(({ isFound: _isFound, ...result }) => result);
  routes.get('chat/v0.1/direct_channels/search_messages', (call) => searchMessages(call, 'direct'));
  routes.get('chat/v0.1/scoped_channels/search_messages', (call) => searchMessages(call, 'scoped'));

  // Comments on a task are ordinary messages in its channel, so they can be read through the
  // message routes as well.
  routes.post('task/v0.1/tasks/:id/comment', ({ body, params, user }) => {
    // The task only leads to a channel id. The channel is then fetched again through channelFor,
    // because findByTask is not told who is asking.
    const { id } = conversations.findByTask(Number(params.id));
    return say(user, conversations.channelFor(user.id, id), toText(body.text), null);
  });
  // The "all" means all messages of this one task; other help requests keep their unread counts.
  routes.post('task/v0.1/tasks/:id/mark_read_all', ({ params, user }) => {
    const { id } = conversations.findByTask(Number(params.id));
    conversations.markRead(conversations.channelFor(user.id, id), user.id);
    return {};
  });
}

/**
 * Builds the search result for one channel, found or not; the caller does the sorting out. A
 * channel is found through a message, its own name or the name of another participant, so a found
 * one can have no matching messages and a total of 0.
 */
function toSearchResult(
  { conversations, users }: World,
  channel: Channel,
  address: URL,
  userId: number,
) {
  const messages = conversations.messagesIn(channel.id);
  const matches = messages.filter(({ text }) => hasWords(address, text));
  // Ids without a user vanish here: the empty array adds nothing to the result of flatMap, so the
  // code below needs no check for missing people.
  const people = channel.participants.flatMap((id) => users.get(id) ?? []);
  // The searcher's own name is left out. They take part in their own channels, so searching for it
  // would otherwise find every one of them.
  const names = people.filter(({ id }) => id !== userId).map(({ full_name: name }) => name);
  // At most the five newest matches are sent, while total_messages counts them all: with 8
  // matches, 5 are listed and the total says 8. The last_message is the latest of the whole
  // channel, matching or not, and null when the channel is empty.
  return {
    isFound: matches.length > 0 || hasWords(address, channel.name, ...names),
    pk: channel.id,
    display_value: channel.name,
    participants: people.map(({ id, nickname, last_name: lastName, title }) => ({
      id,
      nickname,
      last_name: lastName,
      title,
    })),
    last_message: messages.at(-1) ?? null,
    messages: matches.toReversed().slice(0, 5).map(summarize),
    total_messages: matches.length,
  };
}

function summarize({ id, text, user_id: userId }: Message) {
  return { pk: id, display_value: text, user_id: userId };
}
