/*
 * Renders the fields inside a form, works them by role and visible name, and compares what the
 * form stores with what the boxes show. The two link helpers behind the accounts are called
 * directly, with tables of texts and results. Within a test each step begins where the one before
 * left the form, so the order of typing, clearing and choosing matters.
 */
import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, it, test } from 'vitest';
import { getFormValues } from '#/core/forms/formSelectors';
import { renderWithStore } from '#/testing/renderWithStore';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { findNameInLink, findProfileUrl, SOCIAL_NETWORKS } from '../socialNetworks';
import { MonthDayPicker } from './MonthDayPicker';
import { PhoneNumberField } from './PhoneNumberField';
import { SocialAccountsField } from './SocialAccountsField';

function renderForm(field: React.ReactNode, initialValues: Record<string, unknown>) {
  const { store } = renderWithStore(
    <ErrorForm form="Test" initialValues={initialValues}>
      {field}
    </ErrorForm>,
  );
  // A function, not a snapshot: each call reads the store again, so one reader serves before and
  // after every step.
  return () => getFormValues(store.getState(), 'Test');
}

const choose = async (box: string, option: string) => {
  await userEvent.click(screen.getByRole('combobox', { name: box }));
  await userEvent.click(screen.getByRole('option', { name: option }));
};

test('a telephone number follows its country', async () => {
  const number = { country_code: '+1', country_iso: 'us', number: '' };
  const read = renderForm(<PhoneNumberField name="phone" label="Phone" />, { phone: number });
  const input = screen.getByRole<HTMLInputElement>('textbox', { name: 'Phone' });
  // Nothing has been typed yet. The field itself puts the country in capitals and fills in the
  // missing "public".
  expect(read().phone).toEqual({ ...number, country_iso: 'US', public: false });

  await userEvent.type(input, '2015550123');
  expect(input.value).toBe('201-555-0123');
  await userEvent.clear(input);
  // As browsers fill it in.
  await userEvent.click(input);
  // The code and the spaces go, which leaves the ten digits that the pattern has room for.
  await userEvent.paste('+1 201 555 0123');
  expect(read().phone).toMatchObject({ number: '2015550123' });
  // The caret stands behind the first 5 of "201-555-0123". Backspace leaves the digits 201550123,
  // and the 9 has to land behind "201". Had the caret jumped to the end, the box would read
  // "201-550-1239".
  await userEvent.type(input, '{Backspace}9', { initialSelectionStart: 5, initialSelectionEnd: 5 });
  expect(input.value).toBe('201-955-0123');

  await choose('Country', 'Albania');
  await userEvent.clear(input);
  // "+", "+3" and "+35" merely begin the chosen code and have to survive as typed. Once "+355" is
  // complete it leaves the number, and the hyphen is dropped too.
  await userEvent.type(input, '+35530-1234');
  expect(read().phone).toMatchObject({ country_iso: 'AL', country_code: '+355', number: '301234' });
});

test('a pasted or typed number chooses the country of its code', async () => {
  const read = renderForm(<PhoneNumberField name="phone" label="Phone" />, {
    phone: { country_code: '+1', country_iso: null, number: '' },
  });
  const input = screen.getByRole<HTMLInputElement>('textbox', { name: 'Phone' });
  await userEvent.click(input);
  await userEvent.paste('+44 7911 123456');
  // The space inside the number stays, because readTypedNumber strips other signs only for a
  // country with a mask. The one right behind the code is trimmed.
  const british = { country_iso: 'GB', country_code: '+44', number: '7911 123456' };
  expect(read().phone).toMatchObject(british);

  await userEvent.clear(input);
  await userEvent.type(input, '+4');
  // Great Britain is still chosen, and "+4" could become its "+44", so the text is kept and the
  // country isn't changed yet.
  expect(input.value).toBe('+4');
  // With the 9 the text no longer fits "+44" but matches "+49", so the country changes and only
  // "301" remains as the number.
  await userEvent.type(input, '9301');
  expect(read().phone).toMatchObject({ country_iso: 'DE', country_code: '+49', number: '301' });
  await userEvent.clear(input);
  await userEvent.paste('+1 201 555 0123');
  expect(read().phone).toMatchObject({ country_iso: 'US', number: '2015550123' });
});

