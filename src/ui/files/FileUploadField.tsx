import { useId, useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { describeKinds, isFileAccepted } from './acceptedKinds';
import { FileBar } from './FileBar';
import styles from './FileUploadField.module.css';

export interface FileUploadHandle {
  /** Does what the "Upload" button does, for owners with a button of their own. */
  readonly handleFileSubmit: () => void;
}

export interface FileUploadFieldProps {
  readonly label?: ReactNode;
  /** A quiet line under the field. */
  readonly description?: ReactNode;
  /** The kinds of files to take, as a file input's `accept` lists them. Others are refused with a word of why. */
  readonly accept?: string;
  readonly disabled?: boolean;
  /** Long file names are cut to 20 characters otherwise. */
  readonly displayFullName?: boolean;
  /** False inside a form. */
  readonly isForm?: boolean;
  /** The file is on its way. */
  readonly isLoading?: boolean;
  /** False without an "Upload" button. */
  readonly isSubmitAvailable?: boolean;
  /** Told after each change whether there is nothing to upload. */
  readonly isValid?: (isNothingToUpload: boolean) => void;
  /** Gets each file that is chosen or dropped; nothing when the choice was taken back. */
  readonly onFileChange?: (file: File | undefined) => void;
  /** Gets the file to upload. The field is empty again then; a promise of false brings the file back for another try. */
  readonly onFileSubmit?: (file: File) => unknown;
  /** Gets a file of a kind that isn't taken, to say so in its own way. */
  readonly onRefuse?: (file: File) => void;
  readonly uploadFieldId?: string;
  readonly ref?: Ref<FileUploadHandle>;
}

/**
 * Takes a file, chosen or dropped, and hands it to its owner, who uploads it:
 *
 * `<FileUploadField label="CSV file" accept=".csv" isLoading={isUploading} onFileSubmit={upload} />`
 */
export function FileUploadField({
  label,
  description,
  accept,
  disabled = false,
  displayFullName = false,
  isForm = true,
  isLoading = false,
  isSubmitAvailable = true,
  isValid,
  onFileChange,
  onFileSubmit,
  onRefuse,
  uploadFieldId,
  ref,
}: FileUploadFieldProps) {
  const intl = useIntl();
  const madeId = useId();
  const id = uploadFieldId ?? madeId;
  const [selectedFile, setSelectedFile] = useState<File>();
  const [problem, setProblem] = useState('');

  const select = (file: File | undefined) => {
    setProblem('');
    setSelectedFile(file);
    isValid?.(!file || disabled);
  };
  const handleFile = (file: File | undefined, isFolder = false) => {
    const refusal = file && (isFolder ? 'ui.files.is_folder' : findRefusal(file, accept));
    if (refusal) {
      if (onRefuse && !isFolder) {
        onRefuse(file);
        return;
      }
      const kinds = describeKinds(accept, intl);
      setProblem(intl.formatMessage({ id: refusal }, { name: file.name, kinds }));
      return;
    }
    select(file);
    onFileChange?.(file);
  };
  const handleFileSubmit = () => {
    if (!selectedFile || disabled || isLoading) return;
    select(undefined);
    void Promise.resolve(onFileSubmit?.(selectedFile)).then((isUploaded) => {
      if (isUploaded !== false) return;
      // Unless another one was chosen meanwhile.
      setSelectedFile((next) => next ?? selectedFile);
      isValid?.(disabled);
    });
  };
  useImperativeHandle(ref, () => ({ handleFileSubmit }));

  const field = (
    <Field label={label} hint={description} error={problem} controlId={id}>
      <div className={styles.row}>
        <FileBar
          accept={accept}
          disabled={disabled}
          file={selectedFile}
          isNameWhole={displayFullName}
          onFile={handleFile}
        />
        {isSubmitAvailable && (
          <Button
            basic={!selectedFile}
            positive={Boolean(selectedFile)}
            disabled={!selectedFile || disabled}
            loading={isLoading}
            onClick={handleFileSubmit}
          >
            {intl.formatMessage({ id: 'ui.files.upload' })}
          </Button>
        )}
      </div>
    </Field>
  );
  return isForm ? <Form onSubmit={handleFileSubmit}>{field}</Form> : field;
}

function findRefusal(file: File, accept: string | undefined) {
  return isFileAccepted(file, accept) ? undefined : 'ui.files.refused';
}
