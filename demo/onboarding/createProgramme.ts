/*
 * Fills a new Programme with its starting data. Templates come first, because schedules and
 * activities refer to them by id, and addTemplates returns those ids in the order of the seeds.
 * Position then does the rest: the letters of a person and the places of a schedule both count
 * along that list. The activities go straight through assign without a link, and nothing is
 * published here, whatever status a schedule carries.
 */
import type { Clock } from '../engine/clock';
import { nextId } from '../engine/resource';
import { everybody, people } from '../people/people';
import { findByCode } from '../people/places';
import type { Places } from '../people/users';
import { JOB_ROLES } from '../shop/jobRoles';
import { FIRST_WEEKS, LAST_WEEKS, LEAVERS, NEW_HIRES, type ActivitySeed } from './activitySeeds';
import { Programme, type Group, type ProgrammeTools, type Schedule } from './Programme';

/**
 * The letters of NEW_HIRES, LEAVERS and HELPERS in full. An unknown letter falls back to NORMAL,
 * without a deadline.
 */
const STATES: Readonly<Record<string, string>> = {
  C: 'COMPLETE',
  D: 'DELINQUENT',
  O: 'OVERDUE',
  W: 'WARNING',
  N: 'NORMAL',
};
/** Hours until an activity in this state is due. */
const HOURS_LEFT: Readonly<Record<string, number>> = { D: -90, O: -27, W: 5, N: 170 };

/** Emília looks after new colleagues, Grace teaches them. */
const HELPERS: Readonly<Record<number, readonly [role: string, states: string]>> = {
  129: ['HR_CONTACT', 'CCON'],
  130: ['ENABLEMENT', 'CN'],
};

/** Templates and schedules of all kinds, and people who are more or less far with what they got. */
export function createProgramme(tools: ProgrammeTools, places: Places): Programme {
  const programme = new Programme(tools);
  const { clock } = tools;
  const first = addTemplates(programme, clock, FIRST_WEEKS, 'NEW_HIRE');
  const last = addTemplates(programme, clock, LAST_WEEKS, 'DEPARTING_EMPLOYEE');
  addSchedules(programme, clock, places, first, last);
  // One activity for each letter. Who it is about comes from the same position in the last
  // argument; where that list ends, it is the user. The default therefore makes all of them the
  // user's own.
  const assign = (user: number, templates: readonly number[], letters: string, about = [user]) => {
    for (let index = 0; index < letters.length; index += 1) {
      const letter = letters.charAt(index);
      // Hours from now, negative when the deadline has passed. Since ago counts backwards, the
      // sign is turned: N lies 170 hours ahead, D 90 hours behind. C has no entry and gets no
      // deadline.
      const hours = HOURS_LEFT[letter];
      const fields = {
        user,
        // Somebody with very many has one of them twice.
        todo: templates[index === 25 ? 0 : index] ?? 0,
        requested_for: about[index] ?? user,
        state: STATES[letter] ?? 'NORMAL',
        deadline: hours ? clock.ago({ hours: -hours }) : null,
      };
      // Finished activities get no card, but they still count in the summary.
      programme.assign(fields, letter !== 'C');
    }
  };
  for (const { id } of everybody) {
    // Everybody else has it behind them.
    if (id !== people.virtualAgent.id) assign(id, first, NEW_HIRES[id] ?? 'CCCCC');
  }
  // Object keys come back as strings, so the id has to become a number again before it is compared
  // with user ids.
  for (const [id, letters] of Object.entries(LEAVERS)) assign(Number(id), last, letters);
  for (const [id, [role, letters]] of Object.entries(HELPERS)) {
    // Each helper gets templates of their own, made from the thirteenth to sixteenth seed. The
    // role stands in the template, so sharing those of the newcomers would count the helper's work
    // under NEW_HIRE.
    const own = addTemplates(programme, clock, FIRST_WEEKS.slice(12, 16), role);
    // CCON goes through the four newcomers in turn: done for 148 and 149, overdue for 150, normal
    // for 151. CN covers only 148 and 149.
    assign(Number(id), own, letters, [148, 149, 150, 151]);
  }
  return programme;
}

function addTemplates(
  { templates }: Programme,
  clock: Clock,
  seeds: readonly ActivitySeed[],
  recipient: string,
): readonly number[] {
  return seeds.map(([title, category, description], index) => {
    // Each template has to be stored before the next id is drawn, which is why both happen in the
    // same step.
    const id = nextId(templates);
    // Two of three have a deadline. Index 0 gets one day and four hours, index 4 five days and
    // four hours, and index 2 none, with its days and hours at 0. publish reads these numbers; the
    // activities assigned above use HOURS_LEFT instead.
    const hasDeadline = index % 3 !== 2;
    templates.put({
      id,
      eid: `00000000-0000-4000-8014-${String(id).padStart(12, '0')}`,
      title,
      description,
      category,
      private_notes: index % 7 === 3 ? 'Ask Matti before you change this one.' : '',
      type: 'STANDARD',
      activity_type: recipient === 'DEPARTING_EMPLOYEE' ? 'offboarding' : null,
      activity_recipient: recipient,
      person_to_contact: '',
      web_link: '',
      enable_deadline: hasDeadline,
      deadline_days: hasDeadline ? 1 + (index % 5) : 0,
      deadline_hours: hasDeadline && index % 4 === 0 ? 4 : 0,
      intent: null,
      status: index === 26 ? 'ARCHIVED' : 'ACTIVE',
      sys_date_created: clock.ago({ days: 200 - index, hours: id }),
    });
    return id;
  });
}

