/*
 * Asks for confirmation before publishing or resolving, with a text that askAboutRecipients builds
 * from the groups now in the form, saved or not.
 */
import { useIntl } from '#/i18n/useIntl';
import { ConfirmModal } from '#/ui/modals/ConfirmModal';
import styles from '../manage.module.css';
import { askAboutRecipients } from './askAboutRecipients';
import type { StepsProps } from './stepsProps';
import { useFormState } from './useFormState';

interface AnnouncementConfirmModalProps extends Omit<StepsProps, 'steps'> {
  readonly step: 'publish' | 'resolve';
  readonly open: boolean;
  readonly onClose: () => void;
  readonly onConfirm: () => void;
}

/** Says how many people will hear of it, before they do. */
export function AnnouncementConfirmModal({
  step,
  open,
  onClose,
  onConfirm,
  ...announced
}: AnnouncementConfirmModalProps) {
  const { formatMessage } = useIntl();
  const { values } = useFormState(announced);
  // There may be no question, for example when the groups reach nobody. The modal then opens with
  // its header and buttons but without a text.
  const question = askAboutRecipients(step, values.groups, announced.announcement);
  return (
    <ConfirmModal
      open={open}
      header={formatMessage({ id: step === 'publish' ? 'label.publish' : 'label.resolve' })}
      content={
        question && (
          <span className={styles.lines}>
            {formatMessage({ id: question.id }, question.values)}
          </span>
        )
      }
      onCancel={onClose}
      onConfirm={() => {
        // Closes first, so the modal doesn't stay open while the confirmed step runs.
        onClose();
        onConfirm();
      }}
    />
  );
}
