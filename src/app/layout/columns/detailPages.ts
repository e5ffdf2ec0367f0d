import { registerPages } from '#/core/routes/builtPages';
import { lazyPage } from '#/core/routes/lazyPage';
import type { PageRow } from '#/core/routes/pageTable';
import type { RouteKey } from '#/core/routes/routeTable';

export interface DetailRow extends PageRow {
  /** The address names the thing that is shown. A phone then shows it in place of the list. */
  readonly isItem?: boolean;
}

/**
 * The detail column: the first row that is the whole address is shown. A row gets its `page` when the page exists,
 * and `pages` for what the page draws inside itself.
 */
export const DETAIL_PAGES: readonly DetailRow[] = [
  overview('app.toDo', {
    page: lazyPage(() => import('#/feed/detail/TodoWelcome').then((module) => module.TodoWelcome)),
  }),
  item('app.toDo.chat'),
  item('app.toDo.chatCardAction'),
  item('app.toDo.chatConversationCard'),
  item('app.toDo.cardDetail', {
    page: lazyPage(() =>
      import('#/feed/detail/TodoCardDetail').then((module) => module.TodoCardDetail),
    ),
  }),
  item('app.toDo.onboardingActivitiesEscalate'),
  overview('app.directory'),
  item('app.directory.detail'),
  overview('app.messages.direct'),
  overview('app.messages.navigation.direct'),
  item('app.messages.direct.user'),
  item('app.messages.navigation.direct.user'),
  overview('app.messages.scoped'),
  overview('app.messages.navigation.scoped'),
  item('app.messages.scoped.channel'),
  item('app.messages.navigation.scoped.channel'),
  overview('app.requests'),
  item('app.requests.detail'),
  overview('app.equipment'),
  item('app.equipment.detail'),
  item('app.equipment.pendingOrderDetail'),
  overview('app.catalog'),
  item('app.catalog.detail'),
  overview('app.standaloneProduct'),
  item('app.standaloneProduct.detail'),
  item('app.test', {
    page: lazyPage(() => import('../TestFormPage').then((module) => module.TestFormPage)),
  }),
  overview('app.search.directory'),
  item('app.search.directory.result'),
  overview('app.search.cases'),
  item('app.search.cases.result'),
  overview('app.search.catalog'),
  item('app.search.catalog.result'),
  overview('app.search.directChats'),
  item('app.search.directChats.result'),
  overview('app.search.scopedChats'),
  item('app.search.scopedChats.result'),
  overview('app.search.equipment'),
  item('app.search.equipment.result'),
  overview('app.announcements'),
  item('app.announcements.manage'),
  overview('app.newHireProgress'),
  item('app.newHireProgress.detail'),
  overview('app.casesFeed'),
  item('app.casesFeed.detail'),
  item('app.casesFeed.detail.info'),
  item('app.casesFeed.detail.info.location'),
  overview('app.approvalsFeed'),
  item('app.approvalsFeed.detail'),
  item('app.approvalsFeed.detail.request', { exact: false }),
  item('app.approvalsFeed.detail.conversation'),
  item('app.approvalsFeed.detail.questions', { exact: false }),
  overview('app.aboutTellwyn'),
  item('app.aboutTellwyn.feedbackAndHelp', {
    page: lazyPage(() =>
      import('#/app/feedback/SupportFormPage').then((module) => module.SupportFormPage),
    ),
  }),
];

registerPages(DETAIL_PAGES);

/** What stands beside a list while nothing of it is chosen: often its first item. */
function overview(key: RouteKey, row?: PageRow): DetailRow {
  return { key, exact: true, ...row };
}

function item(key: RouteKey, row?: PageRow): DetailRow {
  return { key, exact: true, isItem: true, ...row };
}
