/*
 * Exercises the file fields through rendered components, with the acceptance rule also called
 * directly. Uploads and drops go in as simulated events on the input, the label text or the page
 * body, and the checks read visible text, ARIA attributes and calls to mocked callbacks. The
 * `report` file is shared by several tests, while the components are rendered anew in each.
 */
import { fireEvent, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { isFileAccepted } from './acceptedKinds';
import { FileUploadField, type FileUploadHandle } from './FileUploadField';
import { ImageFileField } from './ImageFileField';

/**
 * The name has 22 characters, over the limit of 20, so the bar shows its first 17 and three dots:
 * "annual-report-202...".
 */
const report = new File(['a;b'], 'annual-report-2026.csv', { type: 'text/csv' });

test('a file is chosen, uploaded, and can be chosen again', async () => {
  const user = userEvent.setup();
  const handleChange = vi.fn<(file?: File) => void>();
  const handleSubmit = vi.fn<(file: File) => void>();
  const isValid = vi.fn<(isNothingToUpload: boolean) => void>();
  renderWithStore(
    <FileUploadField
      label="Report"
      accept=".csv"
      onFileChange={handleChange}
      onFileSubmit={handleSubmit}
      isValid={isValid}
    />,
  );
  const input = screen.getByLabelText(/Report/);
  const upload = screen.getByRole<HTMLButtonElement>('button', { name: 'Upload' });
  expect(upload.disabled).toBe(true);

  // Round two picks the very same file, which relies on `FileBar` emptying the input's value after
  // each change.
  for (const round of [1, 2]) {
    await user.upload(input, report);
    screen.getByText('annual-report-202...');
    await user.click(upload);
    screen.getByText('Select a file...');
    expect(handleSubmit).toHaveBeenCalledTimes(round);
  }
  expect(handleSubmit).toHaveBeenLastCalledWith(report);
  // Per round: false when the file is chosen, true when submitting empties the field. The mock
  // returns undefined rather than false, so the file isn't brought back and no further call
  // follows.
  expect(isValid.mock.calls.flat()).toEqual([false, true, false, true]);

  // Somebody has changed it meanwhile.
  await user.upload(input, report);
  await user.upload(input, report);
  // Two rounds plus the two uploads above. Submitting empties the field without calling
  // `onFileChange`, or there would be six.
  expect(handleChange).toHaveBeenCalledTimes(4);
});

test('a file may be dropped; one of another kind is refused in plain words and changes nothing', async () => {
  // Without this, user-event itself would hold back the CSV because of `accept`, and the field's
  // own refusal would never run.
  const user = userEvent.setup({ applyAccept: false });
  const handleChange = vi.fn<(file?: File) => void>();
  renderWithStore(
    <FileUploadField label="Logo" accept=".png, image/svg+xml" onFileChange={handleChange} />,
  );
  const input = screen.getByLabelText(/Logo/);
  const bar = screen.getByText('Select a file...');
  // It has no type, so it passes by its ending, compared in lower case.
  const logo = new File([''], 'Logo.PNG');
  fireEvent.drop(bar, { dataTransfer: { files: [logo], types: ['Files'] } });
  screen.getByText('Logo.PNG');

  await user.upload(input, report);
  // "image/svg+xml" becomes SVG: the part after the slash is kept, and "+xml" is cut off.
  const refusal = "annual-report-2026.csv can't be used here. Choose one of these kinds: PNG, SVG.";
  expect(screen.getByRole('alert').textContent).toBe(refusal);
  expect(screen.getByRole('alert').id).toBe(input.getAttribute('aria-describedby'));
  screen.getByText('Logo.PNG');
  // The refused file returns before the selection or the owner is touched, so the logo stays.
  expect(handleChange.mock.calls).toEqual([[logo]]);
});

// A name with a dot is judged by its ending alone, whatever the type says; one without a dot falls
// back to the type, so "data" passes through "text/csv" and "notes" with no type fails.
test.each([
  ['REPORT.XLSX', '', true],
  ['data.csv', 'application/vnd.ms-excel', true],
  ['data', 'text/csv', true],
  ['letter.docx', 'application/vnd.openxmlformats-officedocument', false],
  ['my-xls-tool.exe', '', false],
  ['notes', '', false],
])('a table is wanted: "%s" of type "%s" is taken: %s', (name, type, isTaken) => {
  expect(isFileAccepted(new File([''], name, { type }), '.csv, .xls, .xlsx')).toBe(isTaken);
});

test('a file that misses its field does not replace the page', () => {
  const { unmount } = renderWithStore(<FileUploadField disabled />);
  const dataTransfer = { files: [report], types: ['Files'] };
  // False: somebody has prevented what the browser would do.
  expect(fireEvent.drop(document.body, { dataTransfer })).toBe(false);
  // A disabled field leaves the drop alone, and the event bubbles on to the window listener, which
  // prevents it.
  expect(fireEvent.drop(screen.getByText('Select a file...'), { dataTransfer })).toBe(false);
  expect(fireEvent.drop(document.body, { dataTransfer: { types: ['text/plain'] } })).toBe(true);
  unmount();
  // Unmounting removes the window listeners, so the browser's default goes through again.
  expect(fireEvent.drop(document.body, { dataTransfer })).toBe(true);
});

test('an owner submits by its own button', async () => {
  const field = createRef<FileUploadHandle>();
  const handleSubmit = vi.fn<(file: File) => void>();
  renderWithStore(
    <FileUploadField
      ref={field}
      label="File"
      isSubmitAvailable={false}
      onFileSubmit={handleSubmit}
    />,
  );
  expect(screen.queryByRole('button')).toBeNull();
  // With no file selected, the handle returns before it reaches the owner.
  field.current?.handleFileSubmit();
  expect(handleSubmit).not.toHaveBeenCalled();
  await userEvent.upload(screen.getByLabelText(/File/), report);
  field.current?.handleFileSubmit();
  expect(handleSubmit).toHaveBeenCalledExactlyOnceWith(report);
});

test('a hidden picture input hands itself to the button that opens it, with the camera asked for', async () => {
  const setRef = vi.fn<(element: HTMLInputElement | null, props?: object) => void>();
  const handleChange = vi.fn<() => void>();
  const { unmount } = renderWithStore(
    <ErrorForm form="F">
      <ImageFileField
        name="avatar"
        captureType="environment"
        handleChange={handleChange}
        setRef={setRef}
      />
    </ErrorForm>,
  );
  const [element, props] = setRef.mock.lastCall ?? [];
  expect(element?.getAttribute('capture')).toBe('environment');
  // `FormField` supplies `input`, and `setRef` gets it along with the other properties.
  expect(props).toMatchObject({ input: { name: 'avatar' } });
  const portrait = new File([''], 'me.png', { type: 'image/png' });
  if (element) await userEvent.upload(element, portrait);
  expect(handleChange).toHaveBeenCalledOnce();
  unmount();
  expect(setRef).toHaveBeenLastCalledWith(null);
});
