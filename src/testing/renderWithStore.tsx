import { render } from '@testing-library/react';
import { createMemoryHistory } from 'history';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
// A view test runs on the whole store, as the page does.
// oxlint-disable-next-line no-restricted-imports
import { createAppStore } from '#/app/createAppStore';
import type { ApiClient } from '#/backend/http/httpTypes';
import { AppRouter } from '#/core/routes/AppRouter';
import { DEFAULT_LOCALE } from '#/i18n/localeCodes';
import { IntlProvider } from '#/i18n/useIntl';
import { TestServer } from './TestServer';

interface TestSurroundings {
  readonly server?: ApiClient;
  /** Hand one over to dispatch actions before the first drawing. */
  readonly store?: ReturnType<typeof createAppStore>;
  readonly path?: string;
}

/** Draws a view as it stands in the application: with a store of its own, the English texts and a router. */
export function renderWithStore(
  view: ReactNode,
  {
    server = new TestServer(),
    store = createAppStore({ APIcall: server }),
    path = '/',
  }: TestSurroundings = {},
) {
  const history = createMemoryHistory({ initialEntries: [path] });
  const Surroundings = ({ children }: { readonly children: ReactNode }) => (
    <Provider store={store}>
      <IntlProvider locale={DEFAULT_LOCALE}>
        <AppRouter history={history}>{children}</AppRouter>
      </IntlProvider>
    </Provider>
  );
  return { ...render(view, { wrapper: Surroundings }), store, history };
}
