import { AppPage } from '#/app/layout/appPage';
import { lazyPage } from '#/core/routes/lazyPage';
import type { PageRow } from '#/core/routes/pageTable';
import { registerPages } from '#/core/routes/preloadPages';
import { withConsoleTexts } from '#/i18n/languages';
import { NotFoundPage } from './NotFoundPage';
import { ReaderBoundary } from './ReaderBoundary';

const PortalPage = lazyPage(() => import('#/app/portal/PortalPage'), 'PortalPage');

/** Every page outside the frames, and the frames themselves; the first row that matches is shown. */
export const ROOT_PAGES: readonly PageRow[] = [
  // Leaving the signed-in frame on the way is what starts it anew for another person.
  { path: '/', exact: true, redirect: { key: 'app.toDo' } },
  { key: 'app', exact: true, redirect: { key: 'app.toDo' } },
  { key: 'portalTellwyn.intent', exact: true, isLoginRequired: true, page: PortalPage },
  { key: 'portalTellwyn.channel', exact: true, isLoginRequired: true, page: PortalPage },
  { key: 'portalTellwyn', isLoginRequired: true, page: PortalPage },
  {
    key: 'proxy.tquery',
    isLoginRequired: true,
    page: lazyPage(() => import('#/sign-in/deepLink/ProxyDeepLinkPage'), 'ProxyDeepLinkPage'),
  },
  { key: 'app', isLoginRequired: true, page: AppPage },
  {
    key: 'admin',
    isLoginRequired: true,
    page: lazyPage(
      withConsoleTexts(() => import('#/app/admin/AdminShell')),
      'AdminShell',
    ),
  },
  {
    key: 'onboardAuthentication',
    page: lazyPage(() => import('#/app/onboarding/OnboardLoginPage'), 'OnboardLoginPage'),
  },
  {
    key: 'onboardRedirect',
    isLoginRequired: true,
    page: lazyPage(() => import('#/app/onboarding/OnboardRedirectPage'), 'OnboardRedirectPage'),
  },
  {
    key: 'onboardStep',
    isLoginRequired: true,
    page: lazyPage(() => import('#/app/onboarding/OnboardStepPage'), 'OnboardStepPage'),
  },
  {
    key: 'login',
    isAnonsOnly: true,
    page: lazyPage(() => import('#/sign-in/login/LoginPage'), 'LoginPage'),
  },
  {
    key: 'logout',
    page: lazyPage(() => import('#/sign-in/logout/LogoutPage'), 'LogoutPage'),
  },
  {
    key: 'noTenant',
    isAnonsOnly: true,
    page: lazyPage(() => import('#/sign-in/tenantSelect/TenantSelectPage'), 'TenantSelectPage'),
  },
  {
    key: 'editor',
    isLoginRequired: true,
    isPermissionsProtected: true,
    page: lazyPage(
      withConsoleTexts(() => import('#/app/editor/EditorPageContainer')),
      'EditorPageContainer',
    ),
  },
  {
    key: 'resetPassword',
    isAnonsOnly: true,
    page: lazyPage(() => import('#/sign-in/resetPassword/ResetPasswordPage'), 'ResetPasswordPage'),
  },
  {
    key: 'auth',
    isAnonsOnly: true,
    page: lazyPage(() => import('#/sign-in/landing/AuthPage'), 'AuthPage'),
  },
  {
    key: 'widgetAuthSuccess',
    isLoginRequired: true,
    page: lazyPage(() => import('#/sign-in/widget/WidgetAuthSuccessPage'), 'WidgetAuthSuccessPage'),
  },
  {
    key: 'widgetAuthRequired',
    page: lazyPage(
      () => import('#/sign-in/widget/WidgetAuthRequiredPage'),
      'WidgetAuthRequiredPage',
    ),
  },
  {
    page: ReaderBoundary,
    pages: [
      {
        key: 'richTextDemo',
        isLoginRequired: true,
        page: lazyPage(
          withConsoleTexts(() => import('#/faq-admin/answers/tryOut/EditorDemoPage')),
          'EditorDemoPage',
        ),
      },
      {
        key: 'intlApp',
        isLoginRequired: true,
        page: lazyPage(
          withConsoleTexts(() => import('#/workflow-editor/translations/IntlAppPage')),
          'IntlAppPage',
        ),
      },
      {
        key: 'standAloneKb',
        isLoginRequired: true,
        page: lazyPage(
          () => import('#/chat/article/StandAloneArticlePage'),
          'StandAloneArticlePage',
        ),
      },
      { page: NotFoundPage },
    ],
  },
];

registerPages(ROOT_PAGES);
