import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';

const useLateDialog = lateModule(() => import('./CsvUploadDialog'));

interface CsvUploadButtonProps {
  /** The server may have read a list. */
  readonly onUploaded: () => void;
}

/** Imports a list into the page that people are on. */
export function CsvUploadButton({ onUploaded }: CsvUploadButtonProps) {
  const { formatMessage } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const dialog = useLateDialog(isOpen);
  return (
    <>
      <Button
        basic
        icon="upload"
        loading={isOpen && !dialog}
        aria-haspopup="dialog"
        onClick={() => setOpen(true)}
      >
        {formatMessage({ id: 'console.csv.upload_list' })}
      </Button>
      {isOpen && dialog && (
        <dialog.CsvUploadDialog onUploaded={onUploaded} onClose={() => setOpen(false)} />
      )}
    </>
  );
}
