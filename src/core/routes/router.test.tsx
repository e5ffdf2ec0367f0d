import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { Component, Suspense, useEffect, type ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { appStorage } from '#/backend/storage/appStorage';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import type { User } from '#/core/users/records';
import { renderWithStore } from '#/testing/renderWithStore';
import { GuardedRoute } from './GuardedRoute';
import { lazyPage } from './lazyPage';
import { Link } from './Link';
import { PageSwitch } from './PageSwitch';
import type { PageRow } from './pageTable';
import { Redirect } from './Redirect';
import { Route } from './Route';
import type { RouteView, RouteViewProps } from './routeView';
import { SwitchWithProps } from './SwitchWithProps';

const log: string[] = [];

function Person({ params, location }: RouteViewProps<'app.directory.detail'>) {
  useEffect(() => {
    log.push('up');
    return () => void log.push('down');
  }, []);
  return <p>{`person ${params.userID} ${typeof params.userID} ${String(location.query.tab)}`}</p>;
}

test('the first match wins, redirects take their turn, and a view stays while only parameters change', async () => {
  log.length = 0;
  const { history } = renderWithStore(
    <>
      <Link to="/old">old address</Link>
      <SwitchWithProps>
        <Redirect path="/old" exact to="/app/contacts/5?tab=a" />
        <GuardedRoute path="/app/contacts/7" component={Person} />
        <GuardedRoute path="/app/contacts/:userID" component={Person} />
        <Route path="/app/contacts">never</Route>
        <Route>nothing here</Route>
      </SwitchWithProps>
    </>,
    { path: '/app/contacts/12?tab=b' },
  );
  expect(screen.getByText('person 12 number b')).toBeTruthy();
  act(() => history.push('/app/contacts/13'));
  act(() => history.push('/app/contacts/7'));
  expect(log).toEqual(['up']);
  await userEvent.click(screen.getByRole('link', { name: 'old address' }));
  expect(screen.getByText('person 5 number a')).toBeTruthy();
  expect(log).toEqual(['up', 'down', 'up']);
  act(() => history.push('/elsewhere'));
  expect(screen.getByText('nothing here')).toBeTruthy();
});

test('a table draws the first page that matches, leads on with the parameters, and hands frames their pages', async () => {
  const Frame = ({ children }: RouteViewProps) => <main>{children}</main>;
  const table: PageRow[] = [
    {
      key: 'admin.faqsV2.detail',
      exact: true,
      redirect: {
        key: 'admin.faqsV2.detail.info',
        params: { departmentID: 0, categoryID: 0, intentSearch: 0, applicationEID: 0 },
      },
    },
    {
      key: 'admin.faqsV2',
      page: Frame,
      pages: [{ page: ({ location }: RouteViewProps) => location.pathname }],
    },
  ];
  const { history } = renderWithStore(<PageSwitch pages={table} />, {
    path: '/admin/faqsV2/new',
  });
  expect(screen.getByRole('main').textContent).toBe('/admin/faqsV2/new');
  act(() => history.push('/admin/faqsV2/faqEID/abc/7'));
  expect(screen.getByRole('main').textContent).toBe('/admin/faqsV2/faqEID/abc/7/0/0/0/info');
});

const employee = { id: 5, groups: [], is_active: true, is_admin: false } as unknown as User;

const guarded = (
  <SwitchWithProps>
    <GuardedRoute path="/login" isAnonsOnly component={() => 'sign in'} />
    <GuardedRoute
      path="/editor"
      isLoginRequired
      isPermissionsProtected
      component={() => 'editor'}
    />
    <GuardedRoute path="/app" isLoginRequired component={() => 'application'} />
    <GuardedRoute component={({ location }: RouteViewProps) => `at ${location.pathname}`} />
  </SwitchWithProps>
);

test.each([
  ['/app/cases/12?x=1', '/app/cases/12?x=1'],
  ['/app/home', ''],
  ['/app/home?a=b', '?a=b'],
])('whoever opens %s signed out signs in first, and the way back is kept', (path, previousUrl) => {
  appStorage.remove('SESSION');
  const { store } = renderWithStore(guarded, { path });
  expect(screen.getByText('sign in')).toBeTruthy();
  expect(appStorage.get('SESSION')).toEqual({ previousUrl });
  expect(store.getState().session.previousUrl).toBe(previousUrl);
  appStorage.remove('SESSION');
});

test('a page that needs a role is closed again when the late record of its visitor lacks it', () => {
  appStorage.put('SESSION', { accessToken: 'secret' });
  const { store } = renderWithStore(guarded, { path: '/editor?a=b' });
  expect(screen.getByText('editor')).toBeTruthy();
  act(() => void store.dispatch(appBootstrapActions.appBootstrapSuccess({}, employee)));
  expect(screen.getByText('at /')).toBeTruthy();
  expect(store.getState().session.previousUrl).toBe('/editor?a=b');
  appStorage.remove('SESSION');
});

test('the step back to the sign-in leads on to the landing page', async () => {
  const { history, store } = renderWithStore(guarded, { path: '/login' });
  appStorage.put('SESSION', { accessToken: 'secret' });
  act(() => void store.dispatch(appBootstrapActions.appBootstrapSuccess({}, employee)));
  act(() => history.push('/app/cases'));
  act(() => history.back());
  expect(screen.getByText('application')).toBeTruthy();
  expect(history.location.pathname).toBe('/app/home');
  appStorage.remove('SESSION');
});

test('an inactive person loses the session as soon as that is known', () => {
  appStorage.put('SESSION', { accessToken: 'secret' });
  const { store } = renderWithStore(guarded, { path: '/app/home' });
  const leaver = { ...employee, is_active: false };
  act(() => void store.dispatch(appBootstrapActions.appBootstrapSuccess({}, leaver)));
  expect(screen.getByText('at /auth/inactive')).toBeTruthy();
  expect(appStorage.has('SESSION')).toBe(false);
});

test('clicks with a modifier belong to the browser', async () => {
  const { history } = renderWithStore(<Link to="/a">go</Link>);
  const stay = vi.fn<(event: Event) => void>((event) => event.preventDefault());
  document.addEventListener('click', stay, { once: true });
  const person = userEvent.setup();
  await person.keyboard('{Control>}');
  await person.click(screen.getByRole('link'));
  await person.keyboard('{/Control}');
  expect([stay.mock.calls.length, history.location.pathname]).toEqual([1, '/']);
});

test('a page that comes late is drawn without a complaint in the console', async () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const Page = lazyPage(
    () => arrival.then((): { Page: RouteView } => ({ Page: () => 'the page' })),
    'Page',
  );
  const view = (
    <Suspense fallback="loading">
      <Page />
    </Suspense>
  );
  const { rerender } = await act(async () => renderWithStore(view));
  // React looks only at every other drawing.
  await act(async () => rerender(view));
  expect(screen.getByText('loading')).toBeTruthy();
  await act(async () => arrive());
  expect(screen.getByText('the page')).toBeTruthy();
  expect(complain).not.toHaveBeenCalled();
  complain.mockRestore();
});

