/*
 * Generates a history of conversations with an agent, day by day from today into the past. For
 * each day writeDay draws times and speakers, and say turns each pair into one interaction: it
 * picks one of five outcome writers by weight and lays what that returns over neutral defaults.
 * One Chance for each day runs through all of these functions, so adding or moving a draw can
 * alter the rest of that day, but no other. A running number made of the day's age and the
 * position within the day supplies the ids, the case numbers and the age itself.
 */
import type { Article } from '../faqs/knowledge';
import type { StoredFaq, Topic } from '../faqs/Faqs';
import { toEid } from '../desk/teams';
import type { Clock } from '../engine/clock';
import { Chance } from './Chance';
import type { Feedback, Interaction } from './interaction';
import { NOT_UNDERSTOOD, SMALL_TALK, UNANSWERED } from './sayings';

/** Somebody who talks to the agent, as it knows them. */
export interface Speaker {
  /**
   * Fills the last three digits of conversation_channel, so it has to stay below 1000, or two days
   * could share a conversation.
   */
  readonly id: number;
  readonly facts: Pick<
    Interaction,
    | 'iso_country_code'
    | 'location_hierarchy'
    | 'user_department'
    | 'user_id'
    | 'user_job_role'
    | 'user_language'
    | 'user_name'
  >;
  /** Systems and the programs on them; the first is used most. */
  readonly devices: readonly (readonly [os: string, client: string])[];
  /** How long they have been here. */
  readonly days: number;
}

/** A question that the agent understands, and who looks after it. */
export interface KnownQuestion {
  readonly faq: Pick<StoredFaq, 'eid' | 'name' | 'is_reviewed'>;
  readonly phrases: readonly string[];
  readonly topic: Topic;
  /** What it is about. */
  readonly area: string;
  readonly desk: Desk;
  /** For how many days it has been known. */
  readonly days: number;
}

export type Desk = Pick<
  Interaction,
  'qvr_service_department' | 'qvr_service_team' | 'service_department'
>;

interface Knowledge {
  readonly clock: Clock;
  readonly speakers: readonly Speaker[];
  /** The most popular first. */
  readonly questions: readonly KnownQuestion[];
  /** Those of them with which the agent needs nobody's help. */
  readonly automated: readonly KnownQuestion[];
  readonly topics: readonly Topic[];
  readonly articles: readonly Article[];
}

const DAYS = 372;

/** What was said to the agent within a year, newest first. */
export function writeYear(knowledge: Knowledge): Interaction[] {
  // Days come newest first and writeDay sorts its own interactions the same way, so the flattened
  // list needs no further sorting.
  return Array.from({ length: DAYS }, (_, daysAgo) => writeDay(daysAgo, knowledge)).flat();
}

function writeDay(daysAgo: number, knowledge: Knowledge): Interaction[] {
  const { clock, speakers } = knowledge;
  // A bare date: parsed as midnight UTC it gives the weekday, and further down a time is appended
  // to it.
  const day = clock.day(-daysAgo);
  const chance = new Chance(daysAgo + 1);
  const weekday = new Date(day).getUTCDay();
  const isFree = weekday === 0 || weekday === 6;
  // More and more people have got used to asking.
  const count = isFree ? 3 + chance.below(4) : 42 - Math.round(daysAgo / 18) + chance.below(12);
  // Nobody talks before they arrived, and no question is recognised before it was known. At 200
  // days ago, a speaker whose days are 150 is left out. The same limit applies to the questions
  // below.
  const present = speakers.filter(({ days }) => days >= daysAgo);
  const questions = knowledge.questions.filter(({ days }) => days >= daysAgo);
  // Minutes since midnight, from 6:00 to 18:59. They are drawn together and then sorted with the
  // latest first, so index 0 is the end of the day. The seconds are drawn afterwards and take no
  // part in the order.
  const minutes = Array.from({ length: count }, () => 6 * 60 + chance.below(13 * 60));
  return minutes
    .toSorted((left, right) => right - left)
    .map((minute, index) => {
      const time = `${pad(Math.floor(minute / 60))}:${pad(minute % 60)}:${pad(chance.below(60))}`;
      const date = `${day}T${time}.000000Z`;
      // The fourth interaction of 12 days ago gets 12 * 100 + 3 = 1203. A day has at most 53, so
      // the last two digits are enough and numbers stay unique. What lies after clock.start is
      // dropped only after numbering, so today's numbers need not begin at 0.
      const number = daysAgo * 100 + index;
      // The questions narrowed to this day replace the full list, while the other knowledge is
      // passed on as it is.
      return say(chance, chance.pickAny(present), number, date, { ...knowledge, questions });
    })
    .filter(({ date }) => Date.parse(date) <= clock.start);
}

