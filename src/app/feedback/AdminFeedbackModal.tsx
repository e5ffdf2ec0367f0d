import { useIntl } from '#/i18n/useIntl';
import { Dialog } from '#/ui/kit/Dialog';
import { SupportForm } from './SupportForm';

interface AdminFeedbackModalProps {
  readonly open: boolean;
  readonly onClose: () => void;
}

/** The letter to the support team, over the administration console. */
export function AdminFeedbackModal({ open, onClose }: AdminFeedbackModalProps) {
  const { formatMessage } = useIntl();
  return (
    <Dialog
      open={open}
      onClose={onClose}
      closeOnDimmerClick={false}
      header={formatMessage({ id: 'label.feedback_help' })}
    >
      <SupportForm onSent={onClose} />
    </Dialog>
  );
}