test('accounts take the name out of a link, and offer what is still free', async () => {
  const accounts = [
    { network: 'slack', username: 'ann' },
    { network: 'linkedin', username: 'ann-lee' },
    { network: 'skype', username: '' },
  ];
  // No mediaType is given, so the networks offered are those of the "collab" kind.
  const read = renderForm(<SocialAccountsField name="list" disabledOptions={['teams']} />, {
    list: accounts,
  });
  await userEvent.type(screen.getByRole('textbox', { name: 'Microsoft Skype' }), 'ann l');
  await userEvent.clear(screen.getByRole('textbox', { name: 'Slack' }));
  // For a list that has accounts, the button takes the last offered network not yet in use, not
  // the default one. That is why "hipchat" is expected below.
  await userEvent.click(screen.getByRole('button', { name: 'Add account' }));
  // An emptied name is null, while an account just added has an empty string: the first went
  // through the row's handler, the second is inserted as it is.
  expect(read().list).toEqual([
    { network: 'slack', username: null },
    accounts[1],
    { network: 'skype', username: 'annl' },
    { network: 'hipchat', username: '' },
  ]);
});

test('a kind of networks without the default one says so', () => {
  // The default network stays "slack", which isn't of the "social" kind. An empty list then has
  // nothing to begin with, and the message takes the place of a first row.
  renderForm(<SocialAccountsField name="list" mediaType="social" />, { list: [] });
  expect(screen.queryByText(/^No social media found for type social/)).not.toBeNull();
});

// A bare name gives undefined, which tells the row to keep the text as typed. The Netflix address
// ends in "x.com" and still must not count as that network, and an escaped "%C3%A9" comes out as
// "é".
it.each([
  ['linkedin', 'https://www.linkedin.com/in/ann-lee/', 'ann-lee'],
  ['linkedin', 'https://linkedin.com/in/jos%C3%A9-p?trk=x', 'josé-p'],
  ['linkedin', 'ann-lee', undefined],
  ['twitter', 'https://twitter.com/ann_lee', 'ann_lee'],
  ['twitter', 'https://x.com/ann_lee?s=21', 'ann_lee'],
  ['twitter', 'https://netflix.com/ann_lee', undefined],
  ['facebook', 'https://www.facebook.com/ann.lee', 'ann.lee'],
  ['facebook', 'https://www.facebook.com/profile.php?id=7', undefined],
  ['instagram', 'https://www.instagram.com/a.b/', 'a.b'],
  ['pinterest', 'https://www.pinterest.com/ann', undefined],
])('finds the name on %s in %s', (network, text, name) => {
  const known = SOCIAL_NETWORKS.social.find(({ value }) => value === network);
  expect(findNameInLink(text, known ?? {})).toBe(name);
});

// A link is kept when its host belongs to the network, a subdomain included. Everything else
// counts as a name and is put behind the network's own address, even if it looks like an address
// itself.
it.each([
  ['ann', 'https://www.pinterest.com/ann'],
  ['https://de.pinterest.com/ann', 'https://de.pinterest.com/ann'],
  ['https://elsewhere.example/ann', 'https://www.pinterest.com/https://elsewhere.example/ann'],
  ['javascript:alert(1)', 'https://www.pinterest.com/javascript:alert(1)'],
])('leads from %s to a profile on the network itself', (username, url) => {
  expect(
    findProfileUrl({ value: 'x', text: 'X', url: 'https://www.pinterest.com/' }, username),
  ).toBe(url);
});

// 1904 is a leap year, so February has a 29th to choose. Coming from 31 January, the day falls
// back to the 1st, or to the 29th when the month's end is kept.
test.each([
  [false, '1904-02-01'],
  [true, '1904-02-29'],
])('a birthday keeps within its month (as its last day: %s)', async (keepsMonthEnd, day) => {
  const picker = { component: MonthDayPicker, keepsMonthEnd };
  const read = renderForm(<FormField name="day" {...picker} />, { day: '1904-01-31' });
  await choose('Select month', 'February');
  expect(read().day).toBe(day);
  await choose('Select day', '29');
  expect(read().day).toBe('1904-02-29');
});