/**
 * Weights and the functions that write the outcome. The weights add up to 100, so each can be read
 * as a percentage. All are called with chance, number and knowledge, and take what they need.
 */
const KINDS = [
  [61, answer],
  [10, leaveUnanswered],
  [11, automate],
  [14, misunderstand],
  [4, chat],
] as const;

const CHANNELS = [
  [76, 'Web'],
  [15, 'Teams'],
  [9, 'Slack'],
] as const;

const SOURCES = [
  [62, 'Chat'],
  [18, 'Search'],
  [12, 'New case'],
  [8, 'Intranet'],
] as const;

/**
 * Defaults for what an outcome leaves unsaid. The writers list just the fields that differ, so a
 * field removed here would be missing from the interactions whose writer doesn't set it.
 */
const SILENT = {
  actual_matched_intent: '',
  actual_matched_intent_eid: null,
  actual_matched_application: '',
  actual_matched_application_eid: null,
  actual_matched_application_type: '',
  matched_archetype_intent: '',
  intent_reviewed: false,
  keywords: '',
  no_response: false,
  kb_response: null,
  kb_results: [],
  kb_articles: [],
  automation_status: null,
  helpful_feedback: '',
  deflected: null,
  possibly_abandoned: null,
  case_reference: '',
  task_type: '',
  task_feedback: '',
  support_feedback: '',
  duplicate_tickets: '',
  qvr_service_department: '',
  service_department: '',
  qvr_service_team: '',
} as const satisfies Partial<Interaction>;

/**
 * The text is required because it's the one thing that neither say nor SILENT can supply.
 */
type Outcome = Partial<Interaction> & Pick<Interaction, 'interaction_text'>;

function say(
  chance: Chance,
  { devices, facts, id }: Speaker,
  number: number,
  date: string,
  knowledge: Knowledge,
): Interaction {
  const channel = chance.pickWeighed(CHANNELS);
  // Takes the day back out of the number: 1203 gives 12.
  const daysAgo = Math.floor(number / 100);
  // Systems and programs are known on the web only; for the other channels both stay empty and no
  // device is drawn.
  const [os, client] = channel === 'Web' ? chance.pickOften(devices) : ['', ''];
  // The weighted pick returns a function, which is called at once.
  const outcome = chance.pickWeighed(KINDS)(chance, number, knowledge);
  // The order of the spreads decides: outcome comes after SILENT and must stay there, or the
  // defaults would wipe out what was written. For speaker 7, 12 days ago, the conversation is made
  // from 5_012_007, so everything that person said that day shares it.
  return {
    eid: toEid(3_000_000 + number),
    interaction_eid: toEid(4_000_000 + number),
    date,
    sys_date_created: date,
    channel,
    os,
    client,
    source: chance.pickWeighed(SOURCES),
    ...facts,
    // Languages had longer codes in the year's first half.
    ...(facts.user_language === 'de' && number > 20_000 && { user_language: 'de-de' }),
    ...SILENT,
    interaction_text_translation: outcome.interaction_text,
    // What was said to the agent in one day is one conversation. Old ones are gone.
    conversation_channel: daysAgo < 100 ? toEid(5_000_000 + daysAgo * 1000 + id) : null,
    ...outcome,
  };
}

