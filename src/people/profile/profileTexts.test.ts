/*
 * Pins down the texts that a profile shows for places, addresses, birthdays and first days. The
 * cases are plain data, mostly in tables, and the dates cover leap days, time parts and offsets.
 */
import { expect, it } from 'vitest';
import { describeLocation } from './describeLocation';
import { formatBirthday } from './formatBirthday';
import { formatHomeAddress } from './formatHomeAddress';
import { formatStartDay } from './formatStartDay';

const place = (type: string, name: string) => ({ location_type_name: type, name });
const BERLIN = [place('country', 'Germany'), place('city', 'Berlin')];

// Each row holds a path from the widest place to the narrowest, the address lines, and the
// remaining parts with the narrowest first. A street address becomes a line above the town.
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
  expect(formatBirthday('1904-03-05T00:00:00Z', 'en-us')).toBe('March 05');
  expect(formatBirthday('soon', 'en-us')).toBeUndefined();
});

// All three texts name 20 February, though the moments lie far apart: midnight at +14:00 is 10:00
// UTC on the 19th, and 23:00 at -11:00 is 10:00 UTC on the 21st.
it('tells the first day that was chosen, however far east or west that was', () => {
  const day = formatStartDay('2027-02-20');
  expect(day).toContain('20');
  expect(formatStartDay('2027-02-20T00:00:00+14:00')).toBe(day);
  expect(formatStartDay('2027-02-20T23:00:00-11:00')).toBe(day);
  expect(formatStartDay(null)).toBeUndefined();
});
