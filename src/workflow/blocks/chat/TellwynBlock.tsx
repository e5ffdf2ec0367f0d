import type { CSSProperties } from 'react';
import { ChatMessageText } from '#/chat/markdown/ChatMessageText';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { ChatBotIcon } from '#/tenant/images/ChatBotIcon';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { tellwynDefinition } from './chatDefinitions';
import styles from './TellwynBlock.module.css';

/** The virtual agent speaks. Its icon follows on the first bubble, and the others on the icon. */
export function TellwynBlock({ messages }: BlockProps<typeof tellwynDefinition>) {
  const colour = useAppSelector(
    (state) => getTenantRecord(state)?.branding_obj?.help_message_color,
  );
  const style = colour ? ({ '--bubble': colour } as CSSProperties) : undefined;
  const entries = messages.toSpliced(1, 0, { text: '' });
  return (
    <BlockFrame>
      <div className={styles.speech} style={style}>
        {entries.map(({ text }, place) => {
          const key = `${text}-${place}`;
          if (text === undefined) return null;
          if (text === '') {
            return (
              <div key={key} className={styles.icon}>
                <ChatBotIcon size="fill" />
              </div>
            );
          }
          return (
            <div key={key} className={styles.bubble}>
              <ChatMessageText text={text} isTellwyn />
            </div>
          );
        })}
      </div>
    </BlockFrame>
  );
}
