import { useState } from 'react';
import { saveBlobAsFile } from '#/backend/shells/saveBlobAsFile';
import { toastActions } from '#/backend/toasts/toastActions';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';

interface SaveAsPdfProps {
  /** Of the dashboard. */
  readonly elementId: string;
  /** One widget alone is saved without the room around it. */
  readonly isSingle: boolean;
}

const LONGEST_HEADER = 50;

/** Saves the dashboard as it stands on the screen, on one page, with a line above if people like. */
export function SaveAsPdf({ elementId, isSingle }: SaveAsPdfProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isOpen, setOpen] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const [header, setHeader] = useState('');

  const close = () => {
    setOpen(false);
    setHeader('');
  };
  const save = async () => {
    setBusy(true);
    try {
      const { createDashboardPdf } = await import('./createDashboardPdf');
      const dashboard = document.getElementById(elementId);
      const element = isSingle ? dashboard?.querySelector('section') : dashboard;
      if (!element) throw new Error('There is no dashboard.');
      const file = await createDashboardPdf(element, { header, isSingle });
      await saveBlobAsFile(file, new Date().toISOString());
    } catch {
      const message = formatMessage({ id: 'console.interactions.pdf_failed' });
      dispatch(toastActions.error({ title: formatMessage({ id: 'label.error' }), message }));
    }
    setBusy(false);
    close();
  };
  const title = formatMessage({ id: 'console.interactions.save_as_pdf' });
  return (
    <>
      <Button basic loading={isBusy} onClick={() => setOpen(true)}>
        {title}
      </Button>
      <Dialog
        open={isOpen}
        size="small"
        header={title}
        onClose={close}
        onSubmit={() => void save()}
        actions={
          <>
            <Button basic onClick={close}>
              {formatMessage({ id: 'label.cancel' })}
            </Button>
            <Button type="submit" primary loading={isBusy}>
              {formatMessage({ id: 'console.interactions.download_pdf' })}
            </Button>
          </>
        }
      >
        <Field label={formatMessage({ id: 'console.interactions.header' })}>
          <Input
            value={header}
            maxLength={LONGEST_HEADER}
            onChange={(event) => setHeader(event.target.value)}
          />
        </Field>
      </Dialog>
    </>
  );
}
