import { act, screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { Suspense, use, useCallback, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { formActions } from '#/core/forms/formActions';
import { useLoad } from '#/core/store/useLoad';
import { hasUnsavedInput } from '#/core/version/unsavedInput';
import { renderWithStore } from '#/testing/renderWithStore';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { Table } from '../../table/Table';
import { useSelectionState } from '../../table/useSelectionState';
import { FormDialog } from './FormDialog';
import { RecordList, type RecordListProps } from './RecordList';
import { SaveForm } from './SaveForm';
import { SearchField } from './SearchField';
import { useFormEditing } from './useFormEditing';

test('a list tells waiting, a failure, no matches and nothing at all apart, and keeps old rows in sight', async () => {
  const handleRetry = vi.fn<() => void>();
  const handleReset = vi.fn<() => void>();
  const draw = (props: Pick<RecordListProps, 'state' | 'count' | 'onReset'>) => (
    <RecordList {...props} onRetry={handleRetry} empty="No teams yet">
      <p>HR</p>
    </RecordList>
  );
  const { rerender } = renderWithStore(draw({ state: 'loading' }));
  expect(screen.queryByText('No teams yet')).toBeNull();

  rerender(draw({ state: 'failed' }));
  expect(screen.queryByText('No teams yet')).toBeNull();
  expect(screen.getByRole('alert').textContent).toContain('could not be loaded');
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(handleRetry).toHaveBeenCalledOnce();

  rerender(draw({ state: 'outdated', count: 1 }));
  expect(screen.getByRole('alert').textContent).toContain('out of date');
  screen.getByText('HR');
  rerender(draw({ state: 'loading', count: 1 }));
  screen.getByText('HR');

  rerender(draw({ state: 'ready', count: 0, onReset: handleReset }));
  await userEvent.click(screen.getByRole('button', { name: 'Reset search' }));
  expect(handleReset).toHaveBeenCalledOnce();
  rerender(draw({ state: 'ready', count: 0 }));
  screen.getByText('No teams yet');
});

test('a list shows the answer to its newest question, and no other when that fails', async () => {
  const answers: Record<string, (name?: string) => void> = {};
  const List = ({ term }: { readonly term: string }) => {
    const load = useCallback(
      () =>
        new Promise<string>((resolve, reject) => {
          answers[term] = (name) => (name ? resolve(name) : reject(new Error('No answer.')));
        }),
      [term],
    );
    const { state, answer, reload } = useLoad(load);
    return (
      <RecordList state={state} onRetry={reload} count={answer ? 1 : 0}>
        {answer}
      </RecordList>
    );
  };
  const { rerender } = renderWithStore(<List term="an" />);
  rerender(<List term="ann" />);
  answers['ann']?.('Ann');
  await screen.findByText('Ann');
  answers['an']?.('Dan');
  rerender(<List term="bo" />);
  screen.getByText('Ann');
  answers['bo']?.();
  await screen.findByText('This could not be loaded.');
  expect(screen.queryByText('Ann')).toBeNull();

  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  answers['bo']?.('Bo');
  await screen.findByText('Bo');
});

test('buttons act on the rows that the table shows as selected, those of other pages included', async () => {
  const Screen = () => {
    const selection = useSelectionState();
    const [page, setPage] = useState(1);
    return (
      <RecordList
        state="ready"
        count={3}
        selection={selection}
        selectionActions={<output aria-label="ids">{selection.selectedIds.join()}</output>}
        pager={<button onClick={() => setPage(2)}>Page 2</button>}
      >
        <Table
          data={page === 1 ? [{ id: 1 }, { id: 2 }] : [{ id: 3 }]}
          dataDisplay={[{ module: 'number', attribute: 'id', label: 'No.' }]}
          selections={selection}
        />
      </RecordList>
    );
  };
  renderWithStore(<Screen />);
  const all = () => screen.getByRole('checkbox', { name: 'Select all on this page' });
  await userEvent.click(screen.getAllByRole('checkbox', { name: 'Select' })[1]!);
  expect(all()).toHaveProperty('indeterminate', true);
  await userEvent.click(all());
  await userEvent.click(screen.getByRole('button', { name: 'Page 2' }));
  expect(all()).toHaveProperty('checked', false);
  await userEvent.click(all());
  expect(screen.getByLabelText('ids').textContent).toBe('1,2,3');
  await userEvent.click(all());
  screen.getByText('2 selected');
  await userEvent.click(screen.getByRole('button', { name: 'Clear selection' }));
  expect(screen.queryByText(/selected$/)).toBeNull();
});

test('a search asks after a pause or with Enter, and another search from outside replaces the text', async () => {
  const handleSearch = vi.fn<(term: string) => void>();
  const Screen = () => {
    const [term, setTerm] = useState('');
    return (
      <>
        <SearchField
          value={term}
          wait={500}
          onSearch={(next) => {
            handleSearch(next);
            setTerm(next);
          }}
        />
        <button onClick={() => setTerm('')}>Reset</button>
      </>
    );
  };
  renderWithStore(<Screen />);
  const field = screen.getByRole('searchbox');
  await userEvent.type(field, 'oak');
  expect(handleSearch).not.toHaveBeenCalled();
  await waitFor(() => expect(handleSearch.mock.calls).toEqual([['oak']]));
  await userEvent.type(field, 's{Enter}');
  expect(handleSearch.mock.calls).toEqual([['oak'], ['oaks']]);
  await userEvent.click(screen.getByRole('button', { name: 'Reset' }));
  expect(field).toHaveProperty('value', '');
});

test('nobody who is on the way to another page is called back by a search', async () => {
  const handleSearch = vi.fn<(term: string) => void>();
  const NextPage = () => use(new Promise<string>(() => {}));
  const draw = (isLeaving: boolean) => (
    <Suspense>
      <SearchField value="" wait={50} onSearch={handleSearch} />
      {isLeaving && <NextPage />}
    </Suspense>
  );
  const { rerender } = renderWithStore(draw(false));
  await userEvent.type(screen.getByRole('searchbox'), 'oak');
  rerender(draw(true));
  await new Promise((resolve) => setTimeout(resolve, 80));
  expect(handleSearch).not.toHaveBeenCalled();
});

test('a page is saved once, when something has changed, and choices count as unsaved too', async () => {
  const handleSave = vi.fn<() => void>();
  const draw = (isDirty: boolean, isSaving = false) => (
    <SaveForm isDirty={isDirty} isSaving={isSaving} onSave={handleSave} onReset={() => {}}>
      <Field label="Name">
        <Input />
      </Field>
    </SaveForm>
  );
  const { rerender } = renderWithStore(draw(false));
  const name = screen.getByLabelText('Name');
  await userEvent.type(name, '{Enter}');
  expect(handleSave).not.toHaveBeenCalled();
  expect(hasUnsavedInput()).toBe(false);
  rerender(draw(true));
  expect(hasUnsavedInput()).toBe(true);
  await userEvent.type(name, '{Enter}');
  rerender(draw(true, true));
  await userEvent.type(name, '{Enter}');
  await userEvent.click(screen.getByRole('button', { name: 'Save' }));
  expect(handleSave).toHaveBeenCalledOnce();
});

test('a record whose form brings back what was typed is edited again, and can be left', async () => {
  const Record = () => {
    const [isEditing, setEditing] = useFormEditing('Team');
    return <button onClick={() => setEditing(false)}>{isEditing ? 'Save' : 'Edit'}</button>;
  };
  const { store } = renderWithStore(<Record />);
  screen.getByRole('button', { name: 'Edit' });
  act(() => {
    store.dispatch(formActions.initialize('Team', { name: 'HR' }, 'replace'));
    store.dispatch(formActions.change('Team', ['name'], 'People'));
  });
  await userEvent.click(screen.getByRole('button', { name: 'Save' }));
  expect(screen.getByRole('button').textContent).toBe('Edit');
});

/** A dialog whose owner keeps the name until it closes. */
function NameDialog({ onSubmit }: { readonly onSubmit: () => Promise<string | undefined> }) {
  const [isOpen, setOpen] = useState(true);
  const [name, setName] = useState('');
  return (
    <FormDialog
      open={isOpen}
      title="New team"
      submitLabel="Create"
      isDirty={name !== ''}
      onSubmit={onSubmit}
      onClose={() => setOpen(false)}
    >
      <Field label="Name">
        <Input value={name} onChange={(event) => setName(event.target.value)} />
      </Field>
    </FormDialog>
  );
}

test('a dialog stays with all that was typed until it has worked, and asks before that is lost', async () => {
  const handleSubmit = vi
    .fn<() => Promise<string | undefined>>()
    .mockResolvedValueOnce('This name is taken.')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue(undefined);
  renderWithStore(<NameDialog onSubmit={handleSubmit} />);
  const dialog = await screen.findByRole('dialog', { name: 'New team' });
  const name = within(dialog).getByLabelText('Name');
  await userEvent.type(name, 'HR{Enter}');
  await within(dialog).findByText('This name is taken.');
  await userEvent.type(name, '{Enter}');
  await within(dialog).findByText(/That did not work/);
  expect(name).toHaveProperty('value', 'HR');

  await userEvent.click(within(dialog).getByRole('button', { name: 'Cancel' }));
  await userEvent.click(await screen.findByRole('button', { name: 'Keep editing' }));
  expect(name).toHaveProperty('value', 'HR');
  await userEvent.click(within(dialog).getByRole('button', { name: 'Create' }));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});
