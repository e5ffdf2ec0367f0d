/*
 * Keeps the service desk's tasks in one table and works out who may see, work on and decide them.
 * A new task goes through add(), which stores it with record() and sends it with push(); later
 * edits go through change(), which stores the merged record, brings the feed cards up to date when
 * a status is given, and pushes too. What a client receives is built for one reader at a time by
 * showInList() and show(), since read marks and permissions differ between people. The marks live
 * in #news: push() sets them, markFeedRead() removes them, and the rows report them.
 */
import type { ApprovalDetails, RelatedResponse, TaskCondition, TaskNote } from '#/cases/records';
import type { Desk } from './Desk';
import type { Substate } from './kinds';
import { isMember, toEid } from './teams';
import type { Clock } from '../engine/clock';
import { Table, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import type { Sockets } from '../engine/sockets';
import type { TreeNode } from '../people/places';
import type { Card } from '../feed/cards';
import { createCard } from '../feed/createCard';
import type { Conversations } from '../chat/conversations';
import type { User } from '../people/users';

/** A case, an approval or a request as the company keeps it. */
export interface Task {
  readonly id: number;
  readonly title: string;
  readonly type: string;
  readonly status: string;
  /** These two are eids. */
  readonly sub_status: string | null;
  readonly category: string | null;
  readonly author: number;
  readonly owner: number | null;
  readonly team: number | null;
  readonly location: number | null;
  readonly parent: number | null;
  readonly notes: readonly TaskNote[];
  readonly channel: string | null;
  /**
   * Stored as given: the class doesn't compare it with the deadlines, and showInList() passes it
   * on as response_sla_breach.
   */
  readonly isLate: boolean;
  readonly created: string;
  readonly updated: string;
  /**
   * Set by change() when another owner takes over. A task recorded with an owner has no such time
   * unless the caller gives one.
   */
  readonly assigned?: string;
  /** When the first answer is due, and when all should be settled. */
  readonly answerBy: string;
  readonly settleBy: string;
  readonly closed?: string | null;
  readonly cart?: { readonly status: string; readonly items: readonly Fields[] };
  readonly approval?: ApprovalDetails;
  /** What else has to be approved before a request goes on. */
  readonly approvals?: readonly Fields[];
  /** By action. */
  readonly conditions?: Readonly<Record<string, TaskCondition>>;
  readonly responses?: Readonly<Record<string, RelatedResponse>>;
}

/**
 * Only the author and the title are required. record() fills in the rest, and whatever is given
 * wins over its defaults, even an id.
 */
type NewTask = Partial<Task> & Pick<Task, 'author' | 'title'>;

interface Surroundings {
  readonly cards: Table<Card>;
  readonly clock: Clock;
  readonly conversations: Conversations;
  readonly desk: Desk;
  readonly locations: Table<TreeNode>;
  readonly sockets: Sockets;
  readonly users: Table<User>;
}

/**
 * Several types share a prefix, so a prefix doesn't lead back to one type. A type that isn't
 * listed, such as "case", gets "HR" in getRefNum().
 */
const NUMBERS: Readonly<Record<string, string>> = {
  action_item: 'AI',
  approval_manager: 'APP',
  approval_team: 'APP',
  automation: 'REQ',
  external_approvals: 'APP',
  incident: 'INC',
  purchase_request: 'PR',
  qvr_service_request: 'SR',
  service_request: 'SR',
};

/**
 * Takes the place of a missing ancestry, so that addFilterFields() can read the list of ids from a
 * row without a check.
 */
const NOWHERE = { ancestry_id_list: [] as readonly number[] };

/**
 * A task that is given one of these statuses gets a closing time; a status that isn't listed
 * counts as open. "approved" and "rejected" belong here too, though #changeCards() leaves their
 * cards active.
 */
const CLOSED: readonly string[] = [
  'approved',
  'cancelled_by_agent',
  'cancelled_by_user',
  'closed',
  'discarded',
  'rejected',
  'resolved',
];

/** What the service desk works on. Every change is pushed to all who may see it, and to the cards that speak of it. */
export class Tasks {
  readonly #tasks = new Table<Task>();
  readonly #world: Surroundings;
  /** Teams and people for whom there is news: "701:103". */
  readonly #news = new Set<string>();

  constructor(world: Surroundings) {
    this.#world = world;
    // Whoever works on a case may read its conversation, and joins by speaking in it.
    world.conversations.mayJoin = (userId, { app_model_details: { task_id: taskId } }) => {
      // An id that leads to no task lets nobody join.
      const task = this.get(taskId);
      return task !== undefined && this.mayWork(task, userId);
    };
  }

  all(): Task[] {
    return this.#tasks.all();
  }

  get(id: number | string | undefined): Task | undefined {
    return this.#tasks.get(id);
  }

  /** Stores a task without telling anybody: for what happened before the company opened. */
  record(task: NewTask): Task {
    const { clock, desk, users } = this.#world;
    const now = clock.now();
    // The category gives both allowances in minutes. Without a match they are 480 and 4800, which
    // is eight and eighty hours.
    const category = desk.categories.all().find(({ eid }) => eid === task.category);
    // The given task is spread last, so even a field passed as undefined replaces its default.
    // ago() counts back from the clock's start, so negated minutes look ahead: 480 gives a moment
    // eight hours after the start. The author's location is a path ending in a slash: "/x/12/"
    // splits into "", "x", "12" and "", and at(-2) takes "12". What isn't a number becomes null.
    return this.#tasks.put({
      id: nextId(this.#tasks),
      type: 'case',
      status: 'open',
      sub_status: null,
      category: null,
      owner: null,
      team: null,
      // Where whoever has asked works.
      location: Number(users.get(task.author)?.location.split('/').at(-2)) || null,
      parent: null,
      notes: [],
      channel: null,
      isLate: false,
      created: now,
      updated: task.created ?? now,
      closed: CLOSED.includes(task.status ?? '') ? (task.created ?? now) : null,
      answerBy: clock.ago({ minutes: -(category?.response_sla ?? 480) }),
      settleBy: clock.ago({ minutes: -(category?.resolve_sla ?? 4800) }),
      ...task,
    });
  }

  /**
   * Whoever is named by byUserId gets no news mark but does get the socket message. No feed card
   * is made here; that takes a call of addCard().
   */
  add(task: NewTask, byUserId?: number): Task {
    const added = this.record(task);
    this.push(added, byUserId);
    return added;
  }

  /** Shows people in their feed what they have asked for. */
  addCard({ author, channel, id, owner, status, title, type }: Task): void {
    const { cards, sockets } = this.#world;
    // The type "TASK" and the author as recipient are what showInList() searches for to fill
    // card_id, and object_id is how #changeCards() finds the card again.
    const card = createCard(this.#world, {
      recipient: author,
      type: 'TASK',
      object_id: id,
      channel_id: channel,
      header: { text: title },
      content: [{ text: 'The help desk is on it.' }],
      card_meta: { task_type: type, task_status: status },
      assigned_user: owner,
      business_obj_owner: author,
      owner: author,
      is_subscriber: false,
    });
    sockets.push('cardfeed.QvrCard', cards.put(card), [author]);
  }

  /** Changes a task; whoever does it has read the change. */
  change(id: number, fields: Partial<Task>, byUserId?: number): Task | undefined {
    // Kept for push(), which needs the old owner and team to reach those who may no longer see the
    // task.
    const before = this.get(id);
    if (!before) return undefined;
    const now = this.#world.clock.now();
    const status = fields.status ?? before.status;
    // The order of the spreads matters: the derived times come before the given fields, so a
    // caller can set them, and "updated" comes last, so nobody can. Giving a status renews the
    // closing time even if it is the same status, and an open one clears it. Taking the owner away
    // leaves the old assignment time.
    const changed = this.#tasks.put({
      ...before,
      ...(fields.owner && fields.owner !== before.owner && { assigned: now }),
      ...(fields.status && { closed: CLOSED.includes(status) ? now : null }),
      ...fields,
      updated: now,
    });
    // The text and state of a card follow from the status, so other edits skip the search through
    // all cards.
    if (fields.status) this.#changeCards(changed);
    this.push(changed, byUserId, before);
    return changed;
  }

  /** Also to those who have lost sight of it, so that it leaves their lists. */
  push(task: Task, byUserId?: number, before = task): void {
    const { desk, sockets, users } = this.#world;
    // Marks are kept by team and person, not by task, and are set for members who are offline too.
    // This has to come before the sending below, or show() would still report the feed as read.
    for (const member of desk.findTeam(task.team)?.team_members ?? []) {
      if (member.user !== byUserId) this.#news.add(`${task.team}:${member.user}`);
    }
    for (const { id } of users.all()) {
      // If a case moves from team 701 to 702, a member of 701 may fail the check on the new record
      // but pass it on the old one, and so still hears of the move.
      if (!sockets.isConnected(id) || (!this.maySee(task, id) && !this.maySee(before, id)))
        continue;
      sockets.push('task.Task', this.show(task, id), [id]);
    }
  }

  mayWork({ owner, team }: Task, userId: number): boolean {
    return owner === userId || isMember(this.#world.desk.findTeam(team), userId);
  }

  /**
   * An approval by the manager is for the author's manager alone; being its owner or in its team
   * doesn't help. Anything else is decided by those who work on it, except by its own author.
   */
  mayDecide(task: Task, userId: number): boolean {
    if (task.type === 'approval_manager') return this.#isManagerOf(userId, task.author);
    return this.mayWork(task, userId) && task.author !== userId;
  }

  maySee(task: Task, userId: number): boolean {
    const { author, type } = task;
    if (author === userId || this.mayWork(task, userId)) return true;
    return type === 'approval_manager' && this.#isManagerOf(userId, author);
  }

  /**
   * A missing mark means read, so somebody for whom nothing was ever marked is up to date. The
   * answer is the same for all tasks of a team.
   */
  isFeedRead(teamId: number | null, userId: number): boolean {
    return !this.#news.has(`${teamId}:${userId}`);
  }

  markFeedRead(teamId: number, userId: number): void {
    this.#news.delete(`${teamId}:${userId}`);
  }

  /** The whole record, as one of those sees it who may. */
  show(task: Task, userId: number) {
    const { parent } = task;
    // A parent that can't be found gives the same empty parent_info as having none.
    const parentTask = parent === null ? undefined : this.get(parent);
    return {
      ...this.showInList(task, userId),
      parent_info: parentTask ? { id: parentTask.id, ...this.#summarise(parentTask, userId) } : {},
    };
  }

  /** Lists don't tell which task it belongs to. */
  showInList(task: Task, userId: number) {
    // Each row searches all tasks for children and all cards for its own, so the cost of a list
    // grows with rows times records.
    const { cards, conversations, desk, users } = this.#world;
    const { author, channel, created, id, owner, type } = task;
    const children = this.all().filter(({ parent }) => parent === id);
    const team = desk.findTeam(task.team);
    const category = desk.categories.all().find(({ eid }) => eid === task.category);
    const card = cards
      .all()
      .find(
        ({ object_id: object, recipient, type: kind }) =>
          kind === 'TASK' && object === id && recipient === author,
      );
    const room = channel ? conversations.channelById(channel) : undefined;
    // The deadlines are the stored ones and don't move when the category changes. resolve_sla is
    // looked up afresh and is null without a category, even where settleBy came from the default.
    return {
      id,
      eid: toEid(id),
      ref_num: getRefNum(task),
      title: task.title,
      type,
      type_locked: type === 'purchase_request',
      status: task.status,
      sub_status: task.sub_status,
      category: task.category,
      category_name: category?.name ?? '',
      source: 'web',
      author,
      author_info: describe(users.get(author)),
      owner,
      owner_info: owner === null ? null : describe(users.get(owner)),
      owner_unread_message_count: room && owner ? conversations.countUnread(room, owner) : 0,
      service_team: team ? { id: team.id, name: team.name } : null,
      service_department: team?.service_department ?? null,
      ...this.#describePlace(task.location),
      parent: task.parent,
      children_info: {
        count: children.length,
        brief_info: Object.fromEntries(
          children.map((child) => [child.id, this.#summarise(child, userId)]),
        ),
      },
      task_notes: task.notes,
      channel,
      card_id: card?.id ?? null,
      is_feed_read: this.isFeedRead(task.team, userId),
      ...(task.cart && { cart: task.cart }),
      ...(task.approval && { approval_details: task.approval }),
      sys_date_created: created,
      sys_date_updated: task.updated,
      assigned_date: task.assigned ?? null,
      response_deadline: task.answerBy,
      resolve_deadline: task.settleBy,
      resolve_sla: category?.resolve_sla ?? null,
      response_sla_breach: task.isLate,
      closed_datetime: task.closed ?? null,
    };
  }

  /**
   * Used for parents and children alike. It has no id: children are keyed by theirs, and show()
   * adds the parent's.
   */
  #summarise(task: Task, userId: number) {
    const { owner, status, team, title, type } = task;
    return {
      ref_num: getRefNum(task),
      title,
      type,
      status,
      owner_id: owner,
      owner_name: owner === null ? '' : this.#world.users.get(owner)?.full_name,
      service_team_id: team,
      context_user_perms: this.maySee(task, userId),
    };
  }

  #describePlace(id: number | null) {
    const place = this.#world.locations.get(id);
    if (!place) return { location: null, location_name: '', location_ancestry: NOWHERE };
    const type = place.location_type_name ?? '';
    // The place's own name joins its ancestors under its type: a place "Annex" of type "building"
    // adds building: "Annex", replacing an ancestor of that type.
    return {
      location: id,
      location_name: place.name,
      location_type: { name: type },
      location_ancestry: { ...place.ancestry, [type]: place.name },
    };
  }

  #isManagerOf(userId: number, reportId: number): boolean {
    const { users } = this.#world;
    // A person's record names the manager by url, not by id.
    return users.get(reportId)?.manager === users.get(userId)?.url;
  }

  /** The feed's cards of a task tell how it stands. */
  #changeCards({ id, status }: Task): void {
    const { cards, sockets } = this.#world;
    for (const card of cards.all()) {
      // Cards of other types may carry the same number for a different object, so the id alone
      // isn't enough.
      if (card.object_id !== id || !['APPROVAL', 'TASK'].includes(card.type)) continue;
      // A rejected approval reads "This was rejected." and stays ACTIVE; a resolved task reads
      // "Settled." and becomes RESOLVED. While the status is an open one, this text isn't used.
      const ending = card.type === 'APPROVAL' ? `This was ${status}.` : 'Settled.';
      const text = status.startsWith('cancelled') ? 'Cancelled.' : ending;
      // What was only decided goes on: it is ordered, or asked for again.
      const isOver = CLOSED.includes(status) && !['approved', 'rejected'].includes(status);
      const changed = {
        ...card,
        operation_state: isOver ? 'RESOLVED' : 'ACTIVE',
        card_meta: { ...card.card_meta, task_status: status },
        content: [{ text: CLOSED.includes(status) ? text : 'The help desk is on it.' }],
        sys_date_updated: this.#world.clock.now(),
      };
      sockets.push('cardfeed.QvrCard', cards.put(changed), [card.recipient]);
    }
  }
}

/** The number that people know a task by. */
export function getRefNum({ id, type }: Pick<Task, 'id' | 'type'>): string {
  // Incident 12 becomes "INC-12" and case 12 "HR-12". The id alone keeps the numbers apart.
  return `${NUMBERS[type] ?? 'HR'}-${id}`;
}

/** What lists are filtered and ordered by besides the fields that they show. */
export function addFilterFields(
  row: ReturnType<Tasks['showInList']>,
  substates: readonly Substate[],
) {
  return {
    ...row,
    author_id: row.author,
    status_status: row.status,
    sub_status_sub_status: substates.find(({ eid }) => eid === row.sub_status)?.label ?? null,
    owner_id: row.owner,
    owner__last_name: row.owner_info?.last_name,
    author__last_name: row.author_info?.last_name,
    location__name: row.location_name,
    location_ancestry_ancestry_id_list: row.location_ancestry.ancestry_id_list,
  };
}

/**
 * Passes on three fields only, so the rest of a person's record stays out of the rows. An unknown
 * person stays undefined.
 */
function describe(user: User | undefined) {
  return user && { id: user.id, last_name: user.last_name, full_name: user.full_name };
}
