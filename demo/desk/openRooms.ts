/*
 * Opens conversations for tasks and orders that have none yet, and writes the new ids back to the
 * tasks and cards. openRooms goes through the tasks first and the cart cards after them; both ways
 * end in openRoom, which creates the conversation and records its first messages.
 */
import type { Table } from '../engine/records';
import type { Card } from '../feed/cards';
import type { Conversations } from '../chat/conversations';
import { REASONS } from './approvals';
import { getRefNum, type Task, type Tasks } from './tasks';
import { people } from '../people/people';

/** Looks after what people have ordered. */
const BUYER = 144;

interface House {
  readonly cards: Table<Card>;
  readonly conversations: Conversations;
  readonly tasks: Tasks;
}

interface Room {
  readonly name: string;
  readonly participants: readonly number[];
  readonly taskId?: number;
  readonly since?: string;
  /** What the first of them has written. */
  readonly text?: string;
  /** Among the help requests of those who take part. */
  readonly isListed?: boolean;
}

/** Lets the approvals, and all that people's feeds speak of, have a conversation from the start. */
export function openRooms({ cards, conversations, tasks }: House): void {
  const open = cards.all().filter(({ channel_id: channel }) => channel === null);
  const about = (task: Task) =>
    open.filter(({ object_id: id, type }) => id === task.id && /^(TASK|APPROVAL)$/.test(type));
  for (const task of tasks.all()) {
    const { author, created, id, owner, title } = task;
    const isApproval = getRefNum(task).startsWith('APP');
    const ownCards = about(task);
    // An approval gets a room even if no card mentions it; other tasks need a card. Whatever has a
    // channel is left alone, so a second run opens no second room for it.
    if (task.channel || (!isApproval && ownCards.length === 0)) continue;
    // The owner comes first, then anybody but the author who holds a card about the task, and the
    // service agent if there is nobody.
    const other = owner ?? ownCards.find(({ recipient }) => recipient !== author)?.recipient;
    const channel = openRoom(conversations, {
      name: `${getRefNum(task)}: ${title}`,
      participants: [author, other ?? people.serviceAgent.id],
      taskId: id,
      since: created,
      text: isApproval ? REASONS[title] : undefined,
      isListed: !isApproval,
    });
    // The task and its cards get the same id, so both lead to one conversation.
    tasks.record({ ...task, channel });
    for (const card of ownCards) cards.change(card.id, { channel_id: channel });
  }
  for (const card of open.filter(({ type }) => type === 'CART')) {
    cards.change(card.id, { channel_id: openOrderRoom(conversations, card) });
  }
}

/** Where somebody can ask about an order. */
export function openOrderRoom(conversations: Conversations, card: Card): string {
  return openRoom(conversations, {
    name: card.header.text,
    participants: [card.recipient, BUYER],
    since: card.sys_date_created,
  });
}

/** Gives the new conversation's id. */
export function openRoom(conversations: Conversations, room: Room): string {
  const { isListed = false, name, participants, since, taskId, text } = room;
  const { id } = conversations.open(
    {
      type: 'scoped',
      name,
      participants,
      app_model_context: taskId ? 'task.Task' : null,
      app_model_details: { task_id: taskId },
      show_to_user: isListed,
    },
    since,
  );
  // Without a since, the date is left out of the message altogether.
  conversations.record(id, {
    type: 'system',
    user_id: null,
    text: 'Here is the place for questions about it.',
    ...(since && { sys_date_created: since }),
  });
  // Whoever stands first in participants is the speaker, so callers that pass a text have to put
  // its author there.
  if (text) {
    conversations.record(id, {
      user_id: participants[0] ?? null,
      text,
      ...(since && { sys_date_created: since }),
    });
  }
  // Comes after the messages, so the 0 is set with them already recorded.
  for (const userId of participants) conversations.leaveUnread(id, userId, 0);
  return id;
}
