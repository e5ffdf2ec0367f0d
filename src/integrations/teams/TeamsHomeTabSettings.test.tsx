import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { TeamsHomeTabSettings } from './TeamsHomeTabSettings';

test('What a colleague has chosen for the home tab meanwhile stays', async () => {
  const path = '/tellwynbot/v0.1/integrations/TEAMS/';
  let integration_settings = { display_approvals_on_app_home: true, language: 'en' };
  const server = new TestServer({
    [`GET ${path}`]: () => ({ integration_settings }),
    [`PATCH ${path}`]: ({ data }) => data as object,
  });
  renderWithStore(<TeamsHomeTabSettings />, { server });
  const [announcements] = await screen.findAllByLabelText('Display');
  integration_settings = { display_approvals_on_app_home: false, language: 'de' };

  if (announcements) fireEvent.click(announcements);
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(server.requests.at(-1)?.method).toBe('PATCH'));
  expect(server.requests.at(-1)?.data).toEqual({
    integration_settings: {
      display_announcements_on_app_home: true,
      display_approvals_on_app_home: false,
      language: 'de',
    },
  });
});
