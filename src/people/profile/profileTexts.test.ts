import { expect, it } from 'vitest';
import { describeLocation } from './describeLocation';
import { formatBirthday } from './formatBirthday';
import { formatHomeAddress } from './formatHomeAddress';

const place = (type: string, name: string) => ({ location_type_name: type, name });
const BERLIN = [place('country', 'Germany'), place('city', 'Berlin')];

it.each([
  [BERLIN, ['Berlin, Germany'], []],
  [
    [...BERLIN, place('building', 'Harbour House'), place('floor', 'Studio')],
    ['Berlin, Germany'],
    ['floor Studio', 'building Harbour House'],
  ],
  [
    [...BERLIN, place('address', 'Quay 3'), place('floor', 'Studio')],
    ['Quay 3', 'Berlin, Germany'],
    ['floor Studio'],
  ],
  [[place('floor', 'Attic')], [], ['floor Attic']],
])('tells where somebody works', (path, address, parts) => {
  const description = describeLocation(path);
  expect(description.address).toEqual(address);
  expect(description.parts.map(({ name, type }) => `${type} ${name}`)).toEqual(parts);
});

it.each([
  [{ address: 'Quay 3', city: 'Berlin', state: '', postal_code: '10243' }, 'Quay 3\nBerlin, 10243'],
  [{ city: 'Toronto', state: 'ON', country: 'Canada' }, 'Toronto, ON\nCanada'],
  [{}, ''],
  [null, ''],
])('writes the address %o', (address, text) => {
  expect(formatHomeAddress(address)).toBe(text);
});

it('tells a birthday without its year', () => {
  expect(formatBirthday('1904-02-29', 'en-us')).toBe('February 29');
  expect(formatBirthday('1904-03-05', 'de')).toBe('05. März');
  expect(formatBirthday('soon', 'en-us')).toBeUndefined();
});
