/*
 * Shows the facts of an approval request, the buttons to decide on it while it is pending, and the
 * related approvals. Approving and rejecting both dispatch commands, and the outcome comes back as
 * a new task from the store; only the text of a failed rejection is kept locally. Once the status
 * is no longer pending, the buttons go, and that text with them.
 */
import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { UserNameById } from '#/people/names/UserNameById';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import detail from '../frame/detail.module.css';
import { approvalThunks } from '../approvalCommands';
import { Fact, Facts } from '../frame/Facts';
import { guardTask } from '../guardTask';
import { TASK_STATUSES, type Task } from '../records';
import {
  getApprovalTypeText,
  writeApprovalNumber,
  writeMoment,
  writeTaskStatus,
} from '../taskTexts';
import { OtherApprovals } from './OtherApprovals';
import { rejectApprovalWithReason } from './rejectApproval';

/** What is asked for, and the decision on it. */
export function ApprovalRequestInfo({ task }: { readonly task: Task }) {
  const { formatMessage, locale } = useIntl();
  const currentUserId = useAppSelector(getCurrentUserId);
  const { author, status, type } = task;
  // The author is compared with the current user so that one's own request reads "me" instead of a
  // name. OtherApprovals is also rendered when the task has no approval details, and then gets
  // undefined.
  return (
    <div className={detail.page}>
      <Facts>
        <Fact label={formatMessage({ id: 'label.reference_number' })}>
          {writeApprovalNumber(task)}
        </Fact>
        <Fact label={formatMessage({ id: 'label.requestor' })}>
          {author === currentUserId ? (
            formatMessage({ id: 'label.me' })
          ) : (
            <UserNameById userId={author} />
          )}
        </Fact>
        <Fact label={formatMessage({ id: 'label.approval_status' })}>
          {writeTaskStatus(status)}
        </Fact>
        <Fact label={formatMessage({ id: 'label.approval_type' })}>
          {formatMessage({ id: getApprovalTypeText(type) })}
        </Fact>
        <Fact label={formatMessage({ id: 'label.date_submitted' })}>
          {writeMoment(task.sys_date_created, locale)}
        </Fact>
        <Fact label={formatMessage({ id: 'label.last_activity' })}>
          {writeMoment(task.sys_date_updated, locale)}
        </Fact>
      </Facts>
      {status === TASK_STATUSES.PENDING_APPROVAL && <Decision task={task} />}
      <OtherApprovals approvals={task.approval_details?.other_approvals} />
    </div>
  );
}

/**
 * Mounted only for a pending approval, so it doesn't check the status itself.
 */
function Decision({ task }: { readonly task: Task }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // Blocks both buttons while this task is being changed, and also while all approvals are being
  // approved, since this one may be among them.
  const isBusy = useAppSelector(
    ({ cases }) => cases.approveAllLoading || Boolean(cases.cardsState[task.id]?.isDoingAction),
  );
  const [refusal, setRefusal] = useState('');
  // The command resolves to the text to show, and an empty one shows nothing. Each finished
  // attempt replaces the text of the one before, so an old message doesn't outlast a later attempt
  // that returns none.
  const reject = async () => setRefusal(await dispatch(rejectApprovalWithReason(task)));
  // Approving goes through guardTask and leaves the refusal text as it is; only reject sets it.
  // Neither click handler waits for its command, so isBusy from the store is what holds back a
  // second press.
  return (
    <>
      {refusal && <Message kind="error">{refusal}</Message>}
      <div className={detail.actions}>
        <Button
          primary
          disabled={isBusy}
          onClick={() => void dispatch(guardTask(task.id, approvalThunks.approveTask(task.id)))}
        >
          {formatMessage({ id: 'label.approve' })}
        </Button>
        <Button basic disabled={isBusy} onClick={() => void reject()}>
          {formatMessage({ id: 'label.reject' })}
        </Button>
      </div>
    </>
  );
}
