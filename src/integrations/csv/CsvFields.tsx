import { useIntl } from '#/i18n/useIntl';
import { FileUploadField, type FileUploadFieldProps } from '#/ui/files/FileUploadField';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { useBusinessObjects } from './useBusinessObjects';

interface CsvFieldsProps extends Pick<FileUploadFieldProps, 'accept' | 'onFileChange'> {
  readonly kind: number | undefined;
  readonly onKindChange: (kind: number) => void;
  /** Another number empties the field of the file. */
  readonly fileCount?: number;
}

/** Which list is to be imported, and what it holds. */
export function CsvFields({ kind, onKindChange, fileCount, ...file }: CsvFieldsProps) {
  const { formatMessage } = useIntl();
  const objects = useBusinessObjects();
  return (
    <Fields layout="equal">
      <Field label={formatMessage({ id: 'console.csv.select_object' })}>
        <Dropdown
          {...objects}
          placeholder={formatMessage({ id: 'console.csv.select_type' })}
          value={kind}
          onChange={onKindChange}
        />
      </Field>
      <FileUploadField
        {...file}
        key={fileCount}
        uploadFieldId="users_csv"
        label={formatMessage({ id: 'console.csv.select_file' })}
        displayFullName
        isForm={false}
        isSubmitAvailable={false}
      />
    </Fields>
  );
}
