import { setInterval as every, setTimeout as wait } from 'node:timers/promises';
import { createCard } from './feed/createCard';
import type { Channel, Message } from './chat/conversations';
import type { World } from './world';

const ANSWERS_TO_QUESTIONS = [
  'Good question. I think yes.',
  'Let me look, one moment.',
  'Ask me again after lunch?',
  'No idea, but Matti will know.',
  'Thursday, if nobody minds.',
] as const;

const ANSWERS = [
  'Noted, thank you!',
  'Lovely.',
  'I will bring it to the studio.',
  ':)',
  'That makes sense. Let us do it like that.',
  'Ha! Tell that to Beatriz.',
] as const;

const HELP_DESK_ANSWERS = [
  'Thank you for writing. I am looking at it now.',
  'Could you send me a picture of it?',
  'That should be better now. Is it?',
] as const;

const OPENINGS = [
  'Do you have five minutes for a chair?',
  'There is cake on the studio floor.',
  'The oak has arrived. It smells wonderful.',
  'Did you see the pictures from Kyoto?',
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
  ['Something beeps below the stairs', 128],
  ['Nobody can find the long ladder', 139],
  ['A parcel for "The Chair People"', 134],
  ['The coffee machine asks for an update', 121],
] as const;

const MINUTE = 60_000;

/** Colleagues who answer and now and then write first, and cards that come and change by themselves. */
export function startLife(world: World): void {
  const { agent, conversations } = world;
  agent.pace = 1100;
  conversations.onSaid = (channel, message) => void answer(world, channel, message);
  void keepThingsHappening(world);
  void keepOrdersMoving(world);
}

async function answer(world: World, channel: Channel, { text, user_id: writer }: Message) {
  const { clock, conversations, sockets, users } = world;
  const other = channel.participants.find((id) => id !== writer);
  // Nobody speaks for a person who is here, and nobody but a person starts a conversation.
  if (channel.type === 'tellwyn' || writer === null || other === undefined) return;
  if (!sockets.isConnected(writer) || sockets.isConnected(other)) return;
  // Of a request only the help desk speaks: not who has asked, and not who decides.
  const isForHelpDesk = channel.type === 'scoped';
  if (isForHelpDesk && !users.get(other)?.groups.includes('SERVICE_AGENT')) return;
  await wait(1200 + clock.pick(2500));
  for (let signals = 0; signals < 5; signals += 1) {
    const signal = { channel_id: channel.id, type: 'typing', userId: other };
    sockets.push('rte.Typing', signal, [writer]);
    await wait(500);
  }
  const answers = text.includes('?') ? ANSWERS_TO_QUESTIONS : ANSWERS;
  const replies = isForHelpDesk ? HELP_DESK_ANSWERS : answers;
  const fresh = leaveOutSaid(conversations.messagesIn(channel.id), replies);
  const reply = clock.choose(fresh.length > 0 ? fresh : replies);
  conversations.say(channel.id, { user_id: other, text: reply });
}

/** People don't say the same thing twice if they can help it. */
function leaveOutSaid(messages: readonly Message[], texts: readonly string[]): readonly string[] {
  return texts.filter((text) => !messages.some((message) => message.text === text));
}

async function keepThingsHappening(world: World) {
  const { clock, users, sockets } = world;
  for await (const _ of every(1.5 * MINUTE)) {
    for (const { id } of users.all().filter((user) => sockets.isConnected(user.id))) {
      const happening = clock.choose([writeFirst, addNews, changeCard, openCase]);
      happening(world, id);
    }
  }
}

/** Purchasing is quicker here than anywhere else. */
async function keepOrdersMoving({ orders, sockets, users }: World) {
  for await (const _ of every(MINUTE)) {
    for (const { id } of users.all().filter((user) => sockets.isConnected(user.id))) {
      const order = orders.findOldest(id);
      if (order) orders.moveOn(order.id);
    }
  }
}

/** A colleague who isn't here has something to say that is new. */
function writeFirst({ clock, conversations, sockets }: World, userId: number) {
  const openings = conversations.channelsOf(userId, 'direct').flatMap(({ id, participants }) => {
    const other = participants.find((participant) => participant !== userId);
    if (other === undefined || sockets.isConnected(other)) return [];
    const [text] = leaveOutSaid(conversations.messagesIn(id), OPENINGS);
    return text ? [{ id, message: { user_id: other, text } }] : [];
  });
  if (openings.length === 0) return;
  const { id, message } = clock.choose(openings);
  conversations.say(id, message);
}

/** Each piece of news comes once. */
function addNews(world: World, userId: number) {
  const { cards, clock, sockets } = world;
  const own = cards.all().filter(({ recipient }) => recipient === userId);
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
  sockets.push('cardfeed.QvrCard', cards.put(card), [userId]);
}

/** The help desk settles the oldest request of before the company opened, unless its owner is here to do it. */
function changeCard({ cards, clock, sockets, tasks }: World, userId: number) {
  const [card] = cards
    .all()
    .filter(
      ({ operation_state: state, recipient, sys_date_created: created, type }) =>
        recipient === userId && type === 'TASK' && state === 'ACTIVE' && created < clock.ago({}),
    )
    .toSorted((left, right) => left.sys_date_created.localeCompare(right.sys_date_created));
  const task = card && tasks.get(card.object_id);
  if (!task || sockets.isConnected(task.owner ?? 0)) return;
  tasks.change(task.id, { status: 'resolved' }, task.owner ?? undefined);
}

/** Somebody who isn't here needs one of the person's teams. */
function openCase({ clock, desk, sockets, tasks }: World, userId: number) {
  const [title, author] = clock.choose(NEW_CASES);
  const [team] = desk.findTeamsOf(userId);
  const isKnown = tasks.all().some((task) => task.title === title);
  if (!team || isKnown || sockets.isConnected(author)) return;
  tasks.add({ title, author, team: team.id }, author);
}