test('a page that could not be loaded is loaded anew when it is drawn again', async () => {
  vi.useFakeTimers();
  // Otherwise the whole page would be loaded anew.
  sessionStorage.setItem('quarvel-reloaded-at', String(Date.now()));
  const silence = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const load = vi
    .fn<() => Promise<{ readonly Page: RouteView }>>(async () => ({ Page: () => 'the page' }))
    .mockRejectedValueOnce(new Error('gone'))
    .mockRejectedValueOnce(new Error('still gone'));
  const Page = lazyPage(load, 'Page');
  await act(async () => {
    renderWithStore(
      <ErrorBoundary>
        <Suspense fallback="loading">
          <Page />
        </Suspense>
      </ErrorBoundary>,
    );
  });
  expect(screen.getByText('loading')).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(load).toHaveBeenCalledTimes(2);
  await act(async () => screen.getByRole('button', { name: 'again' }).click());
  expect(screen.getByText('the page')).toBeTruthy();
  sessionStorage.clear();
  silence.mockRestore();
  vi.useRealTimers();
});

test('a page that was left before its loading failed is drawn once a link has brought it', async () => {
  const load = vi
    .fn<() => Promise<{ readonly Page: RouteView }>>(async () => ({ Page: () => 'the page' }))
    .mockRejectedValueOnce(new Error('gone'))
    .mockRejectedValueOnce(new Error('still gone'));
  vi.useFakeTimers();
  sessionStorage.setItem('quarvel-reloaded-at', String(Date.now()));
  const Page = lazyPage(load, 'Page');
  const view = (
    <Suspense>
      <Page />
    </Suspense>
  );
  const draw = () => act(async () => renderWithStore(view));
  (await draw()).unmount();
  await vi.advanceTimersByTimeAsync(1000);
  await Page.preload();
  await draw();
  expect(screen.getByText('the page')).toBeTruthy();
  sessionStorage.clear();
  vi.useRealTimers();
});

class ErrorBoundary extends Component<{ children: ReactNode }> {
  override state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });
  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <button onClick={() => this.setState({ hasFailed: false })}>again</button>;
  }
}
