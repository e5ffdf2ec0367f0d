/*
 * Fetches the figures of the article dashboard and shapes each answer into the rows that a widget
 * shows. A thunk names its endpoint and brings a shaping function; loadFigure builds the address,
 * sends the filters as the query and handles failures. Shaping happens inside the same try as the
 * request, so an answer that can't be shaped ends as null too. Labels are translated during
 * shaping, which means that the rows hold finished text.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { EndpointKey } from '#/backend/endpoints/endpointTable';
import { forExtras } from '#/backend/http/forExtras';
import type { HttpResponse, ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { formatMessage } from '#/i18n/formatMessage';
import type { SupportedLanguage } from '#/i18n/records';
import { labelPeriods } from '#/reports/dashboard/periodLabels';
import { getQueryFromFilters, type KBDashboardFilterSet } from './articleFilters';
import { dashboardConstants } from './dashboardConstants';

const NAMES = dashboardConstants.UI_CONFIG_NAME;

/** As the server has them. */
export type ArticleLanguage = Pick<SupportedLanguage, 'code' | 'id' | 'language'>;

interface Counters {
  readonly total_kbs_suggested?: number | null;
  readonly total_kbs_added?: number | null;
  readonly total_kbs_updated?: number | null;
}

interface Week {
  readonly end_date: string;
  /**
   * Counts by name, of which draw reads 'added', 'updated' or 'suggested'. A week may lack any of
   * them.
   */
  readonly content?: Readonly<Record<string, number | undefined>>;
}

interface Suggested {
  readonly title: string;
  readonly total: number;
  readonly article_record: string;
}

/** The figures about articles. None of them rejects: the client tells of a failure, and the figure is null. */
export const articleFigureThunks = {
  getArticlesCountersData: (filters: KBDashboardFilterSet) =>
    loadFigure('counters', filters, ({ body: totals }: HttpResponse<Counters | null>) => {
      // Thrown for loadFigure to catch, so that an empty body gives a failed figure and not three
      // tiles with 0. A single missing total does count as 0.
      if (!totals) throw new Error('A proxy has answered.');
      return [
        {
          key: '1',
          label: formatMessage({ id: 'console.kb.suggested' }),
          uiconfigname: NAMES.SUGGESTED_ARTICLES,
          value: totals.total_kbs_suggested ?? 0,
        },
        {
          key: '2',
          label: formatMessage({ id: 'console.kb.added' }),
          uiconfigname: NAMES.ADDED_ARTICLES,
          value: totals.total_kbs_added ?? 0,
        },
        {
          key: '3',
          label: formatMessage({ id: 'console.kb.updated' }),
          uiconfigname: NAMES.UPDATED_ARTICLES,
          value: totals.total_kbs_updated ?? 0,
        },
      ];
    }),

  getAddedUpdatedOverTimeData: (filters: KBDashboardFilterSet) =>
    loadFigure('getAddedUpdatedOvertime', filters, (answer: HttpResponse<ListAnswer<Week>>) => {
      const weeks = readList(answer).results;
      // Both lines are drawn from the same weeks, so their points share the names on the axis.
      return [
        { id: formatMessage({ id: 'console.kb.added' }), key: 1, data: draw(weeks, 'added') },
        { id: formatMessage({ id: 'console.kb.updated' }), key: 2, data: draw(weeks, 'updated') },
      ];
    }),

  getSuggestedOverTimeData: (filters: KBDashboardFilterSet) =>
    loadFigure('getSuggestedOvertime', filters, (answer: HttpResponse<ListAnswer<Week>>) => {
      const data = draw(readList(answer).results, 'suggested');
      return [{ id: formatMessage({ id: 'console.kb.suggested' }), key: 1, data }];
    }),

  getPublishedBySourceData: (filters: KBDashboardFilterSet) =>
    loadFigure(
      'getBySource',
      filters,
      (
        answer: HttpResponse<
          ListAnswer<{ readonly kb_origin: string | null; readonly total: number }>
        >,
      ) =>
        readList(answer).results.map(({ kb_origin, total }) => {
          // 'SERVICENOW' is labelled 'Servicenow' but keeps its raw spelling as id, because a
          // click on the slice filters by that id. Null becomes '' and gets the label for empty
          // ones.
          const source = kb_origin ?? '';
          const name = source.charAt(0).toUpperCase() + source.slice(1).toLowerCase();
          return { id: source, key: source, label: name || nameEmpty(), value: total };
        }),
    ),

  getKbsByLanguageData: (filters: KBDashboardFilterSet, languages: readonly ArticleLanguage[]) =>
    loadFigure(
      'getByLanguage',
      filters,
      (
        answer: HttpResponse<
          ListAnswer<{ readonly kb_language: string | null; readonly total: number }>
        >,
      ) =>
        readList(answer).results.map(({ kb_language, total }) => {
          const code = kb_language ?? '';
          // With English among the languages, 'en' is labelled 'English'; a code that isn't listed
          // is its own label, and null gets the label for empty ones. Here the id is the name, so
          // the code to filter by is in key.
          const known = languages.find((language) => language.code === code);
          const name = known?.language ?? (code || nameEmpty());
          return { id: name, key: code, label: name, value: total };
        }),
    ),

  getTop20SuggestedData: (filters: KBDashboardFilterSet) =>
    loadFigure('getTop20ConversationAreas', filters, listSuggested),

  getLeast20SuggestedData: (filters: KBDashboardFilterSet) =>
    loadFigure('getLeast20ConversationAreas', filters, listSuggested),
};

/**
 * Takes the last part of each matching endpoint key: 'qvrTellwyn.kbArticles.counters' gives
 * 'counters'. A misspelt name in a thunk therefore doesn't compile.
 */
type Figure =
  Extract<
    EndpointKey,
    `qvrTellwyn.kbArticles.${string}`
  > extends `${string}.${string}.${infer Name}`
    ? Name
    : never;

function loadFigure<Body, Row>(
  name: Figure,
  filters: KBDashboardFilterSet,
  shape: (answer: HttpResponse<Body>) => readonly Row[],
): Command<Promise<readonly Row[] | null>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(`qvrTellwyn.kbArticles.${name}`);
    try {
      const call = { url, query: getQueryFromFilters(filters), token: true };
      // The await has to stay inside the try: a promise returned without it would reject past the
      // catch.
      return shape(await forExtras(APIcall).get<Body>(call));
    } catch (error) {
      passOver(error);
      // Null differs from an empty list, which is a loaded figure without rows. The widgets show a
      // failure for null alone.
      return null;
    }
  };
}

/** Over several years two weeks may share a name: the key tells them apart. */
function draw(weeks: readonly Week[], field: string) {
  const names = labelPeriods(
    weeks.map(({ end_date: day }) => day),
    'weekly',
  );
  // A missing count stays null, so it can't pass for a count of 0: content { added: 3 } gives 3
  // for 'added' and null for 'updated'.
  return weeks.map(({ content }, key) => ({
    key,
    x: names[key] ?? '',
    y: content?.[field] ?? null,
  }));
}

/** Articles of which nobody knows where they come from, or in which language they are. */
function nameEmpty(): string {
  return formatMessage({ id: 'console.filter.empty' });
}

function listSuggested(answer: HttpResponse<ListAnswer<Suggested>>) {
  // The article's record becomes the row's key, from which a click on the row later makes the
  // address of the article.
  return readList(answer).results.map(({ title, total, article_record: key }) => ({
    title,
    count: total,
    key,
  }));
}
