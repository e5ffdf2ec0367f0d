import { setTimeout as wait } from 'node:timers/promises';
import { ANSWERS } from '../desk/answers';
import { getRefNum, type Task } from '../desk/tasks';
import { DEFAULT_TEAM } from '../desk/teams';
import { orNotFound } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import { everybody, people } from '../people/people';
import type { StoredFaq } from '../faqs/Faqs';
import type { World } from '../world';
import {
  CITIES,
  DEVICE_TROUBLES,
  HELP_WORDS,
  SKILLS,
  toOption,
  type AgentReply,
  type Skill,
} from './agentSkills';
import type { Channel, Message } from './conversations';
import type { User } from '../people/users';

const AGENT = people.virtualAgent.id;

/** Who answers help requests: the first who hasn't written them. */
const HELPERS = everybody.filter(({ id }) => id === people.serviceAgent.id || id === 127);

type AgentWorld = Pick<
  World,
  'articles' | 'clock' | 'conversations' | 'faqs' | 'sockets' | 'tasks' | 'workflowRuns'
>;

/** The virtual agent: hears what is said in its channels, and answers from a script. */
export class Agent {
  /** Milliseconds that it seems to think. */
  pace = 300;
  readonly #world: AgentWorld;
  #lastTask = 2000;

  constructor(world: AgentWorld) {
    this.#world = world;
  }

  /** The person's conversation with the agent; a new one when the last has ended. */
  findChannel(user: User): Channel {
    const { conversations } = this.#world;
    const last = conversations.channelsOf(user.id, 'tellwyn').at(-1);
    return last && !hasEnded(conversations.messagesIn(last.id)) ? last : this.openChannel(user);
  }

  openChannel(user: User, opening?: AgentReply): Channel {
    const { clock, conversations } = this.#world;
    const channel = conversations.open({
      type: 'tellwyn',
      name: 'Tellwyn',
      participants: [user.id, AGENT],
      conversation_id: clock.newId(),
    });
    conversations.record(channel.id, { user_id: AGENT, ...(opening ?? greet(user)) });
    return channel;
  }

  async answer(channel: Channel, user: User, text: string, metadata: Fields | null): Promise<void> {
    const { conversations, sockets, tasks } = this.#world;
    const signal = { channel_id: channel.id, type: 'typing', userId: AGENT };
    sockets.push('rte.Typing', signal, [user.id]);
    await wait(this.pace);
    const said = conversations.messagesIn(channel.id);
    const device = /wrong with your \*\*(.+?)\*\*/.exec(said[0]?.text ?? '')?.[1];
    const asked = said.findLast((message) => message.user_id === AGENT)?.metadata?.user_input;
    const settled = isRecord(asked) ? tasks.get(Number(asked.reopen)) : undefined;
    // Whatever the button is called in the person's language.
    if (settled) this.#reopen(channel, user, text, settled);
    else if (HELP_WORDS.test(text)) this.#askPeople(channel, user, text);
    else if (device && DEVICE_TROUBLES.includes(text)) {
      this.#askPeople(channel, user, text, `${device}: ${text}`);
    } else {
      for (const reply of this.#choose(user, text, metadata)) {
        conversations.say(channel.id, { user_id: AGENT, ...reply });
      }
    }
  }

  reply(skill: Skill, user: User, text = ''): AgentReply {
    return skill.answer({
      user,
      text,
      newId: () => this.#world.clock.newId(),
      beginWorkflow: (workflow) =>
        this.#world.workflowRuns.begin({ workflow, assigned_to: user.id }).id,
      findSettled: () =>
        this.#world.tasks
          .all()
          .filter((task) => task.author === user.id && task.status === 'resolved' && task.channel)
          .toSorted((left, right) => right.updated.localeCompare(left.updated))[0],
    });
  }

