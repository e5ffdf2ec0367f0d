/*
 * Fills the desk with sample work: help requests, open and ended cases, a case with subtasks,
 * requests with steps, and approvals. `fillDesk` runs one recorder after the other, and each turns
 * short seeds into full records through `tasks.record`, opening a conversation where one is
 * needed. Times are counted back from the clock, so the work looks equally recent whenever it is
 * started. Each group has its own range of ids, which has to stay clear of the others. The
 * conversations of the help requests must exist beforehand.
 */
import type { Clock } from '../engine/clock';
import type { Conversations } from '../chat/conversations';
import { HELP_REQUESTS, NEWEST_HELP_REQUEST } from '../chat/chatHistory';
import { getRefNum, type Task, type Tasks } from './tasks';
import { people } from '../people/people';
import {
  APPROVAL_DETAILS,
  FOR_MANAGER,
  FOR_ONE_PERSON,
  FOR_TEAM,
  type Approval,
} from './approvals';
import { ENDED_CASES, LONG_TITLE, NOTES, OPEN_CASES, SMALL_REQUESTS, type CaseSeed } from './cases';
import { CATEGORIES, SUBSTATES } from './kinds';

const MAYA = people.employee.id;
const TOMAS = people.manager.id;
const PRIYA = people.serviceAgent.id;

interface Desk {
  readonly clock: Clock;
  readonly conversations: Conversations;
  readonly tasks: Tasks;
}

/** What makes some cases special, by their titles. */
const MORE: Readonly<Record<string, Partial<Task>>> = {
  'Locked out after the holidays': { type: 'incident' },
  'Wireless ends at the second workbench': { type: 'incident' },
  'New phone asks for a code I never had': { sub_status: findSubstate('Waiting for an answer') },
  'Keyboard with Polish letters for Łukasz': { sub_status: findSubstate('Waiting for a part') },
  'Drawing program closes when I save': { sub_status: findSubstate('With the supplier') },
  'Charger for a 2016 laptop': { sub_status: findSubstate('Replaced') },
  'Screen for the reception': { channel: null },
  'Mail search finds nothing before March': { isLate: true },
  'Archive of the old chairs is read-only': { isLate: true },
  'Font looks different on every laptop': { title: LONG_TITLE },
  // Its agents ask Tellwyn before they do either.
  'Battery lasts from breakfast until second breakfast': {
    conditions: {
      RESOLVE_TASK: { is_condition_satisfied: false, task_intent: 'laptop' },
      REASSIGN_SERVICE_TEAM: { is_condition_satisfied: false, task_intent: null },
    },
  },
  'Calendar shows meetings one hour late': {
    responses: {
      1: {
        title: 'Calendar and time zones',
        created_time: '2024-03-31T07:12:00.000000Z',
        parameters: {
          city: { order: 1, question: 'In which city are you?', answer: 'Tokyo' },
          device: { order: 2, question: 'Where do you see it?', answer: 'On the laptop' },
        },
      },
    },
  },
};

/** Lets the service desk open with its work of some weeks. */
export function fillDesk(desk: Desk): void {
  recordHelpRequests(desk);
  // One counter runs through both loops, so no id comes twice; the first case is 1201. Adding a
  // seed in the middle moves the ids of those after it, and with them the deadlines worked out
  // from the id.
  let id = 1200;
  for (const [teamId, seeds] of Object.entries(OPEN_CASES)) {
    for (const seed of seeds) recordCase(desk, seed, { id: (id += 1), team: Number(teamId) });
  }
  // Here the key is the status the cases ended with, not a team; they all belong to 701.
  for (const [status, seeds] of Object.entries(ENDED_CASES)) {
    for (const seed of seeds) recordCase(desk, seed, { id: (id += 1), team: 701, status });
  }
  recordNewDesk(desk);
  recordRequests(desk);
  recordApprovals(desk);
}

/** The help requests that began in the conversations of the demo's employee, and her small ones. */
function recordHelpRequests({ clock, conversations, tasks }: Desk): void {
  // Goes by place in the list, newest first; requests beyond the fifth count as resolved.
  const endings = ['open', 'submitted', 'resolved', 'open', 'open'];
  for (const [index, { agent, daysAgo, title }] of HELP_REQUESTS.entries()) {
    // The list begins with the newest, so ids fall by one with each entry. They have to match the
    // task ids in the chat history, as the conversation is looked up by them further down and not
    // opened here.
    const id = NEWEST_HELP_REQUEST - index;
    // The two extra hours put the request before its notes: three days ago means made 74 hours
    // ago, with a first note 36 hours ago.
    const created = clock.ago({ days: daysAgo, hours: 2 });
    tasks.record({
      id,
      title,
      author: MAYA,
      owner: agent,
      team: agent === 129 ? 703 : 701,
      category: findCategory(agent === 129 ? 'Contracts' : 'Laptops'),
      status: endings[index] ?? 'resolved',
      channel: conversations.findByTask(id).id,
      notes: writeNotes(clock, id, title, daysAgo * 24),
      created,
      assigned: created,
    });
  }
  // The remainder by three mixes the states: 0 is resolved and 1 is open without an owner, while 2
  // is open with PRIYA. Ids start at 900, and the ages are 20, 24, 28 days and so on. A negative
  // number of days makes the deadline lie ahead, here tomorrow.
  for (const [index, [title, category]] of SMALL_REQUESTS.entries()) {
    tasks.record({
      id: 900 + index,
      title,
      author: MAYA,
      owner: index % 3 === 1 ? null : PRIYA,
      team: findTeamOf(category),
      category: findCategory(category),
      status: index % 3 === 0 ? 'resolved' : 'open',
      created: clock.ago({ days: 20 + index * 4 }),
      answerBy: clock.ago({ days: -1 }),
    });
  }
}

