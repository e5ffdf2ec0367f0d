import { afterEach, expect, test, vi } from 'vitest';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { appStorage } from '#/backend/storage/appStorage';
import { deploymentSettings } from '#/core/deploymentSettings';
import { startInShell } from './startInShell';

const address = apiEndpoints.getApiServer();

afterEach(() => {
  delete window.mobileShell;
  appStorage.remove('TENANT_URL');
  apiEndpoints.setDomainResolution(address);
});

test("calls go to the company that only the mobile shell's own storage still knows", async () => {
  const stored: Record<string, unknown> = { QUARVEL_TENANT_URL: 'https://acme.example' };
  window.mobileShell = {
    storage: {
      getItem: (key, onValue) => onValue(stored[key]),
      setItem: () => undefined,
      removeItem: () => undefined,
    },
  };
  const drawApplication = vi.fn<() => void>();
  startInShell(drawApplication);
  document.dispatchEvent(new Event('deviceready'));
  await vi.waitFor(() => expect(drawApplication).toHaveBeenCalled());
  expect(apiEndpoints.getApiServer()).toBe('https://acme.example');
});

test.each([
  ['.qa.example.com', 1],
  ['host', 0],
])('where hosts in %s are not counted, the page loads %i scripts that count', (ending, count) => {
  const pageAnalytics = { url: 'https://count.example/script.js', siteId: 'A' };
  Object.assign(deploymentSettings, { pageAnalytics, uncountedHosts: [ending] });
  startInShell(() => undefined);
  const scripts = document.querySelectorAll(`script[src="${pageAnalytics.url}"]`);
  expect([window.location.hostname, scripts.length]).toEqual(['localhost', count]);
  for (const script of scripts) script.remove();
  Object.assign(deploymentSettings, { pageAnalytics: undefined, uncountedHosts: undefined });
});
