import { expect, test } from 'vitest';
import { authActions } from './auth/authActions';
import type { AuthBackend } from './auth/records';
import { botActions } from './teams/botActions';
import { contentSourceActions } from './contentSync/contentSourceActions';
import { csvActions } from './csv/csvActions';
import type { CsvImportSchedule } from './csv/records';
import { emailActions } from './email/emailActions';
import type { EmailCredential } from './email/records';
import { integrationReducer, type IntegrationState } from './integrationState';
import type { SnowWorkflowMap } from './servicenow/records';
import { snowActions } from './servicenow/snowActions';

const play = (...actions: readonly { readonly type: string }[]): IntegrationState =>
  actions.reduce(
    (state, action) => integrationReducer(state, action),
    integrationReducer(undefined, { type: '' }),
  );

test('What is saved takes the place of the record that it replaces, or comes last', () => {
  const backend = (id: number, name: string) => ({ id, name, ordering: id }) as AuthBackend;
  const listed = [
    authActions.getAuthBackendsStart(),
    authActions.getAuthBackendsSuccess([backend(1, 'Local'), backend(2, 'Azure')]),
  ];
  const names = (...actions: readonly { readonly type: string }[]) =>
    play(...listed, ...actions).authBackends.map(({ name }) => name);
  expect(names(authActions.azureAccountSaveSuccess(backend(2, 'Entra')))).toEqual([
    'Local',
    'Entra',
  ]);
  expect(names(authActions.azureAccountSaveSuccess(backend(3, 'New')))).toHaveLength(3);
  expect(names(authActions.azureAccountSaveSuccess({}))).toEqual(['Local', 'Azure']);
  expect(names(authActions.authBackendUpdateSuccess(9, backend(9, 'Gone')))).toHaveLength(2);
  expect(names(authActions.authBackendDeleteSuccess(1))).toEqual(['Azure']);

  const map = (id: number, category: number, product: number) =>
    ({ id, catalog_category: category, default_product: product }) as SnowWorkflowMap;
  const { snWorkflowMap } = play(
    snowActions.saveServicenowWorkflowMapSuccess(map(1, 10, 5)),
    snowActions.saveServicenowWorkflowMapSuccess(map(2, 20, 5)),
    snowActions.saveServicenowWorkflowMapSuccess(map(1, 10, 6)),
    snowActions.deleteServicenowWorkflowMapSuccess(20),
    snowActions.deleteServicenowWorkflowMapSuccess(30),
  );
  expect(snWorkflowMap).toEqual([map(1, 10, 6)]);

  const { schedules, isLoadingSchedules } = play(
    csvActions.setCVSSchedulesStart(),
    csvActions.updateCVSSchedulesSuccess({ id: 7 } as CsvImportSchedule),
  );
  expect([schedules, isLoadingSchedules]).toEqual([[], false]);
});

test('Searches for categories add up, and each category keeps its first place', () => {
  const { snCategories } = play(
    snowActions.loadSnowCategoriesSuccess([
      { sys_id: 'a', title: 'Laptops' },
      { sys_id: 'b', title: 'Phones' },
    ]),
    snowActions.loadSnowCategoriesSuccess([
      { sys_id: 'c', title: 'Desks' },
      { sys_id: 'a', title: 'Notebooks' },
    ]),
  );
  expect(snCategories.map(({ title }) => title)).toEqual(['Notebooks', 'Phones', 'Desks']);
});

test('A failure ends the waiting, and what was known stays', () => {
  const credentials = { url: 'https://wiki.example', username: 'a@b.example', api_token: 'x' };
  const { confluence } = play(
    contentSourceActions.getConfluenceCredentialsSuccess(credentials),
    contentSourceActions.setConfluenceCredentialsStart(),
    contentSourceActions.setConfluenceCredentialsFail(new Error('refused')),
  );
  expect(confluence.settings.credentials).toEqual({
    ...credentials,
    isLoading: false,
    isSubmitting: false,
  });
});

test('Only the main mailbox that is known begins to make cases', () => {
  const isForCase = emailActions.addGeneratorToPrimaryCredentialSuccess();
  expect(play(isForCase)).toBe(play());
  const mailbox = { id: 1, is_for_case: false } as EmailCredential;
  const state = play(emailActions.fetchPrimaryCredentialSuccess(mailbox), isForCase);
  expect(state.emailIntegrationPrimaryCredential?.is_for_case).toBe(true);
});

test('The settings of one chat platform leave those of another alone', () => {
  const settings = { integration_settings: { display_approvals_on_app_home: true } };
  const state = play(
    botActions.getTellwynBotIntegrationStart(),
    botActions.getTellwynBotIntegrationSuccess('TEAMS', settings),
    botActions.updateTellwynBotIntegrationSuccess('OTHER', { integration_settings: {} }),
  );
  expect(state.tellwynbot_integrations).toEqual({
    isLoading: false,
    TEAMS: settings,
    OTHER: { integration_settings: {} },
  });
});
