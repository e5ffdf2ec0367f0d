/*
 * Opens and closes the dialogs as a user does, with pointer and keyboard, and checks what their
 * owners are told and where the focus goes. Some tests let the dialog keep its own state, opened
 * by a trigger or a handle. Others pass `open`, and there the dialog stays until the owner draws
 * it with another value. Closing is mostly awaited, since the dialog needn't be gone as soon as
 * the press is over.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { Button } from '#/ui/kit/Button';
import { Form } from '#/ui/kit/Form';
import { BlockModal } from './BlockModal';
import { ConfirmModal } from './ConfirmModal';
import { Lightbox } from './Lightbox';
import { QvrModal, type ModalHandle } from './QvrModal';

test('a modal opens by its trigger or its handle, and closes by button and Escape', async () => {
  const user = userEvent.setup();
  const handle = createRef<ModalHandle>();
  const told: string[] = [];
  render(
    <QvrModal
      ref={handle}
      trigger={<Button>Edit</Button>}
      header="Edit team"
      content={<input aria-label="Name" />}
      actions={<Button>Save</Button>}
      onOpen={() => told.push('open')}
      onClose={() => told.push('close')}
    />,
  );
  await user.click(screen.getByRole('button', { name: 'Edit' }));
  const dialog = await screen.findByRole('dialog', { name: 'Edit team' });
  await waitFor(() => expect(dialog.contains(document.activeElement)).toBe(true));
  // The button shows the text of `label.exit`, but its `aria-label` names it Close, and that is
  // what the role query goes by.
  await user.click(screen.getByRole('button', { name: 'Close' }));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());

  // The handle sets state outside any event that React knows of, so `act` has to flush it.
  act(() => handle.current?.open());
  await screen.findByRole('dialog');
  await user.keyboard('{Escape}');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  // Opening is told from an effect on the modal's own state, so trigger and handle both report it,
  // and each way out reports once.
  expect(told).toEqual(['open', 'close', 'open', 'close']);
});

test('a modal whose owner says that it is open only asks to be closed', async () => {
  const handleClose = vi.fn<() => void>();
  const view = (open: boolean) => (
    <QvrModal open={open} onClose={handleClose} header="Edit" contentOnly={<p>Everything</p>} />
  );
  const { rerender } = render(view(true));
  await screen.findByRole('dialog');
  // `contentOnly` takes the place of the header, even though one is given.
  expect(screen.queryByText('Edit')).toBeNull();
  await userEvent.keyboard('{Escape}');
  expect(handleClose).toHaveBeenCalledOnce();
  // `open ?? isOpen` still gives true: the modal sets its own state to false, but that doesn't
  // count while the owner passes `open`.
  expect(screen.getByRole('dialog')).toBeTruthy();
  rerender(view(false));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test('a form inside a dialog is sent without the form that opened it', async () => {
  const handleOuter = vi.fn<() => void>();
  const handleInner = vi.fn<() => void>();
  render(
    <Form onSubmit={handleOuter}>
      <QvrModal
        open
        header="New category"
        onSubmit={handleInner}
        content={<input aria-label="Name" />}
      />
    </Form>,
  );
  // Enter in the field submits the inner form. React passes events up the component tree, even out
  // of a portal, so the outer `Form` would hear of it too if nothing stopped it.
  await userEvent.type(await screen.findByLabelText('Name'), 'Phones{Enter}');
  expect(handleInner).toHaveBeenCalledOnce();
  expect(handleOuter).not.toHaveBeenCalled();
});

test('a question is answered once', async () => {
  const handleConfirm = vi.fn<() => void>();
  const handleCancel = vi.fn<() => void>();
  render(
    <ConfirmModal
      open
      content="Delete it?"
      confirmButton={<Button negative>Delete</Button>}
      onConfirm={handleConfirm}
      onCancel={handleCancel}
    />,
  );
  expect((await screen.findByTestId('confirm_modal')).textContent).toContain('Delete it?');
  await userEvent.click(screen.getByRole('button', { name: 'Delete' }));
  expect(handleConfirm).toHaveBeenCalledOnce();
  // The question is still there after the first answer because `open` stays true. It leaves
  // closing to its owner.
  await userEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  expect(handleCancel).toHaveBeenCalledOnce();
});

test('a lightbox closes by Escape and by a press beside the picture, not on it', async () => {
  const user = userEvent.setup();
  const handleClick = vi.fn<(event?: object) => void>();
  const { rerender } = render(
    <Lightbox open onClick={handleClick}>
      <img alt="Floor plan" src="x" />
    </Lightbox>,
  );
  const picture = await screen.findByAltText('Floor plan');
  await user.click(picture);
  expect(handleClick).not.toHaveBeenCalled();
  await user.keyboard('{Escape}');
  // Escape calls `close()` without an event, so the owner gets undefined.
  expect(handleClick.mock.calls).toEqual([[undefined]]);
  // The parent is the ground that the children lie on. Only there are `target` and `currentTarget`
  // the same; a press on the picture bubbles up with the picture as its target.
  await user.click(picture.parentElement ?? picture);
  expect(handleClick.mock.calls[1]?.[0]).toBeTruthy();

  rerender(
    <Lightbox open={false} onClick={handleClick}>
      .
    </Lightbox>,
  );
  await user.keyboard('{Escape}');
  expect(handleClick).toHaveBeenCalledTimes(2);
});

test('a block modal covers its part of the page until its close link is pressed', async () => {
  const user = userEvent.setup();
  render(
    <div className="qvr-workflow">
      <BlockModal trigger={<Button>More</Button>} modalTitle="Terms">
        Read them
      </BlockModal>
    </div>,
  );
  await user.click(screen.getByText('More'));
  const dialog = screen.getByRole('dialog', { name: 'Terms' });
  expect(dialog.closest('.qvr-workflow')).toBeTruthy();
  // `BlockFrame` makes everything beside its cover inert, and the trigger is a sibling of it
  // inside `.qvr-workflow`.
  expect(screen.getByText('More').closest('[inert]')).toBeTruthy();
  await user.click(document.body);
  // The click on the body has taken the focus out of the dialog, and `useEscape` ignores keys
  // whose target lies outside the frame. With the focus inside, Escape would close it.
  await user.keyboard('{Escape}');
  expect(screen.getByText('Read them')).toBeTruthy();
  await user.click(screen.getByText('Close'));
  expect(screen.queryByRole('dialog')).toBeNull();
  // The frame noted the focused element when it was first drawn. On leaving it lifts `inert`
  // before it focuses that element, as an inert button can't take the focus.
  expect(document.activeElement).toBe(screen.getByText('More').closest('button'));
});
