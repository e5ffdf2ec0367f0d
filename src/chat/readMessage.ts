import { fitShape, type Shape } from '#/core/utilities/fitShape';
import type { Message } from './records';

const OPTION: Shape = {
  label: 'text',
  sub_label: 'text',
  description: 'text',
  original: 'text',
};

const METADATA: Shape = {
  api_meta: { url: 'text', url_type: 'text', user_input: 'text', url_parameters: {} },
  bot_metadata: {},
  default_options: [OPTION],
  type: 'text',
  url: 'text',
  user_input: {
    api_action_button: { label: 'text', url: 'text', proposed_service_department: { id: 'id' } },
    confirm: [OPTION],
    dismiss: { label: 'text' },
    none_label: 'text',
    select: [OPTION],
    select_special: [OPTION],
    trigger_label: 'text',
  },
  // As deep as surveys go.
  widget: { widget: 'text', eid: 'text', body: [nestNodes(4)] },
};

const known = new WeakMap<Message, Message>();

/**
 * A message as the rest of the page may rely on it. People can write what they like into what comes with theirs, and
 * what stands below a conversation goes by its last message.
 */
export function readMessage(message: Message): Message {
  const { metadata } = message;
  if (!metadata) return message;
  let read = known.get(message);
  if (!read) {
    const sound = fitShape(metadata, METADATA);
    read = sound === metadata ? message : { ...message, metadata: sound };
    known.set(message, read);
  }
  return read;
}

function nestNodes(levels: number): Shape {
  const node = {
    label: 'text',
    text: 'text',
    action: 'text',
    eid: 'text',
    widget: 'text',
  } as const;
  return levels > 1 ? { ...node, children: [nestNodes(levels - 1)] } : node;
}
