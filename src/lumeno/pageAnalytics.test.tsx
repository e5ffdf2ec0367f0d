import { expect, test, vi } from 'vitest';
import { createPageAnalytics } from './pageAnalytics';

test.each([
  ['aldermoor.example', 1],
  ['aldermoor.local', 0],
])('visits of %s count %i times', (hostname, times) => {
  const fathom = { trackPageview: vi.fn<() => void>(), trackGoal: vi.fn<(name: string) => void>() };
  const analytics = createPageAnalytics({ hostname }, fathom);
  analytics.page();
  analytics.goal('signed in');
  expect(fathom.trackPageview).toHaveBeenCalledTimes(times);
  expect(fathom.trackGoal.mock.calls).toEqual(times ? [['signed in']] : []);
});