/** What was understood and has an answer. Most people are content with it. */
function answer(chance: Chance, number: number, { articles, questions }: Knowledge): Outcome {
  const question = chance.pickOften(questions);
  const feedback = chance.pickWeighed<Feedback>([
    [28, 'helpful'],
    [7, 'more-help'],
    [6, 'not-helpful'],
    [59, ''],
  ]);
  // Leads to one of three ends: settled, passed on to people, or unsure. Helpful feedback is
  // settled at once, and silence mostly so. Reading the numbers as percentages, 30 of 100 silent
  // ones are not settled; 7 or 8 of these open a case and the other 22 or so remain unsure.
  const isSettled = feedback === 'helpful' || (feedback === '' && chance.happens(70));
  const asksPeople = !isSettled && chance.happens(feedback === '' ? 25 : 70);
  const isUnsure = feedback === '' && !isSettled && !asksPeople;
  // An unsure outcome has null for deflected, as nobody can tell, and only such a one may count as
  // abandoned. After 'more-help' or 'not-helpful' it is false, even when no case follows.
  return {
    ...understand(chance, question),
    ...(chance.happens(30) ? showArticles(chance, articles) : { kb_response: false }),
    helpful_feedback: feedback,
    deflected: isUnsure ? null : isSettled,
    possibly_abandoned: isUnsure && chance.happens(60),
    ...(asksPeople && openCase(chance, number)),
  };
}

/** What was understood, and nobody has written an answer to. */
function leaveUnanswered(chance: Chance, number: number, knowledge: Knowledge): Outcome {
  const [topicName, name, phrase] = chance.pickOften(OPEN_QUESTIONS);
  const topic = knowledge.topics.find((one) => one.name === topicName);
  // Compares objects, not names, so questions must hold the very topics of the topics list.
  // Without a match the area falls back to the topic's name and the desk fields keep their empty
  // defaults.
  const known = knowledge.questions.find((question) => question.topic === topic);
  const hasArticle = chance.happens(35);
  const asksPeople = chance.happens(hasArticle ? 25 : 45);
  // no_response stays true even when an article is shown, since the intent itself has no answer;
  // misunderstand sets it otherwise. The intent's eid keeps its null, because only a known FAQ
  // brings one.
  return {
    interaction_text: vary(chance, phrase),
    actual_matched_intent: name,
    actual_matched_application: topicName,
    actual_matched_application_eid: topic?.eid ?? null,
    actual_matched_application_type: 'system',
    matched_archetype_intent: known?.area ?? topicName,
    ...known?.desk,
    no_response: true,
    ...(hasArticle ? showArticles(chance, knowledge.articles) : { kb_response: false }),
    helpful_feedback: chance.happens(20) ? 'needs-content-no-response' : '',
    deflected: hasArticle && !asksPeople,
    possibly_abandoned: !asksPeople && !hasArticle && chance.happens(50),
    ...(asksPeople && openCase(chance, number)),
  };
}

/** What the agent does by itself. */
function automate(chance: Chance, number: number, { automated }: Knowledge): Outcome {
  const question = chance.pickOften(automated);
  const status = chance.pickWeighed([
    [52, 'automation success'],
    [20, 'automation'],
    [16, 'automation escalation'],
    [12, 'automation incomplete'],
  ] as const);
  // Both of these count as done and as deflected. An escalation is not deflected and opens a case,
  // and an incomplete one is left undecided and possibly abandoned.
  const isDone = status === 'automation success' || status === 'automation';
  return {
    ...understand(chance, question),
    automation_status: status,
    kb_response: false,
    helpful_feedback: isDone && chance.happens(35) ? 'helpful' : '',
    deflected: status === 'automation incomplete' ? null : isDone,
    possibly_abandoned: status === 'automation incomplete',
    // Its own work has a number, too; only what it hands over is a case for people.
    ...(status === 'automation escalation'
      ? openCase(chance, number)
      : { case_reference: `REQ${60_000 - number}`, task_type: 'automation' }),
  };
}

/** What was not understood. Sometimes an article helps all the same. */
function misunderstand(chance: Chance, number: number, { articles }: Knowledge): Outcome {
  // The phrases for a set of keywords are a single string, parted by ' | ', and are split before
  // one is drawn.
  const [keywords, phrases] = chance.pickOften(NOT_UNDERSTOOD);
  const hasArticle = chance.happens(25);
  const asksPeople = chance.happens(hasArticle ? 20 : 40);
  // No intent or application is set, so the empty defaults show that nothing matched. An article
  // alone makes it deflected, unless the person asks people all the same; abandoned needs neither
  // article nor case.
  return {
    interaction_text: vary(chance, chance.pickOften(phrases.split(' | '))),
    keywords,
    no_response: !hasArticle,
    ...(hasArticle ? showArticles(chance, articles) : { kb_response: false }),
    helpful_feedback: chance.happens(25) ? 'needs-content-no-match' : '',
    deflected: hasArticle && !asksPeople,
    possibly_abandoned: !hasArticle && !asksPeople && chance.happens(55),
    ...(asksPeople && openCase(chance, number)),
  };
}

