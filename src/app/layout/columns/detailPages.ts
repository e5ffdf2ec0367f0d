import { lazyPage } from '#/core/routes/lazyPage';
import type { PageRow } from '#/core/routes/pageTable';
import { registerPages } from '#/core/routes/preloadPages';
import type { RouteKey } from '#/core/routes/routeTable';
import { FirstSearchResultRoute } from '#/search/results/FirstSearchResultRoute';

export interface DetailRow extends PageRow {
  /** The address names the thing that is shown. A phone then shows it in place of the list. */
  readonly isItem?: boolean;
}

const PROFILE_PAGES: readonly PageRow[] = [
  {
    page: lazyPage(() => import('#/people/profile/DirectoryProfile'), 'DirectoryProfile'),
  },
];

/** The profile beside the directory: of the person that the address names, or of the first. */
const DIRECTORY_PROFILE = {
  page: lazyPage(() => import('#/people/profile/DirectoryUserRoute'), 'DirectoryUserRoute'),
  pages: PROFILE_PAGES,
};

const CardChatPage = lazyPage(() => import('#/chat/pages/CardChatPage'), 'CardChatPage');
const DirectChatPage = lazyPage(() => import('#/chat/pages/DirectChatPage'), 'DirectChatPage');
const ScopedChatPage = lazyPage(() => import('#/chat/pages/ScopedChatPage'), 'ScopedChatPage');
const DirectChatResultPage = lazyPage(
  () => import('#/chat/pages/ChatResultPages'),
  'DirectChatResultPage',
);
const ScopedChatResultPage = lazyPage(
  () => import('#/chat/pages/ChatResultPages'),
  'ScopedChatResultPage',
);

const ApprovalPage = lazyPage(() => import('#/cases/approvals/ApprovalDetail'), 'ApprovalDetail');

/** Draws both tabs of a case, so that a look at the other one leaves it as it is. */
const CASE_DETAIL = {
  isPermissionsProtected: true,
  page: lazyPage(() => import('#/cases/detail/CaseDetailPage'), 'CaseDetailPage'),
};

const RequestPage = lazyPage(() => import('#/cases/requests/RequestDetail'), 'RequestDetail');

const CaseResultPage = lazyPage(() => import('#/cases/detail/CaseResultPage'), 'CaseResultPage');

const ProductPage = lazyPage(
  () => import('#/catalog/shop/FirstCatalogProductRedirect'),
  'FirstCatalogProductRedirect',
);
/** The product beside the results of a search. */
const FOUND_PRODUCT = {
  page: FirstSearchResultRoute,
  pages: [
    {
      page: lazyPage(() => import('#/catalog/shop/FoundProduct'), 'FoundProduct'),
    },
  ],
};

const EquipmentPage = lazyPage(
  () => import('#/catalog/equipment/EquipmentPanel'),
  'EquipmentPanel',
);
/** The thing beside the results of a search. */
const FOUND_EQUIPMENT = {
  page: FirstSearchResultRoute,
  pages: [
    {
      page: lazyPage(() => import('#/catalog/equipment/EquipmentDetail'), 'EquipmentDetail'),
    },
  ],
};

/** What a new colleague has to do: of the one whom the address names, or of the first. */
const NEW_HIRE_PROGRESS = {
  isPermissionsProtected: true,
  page: lazyPage(
    () => import('#/onboarding/progress/NewHireProgressUserRoute'),
    'NewHireProgressUserRoute',
  ),
  pages: [
    {
      page: lazyPage(
        () => import('#/onboarding/progress/NewHireProgressDetail'),
        'NewHireProgressDetail',
      ),
    },
  ],
};

/**
 * The detail column: the first row that is the whole address is shown. Without a `page` its place stays empty; `pages`
 * are what the page draws inside itself.
 */
