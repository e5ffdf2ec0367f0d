import { lazyPage } from '#/core/routes/lazyPage';
import type { PageRow } from '#/core/routes/pageTable';
import { registerPages } from '#/core/routes/builtPages';
import { HomeRedirect } from './HomeRedirect';
import { NotFoundPage } from './NotFoundPage';

/**
 * Every page outside the frames, and the frames themselves; the first row that matches is shown.
 */
export const ROOT_PAGES: readonly PageRow[] = [
  { path: '/', exact: true, page: HomeRedirect },
  { key: 'app', exact: true, page: HomeRedirect },
  { key: 'richTextDemo', isLoginRequired: true },
  { key: 'intlApp', isLoginRequired: true },
  { key: 'portalTellwyn.intent', exact: true, isLoginRequired: true },
  { key: 'portalTellwyn.channel', exact: true, isLoginRequired: true },
  { key: 'portalTellwyn', isLoginRequired: true },
  { key: 'proxy.tquery', isLoginRequired: true },
  { key: 'standAloneKb', isLoginRequired: true },
  { key: 'app', isLoginRequired: true },
  { key: 'admin', isLoginRequired: true },
  { key: 'onboardAuthentication' },
  { key: 'onboardRedirect', isLoginRequired: true },
  { key: 'onboardStep', isLoginRequired: true },
  { key: 'login', isAnonsOnly: true },
  { key: 'logout' },
  {
    key: 'noTenant',
    isAnonsOnly: true,
    page: lazyPage(() =>
      import('#/sign-in/tenantSelect/TenantSelectPage').then((module) => module.TenantSelectPage),
    ),
  },
  { key: 'editor', isLoginRequired: true, isPermissionsProtected: true },
  { key: 'resetPassword', isAnonsOnly: true },
  { key: 'auth', isAnonsOnly: true },
  { key: 'widgetAuthSuccess', isLoginRequired: true },
  { key: 'widgetAuthRequired' },
  { page: NotFoundPage },
];

registerPages(ROOT_PAGES);
