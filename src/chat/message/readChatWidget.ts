import type { Message } from '#/chat/records';
import type { MessageId } from '#/i18n/messageIds';
import type { ChatInput, ChatInputOption } from './inputKinds';

interface WidgetKind {
  readonly type: NonNullable<ChatInput['type']>;
  /** Said after the choice, by its place; the only one is for all. */
  readonly responses: readonly (MessageId | undefined)[];
}

const KINDS: Readonly<Record<string, WidgetKind>> = {
  'Support Feedback': { type: 'FEEDBACK', responses: ['ui.chat.thanks'] },
  'Ticket Resolved Survey': {
    type: 'RADIO',
    responses: [undefined, 'ui.chat.not_resolved', 'ui.chat.reopened'],
  },
};

interface ChatWidget {
  readonly input: Omit<ChatInput, 'handleOptionSelection'>;
  readonly question?: string;
  readonly response?: MessageId;
}

/** Finds question, answers and what was chosen in a survey of the agent. */
export function readChatWidget({ id, metadata }: Message): ChatWidget {
  const { widget, body } = metadata?.widget ?? {};
  const kind = widget !== undefined && Object.hasOwn(KINDS, widget) ? KINDS[widget] : undefined;
  if (!kind) {
    console.warn(`Message ${id} widget has no widget name recognizible in metadata.widget.widget`);
  }
  const rows = body?.[0]?.children?.[0]?.children;
  const nodes = rows?.[2]?.children;
  if (!nodes) console.warn(`Message ${id} has no options in metadata.widget.body `);

  const chosen = nodes?.findIndex(({ selected }) => selected) ?? -1;
  const responses = kind?.responses ?? [];
  return {
    input: {
      type: kind?.type,
      options: nodes?.map(({ action, eid, label, value }): ChatInputOption => ({
        action,
        id: eid,
        label,
        value,
      })),
      value: nodes?.[chosen]?.value,
      readOnly: Boolean(metadata?.read_only),
    },
    question: rows?.[0]?.children?.[1]?.text,
    response: chosen < 0 ? undefined : responses[responses.length === 1 ? 0 : chosen],
  };
}
