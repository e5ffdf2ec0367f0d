/*
 * Holds a year of interactions, written at the first request and kept from then on. Reading and
 * changing share that one array, so a changed row shows up in whatever is counted afterwards. To
 * write it, the questions are ranked and described, the users are introduced as speakers, and
 * `writeYear` makes the rows out of both. The list of questions is fetched at construction, but
 * users, articles and topics are read only when the writing happens.
 */
import { orNotFound } from '../engine/call';
import type { TreeNode } from '../people/places';
import type { User } from '../people/users';
import { people } from '../people/people';
import type { StoredFaq } from '../faqs/Faqs';
import type { World } from '../world';
import type { Interaction } from './interaction';
import { AUTOMATED } from './sayings';
import { writeYear, type Desk, type KnownQuestion, type Speaker } from './writeYear';

type Tools = Pick<World, 'articles' | 'clock' | 'desk' | 'faqs' | 'locations' | 'users'>;

/** What people have said to the agent in the past year. Every figure about it is counted from here. */
export class Interactions {
  readonly #tools: Tools;
  /** Written when somebody first asks for it: the company opens without. */
  #rows: Interaction[] | undefined;
  readonly #questions: readonly StoredFaq[];

  constructor(tools: Tools) {
    this.#tools = tools;
    // What is taught later was not known then.
    this.#questions = tools.faqs.table.all();
  }

  /** Newest first. */
  all(): readonly Interaction[] {
    return (this.#rows ??= this.#write());
  }

  /**
   * Puts a new object in the old one's place, so a row handed out earlier keeps its former fields.
   * The position stays the same even if the date changes. For an unknown eid the index is -1, and
   * `orNotFound` receives undefined before anything is stored.
   */
  change(eid: string | undefined, fields: Partial<Interaction>): Interaction {
    const rows = (this.#rows ??= this.#write());
    const place = rows.findIndex((row) => row.eid === eid);
    const changed = { ...orNotFound(rows[place]), ...fields };
    rows[place] = changed;
    return changed;
  }

  /**
   * Questions without a known topic are dropped first, because `#describe` needs one. Users
   * without a first day are dropped too, since their days could not be counted: parsing an empty
   * date gives NaN.
   */
  #write(): Interaction[] {
    const { articles, clock, faqs, users } = this.#tools;
    // The most triggered question comes first. The order is more than cosmetic: the index goes on
    // to `#describe`, which uses it to choose the newer questions.
    const questions = this.#questions
      .filter(({ active, application_eid: topic }) => active && faqs.topics.get(topic))
      .toSorted((left, right) => Number(right.triggered_total) - Number(left.triggered_total))
      .map((faq, index) => this.#describe(faq, index));
    return writeYear({
      clock,
      articles: articles.all().filter(({ active }) => active),
      questions,
      automated: questions.filter(({ faq }) => AUTOMATED.includes(faq.name ?? '')),
      topics: faqs.topics.all(),
      speakers: users
        .all()
        .filter(({ id, start_date: day }) => id !== people.virtualAgent.id && day)
        .map((user) => this.#introduce(user)),
    });
  }

  #describe(faq: StoredFaq, index: number): KnownQuestion {
    const { desk, faqs } = this.#tools;
    // Gives undefined when the question lacks the attribute. The searches below then find no
    // match, and the names fall back to empty texts.
    const eidOf = (attribute: string) =>
      faq.attributes.find(({ name }) => name === attribute)?.value;
    const department = desk.departments
      .all()
      .find(({ eid }) => eid === eidOf('service_department'));
    const team = desk.teams.all().find(({ eid }) => eid === eidOf('service_team'));
    const category = desk.categories.all().find(({ eid }) => eid === eidOf('category'));
    const topic = orNotFound(faqs.topics.get(faq.application_eid));
    const looksAfter: Desk = {
      qvr_service_department: department?.service_department ?? '',
      service_department: department?.display_name ?? '',
      qvr_service_team: team?.name ?? '',
    };
    // Questions at odd places get a limited number of days: index 3 gives 111, and index 11 gives
    // 407 % 360 = 47. Those at even places and the automated ones get Infinity. Without a
    // category, the topic's name serves as the area.
    return {
      faq,
      phrases: faq.triggers.map(({ phrase }) => phrase),
      topic,
      area: category?.name ?? topic.name ?? '',
      desk: looksAfter,
      // Every now and then there is a new one.
      days: index % 2 === 1 && !AUTOMATED.includes(faq.name ?? '') ? (index * 37) % 360 : Infinity,
    };
  }

  #introduce(user: User): Speaker {
    const { clock, locations } = this.#tools;
    // The address ends in a slash, so the id is the second to last piece. An empty location has no
    // such piece; the levels are then empty, the country is "" and the language "en-us".
    const place = locations.get(user.location.split('/').at(-2));
    // Ids that the table doesn't know vanish here, as `flatMap` flattens the empty array away.
    const levels = (place?.ancestry.ancestry_id_list ?? []).flatMap(
      (id) => locations.get(id) ?? [],
    );
    // The first level in the list that has a country code decides.
    const country = levels.find(({ iso_country_code: code }) => code)?.iso_country_code ?? '';
    return {
      id: user.id,
      days: (clock.start - Date.parse(user.start_date ?? '')) / 86_400_000,
      devices: [
        ...(COMPUTERS[user.computer_type ?? ''] ?? [['Other', 'Other']]),
        ...(PHONES[user.mobile_type ?? ''] ?? []),
      ],
      facts: {
        user_id: user.username,
        user_name: user.full_name,
        user_department: user.department ?? '',
        user_job_role: user.title,
        user_language: LANGUAGES[country] ?? 'en-us',
        iso_country_code: country,
        location_hierarchy: Object.fromEntries(levels.map(nameLevel)),
      },
    };
  }
}

/**
 * Makes the pairs for `Object.fromEntries`. If two levels have the same type name, the later one
 * replaces the earlier.
 */
const nameLevel = ({ location_type_name: level = '', name }: TreeNode) => [level, name] as const;

/**
 * The keys must match the texts that `createUser` gives as `computer_type`. Null or an unlisted
 * text leads to the pair "Other", so a speaker always has a device.
 */
const COMPUTERS: Readonly<Record<string, Speaker['devices']>> = {
  Macintosh: [
    ['macOS', 'Safari'],
    ['macOS', 'Chrome'],
    ['macOS', 'Tellwyn'],
  ],
  'Windows 10': [
    ['Windows', 'Edge'],
    ['Windows', 'Chrome'],
  ],
  'Windows 11': [
    ['Windows', 'Chrome'],
    ['Windows', 'Tellwyn'],
    ['Windows', 'Edge'],
    ['Windows', 'Other'],
  ],
};

/**
 * Keyed by `mobile_type`. A missing phone adds nothing, as the computers already provide a device.
 */
const PHONES: Readonly<Record<string, Speaker['devices']>> = {
  iOS: [
    ['iOS', 'Tellwyn'],
    ['iOS', 'Mobile Safari'],
  ],
  Android: [
    ['Android', 'Tellwyn'],
    ['Android', 'Mobile Chrome'],
  ],
};

/** Elsewhere people write English. */
const LANGUAGES: Readonly<Record<string, string>> = { DEU: 'de', PRT: 'pt', JPN: 'ja' };
