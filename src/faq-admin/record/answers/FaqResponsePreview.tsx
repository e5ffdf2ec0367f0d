import { useMemo } from 'react';
import { ConversationFeed } from '#/chat/message/ConversationFeed';
import type { Message } from '#/chat/records';
import type { FaqAnswer } from '../../records';
import { sortLines } from '../../sortLines';

interface FaqResponsePreviewProps {
  readonly faqEid: string;
  readonly answer: FaqAnswer;
}

const AGENT = { id: 0, isTellwyn: true };

/** An answer as people get it from the agent. */
export function FaqResponsePreview({ faqEid, answer }: FaqResponsePreviewProps) {
  const messages = useMemo(
    () =>
      sortLines(answer)
        .filter(({ active }) => active !== false)
        .map(({ eid, phrase, url }, place): Message => ({
          id: eid ?? `${place}`,
          channel: '',
          user_id: AGENT.id,
          type: url ? 'attachment' : 'message',
          text: phrase ?? '',
          sys_date_created: '',
          metadata: url
            ? { attachment_eid: eid ?? '', url, faqLine: { faqEid, answerEid: answer.eid ?? '' } }
            : undefined,
        })),
    [faqEid, answer],
  );
  return <ConversationFeed messages={messages} users={[AGENT]} isExpandable={false} />;
}
