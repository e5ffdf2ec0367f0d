/*
 * Makes absent colleagues seem alive to whoever is connected. startLife hooks into conversations,
 * so that a message may get a typed reply, and starts two endless loops: one picks a happening for
 * each connected user every 90 seconds, the other moves new orders on every minute. What was said,
 * shown or opened already is read back from the world's own messages, cards and tasks. Only the
 * channels with a pending answer and the orders known at the start are remembered here.
 */
import { setInterval as every, setTimeout as wait } from 'node:timers/promises';
import { createCard } from './feed/createCard';
import type { Channel, Message } from './chat/conversations';
import { openRoom } from './desk/openRooms';
import { getRefNum } from './desk/tasks';
import type { World } from './world';

/** These fit whatever was said, and whoever answers. */
const ANSWERS_TO_QUESTIONS = [
  'Good question. Let me think.',
  'Let me look, one moment.',
  'Can I tell you after lunch?',
  'I am not sure. I will find out.',
  'I will ask around.',
] as const;

const ANSWERS = [
  'Noted, thank you!',
  'Thanks for telling me.',
  'I see.',
  'That makes sense.',
  'Understood. I will come back to you.',
] as const;

/** In this order. */
const HELP_DESK_ANSWERS = [
  'Thank you for writing. I am looking at it now.',
  'Still on it. It takes a little longer than I thought.',
  'That should be better now. Is it?',
] as const;

/** Who has something to say, and what. */
const OPENINGS = [
  [119, 'Do you have five minutes for a chair?'],
  [118, 'There is cake on the studio floor.'],
  [122, 'The oak has arrived. It smells wonderful.'],
  [135, 'Did you see the pictures from Kyoto?'],
  [143, 'Whose red bicycle is that?'],
  [117, 'The lacquer is dry. It took three days, not two.'],
  [137, 'The photographer asks whether the green chair may come, too.'],
  [125, 'Nobody has sent a Fen chair back this month. Nobody!'],
] as const;

const NEWS = [
  ['There is a bicycle in the way', 'Parking Lot Issue', 'A red one, in front of the workshop.'],
  ['The printer is back', 'Printer Issue or Outage', 'It apologises.'],
  ['Yoga moves to six', 'Gym Announcement', 'Same mat, same place.'],
  ['Soup of the day: parsnip', 'Food or Cafeteria', 'Until it is gone.'],
  ['The Fen chair has a name tag', 'Sales Wins', 'Kyoto ordered forty of them. It blushes.'],
  ['Found: one glove, left, blue', 'Building or Facility', 'It waits at the ground floor desk.'],
  ['The roof garden has tomatoes', 'Food or Cafeteria', 'Take two. Leave three.'],
  ['Window cleaners on Thursday', 'Repair or Maintenance', 'Wave, they like that.'],
] as const;

const NEW_CASES = [
  ['Something beeps below the stairs', 128, 'Every nine minutes. We have counted.'],
  ['The door display is a day late', 139, 'The one beside the workshop. Its time is right.'],
  ['Two phones ring when one is called', 134, 'Mine, and that of whoever had my desk before.'],
  [
    'The coffee machine asks for an update',
    121,
    'It offers "Now" and "Later". Later does nothing.',
  ],
] as const;

const MINUTE = 60_000;

/** Colleagues who answer and now and then write first, and cards that come and change by themselves. */
export function startLife(world: World): void {
  const { agent, conversations } = world;
  // Set before the hook and the loops start, though neither reads it in this module.
  agent.pace = 1100;
  // Several messages in a row get one answer.
  const answering = new Set<string>();
  conversations.onSaid = (channel, message) => {
    if (answering.has(channel.id)) return;
    // The channel is marked before answer begins and freed once it settles, also when it returns
    // early or fails. Without finally, one failure would silence the channel for good. Messages
    // that arrive in between get no answer of their own, and the reply, chosen before the waiting,
    // takes no notice of them.
    answering.add(channel.id);
    void answer(world, channel, message).finally(() => answering.delete(channel.id));
  };
  // Neither loop ends by itself, so nothing waits for them; awaiting the first would keep the
  // second from starting.
  void keepThingsHappening(world);
  void keepOrdersMoving(world);
}

