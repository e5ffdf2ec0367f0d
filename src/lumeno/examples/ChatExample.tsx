import { useState } from 'react';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { Button } from '#/ui/kit/Button';
import { Chat } from '../chat/Chat';
import type { ChatKitMessage } from '../chat/records';
import styles from './ChatExample.module.css';

const ME = 7;
const AGENT = 0;
const USERS = {
  [ME]: { firstName: 'Ada', lastName: 'Byrne' },
  [AGENT]: { firstName: 'Tellwyn', imageUrl: IMAGE_ASSETS.TELLWYN_AVATAR },
  8: {
    firstName: 'Joon',
    lastName: 'Park',
    status: { state: 'success', icon: 'success', accessibility: 'Available' },
  },
} as const;

const choose = (label: string) => ({ content: label, key: label, onClick: () => undefined });

/** One of each kind. */
const MESSAGES = [
  { type: 'system', user_id: null, text: 'Ada has asked for help' },
  { type: 'message', user_id: AGENT, text: 'Good morning, Ada! What can I do for you?' },
  {
    type: 'message',
    user_id: ME,
    text: (
      <>
        My laptop is slow. I have read <a href="#/chat">what to do</a>, and it did not help.
      </>
    ),
  },
  { type: 'message', user_id: ME, text: 'It also gets hot.' },
  {
    type: 'options',
    user_id: AGENT,
    text: 'Since when?',
    options: ['Today', 'This week', 'For longer'].map(choose),
  },
  {
    type: 'options',
    user_id: AGENT,
    text: 'Which one is it?',
    options: ['The grey one', 'The black one', 'The old one', 'Another one'].map(choose),
  },
  {
    type: 'message',
    user_id: 8,
    isTranslated: true,
    text: (
      <>
        I will have a look. Until then, <a href="#/chat">borrow one</a>.
      </>
    ),
  },
  {
    type: 'attachment',
    user_id: 8,
    metadata: { url: '/files/Borrowing a laptop.pdf', type: 'pdf', size: 48_200 },
  },
  {
    type: 'attachment',
    user_id: ME,
    metadata: { url: IMAGE_ASSETS.PRODUCT_IMAGE, type: 'png', width: 384, height: 384 },
  },
  { type: 'widget', user_id: null, metadata: { widget: { widget: 'Ticket Resolved Survey' } } },
  { type: 'typing', user_id: 8 },
] as const satisfies readonly Omit<ChatKitMessage, 'id'>[];

/** A conversation in each theme of the chat kit: `lumeno.html#/chat`. */
export function ChatExample() {
  const [isLoaded, setLoaded] = useState(true);
  const messages = MESSAGES.map((message, index): ChatKitMessage => ({
    ...message,
    id: String(index),
    sys_date_created: `2027-01-04T09:${10 + index}:00Z`,
    timestamp: message.type === 'typing' ? '' : `9:${10 + index} AM`,
  }));
  return (
    <main className={styles.page}>
      <h1>Chat kit</h1>
      <Chat.Provider
        isThemeSelectable
        inputComponent={
          <Button aria-pressed={!isLoaded} onClick={() => setLoaded(!isLoaded)}>
            Loading
          </Button>
        }
      >
        <Chat messages={isLoaded ? messages : undefined} sessionUserID={ME} users={USERS} />
      </Chat.Provider>
    </main>
  );
}
