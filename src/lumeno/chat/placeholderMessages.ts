/*
 * Builds eight made-up text messages of differing length, with ids "1" to "8".
 */
import type { ChatKitMessage } from './records';

const TEXTS = [
  'Lorem ipsum dolor sit amet consectetur adipisicing elit. Sed, dolore!',
  'Lorem ipsum dolor sit amet.',
  'Lorem ipsum dolor sit amet, consectetur adipisicing elit. Reprehenderit facilis hic soluta porro? Sequi cumque quasi expedita omnis?',
  'Lorem ipsum dolor sit amet consectetur adipisicing elit.',
  'Lorem ipsum dolor sit.',
  'Lorem ipsum dolor sit amet.',
  'Lorem, ipsum.',
  'Lorem ipsum dolor sit amet consectetur adipisicing elit.',
];
/**
 * Ids, not indexes. These messages share the author "a" and the rest have none; as all bear the
 * same time, `getAttached` sees 6, 7 and 8 as one run: top, inside, bottom.
 */
const OF_ONE_AUTHOR = new Set(['1', '4', '6', '7', '8']);

/** Nobody reads them: they give a conversation that is on its way its shape. */
export const PLACEHOLDER_MESSAGES: readonly ChatKitMessage[] = TEXTS.map((text, index) => {
  const id = String(index + 1);
  return {
    id,
    type: 'message',
    text,
    timestamp: '',
    sys_date_created: '2020-06-29T21:17:06.670690Z',
    ...(OF_ONE_AUTHOR.has(id) && { user_id: 'a' }),
  };
});