async function answer(world: World, channel: Channel, { text, user_id: writer }: Message) {
  const { clock, conversations, sockets, users } = world;
  // The first participant who isn't the writer. In a channel of several, the order of the list
  // decides who answers.
  const other = channel.participants.find((id) => id !== writer);
  // Nobody speaks for a person who is here, and nobody but a person starts a conversation.
  if (channel.type === 'tellwyn' || writer === null || other === undefined) return;
  // The writer has to be connected and the other one must not be. This also ends chains: a reply
  // written for an absent colleague can't call forth another reply, since its writer isn't
  // connected.
  if (!sockets.isConnected(writer) || sockets.isConnected(other)) return;
  // Of a request only the help desk speaks: not who has asked, and not who decides.
  const isForHelpDesk = channel.type === 'scoped';
  // If the participant found above is no service agent, the request stays without an answer; no
  // other participant is tried.
  if (isForHelpDesk && !users.get(other)?.groups.includes('SERVICE_AGENT')) return;
  const answers = text.includes('?') ? ANSWERS_TO_QUESTIONS : ANSWERS;
  const fresh = leaveOutSaid(
    conversations.messagesIn(channel.id),
    isForHelpDesk ? HELP_DESK_ANSWERS : answers,
  );
  // The help desk takes the first text not yet said, which keeps its three in order: after "Thank
  // you for writing" comes "Still on it". Others pick at random from what is left. Once all is
  // said, the list is empty, the lookup gives undefined, and the colleague stays silent.
  const reply = isForHelpDesk ? fresh[0] : fresh[clock.pick(fresh.length)];
  if (reply === undefined) return;
  await wait(1200 + clock.pick(2500));
  // Five signals, half a second apart, make two and a half seconds of typing. With the wait
  // before, a reply takes at least 3.7 seconds.
  for (let signals = 0; signals < 5; signals += 1) {
    const signal = { channel_id: channel.id, type: 'typing', userId: other };
    // Goes to the writer alone; other participants of the channel see no typing.
    sockets.push('rte.Typing', signal, [writer]);
    await wait(500);
  }
  conversations.say(channel.id, { user_id: other, text: reply });
}

/** Nobody says the same thing twice. */
function leaveOutSaid(messages: readonly Message[], texts: readonly string[]): readonly string[] {
  return texts.filter((text) => !messages.some((message) => message.text === text));
}

async function keepThingsHappening(world: World) {
  const { clock, users, sockets } = world;
  for await (const _ of every(1.5 * MINUTE)) {
    for (const { id } of users.all().filter((user) => sockets.isConnected(user.id))) {
      // Chosen anew for each person, so two people may get different things in the same round. All
      // four take the world and a user id, and return quietly when they have nothing to offer, so
      // a round can pass without anything happening.
      const happening = clock.choose([writeFirst, addNews, changeCard, openCase]);
      happening(world, id);
    }
  }
}

/** Purchasing is quicker here than anywhere else. What was on its way before the company opened stays there. */
async function keepOrdersMoving({ orders, sockets, users }: World) {
  // Reads the carts anew at each call, so that orders submitted since the last round are seen.
  const listWaiting = () => orders.carts.all().filter(({ status }) => status === 'SUBMITTED');
  // Taken once, before the first round. Orders already submitted by then are skipped for as long
  // as the loop runs.
  const known = new Set(listWaiting().map(({ id }) => id));
  for await (const _ of every(MINUTE)) {
    for (const { id } of users.all().filter((user) => sockets.isConnected(user.id))) {
      // At most one order for each person and round. Of three new ones, the third moves in the
      // third round at the earliest.
      const order = listWaiting().find((one) => one.requested_for === id && !known.has(one.id));
      if (order) orders.moveOn(order.id);
    }
  }
}

