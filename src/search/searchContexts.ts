import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteKey } from '#/core/routes/routeTable';
import type { MessageId } from '#/i18n/messageIds';
import { APP_MODELS, type SearchContextName, type AppModel } from './records';

/** What the header's search does at a place. */
export interface SearchContext {
  readonly name: SearchContextName;
  readonly appModel: AppModel;
  /** The place: this page and everything below it. */
  readonly dotExpression: RouteKey;
  /** The page of all results, whose list follows what is typed. */
  readonly isFullResultsMode: boolean;
  /** Of a place: the page of all its results. */
  readonly fullResultsRoute: SearchRoute | null;
  /** Of a page of all results: where the search began. */
  readonly launchesFromRoute: RouteKey | null;
  /** What the box says while it is empty. */
  readonly msg: MessageId;
  readonly routeToResult: RouteKey | null;
}

type Area = 'cases' | 'catalog' | 'directChats' | 'directory' | 'equipment' | 'scopedChats';
type SearchRoute = `app.search.${Area}`;
type Place = Pick<SearchContext, 'name' | 'appModel' | 'msg' | 'routeToResult'> & {
  readonly at: readonly [RouteKey, ...RouteKey[]];
  readonly resultsName: SearchContextName;
  readonly resultsRoute: SearchRoute;
};

/** The first that fits an address counts. */
export const SEARCH_CONTEXT_TABLE: readonly SearchContext[] = [
  ...searchPlace({
    name: 'DIRECTORY',
    appModel: APP_MODELS.USER,
    at: ['app.directory'],
    msg: 'message.search_placeholder_directory',
    routeToResult: 'app.directory.detail',
    resultsName: 'DIRECTORY_FULL_RESULTS',
    resultsRoute: 'app.search.directory',
  }),
  ...searchPlace({
    name: 'CATALOG',
    appModel: APP_MODELS.CATALOG_PRODUCT,
    at: ['app.catalog'],
    msg: 'message.search_all_products',
    routeToResult: 'app.catalog.detail',
    resultsName: 'CATALOG_FULL_RESULTS',
    resultsRoute: 'app.search.catalog',
  }),
  ...searchPlace({
    name: 'EQUIPMENT',
    appModel: APP_MODELS.EQUIPMENT,
    at: ['app.equipment'],
    msg: 'message.search_placeholder_equipment',
    routeToResult: 'app.equipment.detail',
    resultsName: 'EQUIPMENT_FULL_RESULTS',
    resultsRoute: 'app.search.equipment',
  }),
  ...searchPlace({
    name: 'DIRECT_CHATS',
    appModel: APP_MODELS.DIRECT_CHAT_CHANNEL,
    at: ['app.messages.direct', 'app.messages.navigation.direct'],
    msg: 'message.search_placeholder_direct_chats',
    routeToResult: 'app.messages.navigation.direct.user',
    resultsName: 'DIRECT_CHATS_FULL_RESULTS',
    resultsRoute: 'app.search.directChats',
  }),
  ...searchPlace({
    name: 'SCOPED_CHATS',
    appModel: APP_MODELS.SCOPED_CHAT_CHANNEL,
    at: ['app.messages.scoped', 'app.messages.navigation.scoped'],
    msg: 'message.search_placeholder_scoped_chats',
    routeToResult: 'app.messages.navigation.scoped.channel',
    resultsName: 'SCOPED_CHATS_FULL_RESULTS',
    resultsRoute: 'app.search.scopedChats',
  }),
  // The feed looks through the cards that it has, and has no page of results.
  {
    name: 'FEED',
    appModel: APP_MODELS.FEED_CARD,
    dotExpression: 'app.toDo',
    isFullResultsMode: false,
    fullResultsRoute: null,
    launchesFromRoute: null,
    msg: 'message.search_placeholder_feed',
    routeToResult: null,
  },
  ...searchPlace({
    name: 'CASESFEED',
    appModel: APP_MODELS.CASES,
    at: ['app.casesFeed'],
    msg: 'message.search_placeholder_cases',
    routeToResult: 'app.casesFeed.detail',
    resultsName: 'CASES_FULL_RESULTS',
    resultsRoute: 'app.search.cases',
  }),
];

export function getSearchContextForRoute(pathname: string): SearchContext | undefined {
  return SEARCH_CONTEXT_TABLE.find(({ dotExpression }) =>
    appRoutes.isPartialMatch(dotExpression, pathname),
  );
}

export function findSearchContext(name: string | null): SearchContext | undefined {
  return SEARCH_CONTEXT_TABLE.find((context) => context.name === name);
}

function searchPlace(place: Place): SearchContext[] {
  const { at, resultsName, resultsRoute, ...shared } = place;
  return [
    ...at.map((dotExpression) => ({
      ...shared,
      dotExpression,
      isFullResultsMode: false,
      fullResultsRoute: resultsRoute,
      launchesFromRoute: null,
    })),
    {
      ...shared,
      name: resultsName,
      dotExpression: resultsRoute,
      isFullResultsMode: true,
      fullResultsRoute: null,
      launchesFromRoute: at[0],
      routeToResult: `${resultsRoute}.result`,
    },
  ];
}
