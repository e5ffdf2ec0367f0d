import { useEffect, useState } from 'react';
import { getTellwynID } from '#/agent/tellwynSelectors';
import { caseFeedThunks } from '#/cases/caseFeedCommands';
import type { Task } from '#/cases/records';
import { chatMessageThunks } from '#/chat/chatMessageCommands';
import { getVisibleMessages } from '#/chat/chatMessageSelectors';
import { ConversationFeed } from '#/chat/message/ConversationFeed';
import { CHAT_MESSAGE_TYPES, type Message } from '#/chat/records';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { QvrModal } from '#/ui/modals/QvrModal';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { TellwynSays } from '../TellwynSays';
import styles from './lines.module.css';
import type { LineValue } from './lineValue';

interface MessagePickerProps {
  readonly isOpen: boolean;
  readonly caseId: number;
  readonly onClose: () => void;
  readonly onPick: (values: readonly LineValue[]) => void;
}

/** Takes lines of an answer out of what agents have said about a case. */
export function MessagePicker({ isOpen, caseId, onClose, onPick }: MessagePickerProps) {
  const { formatMessage } = useIntl();
  const { messages, status, retry } = useAgentMessages(caseId);
  // In the order of the clicks. A message may come or go while somebody chooses.
  const [picked, setPicked] = useState<readonly string[]>([]);
  const chosen = picked.flatMap((id) => messages.find((message) => message.id === id) ?? []);
  const close = () => {
    setPicked([]);
    onClose();
  };
  const toggle = (place: number) => {
    const id = messages[place]?.id;
    if (!id) return;
    setPicked((known) => (known.includes(id) ? known.filter((one) => one !== id) : [...known, id]));
  };
  return (
    <QvrModal
      open={isOpen}
      onClose={close}
      header={formatMessage({ id: 'console.teach.select_message' })}
      preScrollContent={
        <TellwynSays text={formatMessage({ id: 'console.teach.messages_below' })} />
      }
      content={
        <div className={styles.messages}>
          {messages.length > 0 ? (
            <ConversationFeed
              isScoped
              isExpandable={false}
              messages={messages}
              messagesChecked={chosen.map((message) => messages.indexOf(message))}
              onCheckboxClick={toggle}
            />
          ) : status === 'loading' ? (
            <Loader size="large" />
          ) : status === 'failed' ? (
            <NoticeMessage
              negative
              header={formatMessage({ id: 'ui.load.failed' })}
              content={<TryAgainButton onTry={retry} />}
            />
          ) : (
            <NoticeMessage
              size="tiny"
              content={formatMessage({ id: 'message.no_msg_to_select' })}
            />
          )}
        </div>
      }
      actions={
        <Button
          primary
          disabled={chosen.length === 0}
          onClick={() => {
            onPick(chosen.map(readValue));
            close();
          }}
        >
          {formatMessage({ id: 'label.select' })}
        </Button>
      }
    />
  );
}

function readValue({ metadata, text, type }: Message): LineValue {
  if (type !== CHAT_MESSAGE_TYPES.ATTACHMENT) return text;
  return { attachment_eid: metadata?.attachment_eid, src: metadata?.url };
}

/** All but what the virtual agent and the person who asked have said. */
function useAgentMessages(caseId: number) {
  const dispatch = useAppDispatch();
  const [task, setTask] = useState<Task>();
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const agentId = useAppSelector(getTellwynID);
  const all = useAppSelector((state) => getVisibleMessages(state, task?.channel));
  const messages = all.filter(
    ({ type, user_id: author }) =>
      author !== null &&
      author !== agentId &&
      author !== task?.author &&
      (type === CHAT_MESSAGE_TYPES.MESSAGE || type === CHAT_MESSAGE_TYPES.ATTACHMENT),
  );
  useEffect(() => {
    if (status !== 'loading') return;
    const load = async () => {
      const found = await dispatch(caseFeedThunks.loadCaseTask(caseId, 'quietly'));
      setTask(found);
      if (found.channel) await dispatch(chatMessageThunks.loadMessages(found.channel, 'scoped'));
    };
    load().then(
      () => setStatus('loaded'),
      () => setStatus('failed'),
    );
  }, [dispatch, caseId, status]);
  return { messages, status, retry: () => setStatus('loading') };
}