/** A colleague who isn't here has something to say that is new. */
function writeFirst({ clock, conversations, sockets }: World, userId: number) {
  // flatMap filters and maps in one go: an empty list drops the opening, a list of one keeps it.
  // An opening is dropped if there is no direct channel, if the user would be writing to
  // themselves, if the colleague is connected, or if the text already stands in the channel.
  const openings = OPENINGS.flatMap(([other, text]) => {
    const channel = conversations.findDirect(userId, other);
    if (!channel || userId === other || sockets.isConnected(other)) return [];
    const isSaid = conversations.messagesIn(channel.id).some((message) => message.text === text);
    return isSaid ? [] : [{ id: channel.id, message: { user_id: other, text } }];
  });
  if (openings.length === 0) return;
  const { id, message } = clock.choose(openings);
  conversations.say(id, message);
}

/** Each piece of news comes once. */
function addNews(world: World, userId: number) {
  const { cards, clock, sockets } = world;
  const own = cards.all().filter(({ recipient }) => recipient === userId);
  // The title tells whether a person has had a piece of news, so titles must stay distinct. The
  // list is followed in order: who has only "There is a bicycle in the way" gets "The printer is
  // back" next.
  const news = NEWS.find(([title]) => !own.some(({ header }) => header.text === title));
  if (!news) return;
  const [title, category, text] = news;
  const card = createCard(world, {
    recipient: userId,
    type: 'ANNOUNCEMENT',
    object_id: 1000 + clock.pick(9000),
    header: { text: title },
    content: [{ text }],
    card_meta: { announcement_category: category },
  });
  // The card is stored before it is pushed, because put runs while the arguments are worked out.
  // The browser never hears of a card the table lacks.
  sockets.push('cardfeed.QvrCard', cards.put(card), [userId]);
}

/** The help desk settles the oldest request of before the company opened, unless its owner is here to do it. */
function changeCard({ cards, clock, sockets, tasks }: World, userId: number) {
  // The first of the sorted list is the oldest card; with no match it is undefined, which the next
  // step allows for. Tasks that wait for an approval are left out, since a decision is still due
  // there.
  const [card] = cards
    .all()
    .filter(
      (one) =>
        one.recipient === userId &&
        one.type === 'TASK' &&
        one.operation_state === 'ACTIVE' &&
        one.card_meta.task_status !== 'pending_approval' &&
        one.sys_date_created < clock.ago({}),
    )
    .toSorted((left, right) => left.sys_date_created.localeCompare(right.sys_date_created));
  const task = card && tasks.get(card.object_id);
  // A task without an owner asks for user 0 and, as long as nobody has that id, counts as one
  // whose owner is away. It is then resolved without naming who did it.
  if (!task || sockets.isConnected(task.owner ?? 0)) return;
  tasks.change(task.id, { status: 'resolved' }, task.owner ?? undefined);
}

/** Somebody who isn't here needs one of the person's teams. */
function openCase({ clock, conversations, desk, sockets, tasks }: World, userId: number) {
  // Drawn before it is known whether the case is open already. A round can therefore end with
  // nothing although another case is still free.
  const [title, author, text] = clock.choose(NEW_CASES);
  const [team] = desk.findTeamsOf(userId);
  // Looks through the tasks of all people, so a case comes once altogether and not once for each
  // person.
  const isKnown = tasks.all().some((task) => task.title === title);
  if (!team || isKnown || sockets.isConnected(author)) return;
  // Recorded first, because the room needs the task's number for its name and its id for the link
  // back. Only then can the change at the end give the task its channel, so these three steps
  // can't be swapped.
  const task = tasks.record({ title, author, team: team.id });
  const channel = openRoom(conversations, {
    name: `${getRefNum(task)}: ${title}`,
    participants: [author],
    taskId: task.id,
    text,
    isListed: true,
  });
  tasks.change(task.id, { channel }, author);
}