  #beginWorkflow(workflow: number, user: User): AgentReply {
    const run = this.#world.workflowRuns.begin({ workflow, assigned_to: user.id });
    const widget = { widget: 'WorkflowRequest', workflow_request_id: run.id, display_bottom: true };
    return { text: 'Here it is.', metadata: { widget: { body: [widget] } } };
  }

  /** What was written about a question for this person. */
  readAnswer(faq: StoredFaq, user: User): readonly AgentReply[] {
    const { faqs } = this.#world;
    const lines = faqs.readAnswer(faq, user);
    if (lines.length > 0) faqs.countUse(faq);
    // The address of a page is a text, and stands in both.
    const texts = lines.flatMap(({ phrase, url }) =>
      phrase && (!url || url === phrase) ? phrase : [],
    );
    const files = lines.flatMap(({ eid, phrase = '', url }): AgentReply[] =>
      url && url !== phrase
        ? [
            {
              type: 'attachment',
              text: phrase,
              metadata: { url, size: 812, type: url.split('.').at(-1), attachment_eid: eid },
            },
          ]
        : [],
    );
    const answer = texts.length > 0 ? [{ text: texts.join('\n\n') }] : [];
    return [...answer, ...files, ...this.#offerArticles(faq)];
  }

  /** What belongs to a question, in the order that somebody has chosen. */
  #offerArticles({ relations }: StoredFaq): readonly AgentReply[] {
    const offered = relations
      .filter(({ annotate }) => annotate !== 'excluded')
      .toSorted(
        (left, right) =>
          Number(right.annotate === 'promoted') - Number(left.annotate === 'promoted') ||
          (left.rank ?? Infinity) - (right.rank ?? Infinity),
      )
      .flatMap(({ eid }) => this.#world.articles.get(eid) ?? [])
      .filter(({ active }) => active);
    const links = offered.map(({ id, title }) => `[${title}](snow.KB ${id})`);
    return links.length > 0 ? [{ text: `There is more to read: ${links.join(', ')}.` }] : [];
  }

  #choose(user: User, text: string, metadata: Fields | null): readonly AgentReply[] {
    const picked = isRecord(metadata?.bot_metadata) && metadata.bot_metadata.input_message;
    if (picked) return [{ text: `Noted: **${text.replace(TIME_REST, '')}**. Anything else?` }];
    const { faqs } = this.#world;
    const found = faqs.findFor(text);
    const taught = found && !found.faq.isScripted ? this.readAnswer(found.faq, user) : [];
    if (found?.fit === 1 && taught.length > 0) return taught;
    const workflow = this.#world.workflowRuns.book.findByName(text);
    if (workflow) return [this.#beginWorkflow(workflow.id, user)];
    const skill = SKILLS.find(({ eid, words }) => {
      const { active = true, isScripted = true } = faqs.table.get(eid) ?? {};
      return active && isScripted && words.test(text);
    });
    if (skill) return [this.reply(skill, user, text)];
    if (taught.length > 0) return taught;
    if (metadata) return [{ text: `**${text}**, good choice. Anything else?` }];
    return [
      { text: 'I have no answer to that yet. Say "ticket", and a colleague will look after it.' },
    ];
  }

  /** The help desk goes on with it, and hears so in its conversation. */
  #reopen(channel: Channel, user: User, text: string, task: Task): void {
    const { conversations, tasks } = this.#world;
    tasks.change(task.id, { status: 'open' });
    if (task.channel) conversations.say(task.channel, { user_id: user.id, text });
    conversations.say(channel.id, {
      user_id: AGENT,
      text: `${getRefNum(task)} is open again. The help desk will write to you under **Messages**, Help Requests. Anything else?`,
    });
  }

  /** Opens a help request, which continues with a person under "My help requests". */
  #askPeople(channel: Channel, user: User, text: string, trouble?: string): void {
    const { conversations, tasks } = this.#world;
    this.#lastTask += 1;
    // Nobody is sent to themselves.
    const helper = HELPERS.find(({ id }) => id !== user.id) ?? people.serviceAgent;
    const question = conversations
      .messagesIn(channel.id)
      .findLast((message) => message.user_id === user.id && isQuestion(message));
    const title = trouble ?? question?.text ?? 'A question for the help desk';
    const request = conversations.open({
      type: 'scoped',
      name: `HR-${this.#lastTask}: ${title}`,
      participants: [user.id, helper.id],
      app_model_context: 'task.Task',
      app_model_details: { task_id: this.#lastTask },
    });
    conversations.say(request.id, { user_id: user.id, text: question?.text ?? text });
    const task = { id: this.#lastTask, title, author: user.id, channel: request.id };
    tasks.addCard(tasks.add({ ...task, team: DEFAULT_TEAM.id, owner: helper.id }));
    conversations.say(channel.id, {
      type: 'system',
      user_id: null,
      text: `Help request HR-${this.#lastTask} was opened.`,
    });
    conversations.say(channel.id, {
      user_id: AGENT,
      text: `${helper.firstName} from the help desk will answer you under **Messages**, Help Requests.`,
      metadata: { user_input: { task_created: true } },
    });
  }
}

