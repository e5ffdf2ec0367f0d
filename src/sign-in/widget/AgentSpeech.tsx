/*
 * Sets the chat bot's icon beside whatever content the caller passes as children, and keeps no
 * state of its own.
 */
import type { ReactNode } from 'react';
import { ChatBotIcon } from '#/tenant/images/ChatBotIcon';
import styles from './AgentSpeech.module.css';

/** The agent, and what it says. */
export function AgentSpeech({ children }: { readonly children: ReactNode }) {
  return (
    <div className={styles.agent}>
      <div className={styles.icon}>
        <ChatBotIcon size="fill" />
      </div>
      <div className={styles.speech}>{children}</div>
    </div>
  );
}
