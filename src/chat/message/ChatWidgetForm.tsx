import { useMemo, useState } from 'react';
import type { Message } from '#/chat/records';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ChatMessage } from './ChatMessage';
import type { ChatInputOption } from './inputKinds';
import { postTellwynWidgetResponse } from './postTellwynWidgetResponse';
import { readChatWidget } from './readChatWidget';

interface ChatWidgetFormProps {
  readonly comment: Message;
  readonly isCaseMgmt?: boolean;
}

/** A survey of the agent: a rating, or whether a request was resolved. */
export function ChatWidgetForm({ comment, isCaseMgmt = false }: ChatWidgetFormProps) {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const { input, question, response } = useMemo(() => readChatWidget(comment), [comment]);
  const [failures, setFailures] = useState(0);

  const handleOptionSelection = ({ action, value }: ChatInputOption) => {
    const eid = comment.metadata?.widget?.eid;
    if (!action || !eid) return;
    dispatch(
      postTellwynWidgetResponse(comment.channel, comment.id, eid, { [action]: value }),
    ).catch(() => setFailures(failures + 1));
  };
  return (
    <ChatMessage
      // After a failure, of which the person was told, the question can be answered again.
      key={failures}
      input={{ ...input, handleOptionSelection: input.options && handleOptionSelection }}
      inputResponse={response && formatMessage({ id: response })}
      isCaseMgmt={isCaseMgmt}
      isFirstMessage
      isLastMessage
      isMe
      messageText={question}
    />
  );
}
