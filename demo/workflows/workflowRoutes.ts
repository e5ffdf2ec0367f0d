/*
 * Connects the addresses for runs with the WorkflowRuns that plays them, and begins the runs that
 * exist at the start. A signed-in person's request first looks up the run, which also decides
 * whether they may see it or act on it, then lets the run move, and finally describes it afresh in
 * their language. Two open routes serve people without a session: one shows the first page of a
 * workflow, the other compares the answers with the invited person and opens a session. Both rely
 * on the same search for the invitation.
 */
import type { WorkflowAttributes } from '#/workflow/records';
import { Refusal, Reply, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import { people } from '../people/people';
import { INVITED } from './all';
import type { Task } from './script';
import type { World } from '../world';
import type { User } from '../people/users';
import { toTaskRow } from './WorkflowBook';
import { addWorkflowEditing } from './workflowEditing';
import { describeTask, findStory, type Translate } from './workflowRuns';
import { translate } from './workflowTexts';

const RUNS = 'workflow/v0.1/workflowrequest';

/** Guided workflows: what is running, and what people answer. */
export function addWorkflowRoutes(world: World): void {
  addWorkflowEditing(world);
  const { clock, open, ownTexts, routes, sessions, users, workflowRuns: runs } = world;
  // Fixes the language first and takes the keys later, so the runs can translate without knowing
  // the table of texts.
  const speak =
    (language: string): Translate =>
    (keys) =>
      translate(keys, ownTexts, language);
  const speakTo = (user: User) => speak(toText(user.preferred_language_id));

  routes.get(RUNS, ({ address, user }) => {
    // The list adds starting_workflow_id, a second copy of starting_workflow. A single run from
    // show doesn't have it.
    const own = runs
      .all()
      .filter((run) => [run.owner, run.assigned_to, run.requested_for].includes(user.id))
      .map((run) => runs.describe(run, user.id, speakTo(user)))
      .map((run) => ({ ...run, starting_workflow_id: run.starting_workflow }));
    return answerList(own, address, { isFilterEncodedTwice: true });
  });
  routes.post(RUNS, ({ body, user }) => {
    // Without a number for assignee or owner, the sender takes that part. A missing requested_for
    // is passed on as null and replaces the default in begin, so such a run is about nobody.
    const run = runs.begin({
      workflow: Number(body.starting_workflow),
      assigned_to: toUserId(body.assigned_to) ?? user.id,
      owner: toUserId(body.owner) ?? user.id,
      requested_for: toUserId(body.requested_for),
      isGiven: false,
    });
    return new Reply(201, runs.describe(run, user.id, speakTo(user)));
  });

  // Looks the run up again, so it shows what a change before it has stored. It uses find and not
  // findOwn: after set_next_task the turn may be somebody else's, and the sender still needs an
  // answer, though one without a task.
  const show = ({ params, user }: Call<User>) =>
    runs.describe(runs.find(params.id, user.id), user.id, speakTo(user));
  routes.get(`${RUNS}/:id`, show);
  routes.get(`${RUNS}/:id/get_entry`, (call) => {
    // Called only for its refusal: 403 when the run is visible to the person but not their turn.
    runs.findOwn(call.params.id, call.user.id);
    return show(call);
  });
  routes.put(`${RUNS}/:id`, (call) => {
    const run = runs.findOwn(call.params.id, call.user.id);
    const { frontend_scratch: front, backend_scratch: back } = call.body;
    runs.change(run.id, {
      // The client owns the first and sends all of it; of the second it sends what it has changed.
      ...(isRecord(front) && { frontend_scratch: front }),
      ...(isRecord(back) && { backend_scratch: { ...run.backend_scratch, ...back } }),
    });
    return show(call);
  });
  routes.post(`${RUNS}/:id/set_entry`, ({ body, params, user }) => {
    const sent = isRecord(body.current_workflowtask) ? body.current_workflowtask.attributes : null;
    // A refusal comes back as a Reply with the errors. Undefined means the answers were kept, or
    // that there was nothing to keep, and becomes an empty object.
    return runs.answer(runs.findOwn(params.id, user.id), sent) ?? {};
  });
  routes.post(`${RUNS}/:id/set_next_task`, (call) => {
    runs.goOn(runs.findOwn(call.params.id, call.user.id), world);
    return show(call);
  });
  routes.post(`${RUNS}/:id/set_prev_task`, (call) => {
    runs.goBack(runs.findOwn(call.params.id, call.user.id));
    return show(call);
  });

  /** Whom the invitation is for, until they have been led through. A bare address invites everybody who has an account. */
  const findInvited = ({ address }: Call<undefined>) => {
    const code = address.searchParams.get('code');
    const ref = address.searchParams.get('ref');
    if (!code && !ref) return undefined;
    // Both parts must match. With only one of them in the address the other is null here, no
    // invitation fits, and the answer is 404.
    const invitation = INVITED.find((one) => one.code === code && one.ref === ref);
    const user = users.get(invitation?.userId);
    // An archived run about this person in this workflow uses the invitation up. An active one
    // doesn't, so they may return until they are through.
    const isOver = runs
      .all()
      .some(
        (run) =>
          run.requested_for === user?.id &&
          run.starting_workflow === invitation?.workflow &&
          run.state === 'ARCHIVED',
      );
    if (!user || isOver) throw new Refusal(404, 'This invitation is no longer valid.');
    return user;
  };
  open.get('workflow/v0.1/onboard_wf/:id/get_next', (call) => {
    const user = findInvited(call);
    const { id, welcome, signIn } = findStory(call.params.id) ?? {};
    const task: Task | undefined = user ? welcome : signIn;
    if (!task) throw new Refusal(404, 'Nobody is invited to this workflow.');
    const methods = [{ name: 'login', return_value: '' }];
    const answers = { first_name: user?.first_name };
    // The id is the workflow's and must follow the spread, as describeTask puts the task's own id
    // there. The texts are English, also for an invited person whose language is known.
    return { ...describeTask(toTaskRow(task), answers, speak('en')), id, methods };
  });
  open.post('workflow/v0.1/onboard/:id/set_entry', (call) => {
    const user = findInvited(call);
    const welcome = findStory(call.params.id)?.welcome;
    if (!user || !welcome) throw new Refusal(403, 'Please sign in.');
    // Only the names that the welcome task declares are read; whatever else was sent is dropped.
    const answers = readAnswers(call.body.attributes, Object.keys(welcome.attributes ?? {}));
    const problem = welcome.recognise(answers, user);
    // The session is opened further down, only after recognise has reported no problem. The
    // refusal names the first attribute of the task as its parameter.
    if (problem) throw new Refusal(400, problem, Object.values(welcome.attributes ?? {})[0]);
    return {
      methods: [{ name: 'login', return_value: `Token ${sessions.open(user.id, clock.now())}` }],
    };
  });
}

/**
 * Attributes are sent under their position, counted from 1. With the names visitor and city, key
 * "1" becomes visitor and key "2" becomes city. A missing one is undefined.
 */
function readAnswers(sent: unknown, names: readonly string[]): Fields {
  const attributes = (isRecord(sent) ? sent : {}) as WorkflowAttributes;
  return Object.fromEntries(
    names.map((name, index) => [name, attributes[String(index + 1)]?.attribute_value]),
  );
}

/**
 * Only a number counts. The text "148" gives null, just as a missing value does.
 */
function toUserId(value: unknown): number | null {
  return typeof value === 'number' ? value : null;
}

/** What is running when the company opens. */
export function beginWorkflows({ workflowRuns: runs }: Pick<World, 'workflowRuns'>): void {
  const { employee, manager } = people;
  // No card is added for this one; it gets one when its first task is entered.
  runs.begin({ id: 5001, workflow: 31, assigned_to: employee.id });
  runs.addCard(
    runs.begin({
      id: 5002,
      workflow: 32,
      assigned_to: manager.id,
      owner: employee.id,
      requested_for: employee.id,
    }),
  );
  // The answer is there from the start, so a task with an attribute named intro opens with it
  // filled in.
  runs.begin({
    id: 5011,
    workflow: 54,
    assigned_to: manager.id,
    requested_for: 148,
    answers: { intro: 'I come from boats. Now I want to sit still, on something that I drew.' },
  });
  // Tariq has just begun.
  runs.addCard(runs.begin({ id: 5021, workflow: 81, assigned_to: 148 }));
  runs.addCard(runs.begin({ id: 5022, workflow: 82, assigned_to: manager.id, requested_for: 148 }));
  runs.addCard(runs.begin({ id: 5031, workflow: 91, assigned_to: 148 }));
  runs.addCard(runs.begin({ id: 5012, workflow: 61, assigned_to: 129, requested_for: 149 }));
  runs.begin({ id: 5003, workflow: 31, assigned_to: employee.id, state: 'ARCHIVED' });
  // These have no fixed id, so they are numbered from 5100. Each is about the invited person by
  // default, and findInvited looks for exactly that to see whether the invitation is used up.
  for (const { userId, workflow } of INVITED) runs.begin({ workflow, assigned_to: userId });
}
