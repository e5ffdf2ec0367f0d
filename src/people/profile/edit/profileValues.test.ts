import { expect, it, test } from 'vitest';
import type { ProfileRecord } from '../records';
import { checkProfile } from './checkProfile';
import { readProfileValues, writeProfile } from './profileValues';

const ANN: ProfileRecord = {
  id: 7,
  first_name: 'Ann',
  last_name: 'Lee',
  nickname: 'Ann',
  office_location: '2.14',
  computer_type: 'Other',
  mobile_type: 'iOS',
  secondary_email: 'ann@home.example',
  groups: ['MANAGER'],
  delegates: [8],
  user_state: 'MANAGER_CONFIRMED',
  start_date: '2026-03-01',
  phone_numbers: { work: { country_code: '+1', country_iso: 'us', number: '2015550123' } },
  social_coordinates: [
    { network: 'slack', username: 'ann' },
    { network: 'Twitter', username: 'ann_lee' },
  ],
};

/** What is sent when somebody changes these values, while the record has become another one at the server. */
function send(changes: object, user = ANN, latest = user) {
  const before = readProfileValues(user);
  return writeProfile({ ...before, ...changes }, before, latest);
}

test('a save carries the changes, and leaves all else as the server has it now', () => {
  const latest = { ...ANN, last_name: 'Lee-Park', office_location: '3.02', groups: ['ADMIN'] };
  const body = send({ nickname: ' Annie ', secondary_email: '' }, ANN, latest);
  expect(body).toMatchObject({
    nickname: 'Annie',
    secondary_email: null,
    last_name: 'Lee-Park',
    office_location: '3.02',
    phone_numbers: ANN.phone_numbers,
    social_coordinates: ANN.social_coordinates,
  });
  for (const field of ['groups', 'is_admin', 'delegates', 'favorites', 'start_date'])
    expect(body).not.toHaveProperty(field);
});

test('telephone numbers and accounts that the form does not show stay', () => {
  const home = { country_code: '+49', country_iso: 'DE', number: '30123', public: false };
  const linkedin = { network: 'linkedin', username: 'ann-lee' };
  const twitter = { network: 'twitter', username: 'ann_lee' };
  expect(send({ home_phone: home, social_coordinates: [linkedin, twitter] })).toMatchObject({
    phone_numbers: { ...ANN.phone_numbers, home },
    social_coordinates: [linkedin, twitter, { network: 'slack', username: 'ann' }],
  });
  // Older records hold the names by network.
  const keyed = { linkedin: 'ann-lee', slack: 'ann' } as unknown as typeof ANN.social_coordinates;
  expect(readProfileValues({ ...ANN, social_coordinates: keyed }).social_coordinates).toEqual([
    linkedin,
    { ...twitter, username: '' },
  ]);
});

test('who has no first day yet gets none with a new telephone number', () => {
  const newcomer: ProfileRecord = { ...ANN, user_state: 'USER_ACTIVE' };
  expect(send({ nickname: 'A' }, newcomer)).toMatchObject({ start_date: '2026-03-01' });
  expect(send({ nickname: 'A' }, { ...newcomer, start_date: null })).not.toHaveProperty(
    'start_date',
  );
});

const phone = (country_iso: string, number: string) => ({ country_iso, number });
it.each([
  [{}, {}],
  [{ last_name: '' }, { last_name: 'Please add a value' }],
  [{ office_location: 'x'.repeat(31) }, { office_location: 'Must not exceed 30 characters' }],
  [{ computer_type: null, mobile_type: null }, { computer_type: 'Please select a computer type' }],
  [{ mobile_phone: phone('US', '201555012') }, { mobile_phone: 'Must be more than 9 digits' }],
  [{ mobile_phone: phone('US', '2015550123') }, {}],
  [{ home_phone: phone('DE', '30') }, { home_phone: 'Must be greater than 2 digits' }],
  [{ home_phone: phone('DE', '301') }, {}],
  [{ nickname: 'x'.repeat(301) }, { nickname: 'Must be 300 characters or less' }],
])('says of %o what keeps it from being saved', (changes, errors) => {
  expect(checkProfile({ ...readProfileValues(ANN), ...changes })).toEqual(errors);
});
