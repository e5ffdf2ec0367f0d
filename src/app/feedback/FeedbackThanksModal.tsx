import { appUIActions } from '#/core/appUI/appUIActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { AgentPicture } from '#/ui/pictures/AgentPicture';
import styles from './FeedbackThanksModal.module.css';

/** The virtual agent thanks somebody who has answered a survey. */
export function FeedbackThanksModal() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(({ appUI }) => appUI.isFeedbackModalOpen);
  const companyName = useAppSelector((state) => getTenantRecord(state)?.name ?? '');
  const close = () => void dispatch(appUIActions.closeFeedbackModal());
  return (
    <Dialog
      open={isOpen}
      onClose={close}
      header={formatMessage({ id: 'message.Thank_you_for_your_feedback' })}
      actions={
        <Button primary size="large" onClick={close}>
          Ok
        </Button>
      }
    >
      <div className={styles.speech}>
        <AgentPicture mood="happy" className={styles.agent} />
        <p>{formatMessage({ id: 'message.feedback_you_are_awesome' })}</p>
        <p>{formatMessage({ id: 'message.tellwyn_thanks_bubble' }, { companyName })}</p>
      </div>
    </Dialog>
  );
}
