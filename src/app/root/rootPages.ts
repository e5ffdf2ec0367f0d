import { AdminPage } from '#/app/admin/adminPage';
import { AppPage } from '#/app/layout/appPage';
import { appRoutes } from '#/core/routes/appRoutes';
import { lazyPage } from '#/core/routes/lazyPage';
import type { PageRow } from '#/core/routes/pageTable';
import { registerPages } from '#/core/routes/preloadPages';
import { openConsoleTexts } from '#/i18n/languages';
import { HomeRedirect } from './HomeRedirect';
import { NotFoundPage } from './NotFoundPage';

const PortalPage = lazyPage(() => import('#/app/portal/PortalPage'), 'PortalPage');

/**
 * Every page outside the frames, and the frames themselves; the first row that matches is shown.
 */
export const ROOT_PAGES: readonly PageRow[] = [
  { path: '/', exact: true, page: HomeRedirect },
  { path: appRoutes.genFullPattern('app'), exact: true, page: HomeRedirect },
  {
    key: 'richTextDemo',
    isLoginRequired: true,
    page: lazyPage(async () => {
      const [{ EditorDemoPage }] = await Promise.all([
        import('#/faq-admin/answers/tryOut/EditorDemoPage'),
        openConsoleTexts(),
      ]);
      return EditorDemoPage;
    }),
  },
  {
    key: 'intlApp',
    isLoginRequired: true,
    page: lazyPage(async () => {
      const [{ IntlAppPage }] = await Promise.all([
        import('#/workflow-editor/translations/IntlAppPage'),
        openConsoleTexts(),
      ]);
      return IntlAppPage;
    }),
  },
  { key: 'portalTellwyn.intent', exact: true, isLoginRequired: true, page: PortalPage },
  { key: 'portalTellwyn.channel', exact: true, isLoginRequired: true, page: PortalPage },
  { key: 'portalTellwyn', isLoginRequired: true, page: PortalPage },
  {
    key: 'proxy.tquery',
    isLoginRequired: true,
    page: lazyPage(() => import('#/sign-in/deepLink/ProxyDeepLinkPage'), 'ProxyDeepLinkPage'),
  },
  {
    key: 'standAloneKb',
    isLoginRequired: true,
    page: lazyPage(() => import('#/chat/article/StandAloneArticlePage'), 'StandAloneArticlePage'),
  },
  { key: 'app', isLoginRequired: true, page: AppPage },
  { key: 'admin', isLoginRequired: true, page: AdminPage },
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
    page: lazyPage(async () => {
      const [{ EditorPageContainer }] = await Promise.all([
        import('#/app/editor/EditorPageContainer'),
        openConsoleTexts(),
      ]);
      return EditorPageContainer;
    }),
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
  { page: NotFoundPage },
];

registerPages(ROOT_PAGES);
