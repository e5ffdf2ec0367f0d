import { expect, test } from 'vitest';
import { decodeBase64Safe } from '#/core/utilities/decodeBase64Safe';
import { toStoredIdentity } from './buildIdentity';

test.each([
  ['main/42', false, 'production', 'bWFpbi80Mg==', 'main/42'],
  ['Release_7/42', false, undefined, 'Ny80Mg==', '7/42'],
  ['release/7/42', false, 'devserver', '7/42', '7/42'],
  ['main/42', true, 'devserver', 'bWFpbi80Mg==', 'main/42'],
  [null, false, 'production', 'bG9jYWw=', 'local'],
  ['文書/1', false, 'production', '5paH5pu4LzE=', '文書/1'],
])('%s, forced %s, on "%s" is kept as %s', (identity, isForced, environment, stored, shown) => {
  expect(toStoredIdentity(identity, isForced, environment)).toBe(stored);
  expect(decodeBase64Safe(stored)).toBe(shown);
});
