import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { FileUploadField } from '#/ui/files/FileUploadField';
import { GLOBAL_FILE_TYPES, submitFile } from './submitFile';

/** Puts tables and pictures where the company's other services find them. */
export function GlobalFilesUpload() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ tenant }) => tenant.files.isLoading);
  usePageTitle(formatMessage({ id: 'label.admin_title_global_files' }));
  const submit = (file: File) => dispatch(submitFile(file));
  return (
    <Section title={formatMessage({ id: 'console.files.upload' })}>
      <FileUploadField
        uploadFieldId="meta_image"
        accept={GLOBAL_FILE_TYPES}
        isLoading={isLoading}
        onFileSubmit={submit}
        onRefuse={(file) => void submit(file)}
      />
    </Section>
  );
}
