import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, it, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { UserNameById } from '../names/UserNameById';
import { UserSearchDropdown } from './UserSearchDropdown';
import { UserSelectModalFrame } from './UserSelectModalFrame';

const FINDS = [{ pk: '9', display_value: 'Anna Lee', email: 'anna@acme.example' }];

it('names a person of whom only the id is known', async () => {
  const server = new TestServer({
    'GET /qvruser/v0.1/users/5/': { id: 5, nickname: 'Jo', last_name: 'Park' },
  });
  renderWithStore(<UserNameById userId={5} />, { server });
  expect(await screen.findByText('Jo Park')).toBeTruthy();
});

const LeadForm = ({ onSearchChange }: { readonly onSearchChange: (text: string) => void }) => (
  <ErrorForm form="team" initialValues={{ lead: 7 }} onSubmit={() => undefined}>
    <FormField
      name="lead"
      component={UserSearchDropdown}
      label="Team lead"
      selectedUser={{ id: 7, nickname: 'Jo', last_name: 'Park' }}
      userList={FINDS}
      onSearchChange={onSearchChange}
    />
  </ErrorForm>
);

it('shows who is chosen, asks for what is typed, and takes a find', async () => {
  const user = userEvent.setup();
  const onSearchChange = vi.fn<(text: string) => void>();
  const { store } = renderWithStore(<LeadForm onSearchChange={onSearchChange} />);
  const field = screen.getByRole<HTMLInputElement>('combobox', { name: 'Team lead' });
  expect(field.value).toBe('Jo Park');

  await user.type(field, 'an');
  expect(onSearchChange).toHaveBeenLastCalledWith('an');
  await user.click(await screen.findByRole('option', { name: /Anna Lee/, hidden: true }));
  expect(field.value).toBe('Anna Lee');
  expect(store.getState().form['team']?.values).toEqual({ lead: 9 });
});

it('takes a choice only when somebody is marked', async () => {
  const user = userEvent.setup();
  const onUserSelect = vi.fn<() => void>();
  const onSearch = vi.fn<(text: string) => void>();
  const draw = (isMarked: boolean) => (
    <UserSelectModalFrame
      open
      header="Assign to"
      content="Anna Lee"
      onSearch={onSearch}
      selectButtonEnabled={isMarked}
      onUserSelect={onUserSelect}
    />
  );
  const { rerender } = renderWithStore(draw(false));
  await user.type(await screen.findByRole('searchbox'), 'x');
  expect(onSearch).toHaveBeenCalledWith('x');
  await user.click(screen.getByRole('button', { name: 'Select' }));
  expect(onUserSelect).not.toHaveBeenCalled();
  rerender(draw(true));
  await user.click(screen.getByRole('button', { name: 'Select' }));
  expect(onUserSelect).toHaveBeenCalledOnce();
});
