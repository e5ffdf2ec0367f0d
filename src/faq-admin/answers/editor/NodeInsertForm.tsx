/*
 * Shows a small form for one link, email address, file or video and hands back what was entered,
 * without touching the edited text itself. Typed values live in the local form state, a chosen
 * file in a state of its own. From both, each render works out whether the entry is complete,
 * which enables the submit button and guards submitting. Then the trimmed values and the file go
 * to `onDone` together. `type` decides which fields appear and what counts as complete.
 */
import { useEffect, useRef, useState } from 'react';
import { useLocalForm } from '#/core/forms/useLocalForm';
import { useAppSelector } from '#/core/store/hooks';
import { UPLOAD_SIZE_LIMIT } from '#/core/utilities/uploadSizeLimit';
import { useIntl } from '#/i18n/useIntl';
import { FileUploadField } from '#/ui/files/FileUploadField';
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { Input } from '#/ui/kit/Input';
import { findVideoPage, WHOLE_ADDRESS, WHOLE_EMAIL } from '../answerMarkdown';
import styles from './FaqRichTextEditor.module.css';

export type InsertKind = 'link' | 'email' | 'file' | 'embedVideo' | 'nativeVideo';

export interface InsertValues {
  /** The address. */
  readonly field: string;
  /** What people read in its place. */
  readonly text: string;
  readonly openInNewWindow: boolean;
}

interface NodeInsertFormProps {
  readonly type: InsertKind;
  /**
   * Spread over the empty defaults, so leave out a key that isn't known: an explicit undefined
   * would replace the '' that `trim()` relies on.
   */
  readonly values?: Partial<InsertValues>;
  /**
   * For an upload the file is the second argument, and `field` is whatever `values` gave, '' by
   * default.
   */
  readonly onDone: (values: InsertValues, file?: File) => void;
  readonly onCancel: () => void;
  /** Of a link that stands in the text already. */
  readonly onRemove?: () => void;
}

/**
 * An address is measured after trimming: 320 characters can pass, 321 show the error and block
 * submitting. The input for the displayed text stops at this length instead.
 */
const MAX_LENGTH = 320;
const VIDEO_UPLOAD_EXTENSIONS = '.mp4';

/**
 * Uploads have no entry, as this field isn't drawn for them. TypeScript narrows `type` through
 * `isUpload`, so a new kind that is typed in needs a label here to compile.
 */
const FIELD_LABELS = {
  link: 'console.answer.external_link',
  email: 'console.answer.email_address',
  embedVideo: 'console.answer.video_url',
} as const;

const FIELD_HINTS = {
  link: 'console.answer.address_hint',
  email: undefined,
  embedVideo: 'console.answer.video_url_hint',
} as const;

const SUBMIT_LABELS = {
  link: 'label.done',
  email: 'label.done',
  file: 'label.done',
  embedVideo: 'console.answer.add_video',
  nativeVideo: 'console.answer.upload_video',
} as const;

/** Asks for what a link, file or video needs before it can stand in the text. */
export function NodeInsertForm({
  type,
  values: given,
  onDone,
  onCancel,
  onRemove,
}: NodeInsertFormProps) {
  const { formatMessage } = useIntl();
  const extensions = useAppSelector(({ tenant }) => tenant.entity.allowedExtensions);
  const [file, setFile] = useState<File>();
  const form = useLocalForm<{ field: string; text: string; openInNewWindow: boolean }>({
    initialValues: { field: '', text: '', openInNewWindow: false, ...given },
    // Trimmed just as in `isComplete`, so what was checked is what is handed on.
    onSubmit: ({ field, text, openInNewWindow }) =>
      onDone({ field: field.trim(), text: text.trim(), openInNewWindow }, file),
  });
  const { field, text, openInNewWindow } = form.values;
  const isUpload = type === 'file' || type === 'nativeVideo';
  const needsText = type !== 'embedVideo' && type !== 'nativeVideo';
  // A chosen file with the text '  ' is still incomplete, while a recognised video address needs
  // no text. This guards `onSubmit` as well as the button, so incomplete values aren't handed on
  // whichever way the form is submitted.
  const isComplete =
    (isUpload ? file !== undefined : isAddress(type, field.trim())) &&
    (!needsText || text.trim() !== '');
  const root = useRef<HTMLDivElement>(null);
  // Runs once after mounting, so typing doesn't move the focus. It takes whichever input or button
  // comes first, which also works for an upload.
  useEffect(() => root.current?.querySelector<HTMLElement>('input, button')?.focus(), []);

  // With `onRemove` the first button removes the link, and there is no cancel button.
  return (
    <div ref={root}>
      <Form className={styles.form} onSubmit={() => isComplete && form.handleSubmit()}>
        {isUpload ? (
          <FileUploadField
            isForm={false}
            isSubmitAvailable={false}
            label={formatMessage({ id: 'console.common.file' })}
            accept={type === 'file' ? extensions.join(', ') : VIDEO_UPLOAD_EXTENSIONS}
            description={
              type === 'nativeVideo' &&
              formatMessage({ id: 'console.answer.video_limit' }, { size: UPLOAD_SIZE_LIMIT.MB })
            }
            onFileChange={setFile}
          />
        ) : (
          <Field
            label={formatMessage({ id: FIELD_LABELS[type] })}
            hint={FIELD_HINTS[type] && formatMessage({ id: FIELD_HINTS[type] })}
            // Cut off, it would lead nowhere.
            error={
              field.trim().length > MAX_LENGTH &&
              formatMessage({ id: 'console.answer.too_long' }, { count: MAX_LENGTH })
            }
          >
            <Input
              type={type === 'email' ? 'email' : 'url'}
              autoComplete="off"
              placeholder={formatMessage({ id: 'console.common.enter_here' })}
              value={field}
              onChange={(event) => form.setFieldValue('field', event.target.value)}
            />
          </Field>
        )}
        {needsText && (
          <Field label={formatMessage({ id: 'console.answer.text_to_display' })}>
            <Input
              autoComplete="off"
              maxLength={MAX_LENGTH}
              placeholder={formatMessage({ id: 'console.common.enter_here' })}
              value={text}
              onChange={(event) => form.setFieldValue('text', event.target.value)}
            />
          </Field>
        )}
        {type === 'link' && (
          <Field>
            <Checkbox
              label={formatMessage({ id: 'console.answer.new_window' })}
              checked={openInNewWindow}
              onChange={(event) => form.setFieldValue('openInNewWindow', event.target.checked)}
            />
          </Field>
        )}
        <div className={styles.formButtons}>
          <Button basic onClick={onRemove ?? onCancel}>
            {formatMessage({ id: onRemove ? 'label.remove' : 'label.cancel' })}
          </Button>
          <Button type="submit" primary disabled={!isComplete}>
            {formatMessage({ id: SUBMIT_LABELS[type] })}
          </Button>
        </div>
      </Form>
    </div>
  );
}

/**
 * Expects a trimmed address of a kind that is typed in; an upload kind would be tested as a video
 * page.
 */
function isAddress(type: InsertKind, address: string): boolean {
  if (address.length > MAX_LENGTH) return false;
  if (type === 'email') return WHOLE_EMAIL.test(address);
  if (type === 'link') return WHOLE_ADDRESS.test(address);
  return findVideoPage(address) !== undefined;
}
