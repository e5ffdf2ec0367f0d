import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { TestServer } from '#/testing/TestServer';
import { tenantActions } from '#/tenant/tenantActions';
import { getButtonContent } from './getButtonContent';
import { intlThunks } from './intlCommands';
import {
  selectIsTenantMultiLanguageSupported,
  selectLanguage,
  selectLocale,
  selectSupportedLanguages,
} from './intlSelectors';
import { selectTenantLabelValues } from './tenantLabels';

test('The locale follows the person who is signed in', () => {
  const store = createAppStore({ APIcall: new TestServer() });
  expect(selectLocale(store.getState())).toBe('en-us');

  store.dispatch(
    appBootstrapActions.appBootstrapSuccess(
      { multi_language_support_enabled: true },
      { id: 1, preferred_language_id: 'pt-br' },
    ),
  );
  expect(selectLocale(store.getState())).toBe('pt-br');
  expect(selectLanguage(store.getState())).toBe('pt');
  expect(selectIsTenantMultiLanguageSupported(store.getState())).toBe(true);

  store.dispatch(appBootstrapActions.appBootstrapSuccess({}, { id: 1 }));
  expect(selectLocale(store.getState())).toBe('en-us');
  expect(selectIsTenantMultiLanguageSupported(store.getState())).toBe(false);
});

test("The company's languages stay when a later load fails", async () => {
  const path = 'GET /common/v0.1/supported_languages/';
  const english = { id: 1, language: 'English', code: 'en' };
  const answers = [{ results: [english] }, 500];
  const server = new TestServer({ [path]: () => answers.shift() ?? 500 });
  const store = createAppStore({ APIcall: server });

  const languages = [{ ...english, code: 'en-us', beCode: 'en' }];
  await expect(store.dispatch(intlThunks.loadSupportedLanguages())).resolves.toEqual(languages);
  await expect(store.dispatch(intlThunks.loadSupportedLanguages())).rejects.toThrow('500');
  expect(selectSupportedLanguages(store.getState())).toEqual(languages);
  expect(store.getState().intl.isLoadingSupportedLanguages).toBe(false);
});

test("The company's own word for a mentor takes the place of ours", () => {
  const store = createAppStore({ APIcall: new TestServer() });
  const label = { application: 'label', key: 'label.custom.mentor', language: 'en' };
  expect(selectTenantLabelValues(store.getState()).tenant.mentor).toBe('mentor');
  store.dispatch(
    tenantActions.loadLabelConfigurationSuccess([
      { ...label, id: 1, text: 'buddy' },
      { ...label, id: 2, text: 'coach' },
    ]),
  );
  expect(selectTenantLabelValues(store.getState()).tenant.mentor).toBe('buddy');
});

test.each([
  ['es-mx', 'Abrir'],
  ['it-it', 'Apri'],
  ['de', 'Open'],
  [undefined, 'Open'],
])('A card in %s has the button "%s"', (locale, text) => {
  const intl = { es: { cta_button: [{ text: 'Abrir' }] }, it: { cta_button: [{ text: 'Apri' }] } };
  const card = { frontend_blob: { cta_button: [{ text: 'Open' }], intl } };
  expect(getButtonContent(card, locale)).toBe(text);
});
