/*
 * Picks the set of buttons that fits the state of the announcement and holds back anybody who
 * would leave with unsaved changes. The steps are created once here and passed to whichever set is
 * drawn, so the leave guard sees the same isDone that those buttons bring about.
 */
import { isFormPristine } from '#/core/forms/formSelectors';
import { useLeaveGuard } from '#/core/routes/useLeaveGuard';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { genAnnouncementFormName } from '../../announcementForm';
import { ANNOUNCEMENT_STATUSES } from '../../records';
import styles from '../manage.module.css';
import { CorrectionButtons } from './CorrectionButtons';
import { DraftButtons } from './DraftButtons';
import { LiveButtons } from './LiveButtons';
import { PastButtons } from './PastButtons';
import type { StepsProps } from './stepsProps';
import { useAnnouncementSteps } from './useAnnouncementSteps';

const { STATUS_PUBLISHED, STATUS_UPDATED } = ANNOUNCEMENT_STATUSES;

interface AnnouncementFooterProps extends Omit<StepsProps, 'steps'> {
  readonly isDraft: boolean;
  /** The text of what people see already is open for changes. */
  readonly isCorrecting: boolean;
  /**
   * Asks the parent to open the text for correction; isCorrecting then comes back as true.
   */
  readonly onCorrect: () => void;
  readonly onCorrected: () => void;
}

/** What can be done with the announcement above, always in sight. */
export function AnnouncementFooter({
  isDraft,
  isCorrecting,
  onCorrect,
  onCorrected,
  ...shared
}: AnnouncementFooterProps) {
  const { formatMessage } = useIntl();
  const { id, announcement } = shared;
  const form = genAnnouncementFormName(id);
  const isDirty = useAppSelector((state) => !isFormPristine(state, form));
  const steps = useAnnouncementSteps(id, announcement);
  // Once the steps are done, leaving needs no question, even if the form still differs from what
  // it began with.
  const guard = useLeaveGuard(isDirty && !steps.isDone);
  return (
    <div className={styles.footer}>
      {drawButtons()}
      <ConfirmDialog
        negative
        open={guard.isAsking}
        header={formatMessage({ id: 'message.unsaved_changes_title' })}
        content={formatMessage({ id: 'message.unsaved_changes_dialog' })}
        confirmButton={formatMessage({ id: 'ui.profile.leave' })}
        onCancel={guard.stay}
        onConfirm={guard.leave}
      />
    </div>
  );

  // The order decides: a correction comes before everything else, because the announcement being
  // corrected may still have a live status and would otherwise get LiveButtons. What is neither a
  // draft nor published or updated counts as past.
  function drawButtons() {
    const props = { ...shared, steps };
    if (isCorrecting) return <CorrectionButtons {...props} onEnd={onCorrected} />;
    if (isDraft) return <DraftButtons {...props} />;
    const isLive = [STATUS_PUBLISHED, STATUS_UPDATED].some(
      (status) => status === announcement.status,
    );
    return isLive ? <LiveButtons {...props} onCorrect={onCorrect} /> : <PastButtons {...props} />;
  }
}
