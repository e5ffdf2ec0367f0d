/*
 * Fills a table of questions from seeds, picks the question that fits a sentence, and picks the
 * answer that a given person gets. The constructor files the questions under topics and then ties
 * three of them to keywords, which needs the questions to be stored already. For a sentence,
 * `findFor` scores the active questions, `readAnswer` turns the winner into lines, and `countUse`
 * records that it was used. Figures such as uses and dates are worked out from a question's
 * position in the table, so the order of the seeds shapes them.
 */
import type { Faq, FaqAnswer, FaqAnswerLine, TellwynApplication } from '#/faq-admin/records';
import { ANSWERS } from '../desk/answers';
import { toEid } from '../desk/teams';
import { Table } from '../engine/records';
import { everybody } from '../people/people';
import type { User } from '../people/users';
import type { World } from '../world';
import { isMeant, writeAudience } from './audience';
import { EVERYDAY } from './everyday';
import { Keywords } from './Keywords';
import type { AnswerSeed } from './seeds';
import { SPENDING } from './spending';
import { TECHNOLOGY } from './technology';
import { coverage, overlap, readWords } from './wording';
import { WORKING } from './working';

type Tools = Pick<World, 'clock' | 'departments' | 'desk' | 'locations'>;

/**
 * A question as it is kept, with the parts that the code here reads without checking made
 * mandatory. `id`, `relations` and `isScripted` stay inside: `show` takes them off.
 */
export type StoredFaq = Faq & {
  readonly id: string;
  readonly triggers: NonNullable<Faq['triggers']>;
  readonly answers: readonly FaqAnswer[];
  readonly attributes: NonNullable<Faq['attributes']>;
  /** Articles that it is related to. */
  readonly relations: readonly {
    readonly eid: string;
    readonly annotate: string;
    /**
     * Null where the relation has no place in an order, as with the excluded one below.
     */
    readonly rank: number | null;
  }[];
  /** The agent leads people through this one by itself, until somebody writes another answer. */
  readonly isScripted: boolean;
};

export type Topic = TellwynApplication & { readonly id: string };

/**
 * Topics are opened in the order of this object's keys. If two of the seed objects shared a topic
 * name, the later one's questions would replace the earlier one's.
 */
const SEEDS = { ...TECHNOLOGY, ...WORKING, ...EVERYDAY, ...SPENDING };

/** Look after questions: of everything in IT, of a few in the house; the rest is nobody's. */
const KEEPERS: Readonly<Record<string, number>> = {
  Computers: 116,
  'Accounts and mail': 126,
  'Meeting rooms': 116,
  'Time off': 129,
  'The house': 143,
};

/** Came with the platform's library. */
const PROTECTED = new Set([
  'Reset a password',
  'Back up my files',
  'Update my computer',
  'A mail looks strange',
]);

/** Articles that say more: the first is promoted, the second never shown. */
const RELATED: Readonly<Record<string, StoredFaq['relations']>> = {
  'Work from another country': [
    { eid: '0e3f', annotate: 'promoted', rank: 10 },
    { eid: '0c2d', annotate: 'excluded', rank: null },
  ],
  'Battery is empty after an hour': [{ eid: '0a1b', annotate: '', rank: null }],
};

/**
 * The keys are the names by which an answer seed refers to its file.
 */
const FILES = {
  'floor-plan.pdf': '/api/demo/knowledge/floor-plan.pdf',
  'view.svg': '/api/demo/knowledge/view.svg',
};

/** Stands in place of an answer until somebody writes one. */
const SAMPLE = 'Response sample';

/** What the agent has been taught: questions with their answers, in topics, and the words by which it knows them. */
export class Faqs {
  readonly table = new Table<StoredFaq>();
  readonly topics = new Table<Topic>();
  readonly keywords = new Keywords();
  readonly #tools: Tools;

