import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Fields } from '#/ui/kit/Fields';
import { Radio } from '#/ui/kit/Radio';
import { Fact, Facts } from '../frame/Facts';
import type { CaseProposal } from '../proposalCommands';
import { HIGH_LEVEL_TASK_TYPES, type Task } from '../records';
import { writeTaskType } from '../taskTexts';
import styles from './CaseSearch.module.css';
import { isRequest, type ProposalChoice } from './postProposal';

interface CaseProposalsProps {
  readonly task: Task;
  readonly proposal: CaseProposal;
  readonly choice: ProposalChoice;
  readonly isBusy: boolean;
  readonly onChange: (choice: ProposalChoice) => void;
}

/** What a case is, what it could become, and how. */
export function CaseProposals({ task, proposal, choice, isBusy, onChange }: CaseProposalsProps) {
  const { formatMessage } = useIntl();
  const { proposed_parent_task_type: ownType, proposed_task_type: type } = proposal;
  const isPurchase = task.type === HIGH_LEVEL_TASK_TYPES.CATALOG_REQUEST;
  const proposedType = task.parent || !choice.isUpdate ? type : (ownType ?? type);
  const ways = [
    { isUpdate: true, text: 'label.update_current_task' },
    { isUpdate: false, text: 'label.create_new_task' },
  ] as const;
  return (
    <div className={styles.proposals}>
      <Facts>
        <Fact label={formatMessage({ id: 'label.current_task' })}>
          {task.ref_num || task.title}
        </Fact>
        <Fact label={formatMessage({ id: 'label.current_task_type' })}>
          {writeTaskType(task.type)}
        </Fact>
        <Fact label={formatMessage({ id: 'label.current_service_department' })}>
          {task.service_department?.display_name}
        </Fact>
        {!(isPurchase && choice.isUpdate) && (
          <>
            <Fact label={formatMessage({ id: 'label.proposed_task_type' })}>
              {writeTaskType(proposedType)}
            </Fact>
            <Fact label={formatMessage({ id: 'label.proposed_service_department' })}>
              {proposal.proposed_service_department?.name}
            </Fact>
          </>
        )}
      </Facts>
      <Checkbox
        label={formatMessage({ id: 'label.copy_conversation' })}
        checked={choice.isCopied}
        disabled={isBusy}
        onChange={() => onChange({ ...choice, isCopied: !choice.isCopied })}
      />
      <Fields label={withLabel(formatMessage({ id: 'label.select_case_option' }))}>
        {(isRequest(task) ? ways.toReversed() : ways).map(({ isUpdate, text }) => (
          <Radio
            key={text}
            name="case-proposal"
            label={formatMessage({ id: text })}
            checked={choice.isUpdate === isUpdate}
            disabled={isBusy}
            onChange={() => onChange({ ...choice, isUpdate })}
          />
        ))}
      </Fields>
    </div>
  );
}
