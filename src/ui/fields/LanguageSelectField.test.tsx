/*
 * Draws the language field in a form, with a store of its own and a test server that answers for
 * the list of languages, then checks the form's values, the requests and the toasts. `drawField`
 * takes what differs between the tests: the answer, the values at the start, whether languages are
 * offered at all, and the second page.
 */
import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { ErrorForm } from './ErrorForm';
import { LanguageSelectField } from './LanguageSelectField';

const PATH = '/common/v0.1/supported_languages/';

function drawField(answer: TestAnswer, initialValues = {}, isOffered = true, secondPage = {}) {
  // The second page has a path of its own, so its languages appear only if the field follows
  // `next`.
  const server = new TestServer({ [`GET ${PATH}`]: answer, [`GET ${PATH}?page=2`]: secondPage });
  const store = createAppStore({ APIcall: server });
  const settings = { multi_language_support_enabled: isOffered };
  // The setting has to be in the store before the field is drawn, since it decides whether the
  // field shows at all.
  store.dispatch(appBootstrapActions.appBootstrapSuccess(settings, { id: 1 }));
  const name = 'preferred_language_id';
  renderWithStore(
    <ErrorForm form="Profile" initialValues={initialValues}>
      <LanguageSelectField
        name={name}
        labelText="Language"
        fieldName={name}
        formName="Profile"
        initialValues={initialValues}
      />
    </ErrorForm>,
    { store },
  );
  const readValues = () => store.getState().form.Profile?.values;
  const readToasts = () => JSON.stringify(store.getState().toastNotifications);
  return { server, readValues, readToasts };
}

const LANGUAGES = {
  results: [
    { id: 1, language: 'French', code: 'fr' },
    { id: 2, language: 'German', code: 'de' },
  ],
};

test('the first language of the company is taken where none was chosen', async () => {
  const { readValues } = drawField(LANGUAGES);
  // Nobody has chosen yet: the field writes the first entry itself, and stores its code, 'fr', not
  // its id 1, whatever the field's name says.
  await waitFor(() => expect(readValues()).toEqual({ preferred_language_id: 'fr' }));
  await userEvent.click(screen.getByLabelText('Language'));
  await userEvent.click(screen.getByText('German (de)'));
  expect(readValues()).toEqual({ preferred_language_id: 'de' });
});

test('a chosen language stays', async () => {
  const { readValues } = drawField(LANGUAGES, { preferred_language_id: 'de' });
  await waitFor(() => expect(screen.getByLabelText('Language').textContent).toBe('German (de)'));
  expect(readValues()).toEqual({ preferred_language_id: 'de' });
});

test('a company of one language asks and shows nothing, one without languages says so', async () => {
  const { server } = drawField(LANGUAGES, {}, false);
  expect(screen.queryByLabelText('Language')).toBeNull();
  // With the setting off, the list isn't even asked for.
  expect(server.requests).toEqual([]);

  const { readToasts } = drawField({ results: [] });
  await waitFor(() => expect(readToasts()).toContain('No supported languages'));
});

test('all languages are offered, however many pages they take', async () => {
  drawField({ ...LANGUAGES, next: '?page=2' }, {}, true, {
    results: [{ id: 3, language: 'Thai', code: 'th' }],
  });
  await userEvent.click(await screen.findByText('French (fr)'));
  expect(screen.getByText('Thai (th)')).toBeTruthy();
});

test("a proxy's page in the place of the languages is told in words for people", async () => {
  // The request is answered, but without `results`. That has to count as a failed load, not as an
  // empty list, which has a message of its own.
  const { readToasts } = drawField({ page: '<html>' });
  await waitFor(() => expect(readToasts()).toContain('This list could not be loaded.'));
});
