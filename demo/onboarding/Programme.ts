/*
 * Hands out onboarding and farewell activities and reports how far people are. publish walks
 * through the audience and the schedule's links, #place works out who acts, when and by what
 * deadline, and assign stores the activity, makes sure there is a summary and sends a card.
 * takeBack removes what is still SCHEDULED. countAll works its numbers out from the activities at
 * each call, so changing a state is enough to change the lists.
 */
import type {
  ActivityProgress,
  ActivitySchedule,
  ActivityTemplate,
  RecipientGroup,
  ScheduleInterval,
  ScheduleTemplateLink,
} from '../../src/onboarding/records';
import type { Clock } from '../engine/clock';
import { Table, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import type { Sockets } from '../engine/sockets';
import type { Card } from '../feed/cards';
import { createCard } from '../feed/createCard';
import type { User } from '../people/users';
import { LAST_DAYS } from './activitySeeds';

export type Template = ActivityTemplate & Fields;
export type Interval = ScheduleInterval & Fields;
export type Link = ScheduleTemplateLink & { readonly id: number } & Fields;
export type Group = RecipientGroup & { readonly id: number; readonly url: string };
export type Schedule = Omit<ActivitySchedule, 'groups'> & {
  readonly groups: readonly Group[];
} & Fields;

export type Activity = ActivityProgress & {
  readonly id: number;
  /**
   * Who has to do it. requested_for names the person it is about, which is somebody else when,
   * say, a manager acts for a newcomer.
   */
  readonly user: number;
  readonly todo: number;
  /** The placement from which it came. */
  readonly link?: number;
};

/** How far somebody is with the activities of one role. */
type Summary = {
  readonly id: number;
  readonly user: number;
  readonly type: string;
  readonly status: string;
};

export interface ProgrammeTools {
  readonly cards: Table<Card>;
  readonly clock: Clock;
  readonly sockets: Sockets;
  readonly users: Table<User>;
}

const DAY = 86_400_000;
/** So long somebody is new. */
const NEW_FOR = 90;

/** What people do when they come and when they go. */
export class Programme {
  readonly templates = new Table<Template>();
  readonly schedules = new Table<Schedule>();
  readonly intervals = new Table<Interval>();
  readonly links = new Table<Link>();
  readonly activities = new Table<Activity>();
  /**
   * One row for each pair of user and role, made by assign when the first such activity comes. The
   * counts aren't stored in it.
   */
  readonly summaries = new Table<Summary>();
  readonly #tools: ProgrammeTools;

  constructor(tools: ProgrammeTools) {
    this.#tools = tools;
  }

  /** An activity for somebody. With a card it comes into their feed. */
  assign(fields: Omit<Activity, 'id'>, withCard = true): void {
    const { cards, sockets } = this.#tools;
    // Math.max keeps ids from falling below 6001, also while the table is empty.
    const activity = this.activities.put({
      ...fields,
      id: Math.max(6001, nextId(this.activities)),
    });
    // The activity is stored by now. With an unknown template it stays in the table, but gets
    // neither a summary nor a card.
    const template = this.templates.get(activity.todo);
    if (!template) return;
    const { user, state } = activity;
    const type = template.activity_recipient ?? '';
    const known = this.summaries.all().some((one) => one.user === user && one.type === type);
    if (!known) {
      this.summaries.put({ id: nextId(this.summaries), user, type, status: 'ACTIVE' });
    }
    // Comes after the summary, so activities that are still waiting or come without a card are
    // counted nonetheless.
    if (!withCard || state === 'SCHEDULED') return;
    // The card's object_id is the activity's id. Description and link become one paragraph each,
    // and empty ones are dropped. Of the deadline only the first ten characters, the day, go into
    // due_date.
    const card = createCard(this.#tools, {
      recipient: user,
      type: 'TODO',
      object_id: activity.id,
      state,
      header: { text: template.title },
      content: [template.description, template.web_link].flatMap((text) => (text ? { text } : [])),
      card_meta: { onboard_activity_category: template.category },
      frontend_blob: { cta_button: [{ text: 'Done' }] },
      assigned_user: user,
      business_obj_owner: user,
      due_date: activity.deadline?.slice(0, 10) ?? null,
    });
    sockets.push('cardfeed.QvrCard', cards.put(card), [user]);
  }

  /** Somebody has ticked an activity off in their feed. */
  changeState(id: number, state: string): void {
    this.activities.change(id, { state });
  }

  /** Everybody gets what is due by now; the rest waits for its day. Nobody gets anything twice. */
  publish(schedule: Schedule, audience: readonly User[]): void {
    const isFarewell = schedule.schedule_type === 'offboarding';
    for (const person of audience) {
      const first = isFarewell ? findLastDay(person) : findFirstDay(person);
      // No day to count from means nothing from this schedule: somebody who began more than 90
      // days ago, or, for a farewell, somebody without an entry in LAST_DAYS.
      if (first === undefined) continue;
      for (const link of this.links.all()) {
        if (link.schedule === schedule.id) this.#place(link, schedule, person, first);
      }
    }
  }

  /** What hasn't reached anybody yet no longer will. */
  takeBack({ id }: Schedule): void {
    for (const activity of this.activities.all()) {
      // Activities given out without a link look for link 0, so no link may ever have that id.
      const link = this.links.get(activity.link ?? 0);
      // Anything in another state stays, even if it came from this schedule. Those removed can be
      // placed again later, since #place looks for earlier ones in this same table.
      if (activity.state === 'SCHEDULED' && link?.schedule === id) {
        this.activities.remove(activity.id);
      }
    }
  }

  /** The summaries as lists show them. */
  countAll() {
    return this.summaries.all().map((summary) => {
      const { user, type } = summary;
      const states = this.activities
        .all()
        .filter((one) => one.user === user && this.#roleOf(one) === type)
        .map(({ state }) => state);
      const count = (state: string) => states.filter((one) => one === state).length;
      const counts = {
        complete_state_count: count('COMPLETE'),
        delinquent_state_count: count('DELINQUENT'),
        normal_state_count: count('NORMAL'),
        overdue_state_count: count('OVERDUE'),
        scheduled_state_count: count('SCHEDULED'),
        warning_state_count: count('WARNING'),
      };
      // The total includes the scheduled ones, so nobody is "Completed" while something still
      // waits for its day.
      const { overall_state, priority } = judge(counts, states.length);
      const start = this.#tools.users.get(user)?.start_date ?? null;
      return {
        ...summary,
        ...counts,
        overall_state,
        priority,
        user_start_date_time: start && `${start}T00:00:00Z`,
      };
    });
  }

  #roleOf({ todo }: Activity): string | undefined {
    return this.templates.get(todo)?.activity_recipient;
  }

  #place(link: Link, schedule: Schedule, person: User, first: number): void {
    const template = this.templates.get(link.template);
    const days = this.intervals.get(link.interval)?.days ?? 0;
    if (!template) return;
    const user = findRecipient(template.activity_recipient, person, schedule);
    // Asks by link and by the person it is about, not by who acts. A manager with two newcomers
    // thus gets the same activity once for each, while publishing again adds nothing.
    const isKnown = this.activities
      .all()
      .some((one) => one.link === link.id && one.requested_for === person.id);
    if (!user || isKnown) return;
    // The first day is 1, and so is the day after it.
    const isFirstDay = days === 1 && schedule.schedule_type !== 'offboarding';
    // When somebody starts, day 1 is the start itself, day 2 lies two days after it and day -3
    // three days before. In a farewell, day 1 is the day after the last one.
    const moment = first + (isFirstDay ? 0 : days) * DAY;
    // One day and four hours make 28 hours. They count from the later of the planned moment and
    // now, so an activity handed out late isn't overdue on arrival.
    const hours = (template.deadline_days ?? 0) * 24 + (template.deadline_hours ?? 0);
    const deadline = template.enable_deadline
      ? new Date(Math.max(moment, Date.now()) + hours * 3_600_000).toISOString()
      : null;
    const state = moment <= Date.now() ? 'NORMAL' : 'SCHEDULED';
    this.assign({
      user,
      todo: template.id,
      requested_for: person.id,
      state,
      deadline,
      link: link.id,
    });
  }
}

