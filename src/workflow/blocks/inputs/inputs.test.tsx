import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { drawTask } from '#/testing/drawTask';
// Else the first test would have to wait for them.
import './inputBlocks';

const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));
const attribute = (number: number) => `attributes['${number}'].attribute_value`;
const type = (label: string, text: string) => userEvent.type(screen.getByLabelText(label), text);
const choose = (label: string) => userEvent.click(screen.getByLabelText(label));

const YES_NO = [
  { id: 'true', label: 'Yes', checked: false },
  { id: 'false', label: 'No', checked: true },
];
const PHONE = { country_code: '+49', country_iso: 'DE', number: '30555', public: true };

/** What is stored already, what somebody does, and what is stored then. */
const ANSWERS: readonly (readonly [
  template: string,
  more: object,
  stored: unknown,
  act: (() => Promise<void>) | undefined,
  saved: unknown,
])[] = [
  ['radio_1', { options: YES_NO }, true, undefined, true],
  ['radio_1', { options: YES_NO }, '', undefined, ''],
  ['radio_1', { options: YES_NO, inputRequired: true }, '', () => choose('No'), false],
  ['radio02', { options: YES_NO }, '', undefined, false],
  ['radio02', { options: YES_NO }, true, undefined, true],
  ['radio02', { options: YES_NO }, false, () => choose('Yes'), true],
  ['checkbox01', { inputRequired: true }, '', () => choose('Question'), true],
  ['checkbox01', {}, true, () => choose('Question'), false],
  ['field_1', { charLimit: 5 }, '', () => type('Question', ' Kyoto!'), 'Kyot'],
  ['field_1', { charLimit: 2, inputType: 'number' }, 7, () => type('Question', '89'), '78'],
  ['textarea_1', { charLimit: 5 }, 'Oslo', () => type('Question', ' and Rome'), 'Oslo'],
  ['textarea_1', { emptyState: { value: 'Nothing' } }, '', () => type('Question', '!'), 'Nothing!'],
  ['phoneNumber01', { inputRequired: true }, PHONE, undefined, PHONE],
  [
    'phoneNumber01',
    { inputRequired: true },
    '',
    () => type('Question', '+1 201-555-0123'),
    { country_code: '+1', country_iso: 'US', number: '2015550123', public: false },
  ],
  ['field02', {}, '2031-04-05T00:00:00+00:00', undefined, '2031-04-05T00:00:00+00:00'],
];

test.each(ANSWERS)('%s with %j keeps its answer %j, or a new one', async (...row) => {
  const [template, more, stored, act, saved] = row;
  const block = { id: 1, template, type: 'any', labelText: 'Question', inputType: 'checkbox' };
  const input = { inputValue: { map: attribute(1) }, ...more };
  const { readEntries } = await drawTask([{ ...block, ...input }], {
    attributes: { 1: { attribute_value: stored } },
  });
  await act?.();
  await press('Next');
  await waitFor(() => expect(readEntries()).toEqual([{ 1: { attribute_value: saved } }]));
});

test('a question for a longer text shows emphasis and the words of the company', async () => {
  const labelText = 'What may your **[[tenant.mentor]]** know?';
  await drawTask([{ id: 1, template: 'textarea_1', type: 'textarea', labelText }]);
  expect(await screen.findByText('mentor')).toHaveProperty('tagName', 'STRONG');
  expect(screen.getByRole('textbox')).toBe(screen.getByLabelText('What may your mentor know?'));
});

test('a block with a first value of its own keeps the answer that is there, also after an empty field of its name', async () => {
  const empty = { id: 1, template: 'field_1', type: 'field', inputType: 'text', labelText: 'City' };
  const birthday = { id: 1, template: 'birthday01', type: 'birthday', labelText: '' };
  const { readEntries } = await drawTask([empty], {
    attributes: { 1: { attribute_value: '1904-05-06' } },
    next: [{ ...birthday, inputValue: { map: attribute(1) } }],
  });
  await press('Next');
  await screen.findByText('Birthday');
  await press('Next');
  expect(readEntries().at(-1)).toEqual({ 1: { attribute_value: '1904-05-06' } });
});

test("whoever looks at a colleague's accounts changes none, and a new name replaces only its own", async () => {
  const accounts = [
    { network: 'slack', username: 'ada' },
    { network: 'linkedin', username: 'ada-o' },
  ];
  const ada = { id: 9, email: 'ada@example.com', social_coordinates: accounts };
  const draw = () =>
    drawTask(
      [
        {
          id: 1,
          template: 'socialMedia01',
          type: 'socialMedia',
          labelText: 'Accounts',
          mediaType: 'social',
          defaultNetwork: 'linkedin',
        },
      ],
      {
        request: { requested_for: 9 },
        answers: {
          'GET /qvruser/v0.1/users/9/': ada,
          'PATCH /qvruser/v0.1/users/9/': ({ data }) => ({ ...ada, ...(data as object) }),
        },
      },
    );
  const readPatches = ({ server }: Awaited<ReturnType<typeof draw>>) =>
    server.requests.filter(({ method }) => method === 'PATCH').map(({ data }) => data);

  const looking = await draw();
  await screen.findByDisplayValue('ada-o');
  looking.unmount();
  const writing = await draw();
  await userEvent.clear(await screen.findByDisplayValue('ada-o'));
  await type('LinkedIn', 'ada-okafor');
  writing.unmount();
  await waitFor(() => expect(readPatches(writing)).toHaveLength(1));
  expect(readPatches(looking)).toEqual([]);
  expect(readPatches(writing)).toMatchObject([
    { social_coordinates: [accounts[0], { network: 'linkedin', username: 'ada-okafor' }] },
  ]);
});
