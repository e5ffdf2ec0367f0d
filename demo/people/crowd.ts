import { DEFAULT_TEAM } from '../desk/teams';
import type { Message } from '../chat/conversations';
import { nextId } from '../engine/resource';
import { getUserUrl } from './users';
import { people } from './people';
import type { World } from '../world';

const WORDS =
  'the oak leg needs another coat before the stool goes to Kyoto and somebody should ask Matti about the light in the cellar because we cannot see the grain at all'.split(
    ' ',
  );

/** For measurements: people by the thousand, with names from every letter. */
export function hireMany({ clock, users }: World, count: number): void {
  const pattern = users.get(people.employee.id);
  if (!pattern) throw new Error('The employee has left.');
  const firstId = nextId(users);
  for (let id = firstId; id < firstId + count; id += 1) {
    const lastName = `${String.fromCharCode(65 + clock.pick(26))}${clock.choose(WORDS)}${clock.choose(WORDS)}`;
    const nickname = clock.choose(['Ada', 'Bo', 'Chen', 'Dora', 'Emre', 'Femi', 'Gita', 'Hugo']);
    const email = `${nickname}.${id}@aldermoor.example`.toLowerCase();
    users.put({
      ...pattern,
      id,
      eid: clock.newId(),
      url: getUserUrl(id),
      email,
      username: email,
      first_name: nickname,
      nickname,
      last_name: lastName,
      full_name: `${nickname} ${lastName}`,
      images: [],
      favorites: [],
      delegate_of: [],
      manager: getUserUrl(firstId),
    });
  }
}

/** For measurements: a conversation of so many messages between the employee and her manager. */
export function talkForLong({ clock, conversations }: World, count: number): string {
  const participants = [people.employee.id, people.manager.id];
  const { id } = conversations.open({ type: 'scoped', name: `${count} messages`, participants });
  for (let index = 0; index < count; index += 1) {
    const message: Pick<Message, 'text' | 'user_id' | 'sys_date_created'> = {
      user_id: participants[clock.pick(2)] ?? null,
      text: Array.from({ length: 3 + clock.pick(25) }, () => clock.choose(WORDS)).join(' '),
      sys_date_created: clock.ago({ minutes: (count - index) * 3 }),
    };
    conversations.record(id, message);
  }
  return id;
}

/** For measurements: a feed of so many more cards. */
export function fillFeed({ cards, clock }: World, count: number): void {
  const pattern = cards.all().find(({ type }) => type === 'TASK');
  if (!pattern) throw new Error('There is no card to copy.');
  for (let index = 0; index < count; index += 1) {
    const moment = clock.ago({ minutes: index });
    cards.put({
      ...pattern,
      id: nextId(cards),
      eid: clock.newId(),
      header: { text: `${clock.choose(WORDS)} ${clock.choose(WORDS)} ${index}` },
      priority: 10,
      sys_date_created: moment,
      sys_date_updated: moment,
    });
  }
}

/** For measurements: so many more open cases for the help desk. */
export function fillQueue({ clock, tasks, users }: World, count: number): void {
  const authors = users.all().map(({ id }) => id);
  for (let index = 0; index < count; index += 1) {
    tasks.record({
      title: Array.from({ length: 6 }, () => clock.choose(WORDS)).join(' '),
      author: clock.choose(authors),
      owner: index % 3 === 0 ? null : people.serviceAgent.id,
      team: DEFAULT_TEAM.id,
      created: clock.ago({ minutes: index * 7 }),
    });
  }
}
