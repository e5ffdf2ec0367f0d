import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';

const useLateDialog = lateModule(() => import('./CsvCasesReportDialog'));

/** Leads from the cases to a file of them. */
export function CsvCasesReportButton({ className }: { readonly className?: string }) {
  const { formatMessage } = useIntl();
  const [{ isOpen, count }, setOpening] = useState({ isOpen: false, count: 0 });
  const late = useLateDialog(isOpen);
  return (
    <>
      <Button
        basic
        size="small"
        className={className}
        aria-haspopup="dialog"
        onClick={() => setOpening({ isOpen: true, count: count + 1 })}
      >
        {formatMessage({ id: 'label.csv_report' })}
      </Button>
      {late && (
        <late.CsvCasesReportDialog
          key={count}
          open={isOpen}
          onClose={() => setOpening({ isOpen: false, count })}
        />
      )}
    </>
  );
}