export const DETAIL_PAGES: readonly DetailRow[] = [
  overview('app.toDo', {
    page: lazyPage(() => import('#/feed/detail/TodoWelcome'), 'TodoWelcome'),
  }),
  item('app.toDo.chat', { page: CardChatPage }),
  item('app.toDo.chatCardAction', { page: CardChatPage }),
  item('app.toDo.chatConversationCard', { page: CardChatPage }),
  item('app.toDo.cardDetail', {
    page: lazyPage(() => import('#/feed/detail/TodoCardDetail'), 'TodoCardDetail'),
  }),
  item('app.toDo.onboardingActivitiesEscalate', {
    page: lazyPage(
      () => import('#/onboarding/progress/OnboardingActivitiesEscalate'),
      'OnboardingActivitiesEscalate',
    ),
  }),
  overview('app.directory', DIRECTORY_PROFILE),
  item('app.directory.detail', DIRECTORY_PROFILE),
  overview('app.messages.direct', { page: DirectChatPage }),
  overview('app.messages.navigation.direct', { page: DirectChatPage }),
  item('app.messages.direct.user', { page: DirectChatPage }),
  item('app.messages.navigation.direct.user', { page: DirectChatPage }),
  overview('app.messages.scoped', { page: ScopedChatPage }),
  overview('app.messages.navigation.scoped', { page: ScopedChatPage }),
  item('app.messages.scoped.channel', { page: ScopedChatPage }),
  item('app.messages.navigation.scoped.channel', { page: ScopedChatPage }),
  overview('app.requests', { page: RequestPage }),
  item('app.requests.detail', { page: RequestPage }),
  overview('app.equipment', { page: EquipmentPage }),
  item('app.equipment.detail', { page: EquipmentPage }),
  item('app.equipment.pendingOrderDetail', { page: EquipmentPage }),
  overview('app.catalog', { page: ProductPage }),
  item('app.catalog.detail', { page: ProductPage }),
  overview('app.standaloneProduct', { page: ProductPage }),
  item('app.standaloneProduct.detail', { page: ProductPage }),
  item('app.test', {
    page: lazyPage(() => import('../TestFormPage'), 'TestFormPage'),
  }),
  overview('app.search.directory', { page: FirstSearchResultRoute, pages: PROFILE_PAGES }),
  item('app.search.directory.result', { page: FirstSearchResultRoute, pages: PROFILE_PAGES }),
  overview('app.search.cases', { page: CaseResultPage }),
  item('app.search.cases.result', { page: CaseResultPage }),
  overview('app.search.catalog', FOUND_PRODUCT),
  item('app.search.catalog.result', FOUND_PRODUCT),
  overview('app.search.directChats', { page: DirectChatResultPage }),
  item('app.search.directChats.result', { page: DirectChatResultPage }),
  overview('app.search.scopedChats', { page: ScopedChatResultPage }),
  item('app.search.scopedChats.result', { page: ScopedChatResultPage }),
  overview('app.search.equipment', FOUND_EQUIPMENT),
  item('app.search.equipment.result', FOUND_EQUIPMENT),
  overview('app.announcements', {
    page: lazyPage(
      () => import('#/feed/announcements/manage/AnnouncementsWelcome'),
      'AnnouncementsWelcome',
    ),
  }),
  item('app.announcements.manage', {
    page: lazyPage(
      () => import('#/feed/announcements/manage/AnnouncementManage'),
      'AnnouncementManage',
    ),
  }),
  overview('app.newHireProgress', NEW_HIRE_PROGRESS),
  item('app.newHireProgress.detail', NEW_HIRE_PROGRESS),
  overview('app.casesFeed'),
  item('app.casesFeed.detail', { ...CASE_DETAIL, exact: false }),
  item('app.casesFeed.detail.info', CASE_DETAIL),
  item('app.casesFeed.detail.info.location', CASE_DETAIL),
  overview('app.approvalsFeed', { page: ApprovalPage }),
  item('app.approvalsFeed.detail', { page: ApprovalPage }),
  item('app.approvalsFeed.detail.request', { exact: false, page: ApprovalPage }),
  item('app.approvalsFeed.detail.conversation', { page: ApprovalPage }),
  item('app.approvalsFeed.detail.questions', { exact: false, page: ApprovalPage }),
  overview('app.aboutTellwyn'),
  item('app.aboutTellwyn.feedbackAndHelp', {
    page: lazyPage(() => import('#/app/feedback/SupportFormPage'), 'SupportFormPage'),
  }),
  // Their lists lead on to another address.
  { key: 'app.tellwyn' },
  { key: 'app.feedback' },
  overview('app.messages'),
  { key: 'app.search' },
];

registerPages(DETAIL_PAGES);

/** What stands beside a list while nothing of it is chosen: often its first item. */
function overview(key: RouteKey, row?: PageRow): DetailRow {
  return { key, exact: true, ...row };
}

function item(key: RouteKey, row: PageRow): DetailRow {
  return { key, exact: true, isItem: true, ...row };
}
