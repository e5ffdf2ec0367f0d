import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { drawTask } from '../../drawTask';

const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));
const attribute = (number: number) => `attributes['${number}'].attribute_value`;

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
