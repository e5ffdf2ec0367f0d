import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { NEW_ANNOUNCEMENT } from '../records';
import { AnnouncementEditor } from './AnnouncementEditor';

test('who writes an announcement can ask again for the Slack channels that did not come', async () => {
  let answer: number | object = 500;
  const server = new TestServer({
    'GET /tellwynbot/v0.1/integrations/slack_channels/': () => answer,
  });
  renderWithStore(<AnnouncementEditor id={NEW_ANNOUNCEMENT} announcement={{}} />, { server });
  await screen.findByText('The Slack channels could not be loaded.');
  expect(screen.queryByText('Post to Slack channel')).toBeNull();
  answer = { slack_channels: [{ id: 1, name: 'Acme', channels: [{ id: 'C1', name: 'all' }] }] };
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await userEvent.click(await screen.findByRole('combobox', { name: 'Type' }));
  await screen.findByRole('option', { name: 'Post to Slack channel' });
  expect(screen.queryByText('The Slack channels could not be loaded.')).toBeNull();
});