function greet(user: User): AgentReply {
  return {
    text: `Hello ${user.nickname}! Ask me about your **laptop**, a **holiday** or a **password**, or say **ticket** to reach a person.`,
  };
}

/** Seconds and offset of a time that was picked: "14:05:00-06:00". */
const TIME_REST = /(?<=^\d\d:\d\d):\d\d[+-]\d\d:\d\d$/;

const SHORT_ANSWER = /^\W*(yes|no|ok|okay|thanks?|thank you|hello|hi|hey)\W*$/i;

/** What somebody has asked in their own words, and not merely chosen or answered. */
function isQuestion({ metadata, text }: Message): boolean {
  return !metadata && !HELP_WORDS.test(text) && !SHORT_ANSWER.test(text);
}

/** Also where the last word leaves only one thing to do, a workflow or to reopen something: nobody could say more. */
function hasEnded(messages: readonly Message[]): boolean {
  const last = JSON.stringify(messages.at(-1)?.metadata ?? null);
  if (/"display_bottom":true|"reopen":/.test(last)) return true;
  return messages.some(({ metadata }) => {
    const input = isRecord(metadata?.user_input) ? metadata.user_input : {};
    return Boolean(input.dismiss || input.task_created);
  });
}

/** What a case could be made of that this answers. */
function propose({ attributes, eid }: StoredFaq, desk: World['desk']): Fields {
  const known = ANSWERS.find((answer) => answer.eid === eid);
  if (known) return known.proposal;
  const read = (wanted: string) => attributes.find(({ name }) => name === wanted)?.value;
  const team = desk.teams.all().find((one) => one.eid === read('service_team'));
  return {
    proposed_task_type: 'action_item',
    proposed_parent_task_type: 'case',
    proposed_service_department: {
      id: team?.service_department.id,
      name: team?.service_department.display_name,
    },
    proposed_service_team: { id: team?.id },
    proposed_service_category: { eid: read('category') },
  };
}

