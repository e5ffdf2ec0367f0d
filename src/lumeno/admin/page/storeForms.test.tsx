import { fireEvent, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { createHttpFailure } from '#/backend/http/httpFailure';
import type { FormValues } from '#/core/forms/formRecord';
import { ToldFailure } from '#/core/forms/ToldFailure';
import { Late } from '#/testing/Late';
import { renderWithStore } from '#/testing/renderWithStore';
import { FormField } from '#/ui/fields/FormField';
import { StoreFormDialog } from './StoreFormDialog';
import { StoreSaveForm } from './StoreSaveForm';

/** A server's answer that names the fields it refuses. */
function refuse(message: string, parameterName?: string): Error {
  const body = { errors: [{ message, parameterName }] };
  const response = { status: 400, body, headers: new Headers(), text: '', type: '' };
  return createHttpFailure('Status 400', {
    url: '/teams',
    response: { ...response, req: { url: '/teams' } },
  });
}

const requireName = ({ name }: FormValues) => (name ? {} : { name: 'Cannot be empty' });

const listAlerts = () =>
  screen
    .queryAllByRole('alert')
    .map(({ textContent }) => textContent)
    .filter(Boolean);

test('a dialog tells of each failure once: under the field, at its top, or not at all after a toast', async () => {
  const handleSubmit = vi
    .fn<(values: FormValues) => Promise<void>>()
    .mockRejectedValueOnce(refuse('Taken', 'name'))
    .mockRejectedValueOnce(refuse('Closed today', 'tenant'))
    .mockRejectedValueOnce(new ToldFailure(refuse('Closed for ever', 'tenant')))
    .mockResolvedValue();
  const Screen = () => {
    const [isOpen, setOpen] = useState(true);
    return (
      isOpen && (
        <StoreFormDialog
          form="Team"
          initialValues={{ name: '', lead: '' }}
          validate={requireName}
          title="New team"
          submitLabel="Create"
          onSubmit={handleSubmit}
          onClose={() => setOpen(false)}
        >
          <FormField name="lead" label="Lead" />
          <FormField name="name" required label="Name" hint="As on the door" />
        </StoreFormDialog>
      )
    );
  };
  renderWithStore(<Screen />);
  const create = await screen.findByRole<HTMLButtonElement>('button', { name: 'Create' });
  const name = screen.getByLabelText('Name');
  screen.getByText('As on the door');

  // The button waits, and whoever has left the field reads why.
  await userEvent.click(name);
  expect(listAlerts()).toEqual([]);
  await userEvent.tab();
  expect(listAlerts()).toEqual(['Cannot be empty']);
  expect(create.disabled).toBe(true);

  await userEvent.type(name, 'HR');
  await userEvent.type(screen.getByLabelText('Lead'), 'Ada{Enter}');
  await waitFor(() => expect(listAlerts()).toEqual(['Taken']));
  await waitFor(() => expect(document.activeElement).toBe(name));
  await userEvent.type(name, '2{Enter}');
  await waitFor(() => expect(listAlerts()).toEqual(['Closed today']));
  await userEvent.type(name, '{Enter}');
  await waitFor(() => expect(handleSubmit).toHaveBeenCalledTimes(3));
  await waitFor(() => expect(listAlerts()).toEqual([]));
  await userEvent.type(name, '{Enter}');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(handleSubmit).toHaveBeenLastCalledWith({ name: 'HR2', lead: 'Ada' });
});

test('a page saves in two ways, also what is unchanged, and asks in its own words', async () => {
  const publish = vi.fn<(values: FormValues) => Promise<void>>().mockResolvedValue();
  const saveDraft = vi.fn<(values: FormValues) => Promise<void>>().mockResolvedValue();
  const { history } = renderWithStore(
    <StoreSaveForm
      form="Plan"
      initialValues={{ name: 'First day' }}
      validate={requireName}
      saveLabel="Publish"
      savesUnchanged
      otherSave={{ label: 'Save Draft', onSubmit: saveDraft }}
      leaveQuestion="Leave the plan?"
      onSubmit={publish}
    >
      <FormField name="name" label="Name" />
    </StoreSaveForm>,
  );
  await userEvent.click(screen.getByRole('button', { name: 'Save Draft' }));
  await waitFor(() => expect(saveDraft).toHaveBeenCalledExactlyOnceWith({ name: 'First day' }));
  expect(publish).not.toHaveBeenCalled();
  await userEvent.click(screen.getByRole('button', { name: 'Publish' }));
  await waitFor(() => expect(publish).toHaveBeenCalledOnce());
  expect(saveDraft).toHaveBeenCalledOnce();

  await userEvent.type(screen.getByLabelText('Name'), 's');
  history.push('/elsewhere');
  await screen.findByRole('alertdialog', { name: 'Leave the plan?' });
});

test('what people do the moment they see a form, or one more field, counts on a busy machine too', async () => {
  const save = vi.fn<(values: FormValues) => Promise<void>>().mockResolvedValue();
  renderWithStore(
    <Late wait={10}>
      <StoreSaveForm form="Team" initialValues={{ name: '' }} onSubmit={save}>
        <FormField name="name" label="Name" />
        <Late wait={100}>
          <FormField name="lead" label="Lead" />
        </Late>
      </StoreSaveForm>
    </Late>,
  );
  const typeAtOnce = (label: string, value: string) =>
    waitFor(() => {
      const field = screen.getByLabelText<HTMLInputElement>(label);
      fireEvent.change(field, { target: { value } });
      fireEvent.click(screen.getByRole('button', { name: 'Save' }));
      return field.value;
    });
  expect(await typeAtOnce('Name', 'HR')).toBe('HR');
  expect(save).toHaveBeenLastCalledWith({ name: 'HR' });
  expect(await typeAtOnce('Lead', 'Ada')).toBe('Ada');
  expect(save).toHaveBeenLastCalledWith({ name: 'HR', lead: 'Ada' });
});
