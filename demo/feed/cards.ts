/*
 * Serves the home feed: lists somebody's cards and lets them dismiss, snooze, follow or cancel
 * one, along with the to-do and request routes that touch cards. The routes with a card id go
 * through `find`, which gives out only the caller's own cards, and those that change one go on to
 * `change`, which stores it and pushes it to the recipient. Cards are never taken out of the table
 * here: a deleted one keeps its row with the state DELETED. Unread counts come in from the
 * conversations through a callback, without a request.
 */
import { orNotFound, Reply } from '../engine/call';
import { answerList } from '../engine/list';
import { toText, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import type { World } from '../world';
import type { User } from '../people/users';

/** One entry of somebody's home feed. */
export type Card = {
  readonly id: number;
  readonly eid: string;
  /** Whose feed it is in. */
  readonly recipient: number;
  readonly type: string;
  readonly behavior_type?: string;
  readonly state: string;
  readonly operation_state: string;
  /**
   * Ids of different types may coincide, so lookups compare `type` as well.
   */
  readonly object_id: number;
  readonly channel_id: string | null;
  /**
   * The smaller number comes first in the feed.
   */
  readonly priority: number;
  readonly header: { readonly text: string };
  readonly content: readonly { readonly text: string }[];
  readonly card_meta: Fields;
  readonly frontend_blob: Fields;
  readonly backend_blob?: Fields;
  readonly cta_button?: readonly Fields[];
  readonly unread_message_count: number;
  readonly assigned_user?: number | null;
  readonly business_obj_owner?: number | null;
  readonly owner?: number | null;
  readonly is_subscriber?: boolean;
  readonly asset_model?: string;
  readonly asset_id?: number;
  readonly as_eta?: boolean;
  readonly eta?: string;
  readonly due_date?: string | null;
  readonly name?: string;
  readonly sys_date_created: string;
  readonly sys_date_updated: string;
};

/**
 * The list leaves out both, but `find` still gives a snoozed card, so it can be changed by its id.
 */
const HIDDEN_STATES = new Set(['DELETED', 'SNOOZED']);

export function addCardRoutes(world: World): void {
  const { cards, clock, conversations, onboarding, routes, sockets, tasks, users } = world;
  const find = (user: User, id: unknown) => {
    const card = cards.get(toText(id));
    // A missing card, a deleted one and somebody else's all get the same answer.
    return orNotFound(card?.recipient === user.id && card.state !== 'DELETED' ? card : undefined);
  };
  /** Changes a card and shows it in the person's other windows too. */
  const change = (card: Card, fields: Partial<Card>) => {
    // `fields` comes last, so a caller may hand in its own `sys_date_updated` and keep the card's
    // place in the feed.
    const changed = cards.put({ ...card, sys_date_updated: clock.now(), ...fields });
    sockets.push('cardfeed.QvrCard', changed, [card.recipient]);
    return changed;
  };

  // A card tells how much is unread in its conversation.
  conversations.onCounted = (channel, userId) => {
    const card = cards
      .all()
      .find(({ channel_id: id, recipient }) => id === channel.id && recipient === userId);
    const unread = conversations.countUnread(channel, userId);
    if (!card || card.unread_message_count === unread) return;
    // Stored without `change`, so the date stays and a new message doesn't move the card within
    // its priority.
    const changed = cards.put({ ...card, unread_message_count: unread });
    sockets.push('cardfeed.QvrCard', changed, [userId]);
  };

  routes.get('cards/v0.1/card', ({ address, user }) => {
    const feed = cards
      .all()
      .filter(({ recipient, state }) => recipient === user.id && !HIDDEN_STATES.has(state));
    return answerList(feed.toSorted(compareImportance), address);
  });
  routes.get('cards/v0.1/card/:id', ({ params, user }) => find(user, params.id));
  routes.delete('cards/v0.1/card/:id', ({ params, user }) => {
    change(find(user, params.id), { state: 'DELETED' });
    return new Reply(204);
  });
  // Each action writes fixed fields: a POST to `snooze` sets the state to SNOOZED and answers with
  // the changed card.
  const addAction = (action: string, fields: Partial<Card>) =>
    routes.post(`cards/v0.1/card/:id/${action}`, ({ params, user }) =>
      change(find(user, params.id), fields),
    );
  // Nobody goes on working for somebody who has taken their request back.
  routes.post('cards/v0.1/card/:id/cancel', ({ params, user }) => {
    const { object_id: id, type } = find(user, params.id);
    if (type === 'TASK') tasks.change(id, { status: 'cancelled_by_user' }, user.id);
    // Looked up again because `change` writes back the whole card: a copy read before the task
    // changed could undo what that change did to the card.
    return change(find(user, params.id), { state: 'DELETED' });
  });
  addAction('dismiss', { state: 'DELETED' });
  addAction('follow', { operation_state: 'FOLLOWED', is_subscriber: true });
  addAction('nudge', { operation_state: 'NUDGED' });
  addAction('snooze', { state: 'SNOOZED' });
  // A card is dismissed right after it was confirmed or answered, so these change nothing yet.
  routes.post('cards/v0.1/card/:id/confirm', ({ params, user }) => find(user, params.id));
  routes.post('cards/v0.1/card/:id/submit_feedback', ({ body, params, user }) => {
    // The result isn't needed; the call stops an answer to a card that isn't the caller's.
    find(user, params.id);
    world.surveys.answer(toText(body.survey_identifier), user.id, toText(body.choice));
    return {};
  });

  // Finds hidden cards too, as it doesn't look at the state. The id comes from the address as
  // text, so "7" is compared as 7, and text that is no number matches nothing.
  const findByObject = (user: User, type: string, objectId: unknown) =>
    cards
      .all()
      .find(
        (card) =>
          card.recipient === user.id && card.type === type && card.object_id === Number(objectId),
      );
  routes.post('todo/v0.1/progress/:id/change_state', ({ body, params, user }) => {
    const state = toText(body.state);
    const { object_id: id } = orNotFound(findByObject(user, 'TODO', params.id));
    onboarding.changeState(id, state);
    // Whoever has handed it on sees that it is done.
    for (const card of cards.all()) {
      const isShown = !HIDDEN_STATES.has(card.state);
      if (card.type !== 'TODO' || card.object_id !== id || !isShown) continue;
      // It stays where it is, so that no other card comes under the pointer.
      const { content, sys_date_updated } = card;
      const isDone = state === 'COMPLETE';
      change(card, { state, content: isDone ? [{ text: 'Done.' }] : content, sys_date_updated });
    }
    return { state };
  });
  routes.post('todo/v0.1/progress/:id/assign_to_delegate', ({ body, params, user }) => {
    const assigned = orNotFound(users.get(toText(body.assigned_user)));
    const card = orNotFound(findByObject(user, 'TODO', params.id));
    const handedOn = change(card, { assigned_user: assigned.id });
    // Handing it on twice to the same person, or to oneself, makes no second card.
    if (!findByObject(assigned, 'TODO', params.id)) {
      const own = { id: nextId(cards), eid: clock.newId(), recipient: assigned.id };
      // `own` comes after `handedOn` and replaces the ids and the recipient; otherwise the copy
      // would overwrite the first card. The empty second argument is enough, as the first is
      // already the whole new card.
      change({ ...handedOn, ...own, channel_id: null, unread_message_count: 0 }, {});
    }
    return {};
  });
  routes.post('task/v0.1/tasks/:id/cancel_request', ({ params, user }) => {
    tasks.change(Number(params.id), { status: 'cancelled_by_user' }, user.id);
    // Not every request has a card.
    const card = findByObject(user, 'TASK', params.id);
    if (card) change(card, { state: 'DELETED' });
    return {};
  });
}

/** Who no longer follows a task has no card of it. */
export function removeTaskCards(
  { cards, sockets }: World,
  taskId: number,
  userIds: readonly number[],
): void {
  for (const card of cards.all()) {
    if (card.type !== 'TASK' || card.object_id !== taskId) continue;
    // Cards deleted earlier are skipped, so nobody is sent the same removal twice.
    if (!userIds.includes(card.recipient) || card.state === 'DELETED') continue;
    sockets.push('cardfeed.QvrCard', cards.put({ ...card, state: 'DELETED' }), [card.recipient]);
  }
}

/** The order of a feed for which nobody chose one: what matters most, then what changed last. */
function compareImportance(left: Card, right: Card): number {
  // Equal priorities give 0, which hands over to the dates: priority 5 comes before 10, and of two
  // with 10 the later change comes first. Comparing dates as text works only while all are written
  // in one format.
  return (
    left.priority - right.priority || right.sys_date_updated.localeCompare(left.sys_date_updated)
  );
}
