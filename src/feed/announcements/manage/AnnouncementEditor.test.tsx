import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { getFormErrors, getFormValue, hasErrors } from '#/core/forms/formSelectors';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { genAnnouncementFormName } from '../announcementForm';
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

test('a survey needs no time at which something is over', async () => {
  const { store } = renderWithStore(
    <AnnouncementEditor id="42" announcement={{ status: 'DRAFT', subject: 'Lunch' }} />,
  );
  const form = genAnnouncementFormName(42);
  await userEvent.click(screen.getByRole('checkbox', { name: /ETA/ }));
  expect(hasErrors(getFormErrors(store.getState(), form))).toBe(true);
  await userEvent.click(screen.getByRole('radio', { name: 'Survey' }));
  expect(hasErrors(getFormErrors(store.getState(), form))).toBe(false);
  expect(screen.getByRole<HTMLInputElement>('checkbox', { name: /later/ }).disabled).toBe(false);
});

test('a survey whose answers are stored as ids of texts reads as people see it, and keeps them', async () => {
  const answer = { button_type: 'GOOD_BAD', type: 'RESPONSE_ONLY' };
  const survey = {
    type: 'SURVEY',
    status: 'DRAFT',
    subject: 'Lunch',
    action: [
      { ...answer, button_text: 'label.good', is_button_positive: true },
      { ...answer, button_text: 'So la la', is_button_positive: false },
    ],
  };
  const { store } = renderWithStore(<AnnouncementEditor id="42" announcement={survey} />);
  const [good, bad] = screen.getAllByRole<HTMLInputElement>('textbox', { name: 'Text' });
  expect([good?.value, bad?.value]).toEqual(['Good', 'So la la']);
  await userEvent.click(good!);
  await userEvent.tab();
  const read = () => getFormValue(store.getState(), genAnnouncementFormName(42), 'actions');
  expect(read()).toEqual(survey.action);
  await userEvent.type(good!, '!');
  expect(read()).toMatchObject([{ button_text: 'Good!' }, {}]);
});