/**
 * The worst state wins: a single delinquent activity gives "At risk", however many are done. Five
 * complete and four normal give "On track". Warnings change nothing here, and with no activities
 * at all zero equals zero, which gives "Completed".
 */
function judge(counts: Readonly<Record<string, number>>, total: number) {
  if (counts.delinquent_state_count) return { overall_state: 'At risk', priority: 4 };
  if (counts.overdue_state_count) return { overall_state: 'Late', priority: 3 };
  if (counts.complete_state_count === total) return { overall_state: 'Completed', priority: 0 };
  return counts.complete_state_count
    ? { overall_state: 'On track', priority: 1 }
    : { overall_state: 'Not started', priority: 2 };
}

function findFirstDay({ start_date: start }: User): number | undefined {
  const day = Date.parse(start ?? '');
  // A missing date parses to NaN, for which the comparison is false, so it counts as no first day.
  // Dates still to come pass.
  return day > Date.now() - NEW_FOR * DAY ? day : undefined;
}

function findLastDay({ id }: User): number | undefined {
  const days = LAST_DAYS[id];
  // Compared with undefined, so that 0, leaving today, would count. The moment is reckoned from
  // now and moves along with each call.
  return days === undefined ? undefined : Date.now() + days * DAY;
}

/** Who does it: the person, or somebody who looks after them. A farewell names its own helpers. */
function findRecipient(role = '', person: User, schedule: Schedule): number | undefined {
  if (role === 'NEW_HIRE' || role === 'DEPARTING_EMPLOYEE') return person.id;
  // Takes the last but one part of the path, so the path has to end with a slash: one that ends in
  // "/117/" gives 117. No manager, or a part that is no number, gives undefined, and #place then
  // hands out nothing.
  if (role === 'MANAGER') return Number(person.manager?.split('/').at(-2)) || undefined;
  const contacts: Fields = person.contacts;
  // The role in small letters is looked up in the schedule first: HR_CONTACT finds hr_contact.
  // Only if that is null or undefined do the person's own contacts, under the role as written,
  // decide.
  const named = schedule[role.toLowerCase()] ?? contacts[role];
  return Number(named) || undefined;
}
