import { useIntl } from '#/i18n/useIntl';
import { Header } from '#/ui/kit/Header';
import { Fact, Facts } from '../frame/Facts';
import { TASK_TYPES, type ApprovalDetails } from '../records';
import { writeTaskStatus } from '../taskTexts';
import styles from './approvals.module.css';

interface OtherApprovalsProps {
  readonly approvals: ApprovalDetails['other_approvals'];
}

/** What else the same request needs before it goes on. */
export function OtherApprovals({ approvals = [] }: OtherApprovalsProps) {
  const { formatMessage } = useIntl();
  if (approvals.length === 0) return null;
  return (
    <section className={styles.others}>
      <Header as="h3">{formatMessage({ id: 'label.additional_approvals_required' })}</Header>
      {approvals.map(({ approval_status: status, ref_num: number, service_team: team, type }) => (
        <div key={`${number} ${team} ${type}`}>
          {team && <p className={styles.decider}>{team}</p>}
          {type === TASK_TYPES.APPROVAL_MANAGER && (
            <p className={styles.decider}>{formatMessage({ id: 'label.manager_approvals' })}</p>
          )}
          <Facts>
            <Fact label={formatMessage({ id: 'label.ticket_number' })}>{number}</Fact>
            <Fact label={formatMessage({ id: 'label.status' })}>{writeTaskStatus(status)}</Fact>
          </Facts>
        </div>
      ))}
    </section>
  );
}
