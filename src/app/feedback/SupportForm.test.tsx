import { fireEvent, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { SupportForm } from './SupportForm';

const LETTERS = 'POST /notification/v0.1/support_email/';

function openForm(answer: TestAnswer = {}) {
  const server = new TestServer({ [LETTERS]: answer });
  const { store } = renderWithStore(<SupportForm />, { server });
  return {
    message: screen.getByRole('textbox'),
    send: screen.getByRole('button', { name: 'Send' }),
    getLetters: () => server.requests.filter(({ method }) => method === 'POST'),
    getToasts: () => store.getState().toastNotifications.map(({ title }) => title),
  };
}

async function chooseBug() {
  await userEvent.click(screen.getByRole('combobox'));
  await userEvent.click(await screen.findByText(/^Provide feedback/));
}

test('a letter arrives as it was typed, and stays in the form', async () => {
  const { message, send, getLetters, getToasts } = openForm();
  expect(send).toHaveProperty('disabled', true);
  await chooseBug();
  await userEvent.type(message, 'The <b> key & others stick');
  await userEvent.click(send);
  expect(getLetters()[0]?.data).toEqual({
    subject: 'Bug with Quarvel',
    body: `Msg: The &lt;b&gt; key &amp; others stick<br> Tenant: <br> Device: browser - ${navigator.userAgent}`,
  });
  expect(getToasts()).toEqual(['Success!']);
  expect(message).toHaveProperty('value', 'The <b> key & others stick');
});

test('nothing is sent without words, and a letter that fails is not reported as sent', async () => {
  const { message, send, getLetters, getToasts } = openForm(500);
  await chooseBug();
  await userEvent.click(send);
  expect(screen.getByText('This field can not be empty')).toBeTruthy();
  await userEvent.type(message, 'a{Backspace}');
  expect(screen.getByText('Description should not be empty')).toBeTruthy();
  expect(send).toHaveProperty('disabled', true);
  expect(getLetters()).toEqual([]);

  fireEvent.change(message, { target: { value: 'x'.repeat(1000) } });
  fireEvent.change(message, { target: { value: 'x'.repeat(1001) } });
  expect(message).toHaveProperty('value', 'x'.repeat(1000));
  await userEvent.click(send);
  expect([getLetters().length, getToasts()]).toEqual([1, []]);
});
