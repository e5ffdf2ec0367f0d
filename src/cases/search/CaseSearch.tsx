import { useState } from 'react';
import { ChatRoom } from '#/chat/room/ChatRoom';
import type { Message } from '#/chat/records';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { QvrModal } from '#/ui/modals/QvrModal';
import { useCaseSwitches } from '../detail/useCaseSwitches';
import { readProposal } from '../proposalCommands';
import type { Task } from '../records';
import { AnswerSearch } from './AnswerSearch';
import { CaseProposals } from './CaseProposals';
import styles from './CaseSearch.module.css';
import { beginsWithSubtask, postProposal, type ProposalChoice } from './postProposal';

interface CaseSearchProps {
  readonly task: Task;
  /** The dialog is open. With an answer it begins there. */
  readonly search: { readonly intentEid: string | null } | undefined;
  readonly onClose: () => void;
  /** Something was made of an answer. */
  readonly onComplete: () => Promise<void>;
}

/**
 * How the virtual agent would answer a case: an agent searches an answer, tries it out, and makes of the case what it
 * proposes. Give each opening a key.
 */
export function CaseSearch({ task, search, onClose, onComplete }: CaseSearchProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const history = useHistory();
  const { hasSearchResponses } = useCaseSwitches();
  const [words, setWords] = useState(task.title ?? '');
  const [intent, setIntent] = useState(search?.intentEid ?? undefined);
  const [message, setMessage] = useState<Message>();
  const [choice, setChoice] = useState<ProposalChoice>({
    isUpdate: !beginsWithSubtask(task),
    isCopied: true,
  });
  const [isBusy, setBusy] = useState(false);
  const isOpen = search !== undefined;

  if (message) {
    const { proposed_parent_task_type: ownType, proposed_task_type: type } = readProposal(message);
    const hasProposal = Boolean(ownType ?? type);
    const post = async () => {
      if (!hasProposal) return onClose();
      setBusy(true);
      await dispatch(postProposal({ task, message, choice, words, history, onComplete }));
      setBusy(false);
      onClose();
    };
    return (
      <QvrModal
        open={isOpen}
        header={formatMessage({ id: 'label.post_response_option' })}
        onClose={onClose}
        content={
          hasProposal ? (
            <CaseProposals
              task={task}
              proposal={readProposal(message)}
              choice={choice}
              isBusy={isBusy}
              onChange={setChoice}
            />
          ) : (
            formatMessage({ id: 'ui.cases.no_proposals' })
          )
        }
        actions={
          <Button primary loading={isBusy} onClick={() => void post()}>
            {formatMessage({ id: 'label.ok' })}
          </Button>
        }
      />
    );
  }
  if (intent) {
    return (
      <QvrModal
        open={isOpen}
        className={styles.window}
        closeOnDimmerClick={false}
        aria-label={formatMessage({ id: 'label.tellwyn_test_interaction' })}
        onClose={onClose}
        contentOnly={
          <ChatRoom
            key={intent}
            inModal
            noAvatarLinks
            supportChannelStart
            supportChannelIntent={{
              intent,
              task_eid: hasSearchResponses ? task.eid : undefined,
            }}
            customChatTitle={formatMessage({ id: 'label.tellwyn_test_interaction' })}
            customBackButton={
              !search?.intentEid && (
                <Button transparent icon="chevron left" onClick={() => setIntent(undefined)}>
                  {formatMessage({ id: 'label.back' })}
                </Button>
              )
            }
            onUserSelection={setMessage}
          />
        }
      />
    );
  }
  return (
    <QvrModal
      open={isOpen}
      header={formatMessage({ id: 'label.tellwyn_search' })}
      onClose={onClose}
      content={<AnswerSearch words={words} onWords={setWords} onChoose={setIntent} />}
    />
  );
}
