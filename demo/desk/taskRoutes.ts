/*
 * Registers the routes that list, show, create, change and decide tasks. A request for one task
 * passes findTask, which hides what the caller may not see; changes to the work also pass
 * findWork, and decisions pass decide, each with its own check of rights. Most changes then go
 * through the local change helper, which stores the fields and answers with the task as the caller
 * sees it. The conversation and cards of a task are kept in step by the routes themselves, so the
 * order of their steps matters.
 */
import type { ApprovalDetails } from '#/cases/records';
import { STATUSES, TYPES } from './kinds';
import { orNotFound, Refusal, Reply, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import type { World } from '../world';
import { removeTaskCards } from '../feed/cards';
import { hasWords } from '../people/search';
import { addFilterFields, getRefNum, type Task } from './tasks';
import type { User } from '../people/users';

/** Lists leave these out unless the flag asks for them. */
const HIDDEN: Readonly<Record<string, string>> = {
  resolved: 'show_resolved',
  closed: 'show_resolved',
  discarded: 'show_discarded',
  cancelled_by_agent: 'show_cancelled',
  cancelled_by_user: 'show_cancelled',
};

/**
 * change_status passes these two to decide instead of setting them itself.
 */
const DECISIONS: readonly string[] = ['approved', 'rejected'];

export function addTaskRoutes(world: World): void {
  addReading(world);
  addChanges(world);
  addApprovals(world);
  const { routes } = world;
  for (const [path, rows] of Object.entries({
    task_status: STATUSES,
    task_types: TYPES,
  })) {
    routes.get(`task/v0.1/${path}`, ({ address }) => answerList<Fields>(rows, address));
  }
}

/**
 * Only the exact word true counts; a flag given as 1 or left empty is the same as none.
 */
function has(address: URL, flag: string): boolean {
  return address.searchParams.get(flag) === 'true';
}

/** A task that somebody may not see doesn't exist for them. */
function findTask({ tasks }: World, { params, user }: Call<User>): Task {
  const task = tasks.get(params.id);
  // A missing task and a hidden one both reach orNotFound as undefined, so the caller can't tell
  // them apart.
  return orNotFound(task && tasks.maySee(task, user.id) ? task : undefined);
}

/** What the person's list holds, before its own filter. */
function listTasks({ tasks }: World, { address, user }: Call<User>): Task[] {
  // The flags only widen the list, and maySee still has the last word. A closed purchase request
  // needs both show_resolved and show_purchase_reqs; approved and rejected tasks need no flag for
  // their state.
  return tasks.all().filter((task) => {
    const flag = HIDDEN[task.status];
    if (flag && !has(address, flag)) return false;
    if (task.type === 'purchase_request' && !has(address, 'show_purchase_reqs')) return false;
    return tasks.maySee(task, user.id);
  });
}

function addReading(world: World): void {
  const { desk, routes, tasks } = world;
  // The filter fields are added before answerList gets the rows, because it is answerList that
  // reads the caller's filter from the address.
  routes.get('task/v0.1/tasks', (call) =>
    answerList(
      listTasks(world, call).map((task) =>
        addFilterFields(tasks.showInList(task, call.user.id), desk.substates.all()),
      ),
      call.address,
    ),
  );
  routes.get('task/v0.1/tasks/:id', (call) => {
    const task = findTask(world, call);
    // Spreading false adds nothing, so the extra keys are missing altogether unless their flag is
    // set.
    return {
      ...tasks.show(task, call.user.id),
      ...(has(call.address, 'check_conditions') && {
        task_conditions: findConditions(world, task),
      }),
      ...(has(call.address, 'show_related_tellwyn_responses') && {
        related_responses: { responses: task.responses ?? {} },
      }),
    };
  });
  // Unlike the list, this also finds closed and cancelled tasks, since it doesn't use HIDDEN. The
  // cut to ten comes after both filters, so hidden tasks take up no places.
  routes.get('search/v0.1/typeahead/task', ({ address, user }) =>
    tasks
      .all()
      .filter((task) => tasks.maySee(task, user.id) && !task.type.includes('approval'))
      .filter((task) => hasWords(address, getRefNum(task), task.title))
      .slice(0, 10)
      .map((task) => ({
        pk: task.id,
        ref_num: getRefNum(task),
        summary: task.title,
        status: task.status,
        sub_status: desk.substates.all().find(({ eid }) => eid === task.sub_status)?.label ?? '',
        sys_date_updated: task.updated,
      })),
  );
}

function addChanges(world: World): void {
  const { clock, conversations, desk, routes, tasks, users } = world;
  /** The requester sees a case, and leaves the work to others. */
  const findWork = (call: Call<User>) => {
    // findTask goes first: somebody who can't see the task learns only that it isn't found, and
    // the 403 is left for those who see it but may not work on it.
    const task = findTask(world, call);
    if (!tasks.mayWork(task, call.user.id))
      throw new Refusal(403, 'Only its team may change this.');
    return task;
  };
  // Checks the right to work by itself, so a route that needs nothing else from the task can call
  // it directly. Routes that act before it, by adding somebody to the conversation for instance,
  // have to call findWork first.
  const change = (call: Call<User>, fields: Partial<Task>) => {
    const changed = orNotFound(tasks.change(findWork(call).id, fields, call.user.id));
    return tasks.show(changed, call.user.id);
  };
  // Accepts an id as number or text and gives back the person's own id. The field name goes into
  // the refusal, so that it can be shown beside the right input.
  const findPerson = (id: unknown, field: string) => {
    const person = users.get(toText(id));
    if (!person) throw new Refusal(400, 'Nobody here has this id.', field);
    return person.id;
  };

  // Does nothing for somebody who already takes part, so nobody is listed twice and no needless
  // push goes out.
  const join = (channelId: string, userId: number) => {
    const { participants } = conversations.channelById(channelId);
    if (participants.includes(userId)) return;
    const changed = conversations.change(channelId, { participants: [...participants, userId] });
    conversations.pushChannel(changed);
  };

  routes.post('task/v0.1/tasks', (call) => {
    const { body, user } = call;
    // Team, title, author and owner are all checked before tasks.record, so a refused request
    // leaves no half-made task behind.
    const team = desk.findTeam(body.service_team);
    if (!team) throw new Refusal(400, 'Which team should do this?', 'service_team');
    const title = toText(body.title).trim();
    if (!title) throw new Refusal(400, 'This field may not be blank.', 'title');
    const author = findPerson(body.author, 'author');
    const owner = body.owner ? findPerson(body.owner, 'owner') : null;
    // An empty, zero or unreadable location or parent becomes null, because Number gives 0 or NaN
    // for it and both are falsy. The time of assignment is set only if there is an owner.
    const task = tasks.record({
      title,
      author,
      owner,
      team: team.id,
      category: toText(body.category) || null,
      location: Number(body.location) || null,
      parent: Number(body.parent) || null,
      type: toText(body.type) || 'case',
      ...(owner && { assigned: clock.now() }),
    });
    // The task has to exist first, as its id and reference number go into the conversation; the
    // channel is then written back to the task in a second step. Without an owner the author
    // stands in twice, and the Set makes one participant of the two.
    const channel = conversations.open({
      type: 'scoped',
      name: `${getRefNum(task)}: ${title}`,
      participants: [...new Set([author, owner ?? author])],
      app_model_context: 'task.Task',
      app_model_details: { task_id: task.id },
      // Whoever has asked need not see how the work is divided.
      show_to_user: task.parent === null,
    });
    const added = orNotFound(tasks.change(task.id, { channel: channel.id }, user.id));
    const parent = tasks.get(added.parent ?? undefined);
    // A subtask refreshes its parent instead of getting a card and a pushed conversation of its
    // own.
    if (parent) tasks.push(parent, user.id);
    else {
      conversations.pushChannel(channel);
      tasks.addCard(added);
    }
    return new Reply(201, tasks.show(added, user.id));
  });

  routes.patch('task/v0.1/tasks/:id', (call) => {
    const { body } = call;
    // Only fields present in the body are touched. A category sent as null or empty is cleared,
    // while one left out stays as it is. A title may be changed but not emptied.
    const fields: { -readonly [Key in keyof Task]?: Task[Key] } = {};
    if ('title' in body) {
      fields.title = toText(body.title).trim();
      if (!fields.title) throw new Refusal(400, 'This field may not be blank.', 'title');
    }
    if ('category' in body) fields.category = toText(body.category) || null;
    if ('sub_status' in body) fields.sub_status = toText(body.sub_status) || null;
    if ('location' in body) fields.location = Number(body.location) || null;
    return change(call, fields);
  });
  routes.post('task/v0.1/tasks/:id/change_owner', (call) => {
    const owner = call.body.owner ? findPerson(call.body.owner, 'owner') : null;
    // Looked up before join, so that a caller without the right to work on the task can't add
    // people to its conversation. An empty owner takes the task from whoever had it and adds
    // nobody.
    const { channel } = findWork(call);
    if (channel && owner) join(channel, owner);
    return change(call, { owner });
  });
  routes.post('task/v0.1/tasks/:id/change_team', (call) => {
    const team = desk.findTeam(call.body.service_team);
    if (!team) throw new Refusal(400, 'There is no such team.', 'service_team');
    const { category } = findWork(call);
    // The category survives only if the new team has it too: one that belongs to team 704 alone
    // becomes null when the case moves to 701. The substate is always cleared, since substates
    // belong to one team.
    const isKnown = desk.categories
      .all()
      .some(({ eid, teams }) => eid === category && teams.includes(team.id));
    return change(call, {
      team: team.id,
      sub_status: null,
      category: isKnown ? category : null,
    });
  });
  routes.post('task/v0.1/tasks/:id/change_type', (call) =>
    change(call, { type: toText(call.body.type), sub_status: null }),
  );
  routes.post('task/v0.1/tasks/:id/change_author', (call) => {
    const before = findWork(call);
    const author = findPerson(call.body.author, 'author');
    // Nothing moves if the author stays the same; without this, the cards would be removed and
    // added again.
    if (author === before.author) return change(call, {});
    // The author is changed first, then joins the conversation, and only then are the former
    // author's cards removed. The new card is made from the task as it was plus the new author,
    // and only for a task without a parent.
    const answer = change(call, { author });
    if (before.channel) join(before.channel, author);
    removeTaskCards(world, before.id, [before.author]);
    if (before.parent === null) tasks.addCard({ ...before, author });
    return answer;
  });
  routes.post('task/v0.1/tasks/:id/change_status', (call) => {
    const status = toText(call.body.status);
    if (!STATUSES.some((known) => known.status === status)) {
      throw new Refusal(400, 'There is no such state.', 'status');
    }
    // Decisions use findTask, not findWork, because whoever may approve need not belong to the
    // team that does the work. Other states clear the substate, which belonged to the state
    // before.
    if (DECISIONS.includes(status)) return decide(world, findTask(world, call), status, call.user);
    return change(call, { status, sub_status: null });
  });
  routes.post('task/v0.1/task_notes', (call) => {
    const { body, user } = call;
    // The task's id comes in the body here, so it is put where findWork expects it and the usual
    // checks apply.
    const task = findWork({ ...call, params: { id: toText(body.task) } });
    const text = toText(body.notes).trim();
    if (!text) throw new Refusal(400, 'This field may not be blank.', 'notes');
    // Milliseconds times ten plus the number of notes so far: at millisecond 5000 with two notes
    // the id is 50002. Two notes written to a task in the same millisecond still differ, because
    // the count has grown.
    const note = {
      id: Date.parse(clock.now()) * 10 + task.notes.length,
      author: user.id,
      notes: text,
      sys_date_created: clock.now(),
    };
    tasks.change(task.id, { notes: [...task.notes, note] }, user.id);
    return new Reply(201, note);
  });
  routes.patch('task/v0.1/tasks/:id/condition', (call) => {
    const { conditions = {} } = findWork(call);
    const action = toText(call.body.action);
    // Only the flag of this one action changes; its other fields and the other actions are carried
    // over. Anything but a real true counts as not satisfied.
    const condition = {
      ...conditions[action],
      is_condition_satisfied: call.body.is_condition_satisfied === true,
    };
    return change(call, { conditions: { ...conditions, [action]: condition } });
  });
  routes.post('task/v0.1/tasks/:id/tellwyn_proposal', (call) => {
    const department = Number(call.body.service_department);
    const { team, type } = findWork(call);
    // If the department is already that of the team, team and owner stay. Otherwise the case goes
    // to the department's first team and loses its owner; a department without teams leaves the
    // team as it is.
    const own = desk.findTeam(team)?.service_department.id === department;
    return change(call, {
      type: toText(call.body.type) || type,
      ...(!own && { team: findFirstTeam(world, department) ?? team, owner: null }),
    });
  });
  // Both bring what was said in another conversation into that of the case.
  routes.post('task/v0.1/tasks/:id/related_responses', (call) => ({ id: findWork(call).id }));
  routes.post('task/v0.1/tasks/:id/message_copy', (call) => {
    const { channel, id } = findWork(call);
    // The source is looked up for the caller, not for the task, after findWork has checked the
    // right to the task itself.
    const source = conversations.channelFor(call.user.id, call.body.channel_eid);
    for (const { metadata, text, type, user_id: speaker } of conversations.messagesIn(source.id)) {
      // What the agent asked the colleague who tried the answer out is nobody else's.
      const isForColleague =
        isRecord(metadata?.user_input) && metadata.user_input.api_action_button;
      // Each message keeps its speaker, type and metadata. A task without a conversation gets
      // nothing, and the answer is still its id.
      if (channel && !isForColleague)
        conversations.say(channel, { metadata, text, type, user_id: speaker });
    }
    return { id };
  });
  routes.post('task/v0.1/tasks/:id/send_card', (call) => ({ id: findWork(call).id }));
}

/** What its department wants to be done first, and what was done of it. */
function findConditions({ desk }: World, task: Task): NonNullable<Task['conditions']> {
  const team = desk.findTeam(task.team);
  const type = TYPES.find(({ type: name }) => name === task.type)?.eid;
  // Null in a condition stands for any value; otherwise the two have to be equal. Team, type and
  // category are compared by eid.
  const isMeant = (wanted: string | null, own: string | null | undefined) =>
    wanted === null || wanted === own;
  const found = desk
    .listConditions(team?.service_department.eid)
    .filter((condition) => condition.is_active)
    .filter(
      (condition) =>
        isMeant(condition.service_team, team?.eid) &&
        isMeant(condition.task_type, type) &&
        isMeant(condition.task_category, task.category),
    );
  // When several conditions name the same action, Object.fromEntries keeps the last, so reversing
  // lets the first in the desk's list win. What the task has stored is spread over the defaults,
  // so a condition already satisfied stays so.
  const wanted = found
    .toReversed()
    .map(({ action, task_intent }) => [
      action,
      { task_intent, is_condition_satisfied: false, ...task.conditions?.[action] },
    ]);
  // Stored conditions come along even if they no longer match, for instance after a change of
  // team.
  return { ...task.conditions, ...Object.fromEntries(wanted) };
}

function findFirstTeam({ desk }: World, departmentId: number): number | undefined {
  // Undefined if the department has no team; the caller then keeps the team it has.
  return desk.teams.all().find(({ service_department: { id } }) => id === departmentId)?.id;
}

/** An approval is decided once, by those who may. Whoever has asked reads it in its conversation. */
function decide({ conversations, tasks }: World, task: Task, status: string, user: User) {
  // The right to decide is checked before the state, so others get the same 403 whether or not a
  // decision has been made.
  if (!tasks.mayDecide(task, user.id)) throw new Refusal(403, 'This is not yours to decide.');
  if (task.status !== 'pending_approval') {
    throw new Refusal(400, 'Somebody has decided on this already.');
  }
  const decided = orNotFound(tasks.change(task.id, { status }, user.id));
  // Only an approval is announced here. The words for a rejection come through reject_reason, in a
  // call of their own.
  if (status === 'approved' && task.channel)
    conversations.say(task.channel, { user_id: user.id, text: 'Approved.' });
  return tasks.show(decided, user.id);
}

function addApprovals(world: World): void {
  const { conversations, desk, routes, tasks } = world;
  routes.post('task/v0.1/tasks/approve_all', (call) => {
    // Starts from the list the caller would see, with the same flags, and keeps what is pending
    // and theirs to decide. A purchase request is therefore approved only if show_purchase_reqs is
    // set.
    const rows = listTasks(world, call)
      .filter((task) => task.status === 'pending_approval' && tasks.mayDecide(task, call.user.id))
      .map((task) => addFilterFields(tasks.showInList(task, call.user.id), desk.substates.all()));
    // The address is copied so that the call's own stays unchanged. The caller's filter still
    // applies, but the limit is raised to 1000 so that more than one page can be approved at once.
    const everything = new URL(call.address);
    everything.searchParams.set('limit', '1000');
    const { results } = answerList(rows, everything);
    for (const { id } of results) {
      // The rows are made for lists, so each task is fetched again by id, and decide repeats its
      // checks for each.
      decide(world, orNotFound(tasks.get(id)), 'approved', call.user);
    }
    return { approved: results.length };
  });
  routes.post('task/v0.1/tasks/:id/reject_reason', (call) => {
    const { channel, id } = findTask(world, call);
    const text = toText(call.body.reason);
    if (channel) conversations.say(channel, { user_id: call.user.id, text });
    return { id };
  });
  routes.post('task/v0.1/tasks/:id/set_approval_questions', (call) => {
    const task = findTask(world, call);
    if (!tasks.mayDecide(task, call.user.id))
      throw new Refusal(403, 'This is not yours to decide.');
    // The whole body replaces whatever approval details were stored before.
    const approval: ApprovalDetails = call.body;
    const changed = orNotFound(tasks.change(task.id, { approval }, call.user.id));
    return tasks.show(changed, call.user.id);
  });

  /** Who has to approve a request is worked out while people already look at it. */
  const askedFor = new Map<number, number>();
  routes.post('task/v0.1/tasks/:id/approval_info', (call) => {
    const { approvals = [], id, status } = findTask(world, call);
    const times = (askedFor.get(id) ?? 0) + 1;
    askedFor.set(id, times);
    // The first three questions about a pending approval are answered with working, and the fourth
    // gets the approvals. Once the task is decided, its state is given at once.
    const isWorking = status === 'pending_approval' && times <= 3;
    if (isWorking) return { status: 'working', approval_type: [] };
    // One approval by a manager is enough to make the whole request wait for the manager. With no
    // approvals at all it counts as waiting for a team.
    const isForManager = approvals.some(({ type }) => type === 'approval_manager');
    const kind = isForManager ? 'pending_manager_approval' : 'pending_team_approval';
    return { status: status === 'pending_approval' ? kind : status, approval_type: approvals };
  });
}