/**
 * Opens no case and leaves deflected at null, so small talk counts neither for nor against the
 * agent. The phrase is used as written, without vary.
 */
function chat(chance: Chance): Outcome {
  const [name, phrase] = chance.pickOften(SMALL_TALK);
  return {
    interaction_text: phrase,
    actual_matched_intent: name,
    actual_matched_application: 'Small talk',
    actual_matched_application_type: 'chitchat',
    matched_archetype_intent: 'Small talk',
  };
}

/**
 * Mixes the topics by position: two topics A and B with two questions each give A1, B1, A2, B2.
 * This relies on the sort being stable, which keeps the order of topics among equal positions.
 */
const OPEN_QUESTIONS = Object.entries(UNANSWERED)
  .flatMap(([topic, questions]) =>
    questions.map(([name, phrase], index) => ({ index, entry: [topic, name, phrase] as const })),
  )
  // Otherwise all popular ones would be of one topic.
  .toSorted((left, right) => left.index - right.index)
  .map(({ entry }) => entry);

/**
 * Shared by answer and automate, for everything that comes from a known question. Missing names
 * become empty strings and a missing review mark counts as not reviewed.
 */
function understand(chance: Chance, { area, desk, faq, phrases, topic }: KnownQuestion): Outcome {
  return {
    interaction_text: vary(chance, chance.pickOften(phrases)),
    actual_matched_intent: faq.name ?? '',
    actual_matched_intent_eid: faq.eid,
    actual_matched_application: topic.name ?? '',
    actual_matched_application_eid: topic.eid,
    actual_matched_application_type: 'FAQ',
    matched_archetype_intent: area,
    intent_reviewed: faq.is_reviewed ?? false,
    ...desk,
  };
}

function showArticles(
  chance: Chance,
  articles: readonly Article[],
): Pick<Interaction, 'kb_articles' | 'kb_response' | 'kb_results'> {
  const first = chance.pickOften(articles);
  const second = chance.pickOften(articles);
  // The two draws may hit the same article, which must not be listed twice. Otherwise a further
  // draw decides whether the second is shown at all.
  const shown = second === first || chance.happens(60) ? [first] : [first, second];
  // kb_results counts its order from 1. kb_articles is one flat list with number and title in
  // turn, so two articles give four entries.
  return {
    kb_response: true,
    kb_results: shown.map(({ id, number, source, title }, index) => ({
      section_eid: id,
      title,
      origin: source.toUpperCase(),
      url: `/api/demo/knowledge/${id}`,
      kb_number: number,
      order: index + 1,
    })),
    kb_articles: shown.flatMap(({ number, title }) => [number, title]),
  };
}

/** The later, the higher the number. */
function openCase(chance: Chance, number: number): Partial<Interaction> {
  const isDouble = chance.happens(8);
  // Number 1203 gives INC58797, and INC58798 if a duplicate is named. The oldest day's numbers
  // begin at 37100, so the result keeps five digits; a much longer history would run towards zero.
  return {
    case_reference: `INC${60_000 - number}`,
    task_type: 'incident',
    task_feedback: chance.happens(30) ? chance.pickOften(['Good', 'Quick', 'Slow']) : '',
    support_feedback: chance.happens(12) ? chance.pickOften(['Friendly', 'Took a while']) : '',
    duplicate_tickets: isDouble ? `INC${60_001 - number}` : '',
  };
}

/** People write as they like. */
function vary(chance: Chance, words: string): string {
  // Only the first letter changes. 'My screen is dark' can come out as 'my screen is dark', 'My
  // screen is dark', 'hi, my screen is dark' or 'Hello, my screen is dark'.
  const phrase = words.charAt(0).toLowerCase() + words.slice(1);
  const sentence = words.charAt(0).toUpperCase() + words.slice(1);
  return chance.pickOften([phrase, sentence, `hi, ${phrase}`, `Hello, ${phrase}`]);
}

/**
 * Two digits are needed for a valid ISO time: 6:05 must be written as 06:05.
 */
function pad(number: number): string {
  return String(number).padStart(2, '0');
}