export function addAgentRoutes(world: World): void {
  const { agent, conversations, control, desk, faqs, routes, shop } = world;
  /** The device that a conversation begins with: [{"assets.QvrAsset": 821}]. */
  const findDevice = (parameters: unknown, user: User) => {
    const [first] = Array.isArray(parameters) ? (parameters as unknown[]) : [];
    const device = shop.equipment.get(toText(isRecord(first) ? first['assets.QvrAsset'] : ''));
    return device?.assigned_user === user.id ? device.product_name : undefined;
  };
  const show = (channel: Channel, user: User) => conversations.show(channel, user.id);

  routes.post('tellwyn/v0.1/conversation/get_support_channel', ({ user }) =>
    show(agent.findChannel(user), user),
  );
  routes.post('tellwyn/v0.1/conversation/start_conversation_with_parameters', ({ body, user }) => {
    const faq = faqs.table.get(toText(body.intent));
    const skill = SKILLS.find(({ eid }) => eid === body.intent);
    const [opening, ...others] =
      skill && faq?.isScripted !== false
        ? [agent.reply(skill, user, findDevice(body.parameters, user) ?? '')]
        : faq
          ? agent.readAnswer(faq, user)
          : [];
    if (opening) {
      const opened = agent.openChannel(user, opening);
      for (const reply of others) conversations.record(opened.id, { user_id: AGENT, ...reply });
      // Somebody tries the answer out for a case, and can take it over.
      if (faq && body.task_eid) {
        const button = { label: 'Use this answer', ...propose(faq, desk) };
        conversations.record(opened.id, {
          user_id: AGENT,
          text: 'Does this settle the case?',
          metadata: { user_input: { api_action_button: button } },
        });
      }
      return show(opened, user);
    }
    const channel = agent.openChannel(user);
    const phrase = toText(body.phrase);
    if (phrase) {
      // Said once the client knows the channel from this answer.
      setTimeout(() => {
        conversations.say(channel.id, { user_id: user.id, text: phrase });
        void agent.answer(channel, user, phrase, null);
      }, 50);
    }
    return show(channel, user);
  });
  routes.post('tellwyn/v0.1/conversation/:id/set_exit_method', () => ({}));
  routes.get('tellwyn/v0.1/intents', ({ address }) =>
    answerList(
      [
        ...SKILLS.map(({ eid, name }) => ({ eid, name, active: true })),
        ...faqs.table.all().filter(({ eid }) => !SKILLS.some((skill) => skill.eid === eid)),
      ].map(({ active, eid, name }) => {
        const topic = faqs.topics.get(faqs.table.get(eid)?.application_eid);
        return {
          eid,
          name,
          active,
          is_archetype: false,
          application: { name: topic?.name ?? 'Workplace', active: topic?.active ?? true },
        };
      }),
      address,
    ),
  );
  routes.post('tellwynbot/v0.1/deeplink', ({ address, body }) => {
    const query = new URLSearchParams(
      Object.entries(body).map(([name, value]) => [name, toText(value)]),
    );
    return { redirect_url: `${address.origin}/portal/tellwyn?${query}` };
  });

  routes.post('widgets/v0.1/instances/:id/action', ({ body, params, user }) => {
    const message = orNotFound(
      conversations
        .channelsOf(user.id)
        .flatMap(({ id }) => conversations.messagesIn(id))
        .find(({ metadata }) => isRecord(metadata?.widget) && metadata.widget.eid === params.id),
    );
    const widget = markChoice(message.metadata?.widget, body);
    conversations.changeMessage(message, { widget });
    return widget;
  });

  // What the agent's own questions call.
  routes.post('demo/search', ({ body }) => {
    const term = toText(body.term).toLowerCase();
    return CITIES.filter((city) => city.toLowerCase().includes(term)).map((city) =>
      toOption(city, CITIES.indexOf(city)),
    );
  });
  routes.post('demo/orders', ({ body, user }) => {
    control.tell(`${user.full_name} ordered: ${toText(body.product)}`);
    const channel = agent.findChannel(user);
    conversations.say(channel.id, { user_id: AGENT, text: 'Ordered. It comes on Tuesday.' });
    return {};
  });
}

/** Marks the option that an answer such as {"rating": "good"} names, anywhere in the widget. */
function markChoice(part: unknown, answer: Fields): unknown {
  if (Array.isArray(part)) return part.map((entry) => markChoice(entry, answer));
  if (!isRecord(part)) return part;
  const isChosen = typeof part.action === 'string' && answer[part.action] === part.value;
  const marked = Object.fromEntries(
    Object.entries(part).map(([name, value]) => [name, markChoice(value, answer)]),
  );
  return isChosen ? { ...marked, selected: true } : marked;
}
