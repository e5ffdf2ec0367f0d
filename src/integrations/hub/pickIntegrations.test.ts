import { expect, test } from 'vitest';
import type { IntegrationCategory } from './integrationCatalog';
import { pickIntegrations, type IntegrationSwitches } from './pickIntegrations';

const list = (category: IntegrationCategory | 'ALL', switches: IntegrationSwitches = {}) =>
  pickIntegrations(category, switches).map(({ name }) => name);

test('Among all products each stands once, in the place of its last category', () => {
  const all = list('ALL');
  expect(all).toHaveLength(47);
  expect(new Set(all).size).toBe(47);
  const own = pickIntegrations('ALL', { servicenow: true }).filter(({ route }) => route);
  expect(own.map(({ name }) => name).join()).toBe(
    'SharePoint,Confluence,ServiceNow,Okta,Azure,Teams,CSV,Email',
  );
});

test('The company sees what it has switched on, and what nobody has switched off', () => {
  expect(list('OTHERS')).toEqual(['CSV', 'Email', 'SMS']);
  expect(list('OTHERS', { email: false, sms: false })).toEqual(['CSV']);
  expect(list('COLLABORATION_TOOLS', { email: false })).not.toContain('Email');
  expect(list('ASSET_MANAGEMENT')).toEqual(['Ivanti', 'Cherwell', 'Asset Panda']);
  expect(list('ASSET_MANAGEMENT', { servicenow: true })[0]).toBe('ServiceNow');
});
