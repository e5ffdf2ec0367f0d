/*
 * Registers one GET route for each entry in a table of counting functions, all for administrators.
 * A request is turned into a set of articles and a period, and the entry's function makes the
 * answer from these. Suggestions are counted from the interactions, additions and updates from the
 * articles' own dates. Days are compared as text throughout, which works because they are written
 * year first.
 */
import { parseFilter } from '../engine/filter';
import { readFilter } from '../engine/list';
import type { Fields } from '../engine/records';
import { requireAdministrator } from '../reports/findInteractions';
import type { Interaction } from '../reports/interaction';
import { addDays } from '../reports/splitPeriods';
import type { World } from '../world';
import type { Article } from './knowledge';

const TOP = 20;

interface Period {
  readonly start: string;
  readonly end: string;
}

/** The figures about articles, counted from the articles and from what people have said to the agent. */
export function addArticleFigureRoutes(world: World): void {
  for (const [name, count] of Object.entries(FIGURES)) {
    world.routes.get(`tellwyn/v0.1/kb_articles/${name}`, (call) => {
      requireAdministrator(call);
      const { searchParams } = call.address;
      const start = searchParams.get('start_date') ?? '2020-01-01';
      const end = searchParams.get('end_date') ?? world.clock.now().slice(0, 10);
      return count(findArticles(world, searchParams), { start, end }, world);
    });
  }
}

type Count = (articles: readonly Article[], period: Period, world: World) => Fields;

/**
 * The keys are the last part of the routes' paths, so renaming one moves its endpoint.
 */
const FIGURES: Readonly<Record<string, Count>> = {
  counters: (articles, period, world) => ({
    total_kbs_suggested: sum(countSuggestions(world, articles, period)),
    total_kbs_added: articles.filter(({ created }) => isWithin(created, period)).length,
    total_kbs_updated: articles.filter((article) => isUpdated(article, period)).length,
  }),
  get_kbs_added_updated_overtime: (articles, period) =>
    listWeeks(period, (week) => ({
      added: articles.filter(({ created }) => isWithin(created, week)).length,
      updated: articles.filter((article) => isUpdated(article, week)).length,
    })),
  get_kbs_suggested_overtime: (articles, period, world) =>
    listWeeks(period, (week) => ({
      suggested: sum(countSuggestions(world, articles, week)),
    })),
  get_kbs_by_source: (articles, { end }) => rank(articles, end, 'source', 'kb_origin'),
  get_kbs_by_language: (articles, { end }) => rank(articles, end, 'language', 'kb_language'),
  get_top_20_conversation_areas: (articles, period, world) =>
    list(rankSuggested(articles, period, world).slice(0, TOP)),
  // Takes the end of the same ranking and turns it round, so the least shown comes first. With
  // fewer than forty articles, some stand in both this list and the top one.
  get_least_20_conversation_areas: (articles, period, world) =>
    list(rankSuggested(articles, period, world).slice(-TOP).toReversed()),
};

/** How often the agent has shown each of the articles: in the year that the list behind the number can show, unless told. */
export function countSuggestions(
  { clock, interactions }: Pick<World, 'clock' | 'interactions'>,
  articles: readonly Article[],
  period: Period = { start: clock.day(-365), end: clock.day(0) },
): ReadonlyMap<string, number> {
  // Interactions name articles by number, so counting goes by number and the result is translated
  // to ids. Starting all at 0 keeps articles that were never shown, and leaves out numbers that
  // aren't among those given.
  const counts = new Map(articles.map(({ number }) => [number, 0]));
  const isMeant = ({ date }: Interaction) => isWithin(date, period);
  for (const { kb_results: shown } of interactions.all().filter(isMeant)) {
    for (const { kb_number: number } of shown) {
      const count = counts.get(number);
      if (count !== undefined) counts.set(number, count + 1);
    }
  }
  return new Map(articles.map(({ id, number }) => [id, counts.get(number) ?? 0]));
}

/**
 * Without a status, both active and archived articles pass. The filter sees the two names given
 * here, not the article's own field names.
 */
function findArticles({ articles }: World, query: URLSearchParams): readonly Article[] {
  const isMeant = parseFilter(readFilter(query));
  const status = query.get('status');
  return articles
    .all()
    .filter(
      ({ active, language, source }) =>
        (!status || status === (active ? 'PUBLISHED' : 'ARCHIVED')) &&
        isMeant({ article_language: language, origin_name_id: source }),
    );
}

/**
 * Equal totals are ordered by title, so the cut at twenty doesn't depend on the order of the
 * articles.
 */
function rankSuggested(articles: readonly Article[], period: Period, world: World) {
  const counts = countSuggestions(world, articles, period);
  return articles
    .map(({ id, title }) => ({ title, total: counts.get(id) ?? 0, article_record: id }))
    .toSorted((left, right) => right.total - left.total || left.title.localeCompare(right.title));
}

/** How the articles that there were by then share out. */
function rank(
  articles: readonly Article[],
  end: string,
  field: 'language' | 'source',
  name: string,
): Fields {
  // The start of the period plays no part: this is the stock on the last day, not what was added.
  const values = articles
    .filter(({ created }) => created.slice(0, 10) <= end)
    .map((article) => article[field]);
  const results = [...new Set(values)].map((value) => ({
    [name]: value,
    total: values.filter((other) => other === value).length,
  }));
  return list(results);
}

/** Weeks end on Saturday; the last one may be cut short. */
function listWeeks({ start, end }: Period, count: (week: Period) => Fields): Fields {
  const weeks: Fields[] = [];
  for (let first = start; first <= end;) {
    // A day without a time is read as UTC, so the weekday has to be asked in UTC as well.
    const saturday = addDays(first, 6 - new Date(first).getUTCDay());
    const last = saturday < end ? saturday : end;
    weeks.push({ end_date: `${last}T00:00:00Z`, content: count({ start: first, end: last }) });
    first = addDays(last, 1);
  }
  return list(weeks);
}

/**
 * An article that was never changed has the same two moments, and counts as added but not as
 * updated.
 */
function isUpdated({ created, updated }: Article, period: Period): boolean {
  return updated !== created && isWithin(updated, period);
}

/**
 * Both the first and the last day belong to the period, whatever the time of day.
 */
function isWithin(moment: string, { start, end }: Period): boolean {
  const day = moment.slice(0, 10);
  return day >= start && day <= end;
}

function sum(counts: ReadonlyMap<string, number>): number {
  return [...counts.values()].reduce((total, count) => total + count, 0);
}

function list(results: readonly Fields[]): Fields {
  return { count: results.length, results };
}