  constructor(tools: Tools) {
    this.#tools = tools;
    // Those that are led by a script stand first.
    this.#openTopic('Workplace');
    for (const { description, eid, name, proposal } of ANSWERS) {
      this.#add({
        eid,
        name,
        topic: 'Workplace',
        category: proposal.proposed_service_category.eid,
        phrases: [name],
        answers: [{ text: description }],
        fields: { description },
        isScripted: true,
      });
    }
    for (const [topic, questions] of Object.entries(SEEDS)) {
      this.#openTopic(topic);
      for (const [name, category, phrases, answer] of questions) {
        // The number follows from the table's size, so it moves on by one with each question
        // added. Putting a seed in the middle shifts the eids and derived figures of those after
        // it.
        this.#add({
          eid: toEid(5001 + this.table.size),
          name,
          topic,
          category: tools.desk.categories.all().find((one) => one.name === category)?.eid,
          phrases: phrases.split(' | '),
          answers: typeof answer === 'string' ? [{ text: answer }] : answer,
        });
      }
    }
    // Nobody has looked at these for long.
    for (const name of ['Make a fax', 'Tokens for the coffee machine']) {
      this.#add({
        eid: toEid(5001 + this.table.size),
        name,
        topic: 'Visitors',
        category: undefined,
        phrases: [name.toLowerCase()],
        answers: [{ text: 'Ask at the front desk.' }],
        fields: { active: false, is_reviewed: false },
      });
    }
    // These come last because `#match` looks the question up by name, and `#add` has set its
    // condition to null.
    this.#match('Drawing program licence has expired', 'Report a crash of <program>', 'Chisel');
    this.#match('Show the laptop on the wall', 'Pair my <device>', 'Projector');
    this.#match('A letter for my landlord', 'Order a <paper>', 'Reference');
  }

  /** The question that fits what somebody has said, and how well: 1 is all of it. */
  findFor(text: string): { readonly faq: StoredFaq; readonly fit: number } | undefined {
    const words = readWords(text);
    const found = this.table
      .all()
      .filter(({ active }) => active)
      .map((faq) => ({ faq, fit: this.#fit(faq, text, words) }))
      .toSorted((left, right) => right.fit - left.fit)[0];
    // A fit of exactly 0.6 is not enough. The sort is stable, so of two equal fits the one listed
    // earlier in the table wins.
    return found && found.fit > 0.6 ? found : undefined;
  }

  /** What the agent says to this person, when nothing has been written for them either. */
  readAnswer(faq: StoredFaq, user: User): readonly FaqAnswerLine[] {
    const today = this.#tools.clock.day(0);
    const topic = this.topics.get(faq.application_eid);
    // A topic can answer all its questions with those of one other question. If that one isn't in
    // the table, the question's own answers are used.
    const override = topic?.override_faq ? this.table.get(topic.override_intent_id) : undefined;
    // Both ends of the period are inclusive, and a missing date leaves that side open. The end is
    // cut to its day, so a moment later today still counts as today.
    const answers = (override ?? faq).answers.filter(
      ({ active, end_date: end, start_date: start }) =>
        active !== false && (!start || start <= today) && (!end || end.slice(0, 10) >= today),
    );
    // Three rounds, from the most particular to the least: an answer whose condition fits this
    // person, one for everybody, and last the "else" answer. Within a round the first in the list
    // wins, so an "else" answer is reached when the other two rounds find nothing.
    const answer =
      answers.find(({ condition }) => condition && isMeant(condition, user, this.#tools)) ??
      answers.find(({ condition, else_condition: isElse }) => !condition && !isElse) ??
      answers.find(({ else_condition: isElse }) => isElse);
    // No answer at all, or one that holds nothing but the sample, gives an empty list.
    const lines =
      answer?.lines?.filter(({ active, phrase }) => active !== false && phrase !== SAMPLE) ?? [];
    return lines.toSorted((left, right) => Number(left.order) - Number(right.order));
  }

  /**
   * The new total is counted from the record handed in, so that has to be the current one.
   */
  countUse({ id, triggered_total: total = 0 }: StoredFaq): void {
    this.table.change(id, { triggered_total: total + 1, last_used: this.#tools.clock.now() });
  }

  /** As lists and pages get it. */
  show({ id: _id, isScripted: _isScripted, relations: _relations, ...faq }: StoredFaq): Faq {
    const today = this.#tools.clock.day(0);
    // End dates of the answers that are switched on, earliest first; answers without an end add
    // nothing. If one ended yesterday and another ends tomorrow, yesterday is the earliest expiry
    // and one answer counts as expired.
    const ends = faq.answers
      .filter(({ active }) => active !== false)
      .flatMap(({ end_date: end }) => end ?? [])
      .toSorted();
    const keeper = everybody.find(({ id }) => id === faq.assignee);
    return {
      ...faq,
      triggers_total: faq.triggers.length,
      application_name: this.topics.get(faq.application_eid)?.name ?? faq.application_name,
      assignee_first_name: keeper?.firstName ?? '',
      assignee_last_name: keeper?.lastName ?? '',
      answer_expiry_info: {
        earliest_answer_expiry: ends[0] ?? null,
        total_expired_active_answers: ends.filter((end) => end.slice(0, 10) < today).length,
      },
    };
  }

  /**
   * Opens the topic when there is none by that name, so a lookup can add to the table. `#add`
   * relies on this for topics that nobody has opened before.
   */
  findTopic(name: string): Topic {
    return this.topics.all().find((topic) => topic.name === name) ?? this.#openTopic(name);
  }

  #openTopic(name: string): Topic {
    const eid = toEid(4001 + this.topics.size);
    return this.topics.put({
      id: eid,
      eid,
      name,
      active: true,
      override_faq: false,
      override_intent_id: null,
      assignee: KEEPERS[name] ?? null,
    });
  }

  /**
   * The best of three scores counts: a keyword match is worth 1 outright, then how well a single
   * phrasing is covered, then how far the words overlap with those of all phrasings and answers
   * together. Additional texts take part for knowledge base questions alone. Taking the maximum
   * means that one good phrasing is enough, however poor the others are.
   */
  #fit(
    { archetype_condition: match, name = '', triggers, ...faq }: StoredFaq,
    text: string,
    words: ReadonlySet<string>,
  ) {
    const phrases = [name, ...triggers.map(({ phrase }) => phrase)];
    const more = faq.is_kb ? (faq.additional_text ?? []) : [];
    const texts = [...phrases, ...more.map((one) => one.additional_text ?? '')];
    const written = faq.answers.flatMap(({ lines = [] }) => lines.map(({ phrase = '' }) => phrase));
    // What somebody asks in a whole sentence is more than the one word of it that is known.
    const isHint = text.trim().split(/\s+/).length < 3;
    return Math.max(
      this.keywords.isMatched(match, text) ? 1 : 0,
      ...texts.map((phrase) => coverage(readWords(phrase), words, isHint)),
      overlap(readWords([...phrases, ...written].join(' ')), words),
    );
  }

  /**
   * Does nothing when no question has this name.
   */
  #match(name: string, template: string, keyword: string): void {
    const faq = this.table.all().find((one) => one.name === name);
    const condition = this.keywords.find(template, keyword);
    if (faq) this.table.change(faq.id, { archetype_condition: condition });
  }

  /**
   * `category` is an eid; the department and the first team are looked up through it. Everything
   * in `fields` is spread last and therefore wins over the derived values.
   */
  #add({ answers, category, eid, fields, isScripted = false, name, phrases, topic }: NewFaq): void {
    const { clock, desk } = this.#tools;
    const number = this.table.size;
    const kind = desk.categories.all().find((one) => one.eid === category);
    const department = desk.departments.get(kind?.service_department);
    const team = desk.teams.get(kind?.teams[0]);
    const isProtected = PROTECTED.has(name);
    const attributes = { category, service_department: department?.eid, service_team: team?.eid };
    // Parts are named after the end of the question's eid: for one ending in "0a1b", the first
    // phrase is "0a1b-phrase-1". Two questions whose eids end in the same four characters would
    // share these names.
    const eidOf = (part: string, index: number) => `${eid.slice(-4)}-${part}-${index + 1}`;
    // Some are asked for every day, most now and then.
    const uses = Math.round(900 / (1 + ((number * 37) % 60)));
    // Between 2 and 331 days. Multiplying before taking the remainder scatters neighbours:
    // question 0 gets 2 days, question 1 gets 31, question 2 gets 60.
    const daysAgo = 2 + ((number * 29) % 330);
    this.table.put({
      id: eid,
      eid,
      name,
      description: number % 3 === 0 ? `Asked in ${topic.toLowerCase()}` : '',
      active: true,
      is_reviewed: number % 4 !== 1,
      is_protected: isProtected,
      is_kb: name === 'Use the new writing helper',
      assignee: KEEPERS[topic] ?? null,
      work_status: [null, 'TODO', 'COMPLETED', 'IN PROGRESS', 'COMPLETED'][number % 5],
      application_eid: this.findTopic(topic).eid,
      triggers: phrases.map((phrase, index) => ({
        eid: eidOf('phrase', index),
        phrase,
        is_protected: isProtected,
      })),
      answers: answers.map((answer, index) => this.#write(answer, index, eidOf, isProtected)),
      attributes: Object.entries(attributes).flatMap(([attribute, value], index) =>
        value ? [{ eid: eidOf('route', index), name: attribute, value }] : [],
      ),
      acknowledgments: number % 6 === 0 ? [{ eid: eidOf('hello', 0), phrase: 'Let me see.' }] : [],
      additional_text: [],
      archetype_condition: null,
      relations: RELATED[name] ?? [],
      isScripted,
      triggered_total: uses,
      triggered_misspell_total: Math.round(uses / 12),
      helpful: Math.round(uses * 0.6),
      not_helpful: Math.round(uses * ((number % 7) / 40)),
      percent_not_helpful: Math.round(((number % 7) / 40) * 100),
      deflected: Math.round(70 + (number % 25)) / 100,
      cases_created: Math.round(uses / 20),
      case_feedback: number % 4,
      last_used: clock.ago({ hours: 1 + ((number * 13) % 400) }),
      sys_date_created: clock.ago({ days: daysAgo + 200 }),
      sys_date_updated: clock.ago({ days: daysAgo }),
      sys_created_by: 'naledi.mokoena@aldermoor.example',
      sys_updated_by: 'naledi.mokoena@aldermoor.example',
      ...fields,
    });
  }

  /**
   * An empty `to` makes an answer for everybody, "else" makes the fallback, and other values are
   * written out as a condition. These are the three cases that `readAnswer` tells apart. `until`
   * counts days from today and closes a period of 365 days: with -10 the answer began 375 days ago
   * and ended ten days ago.
   */
  #write(
    { file, isOff = false, text, to = '', until }: AnswerSeed,
    index: number,
    eidOf: (part: string, index: number) => string,
    isProtected: boolean,
  ): FaqAnswer {
    const isElse = to === 'else';
    const line = { active: true, is_protected: isProtected };
    const lines: FaqAnswerLine[] = [
      { ...line, eid: eidOf(`line-${index + 1}`, 0), order: 1, phrase: text, url: '' },
    ];
    // A file becomes a second line with an address and no phrase. Its order of 200 puts it after
    // the text, which has 1, and leaves room between them.
    if (file) {
      const eid = eidOf(`line-${index + 1}`, 1);
      lines.push({ ...line, eid, order: 200, phrase: '', url: FILES[file] });
    }
    return {
      eid: eidOf('answer', index),
      active: !isOff,
      is_protected: isProtected,
      condition: to && !isElse ? writeAudience(to, this.#tools) : '',
      else_condition: isElse,
      start_date: until === undefined ? null : this.#tools.clock.day(until - 365),
      end_date: until === undefined ? null : this.#tools.clock.day(until),
      order: index + 1,
      lines,
    };
  }
}

/**
 * What `#add` needs to know about a question; the rest it derives.
 */
interface NewFaq {
  readonly eid: string;
  readonly name: string;
  readonly topic: string;
  readonly category: string | undefined;
  readonly phrases: readonly string[];
  readonly answers: readonly AnswerSeed[];
  readonly isScripted?: boolean;
  readonly fields?: Partial<StoredFaq>;
}
