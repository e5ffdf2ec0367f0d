import { useState } from 'react';
import { ToldFailure } from '#/core/forms/ToldFailure';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { CsvFields } from '../CsvFields';
import { importCsvFile } from '../importCsvFile';

interface CsvUploadDialogProps {
  readonly onUploaded: () => void;
  readonly onClose: () => void;
}

/** Takes a list over any page. Toasts say what came of it. */
export function CsvUploadDialog({ onUploaded, onClose }: CsvUploadDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [kind, setKind] = useState<number>();
  const [file, setFile] = useState<File>();

  const upload = async () => {
    if (!file || kind === undefined) return;
    const isTaken = await dispatch(importCsvFile(file, kind));
    // Also after a lost answer: the list may have been read.
    onUploaded();
    if (!isTaken) throw new ToldFailure(undefined);
  };
  return (
    <FormDialog
      open
      title={formatMessage({ id: 'console.csv.upload_list' })}
      submitLabel={formatMessage({ id: 'ui.files.upload' })}
      canSubmit={file !== undefined && kind !== undefined}
      onSubmit={upload}
      onClose={onClose}
    >
      <CsvFields kind={kind} onKindChange={setKind} onFileChange={setFile} />
    </FormDialog>
  );
}
