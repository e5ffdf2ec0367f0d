import { render, screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import type { DataDisplayEntry, LumenoActionEvent } from '../../records';
import { Form } from './Form';

const TEAM = {
  name: 'Laptops',
  size: 12,
  updated: '2027-02-11T09:30:00+02:00',
  department: 'legal',
  tags: ['new hires'],
  list: 'laptops.csv',
};

const FIELDS: readonly DataDisplayEntry[] = [
  { module: 'text', attribute: 'name', label: 'Name' },
  { module: 'number', attribute: 'size', label: 'Size' },
  { module: 'datetime', attribute: 'updated', label: 'Updated' },
  { module: 'select', attribute: 'department', label: 'Department', options: [{ value: 'it' }] },
  { module: 'json', attribute: 'tags', label: 'Tags' },
  { module: 'file', attribute: 'list', label: 'List' },
  { module: 'number', label: 'No. of items' },
  { module: 'radio', attribute: 'level', label: 'Level', options: [{ label: 'High' }] },
];

const ACTIONS = {
  modules: [{ module: 'edit' }, { module: 'button', name: 'copy' }],
} as const;

function drawForm() {
  const handleAction = vi.fn<(event: LumenoActionEvent, record: object) => void>();
  render(<Form data={TEAM} dataDisplay={FIELDS} actions={ACTIONS} onAction={handleAction} />);
  return { handleAction, user: userEvent.setup() };
}

test('saving lays over the record what somebody changed, and nothing else', async () => {
  const { handleAction, user } = drawForm();
  await user.click(screen.getByRole('button', { name: 'Edit' }));
  expect(handleAction).toHaveBeenLastCalledWith({ name: 'edit.start' }, TEAM);
  expect(screen.queryByRole('button', { name: 'copy' })).toBeNull();

  const save = screen.getByRole<HTMLButtonElement>('button', { name: 'Save' });
  expect(save.disabled).toBe(true);
  expect(document.activeElement).toBe(screen.getByRole('textbox', { name: 'Name' }));
  await user.keyboard('!{Enter}');
  expect(handleAction).toHaveBeenCalledTimes(1);
  await user.type(screen.getByRole('spinbutton', { name: 'No. of items' }), '7');
  await user.click(screen.getByRole('radio', { name: 'High' }));
  await user.upload(screen.getByLabelText('List'), new File(['1'], 'phones.csv'));
  await user.upload(screen.getByLabelText('List'), []);
  await user.click(save);

  const saved = { ...TEAM, name: 'Laptops!', 'No. of items': '7', level: 'High' };
  expect(handleAction).toHaveBeenLastCalledWith({ name: 'edit.save' }, saved);
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Edit' }));
});

test('whoever cancels is asked only when something would be lost', async () => {
  const { handleAction, user } = drawForm();
  await user.click(screen.getByRole('button', { name: 'Edit' }));
  await user.keyboard('!{Backspace}');
  await user.click(screen.getByRole('button', { name: 'Cancel' }));
  expect(handleAction).toHaveBeenLastCalledWith({ name: 'edit.cancel' }, TEAM);

  await user.click(screen.getByRole('button', { name: 'Edit' }));
  await user.keyboard('!');
  await user.click(screen.getByRole('button', { name: 'Cancel' }));
  const question = await screen.findByRole('alertdialog', { name: 'Abandon unsaved changes?' });
  await user.click(within(question).getByRole('button', { name: 'Keep editing' }));
  expect(screen.getByDisplayValue('Laptops!')).toBeDefined();

  await user.click(screen.getByRole('button', { name: 'Cancel' }));
  await user.click(await screen.findByRole('button', { name: 'Discard' }));
  expect(handleAction).toHaveBeenLastCalledWith({ name: 'edit.cancel' }, TEAM);
  expect(screen.getByText('Laptops')).toBeDefined();
});

test('a record that changes meanwhile takes along what was typed in its other fields', async () => {
  const user = userEvent.setup();
  const draw = (data: object) => (
    <Form data={data} dataDisplay={FIELDS} isInitialEditing actions={ACTIONS} />
  );
  const { rerender } = render(draw(TEAM));
  await user.type(screen.getByRole('textbox', { name: 'Name' }), '!');
  rerender(draw({ ...TEAM, size: 13 }));
  expect(screen.getByDisplayValue('Laptops!')).toBeDefined();
  expect(screen.getByDisplayValue('13')).toBeDefined();
  rerender(draw({ ...TEAM, name: 'Phones' }));
  expect(screen.getByDisplayValue('Phones')).toBeDefined();
});

test('a field that fails leaves the others standing', () => {
  const silence = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const unknown = { module: 'hologram', attribute: 'name', label: 'Name' } as unknown;
  const fields = [
    unknown as DataDisplayEntry,
    { module: 'row', ratio: [1, 2], fields: [] } as const,
    { module: 'number', attribute: 'size', label: 'Size' } as const,
  ];
  render(<Form data={TEAM} dataDisplay={fields} />);
  expect(screen.getByText(/no module "hologram", only row, checkbox/)).toBeDefined();
  expect(screen.getByText('Something went wrong:')).toBeDefined();
  expect(screen.getByText('12')).toBeDefined();
  silence.mockRestore();
});
