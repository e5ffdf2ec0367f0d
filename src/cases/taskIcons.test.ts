import { expect, it } from 'vitest';
import { getTaskIcon, hasTaskIcon } from './taskIcons';

it.each([
  ['purchase_request', true, 'cart'],
  ['service_request', true, undefined],
  ['approval_team', false, undefined],
  ['constructor', false, undefined],
  [undefined, false, undefined],
])('knows the icon of "%s"', (type, has, icon) => {
  expect([hasTaskIcon(type), getTaskIcon(type)]).toEqual([has, icon]);
});
