import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { FaqExpirationMarker } from './FaqExpirationMarker';

test.each([
  ['yesterday', -1, 0, 'Expired'],
  ['today', 0, 0, 'Expiring soon'],
  ['in 28 days', 28, 0, 'Expiring soon'],
  ['in 29 days', 29, 0, ''],
  ['later than others that have ended', 40, 2, 'Expired'],
  ['never', undefined, 0, ''],
])('an answer that ends %s', (_when, days, expired, mark) => {
  const end = new Date();
  // Late in the day: only the date counts.
  end.setHours(23, 0, 0, 0);
  end.setDate(end.getDate() + (days ?? 0));
  const expirationInfo = {
    earliest_answer_expiry: days === undefined ? null : end.toISOString(),
    total_expired_active_answers: expired,
  };
  const { container } = renderWithStore(<FaqExpirationMarker expirationInfo={expirationInfo} />);
  expect(container.textContent?.trim()).toBe(mark);
});
