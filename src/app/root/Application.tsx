import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { createAppStore } from '#/app/createAppStore';
import { PageBoundary } from '#/app/start/PageBoundary';
import { AppSettingsProvider } from '#/core/appSettings/AppSettingsContext';
import { FlagProvider } from '#/core/flags/FlagProvider';
import { AppRouter } from '#/core/routes/AppRouter';
import { PageSwitch } from '#/core/routes/PageSwitch';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { IntlProvider } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { CompatibilityDialog } from './CompatibilityDialog';
import { DragStrip } from './DragStrip';
import { NotificationSound } from './NotificationSound';
import { ROOT_PAGES } from './rootPages';
import { TenantLoader } from './TenantLoader';
import { ToastStack } from './ToastStack';
import { UnreadNews } from './UnreadNews';
import { VersionKeys } from './VersionKeys';
import { WindowTitle } from './WindowTitle';

/** The whole application: the page that the address names, and what surrounds every page. */
export function Application({ store }: { readonly store: ReturnType<typeof createAppStore> }) {
  return (
    <Provider store={store}>
      <TenantLoader />
      <NotificationSound />
      <WindowTitle />
      <VersionKeys />
      <FlagProvider>
        <AppSettingsProvider>
          <LocalizedTexts>
            <AppRouter>
              <DragStrip />
              <RootPage />
              <ToastStack />
              <UnreadNews />
              <CompatibilityDialog />
            </AppRouter>
          </LocalizedTexts>
        </AppSettingsProvider>
      </FlagProvider>
    </Provider>
  );
}

function RootPage() {
  const { pathname } = useLocation();
  return (
    <PageBoundary resetKey={pathname}>
      <PageSwitch pages={ROOT_PAGES} />
    </PageBoundary>
  );
}

function LocalizedTexts({ children }: { readonly children: ReactNode }) {
  const locale = useAppSelector(({ intl }) => intl.locale);
  return (
    <IntlProvider locale={locale} waiting={<Loader />}>
      {children}
    </IntlProvider>
  );
}