/**
 * Opens the conversation first, since the task has to carry its id, then records the task.
 * `fields` brings what the seed does not know, such as id, team and status.
 */
function recordCase(desk: Desk, seed: CaseSeed, fields: Partial<Task> & { id: number }): Task {
  const { clock, conversations, tasks } = desk;
  const { author, category, hoursAgo, owner, text, title } = seed;
  const created = clock.ago({ hours: hoursAgo });
  // The title is the key and has to match letter for letter; a case whose title is not found stays
  // an ordinary one, without any error.
  const more = MORE[title] ?? {};
  const { id } = fields;
  // The type has to be known before the name can be made, because the reference number is built
  // from both id and type.
  const name = `${getRefNum({ id, type: more.type ?? 'case' })}: ${title}`;
  // Only an explicit null means a case without a conversation; most cases have no such entry, and
  // undefined opens one.
  const channel =
    more.channel === null
      ? null
      : conversations.open(
          {
            type: 'scoped',
            name,
            participants: owner === null ? [author] : [author, owner],
            app_model_context: 'task.Task',
            app_model_details: { task_id: id },
          },
          created,
        ).id;
  if (channel) {
    conversations.record(channel, { user_id: author, text, sys_date_created: created });
    // An owner has seen what is older than this morning.
    if (owner !== null && hoursAgo > 4) conversations.leaveUnread(channel, owner, 0);
  }
  // Later spreads win: `more` over the seed, `fields` over both, and the channel worked out above
  // over all. So a title from `more` reaches the task, while notes and the conversation's name
  // still go by the seed's title. A late case from 40 hours ago should have been answered 20 hours
  // ago and settled 3 hours ago. Others have time left, spread by id: 1201 leaves 1 in both
  // divisions, giving 7 hours and 3 days.
  return tasks.record({
    title,
    author,
    owner,
    category: findCategory(category),
    notes: writeNotes(clock, id, title, hoursAgo),
    created,
    ...(owner !== null && { assigned: clock.ago({ hours: hoursAgo * 0.9 }) }),
    ...(more.isLate
      ? { answerBy: clock.ago({ hours: hoursAgo / 2 }), settleBy: clock.ago({ hours: 3 }) }
      : {
          answerBy: clock.ago({ hours: -6 - (id % 30) }),
          settleBy: clock.ago({ days: -2 - (id % 5) }),
        }),
    ...more,
    ...fields,
    channel,
  });
}

/** One case with subtasks of its own: done, open, ordered, and run by a machine. */
function recordNewDesk(desk: Desk): void {
  const { clock, tasks } = desk;
  const seed: CaseSeed = {
    author: TOMAS,
    owner: PRIYA,
    hoursAgo: 24,
    category: 'Laptops',
    title: 'A desk for Tariq, with everything on it',
    text: 'He has just started, and sits at mine. Could he have a laptop, a screen and a phone?',
  };
  // The id is fixed, below the counted cases and above the requests, with 1111 to 1114 left for
  // the subtasks.
  const parent = recordCase(desk, seed, { id: 1110, team: 701 });
  const subtasks: readonly Partial<Task>[] = [
    {
      title: 'Lay a cable to the window desk',
      type: 'action_item',
      status: 'resolved',
      owner: 126,
    },
    { title: 'Set up laptop and phone', type: 'case', owner: PRIYA },
    { title: 'Create accounts', type: 'automation', owner: null },
    {
      title: 'Screen 27" and laptop 14"',
      type: 'purchase_request',
      owner: PRIYA,
      cart: {
        status: 'SUBMITTED',
        items: [
          { product: 816, quantity: 1 },
          { product: 814, quantity: 1 },
        ],
      },
    },
  ];
  // Category and location come from the recorded parent, as the seed names no location. The
  // subtasks are 20, 19, 18 and 17 hours old, so all of them are younger than their parent, which
  // is 24. `subtask` comes last and replaces the empty title.
  for (const [index, subtask] of subtasks.entries()) {
    tasks.record({
      id: parent.id + 1 + index,
      title: '',
      author: TOMAS,
      team: 701,
      category: parent.category,
      location: parent.location,
      parent: parent.id,
      created: clock.ago({ hours: 20 - index }),
      ...subtask,
    });
  }
}

