import { appRoutes } from '#/core/routes/appRoutes';
import { lazyPage } from '#/core/routes/lazyPage';
import type { PageRow } from '#/core/routes/pageTable';
import { registerPages } from '#/core/routes/preloadPages';
import type { RouteKey } from '#/core/routes/routeTable';

const MessagesPage = lazyPage(() => import('#/chat/list/MessagesList'), 'MessagesList');

const OpenAgentPage = lazyPage(
  () => import('#/chat/pages/OpenTellwynFromUrl'),
  'OpenTellwynFromUrl',
);

const SearchResultsPage = lazyPage(
  () => import('#/search/results/SearchResultsList'),
  'SearchResultsList',
);

const ShopPage = lazyPage(
  () => import('#/catalog/shop/ShopCategoriesPanel'),
  'ShopCategoriesPanel',
);

const EquipmentPage = lazyPage(
  () => import('#/catalog/equipment/MyEquipmentList'),
  'MyEquipmentList',
);

/** The list column: the first row that begins the address is shown. Without a `page` its place stays empty. */
export const LIST_PAGES: readonly PageRow[] = [
  {
    key: 'app.toDo',
    page: lazyPage(() => import('#/feed/list/TodoFeed'), 'TodoFeed'),
  },
  { key: 'app.tellwyn.channel', exact: true, isLoginRequired: true, page: OpenAgentPage },
  { key: 'app.tellwyn.intent', exact: true, isLoginRequired: true, page: OpenAgentPage },
  { key: 'app.tellwyn', isLoginRequired: true, page: OpenAgentPage },
  {
    key: 'app.feedback',
    isLoginRequired: true,
    page: lazyPage(() => import('#/feed/list/SurveyAnswerRoute'), 'SurveyAnswerRoute'),
  },
  {
    key: 'app.directory',
    path: withItem('app.directory', 'userID'),
    page: lazyPage(() => import('#/people/directory/DirectoryListPanel'), 'DirectoryListPanel'),
  },
  { key: 'app.messages', exact: true, redirect: { key: 'app.messages.direct' } },
  { key: 'app.messages.direct.user', page: MessagesPage },
  { key: 'app.messages.navigation.direct.user', page: MessagesPage },
  { key: 'app.messages.scoped.channel', page: MessagesPage },
  { key: 'app.messages.navigation.scoped.channel', page: MessagesPage },
  { key: 'app.messages.direct', page: MessagesPage },
  { key: 'app.messages.navigation.direct', page: MessagesPage },
  { key: 'app.messages.scoped', page: MessagesPage },
  { key: 'app.messages.navigation.scoped', page: MessagesPage },
  {
    key: 'app.casesFeed',
    path: withItem('app.casesFeed', 'caseID'),
    isPermissionsProtected: true,
    page: lazyPage(() => import('#/cases/list/CasesList'), 'CasesList'),
  },
  // Open to everybody, as its menu entry is: anybody may be asked to approve something.
  {
    key: 'app.approvalsFeed',
    path: withItem('app.approvalsFeed', 'caseID'),
    page: lazyPage(() => import('#/cases/approvals/ApprovalsList'), 'ApprovalsList'),
  },
  {
    key: 'app.requests',
    path: withItem('app.requests', 'requestID'),
    page: lazyPage(() => import('#/cases/requests/RequestsList'), 'RequestsList'),
  },
  { key: 'app.equipment.pendingOrderDetail', exact: true, page: EquipmentPage },
  {
    key: 'app.equipment',
    path: withItem('app.equipment', 'equipmentID'),
    exact: true,
    page: EquipmentPage,
  },
  { key: 'app.equipment', page: EquipmentPage },
  { key: 'app.catalog', path: '/app/shop/:categoryID/:subcategoryID/:catalogID', page: ShopPage },
  { key: 'app.catalog', page: ShopPage },
  {
    key: 'app.standaloneProduct',
    path: withItem('app.standaloneProduct', 'catalogID'),
    page: ShopPage,
  },
  { key: 'app.search.result', exact: true, page: SearchResultsPage },
  { key: 'app.search', page: SearchResultsPage },
  {
    key: 'app.announcements',
    path: withItem('app.announcements', 'announcementID'),
    isPermissionsProtected: true,
    page: lazyPage(
      () => import('#/feed/announcements/list/AnnouncementsList'),
      'AnnouncementsList',
    ),
  },
  {
    key: 'app.newHireProgress',
    path: withItem('app.newHireProgress', 'userID'),
    isPermissionsProtected: true,
    page: lazyPage(
      () => import('#/onboarding/progress/NewHireProgressList'),
      'NewHireProgressList',
    ),
  },
  {
    key: 'app.aboutTellwyn',
    page: lazyPage(() => import('../about/AboutPage'), 'AboutPage'),
  },
];

registerPages(LIST_PAGES);

/** Tells a list which of its items the address names. */
function withItem(key: RouteKey, name: string): string {
  return `${appRoutes.genFullPattern(key)}/:${name}?`;
}
