/*
 * Registers the routes through which a user sends, reads and clicks messages. Both posting routes
 * first look up the channel on the user's behalf, so nothing is stored where they may not take
 * part. Conversations then stores the message and pushes it to the participants.
 */
import { Reply } from '../engine/call';
import { isRecord, toText, type Fields } from '../engine/records';
import type { World } from '../world';
import type { Channel } from './conversations';
import type { User } from '../people/users';

/** Messages: by the socket when they are text, as a form when they are files. */
export function addChatRoutes({ agent, conversations, files, routes, sockets }: World): void {
  const say = (user: User, channel: Channel, text: string, metadata: Fields | null = null) => {
    conversations.say(channel.id, { user_id: user.id, text, metadata });
    // Not awaited, so the request returns without waiting for the agent.
    if (channel.type === 'tellwyn') void agent.answer(channel, user, text, metadata);
    return {};
  };
  const sendFile = async (user: User, channel: Channel, file: File) => {
    const { id, ...picture } = await files.store(file);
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
    return new Reply(201);
  };
  routes.post('chat/v0.1/messages', ({ body, files: { file }, user }) => {
    const channel = conversations.channelFor(user.id, body.channel_id);
    if (file) return sendFile(user, channel, file);
    return say(user, channel, toText(body.text), isRecord(body.metadata) ? body.metadata : null);
  });
  routes.post('task/v0.1/tasks/:id/comment', ({ body, params, user }) => {
    // An id that is no number becomes NaN, which equals no task id, so it ends as not found.
    const { id } = conversations.findByTask(Number(params.id));
    return say(user, conversations.channelFor(user.id, id), toText(body.text));
  });

  routes.get('chat/v0.1/messages/:id', ({ params, user }) =>
    conversations.findMessage(user.id, params.id),
  );
  routes.post('chat/v0.1/messages/:id/click', ({ params, user }) => {
    const message = conversations.findMessage(user.id, params.id);
    const input = isRecord(message.metadata?.user_input) ? message.metadata.user_input : {};
    const button = isRecord(input.api_action_button) ? input.api_action_button : {};
    // changeMessage merges only the top level of the metadata. The two nested objects are
    // therefore spread here, or the button's other fields would be lost.
    const changed = conversations.changeMessage(message, {
      user_input: { ...input, api_action_button: { ...button, clicked: true } },
    });
    const channel = conversations.channelFor(user.id, message.channel);
    // changeMessage pushes nothing by itself, so without this line open clients would keep showing
    // the button as not clicked.
    sockets.push('chat.Message', changed, channel.participants);
    return {};
  });
}
