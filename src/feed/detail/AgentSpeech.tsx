import type { CSSProperties } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import type { AgentMood } from '#/ui/pictures/drawings/AgentFigure';
import { AgentPicture } from '#/ui/pictures/AgentPicture';
import styles from './AgentSpeech.module.css';

interface AgentSpeechProps {
  readonly messages: readonly string[];
  readonly mood: AgentMood;
}

/** The virtual agent, saying something in the colour that the company has chosen for it. */
export function AgentSpeech({ messages, mood }: AgentSpeechProps) {
  const colour = useAppSelector(
    (state) => getTenantRecord(state)?.branding_obj?.help_message_color,
  );
  const style = colour ? ({ '--bubble': colour } as CSSProperties) : undefined;
  return (
    <div className={styles.speech} style={style}>
      <AgentPicture mood={mood} wings={mood === 'happy' ? 'both' : undefined} />
      <div className={styles.bubbles}>
        {messages.map((text) => (
          <p key={text}>{text}</p>
        ))}
      </div>
    </div>
  );
}
