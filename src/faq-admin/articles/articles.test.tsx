import { screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { PageSwitch } from '#/core/routes/PageSwitch';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer, type TestRequest } from '#/testing/TestServer';
import { FaqResponsesLink } from '../relationships/FaqResponsesLink';
import { knowledgeArticleThunks } from './knowledgeArticleCommands';
import { KnowledgeArticlesPage } from './list/KnowledgeArticlesPage';
import { MatchingIntents } from './matching/MatchingIntents';
import { SuggestionCount } from './SuggestionCount';

afterEach(() => void vi.useRealTimers());

const ROOT = '/tellwyn/v0.1/kb_support/';
const JOB = '/common/v0.1/job_status/7/';

const ARTICLES = ['Glue', 'Oak', 'Oil'].map((title, index) => ({
  article_id: `a${index}`,
  number: `KB${index}`,
  created: '2026-01-01T10:00:00Z',
  short_description: title,
  origin: 'wiki',
  origin_name: 'Workshop wiki',
  active: true,
}));
const toList = (results: readonly object[]) => ({ count: results.length, next: null, results });

test('the address asks for articles, and switching one off sends that alone', async () => {
  const user = userEvent.setup();
  const server = new TestServer({
    [`GET ${ROOT}`]: toList(ARTICLES),
    [`PATCH ${ROOT}a1/`]: { ...ARTICLES[1], active: false },
  });
  const path = '/admin/knowledge-articles/table';
  const { history } = renderWithStore(
    <PageSwitch pages={[{ key: 'admin.knowledgeArticles.table', page: KnowledgeArticlesPage }]} />,
    {
      server,
      path: `${path}?total_suggestions=5&operator_total_suggestions=greaterThan&limit=25&page=1`,
    },
  );
  const row = await screen.findByRole('row', { name: /Oak/ });
  expect(server.requests.find((request) => request.path === ROOT)?.query).toEqual({
    qvr_filters: 'kb_articles_metrics.total_suggestions__GT=5',
    query: null,
    limit: 25,
    offset: 0,
  });
  await user.click(within(row).getByRole('button', { name: 'Edit' }));
  await user.click(within(row).getByRole('checkbox'));
  await user.click(within(row).getByRole('button', { name: 'Save' }));
  const sent = () => server.requests.filter(({ method }) => method === 'PATCH');
  await expect.poll(() => sent().map(({ data }) => data)).toEqual([{ active: false }]);

  await user.click(screen.getByRole('tab', { name: /Keyword/ }));
  await user.type(screen.getByRole('searchbox'), 'oil{Enter}');
  expect(history.location.search).toBe('?limit=10&page=1&searchValue=oil');
});

test.each([
  ['ADMIN', ['563', 'Wake a laptop']],
  ['FAQ_EDITOR', ['Wake a laptop']],
  ['HR_ADMIN', ['563']],
])('beside an article %s finds links only to what that role may open', (role, links) => {
  const store = createAppStore({ APIcall: new TestServer() });
  store.dispatch(appBootstrapActions.appBootstrapSuccess({}, { id: 5, groups: [role] }));
  renderWithStore(
    <>
      <SuggestionCount articleNumber="KB1" total={563} />
      <FaqResponsesLink id="laptop" title="Wake a laptop" />
    </>,
    { store },
  );
  expect(screen.queryAllByRole('link').map((link) => link.textContent)).toEqual(links);
  expect(document.body.textContent).toContain('563Wake a laptop');
});

const INTENTS = [
  ['none', '', 'Borrow a clamp'],
  ['excluded', 'excluded', 'Buy a chair'],
  ['other', 'pinned', 'Nobody knows'],
  ['promoted', 'promoted', 'Glue a chair'],
].map(([eid, annotate, name]) => ({
  eid_kb: 'a0',
  eid_intent: eid,
  annotate,
  rank: 10,
  intent: { name, FAQ: false },
}));

test('questions stand in the order of their annotation, and what was ticked and cancelled is never added', async () => {
  const user = userEvent.setup();
  const server = new TestServer({
    [`GET ${ROOT}a0/annotation/`]: toList(INTENTS),
    'GET /tellwyn/v0.1/intents/annotation_detail/': toList([
      { eid: 'x', name: 'Find the glue' },
      { eid: 'y', name: 'Open the hall' },
    ]),
    [`POST ${ROOT}a0/bulk_annotate/`]: {},
  });
  renderWithStore(<MatchingIntents articleId="a0" />, { server });
  await screen.findByText('Glue a chair');
  const names = screen.getAllByRole('row').map((row) => row.querySelector('td')?.textContent);
  expect(names.slice(1)).toEqual(['Glue a chair', 'Buy a chair', 'Borrow a clamp']);

  const tick = async (name: string, button: string) => {
    await user.click(screen.getByRole('button', { name: 'Match New Intent' }));
    const dialog = await screen.findByRole('dialog');
    const row = await within(dialog).findByRole('row', { name: new RegExp(name) });
    await user.click(within(row).getByRole('checkbox'));
    await user.click(within(dialog).getByRole('button', { name: button }));
  };
  await tick('Find the glue', 'Cancel');
  await tick('Open the hall', 'Add');
  const added = () => server.requests.find(({ method }) => method === 'POST')?.data;
  await expect.poll(added).toEqual({ data: [{ eid_intent: 'y' }] });
});

const { loadKbSupport, syncKnowledgeArticle } = knowledgeArticleThunks;

function openList(answers: Readonly<Record<string, TestAnswer>>) {
  const server = new TestServer({
    [`GET ${ROOT}`]: ({ query }: TestRequest) =>
      toList(typeof query === 'object' && query['query'] ? ARTICLES.slice(2) : ARTICLES),
    [`GET ${ROOT}a1/run_import_one/`]: { id: 7 },
    [`GET ${ROOT}a1/`]: { ...ARTICLES[1], short_description: 'Oak, dried' },
    ...answers,
  });
  const store = createAppStore({ APIcall: server });
  const listTitles = () =>
    store.getState().adminFaqs.kbSupport.results?.map((one) => one.short_description);
  return { listTitles, server, store };
}

test('of two lists the one that was asked for last stays', async () => {
  const { listTitles, store } = openList({});
  const outcomes = await Promise.all([
    store.dispatch(loadKbSupport({})),
    store.dispatch(loadKbSupport({ query: 'oil' })),
  ]);
  expect(outcomes[0]).toBe('dropped');
  expect(listTitles()).toEqual(['Oil']);
});

test('an import is waited for once, and changes its own line of the list', async () => {
  vi.useFakeTimers();
  const states = ['SCHEDULED', 'IN_PROGRESS', 'COMPLETED', 'FAILED'];
  const { listTitles, server, store } = openList({
    [`GET ${JOB}`]: () => ({ id: 7, status: states.shift() }),
  });
  await store.dispatch(loadKbSupport({}));
  const syncs = [1, 2].map(() => store.dispatch(syncKnowledgeArticle('a1')));
  await vi.advanceTimersByTimeAsync(6000);
  await Promise.all(syncs);
  expect(server.requests.filter(({ path }) => path === JOB)).toHaveLength(3);
  expect(listTitles()).toEqual(['Glue', 'Oak, dried', 'Oil']);

  await expect(store.dispatch(syncKnowledgeArticle('a1'))).rejects.toThrow('sync has failed');
  expect(store.getState().adminFaqs.kbSupport.isLoading).toBe(false);
});