type Draft = Omit<Schedule, 'id' | 'groups' | 'sys_date_updated'> & {
  readonly audience: readonly Partial<Group>[];
  /** How many activities it has, and from which day on. */
  readonly size: number;
};

function addSchedules(
  { intervals, links, schedules }: Programme,
  clock: Clock,
  places: Places,
  first: readonly number[],
  last: readonly number[],
): void {
  const lisbon = findByCode(places.locations, 'LIS').id;
  const berlin = findByCode(places.locations, 'BER').id;
  const design = findByCode(places.departments, 'design').id;
  // Their order matters: the id, the date of the last change and the numbers of the groups all
  // follow from the place in this list. An audience of one empty object becomes one group with
  // empty lists.
  const drafts: readonly Draft[] = [
    {
      name: 'The first month',
      description: 'For everybody, wherever they begin.',
      status: 'PUBLISHED',
      audience: [{}],
      size: 22,
    },
    {
      name: 'Into the workshop',
      description: 'Saws, glue and closed shoes.',
      status: 'DRAFT',
      audience: [
        { locations: [lisbon], include_remote: true },
        { locations: [berlin], departments: [design], job_roles: [JOB_ROLES[2]?.id ?? 0] },
      ],
      size: 4,
    },
    {
      name: 'Summer interns',
      description: '',
      status: 'DRAFT',
      audience: [{ locations: [berlin] }],
      size: 2,
    },
    {
      name: 'How it was in the old house',
      description: 'Nobody needs the ferry any more.',
      status: 'ARCHIVED',
      audience: [{}],
      size: 3,
    },
    {
      name: 'A good farewell',
      description: 'Nobody leaves without cake.',
      status: 'PUBLISHED',
      schedule_type: 'offboarding',
      audience: [{}],
      size: 6,
      mentor: 117,
      hr_contact: 129,
    },
    {
      name: 'Leaving the workshop',
      description: 'Tools first.',
      status: 'DRAFT',
      schedule_type: 'offboarding',
      audience: [{ locations: [lisbon] }],
      size: 3,
      mentor: 122,
    },
  ];
  // Links for the same day share one interval, and a new one is made only when none has that
  // number of days. The ids of the intervals thus follow the order in which days are first needed.
  const findInterval = (days: number) =>
    intervals.all().find((interval) => interval.days === days) ??
    intervals.put({ id: nextId(intervals), days, name: days });
  // Counts on across all schedules, so that no two groups share an id: 301 has group 1, 302 has 2
  // and 3, 303 has 4.
  let groupId = 0;
  for (const [index, { audience, size, ...draft }] of drafts.entries()) {
    const id = 301 + index;
    const isFarewell = draft.schedule_type === 'offboarding';
    // The null stands before the draft, so that a draft with a type of its own overrides it.
    schedules.put({
      schedule_type: null,
      ...draft,
      id,
      groups: audience.map((group) => createGroup(++groupId, id, group)),
      sys_date_updated: clock.ago({ days: 3 + index * 9 }),
    });
    const templates = isFarewell ? last : first;
    // The days are used in turn and begin again when they run out. Six places of a farewell fall
    // on -7, -1, 0, 1, -7 and -1. The 22 of the first month go round three times and end with four
    // more, the last one on day 2.
    const days = isFarewell ? [-7, -1, 0, 1] : [-3, -1, 1, 2, 7, 30];
    for (let place = 0; place < size; place += 1) {
      const interval = findInterval(days[place % days.length] ?? 1).id;
      addLink(links, clock, { interval, schedule: id, template: templates[place] ?? 0 });
    }
  }
}

export function createGroup(id: number, schedule: number, group: Partial<Group>): Group {
  // Takes these four fields and no others, so an id or url inside the given group is dropped in
  // favour of the new ones. The defaults replace only what is undefined.
  const { departments = [], locations = [], job_roles = [], include_remote = false } = group;
  const url = `/api/todo/v0.1/schedule_group/${id}/`;
  const audience = { departments, locations, job_roles, include_remote };
  return { ...audience, id, url, todo_schedule: schedule };
}

/**
 * Borrows two field types from what the links table accepts, so that they change along with it.
 */
type Placement = Pick<Parameters<Programme['links']['put']>[0], 'interval' | 'template'> & {
  readonly schedule: number;
};

export function addLink(links: Programme['links'], clock: Clock, placement: Placement) {
  // Number and url come from the same draw and stand after the placement, which can't override
  // them. Nothing here looks for duplicates: a template linked twice to one schedule gives two
  // links, and as #place tells activities apart by link, people would get it twice.
  const id = nextId(links);
  const url = `/api/todo/v0.1/schedule_to_template/${id}/`;
  return links.put({ ...placement, id, url, sys_date_created: clock.now() });
}