/** What the demo's employee follows under her own requests, with the steps of one of them. */
function recordRequests({ clock, conversations, tasks }: Desk): void {
  // The approval most requests here start from; the trip to Tokyo takes over its status and
  // changes type and team.
  const waiting = { type: 'approval_manager', status: 'pending_approval', service_team_name: '' };
  // Where she can ask how it is doing.
  const channel = conversations.open(
    {
      type: 'scoped',
      name: 'REQ-1105: A week at the studio in Tokyo',
      participants: [MAYA],
      app_model_context: 'task.Task',
      app_model_details: { task_id: 1105 },
    },
    clock.ago({ days: 7 }),
  ).id;
  conversations.record(channel, {
    user_id: MAYA,
    text: 'Any week in October would do.',
    sys_date_created: clock.ago({ days: 7 }),
  });
  const requests: readonly Partial<Task>[] = [
    { id: 1100, title: 'Two oak samples from the supplier', approvals: [waiting] },
    {
      id: 1105,
      title: 'A week at the studio in Tokyo',
      type: 'service_request',
      approvals: [{ ...waiting, type: 'approval_team', service_team_name: 'People Partners' }],
      channel,
    },
    {
      id: 1106,
      title: 'A locker for the bicycle helmet',
      status: 'approved',
      approvals: [{ type: 'approval_team', status: 'approved', service_team_name: 'Repairs' }],
    },
    { id: 1107, title: 'A plant for the corner', status: 'approved', approvals: [] },
  ];
  for (const [index, request] of requests.entries()) {
    // Ages are 1, 7, 13 and 19 days. The second entry's 7 days match the age of its conversation
    // above, so the order of the list matters.
    const created = clock.ago({ days: 1 + index * 6 });
    const fields = { type: 'automation', status: 'pending_approval', title: '', created };
    // The common values come first and each request overrides them, so an entry names only what is
    // different about it.
    tasks.record({ ...fields, author: MAYA, team: 706, ...request });
  }
  const steps: readonly Partial<Task>[] = [
    { title: 'Ask for samples', status: 'resolved', owner: 144 },
    { title: 'Approve the price', owner: TOMAS },
    { title: 'Send them to the studio', status: 'submitted' },
  ];
  for (const [index, step] of steps.entries()) {
    // The steps take 1101 to 1103, the numbers right after their parent 1100 and before the next
    // request, 1105.
    const fields = { id: 1101 + index, title: '', type: 'action_item', team: 706, parent: 1100 };
    tasks.record({ ...fields, author: MAYA, created: clock.ago({ hours: 30 }), ...step });
  }
}

function recordApprovals({ clock, tasks }: Desk): void {
  // A seed without a status is still waiting. `fields` adds the type and whoever has to decide, a
  // person or a team.
  const record = (id: number, [title, author, hoursAgo, status]: Approval, fields: Partial<Task>) =>
    tasks.record({
      id,
      title,
      author,
      status: status ?? 'pending_approval',
      created: clock.ago({ hours: hoursAgo }),
      approval: APPROVAL_DETAILS[title],
      ...fields,
    });
  // The three lists start at 3101, 3001 and 3501. That leaves room for a hundred approvals in the
  // list for single persons before its ids would run into the manager's.
  for (const [index, approval] of FOR_MANAGER.entries()) {
    record(3101 + index, approval, { type: 'approval_manager', owner: TOMAS });
  }
  for (const [index, [owner, approval]] of FOR_ONE_PERSON.entries()) {
    record(3001 + index, approval, { type: 'external_approvals', owner });
  }
  for (const [index, [team, approval]] of FOR_TEAM.entries()) {
    record(3501 + index, approval, { type: 'approval_team', team });
  }
}

function writeNotes(clock: Clock, taskId: number, title: string, hoursAgo: number): Task['notes'] {
  // Ids are the task's with one more digit: 1201 gives 12010, 12011 and so on, which holds for up
  // to ten notes. Dividing by 2, 3, 4 puts each note later than the one before and all after the
  // start: 24 hours give 12, 8 and 6 hours ago. A title without notes gives an empty list.
  return (NOTES[title] ?? []).map(([author, notes], index) => ({
    id: taskId * 10 + index,
    author,
    notes,
    sys_date_created: clock.ago({ hours: hoursAgo / (index + 2) }),
  }));
}

function findCategory(name: string): string | null {
  return CATEGORIES.find((category) => category.name === name)?.eid ?? null;
}

function findTeamOf(categoryName: string): number {
  // The first team of a category is the one that gets the work; an unknown category, or one
  // without teams, goes to 701.
  return CATEGORIES.find(({ name }) => name === categoryName)?.teams[0] ?? 701;
}

/**
 * Called while `MORE` is still being built as the module loads. That works because function
 * declarations are hoisted; as a `const` down here it would fail.
 */
function findSubstate(label: string): string | null {
  return SUBSTATES.find((substate) => substate.label === label)?.eid ?? null;
}
