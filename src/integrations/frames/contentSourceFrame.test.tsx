import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { IntegrationConfluence } from './IntegrationConfluence';
import { IntegrationSharepoint } from './IntegrationSharepoint';

const SHAREPOINT = '/admin/integrations/sharepoint';
const CONFLUENCE = '/admin/integrations/confluence';
const ANSWER = { CONNECTION_IS_SET: true, CONNECTION_IS_VALID: true };

const serve = (answer: TestAnswer) =>
  new TestServer({
    'POST /integration/v0.1/integrations/f6ff385e-da8d-42d8-a302-349895a9438f/is_active/': answer,
    'POST /integration/v0.1/integrations/6ffd0f03-13ba-4d46-a7e8-fa92d2ef6b49/is_active/': answer,
  });

test.each<[string, TestAnswer, string]>([
  [SHAREPOINT, ANSWER, `${SHAREPOINT}/content_sync`],
  [SHAREPOINT, { ...ANSWER, CONNECTION_IS_SET: false }, `${SHAREPOINT}/connection_settings`],
  [SHAREPOINT, 500, `${SHAREPOINT}/connection_settings`],
  [`${SHAREPOINT}/connection_settings`, ANSWER, `${SHAREPOINT}/connection_settings`],
  [CONFLUENCE, ANSWER, `${CONFLUENCE}/content_sync`],
  [CONFLUENCE, 500, CONFLUENCE],
])('%s leads on by what the test has found', async (path, answer, target) => {
  const Frame = path.startsWith(SHAREPOINT) ? IntegrationSharepoint : IntegrationConfluence;
  const { container, history } = renderWithStore(<Frame />, { server: serve(answer), path });
  await waitFor(() => expect(container.querySelector('[aria-busy]')).toBeNull());
  await waitFor(() => expect(history.location.pathname).toBe(target));
  expect(screen.queryAllByText('The connection could not be tested.')).toHaveLength(
    answer === 500 ? 1 : 0,
  );
});

test('who has gone elsewhere meanwhile stays there', async () => {
  const server = serve(ANSWER);
  const view = renderWithStore(<IntegrationSharepoint />, { server, path: SHAREPOINT });
  view.unmount();
  view.history.push('/admin/users');
  await waitFor(() =>
    expect(view.store.getState().integration.sharepoint.settings.isConnectionSet).toBe(true),
  );
  expect(view.history.location.pathname).toBe('/admin/users');
});
