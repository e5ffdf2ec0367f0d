import type { CSSProperties, ReactNode } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { ChatBotIcon } from '#/tenant/images/ChatBotIcon';
import { classNames } from '#/ui/kit/classNames';
import type { AgentMood } from '#/ui/pictures/drawings/AgentFigure';
import styles from './AgentSpeech.module.css';
import { SpokenText } from './SpokenText';

interface AgentSpeechProps {
  /**
   * Texts as the agent writes them in a conversation, or elements. Its icon follows on the first. An empty text shows it
   * once more, and nothing at all leaves a place out.
   */
  readonly bubbles: readonly ReactNode[];
  /** How the agent looks in companies that have no icon of their own. */
  readonly mood?: AgentMood;
  /** Stands in the middle of an otherwise empty column. */
  readonly isAlone?: boolean;
}

/** The virtual agent says something, in the colour that the company has chosen for it: `<AgentSpeech bubbles={['Hello!']} />`. */
export function AgentSpeech({ bubbles, mood, isAlone }: AgentSpeechProps) {
  const colour = useAppSelector(
    (state) => getTenantRecord(state)?.branding_obj?.help_message_color,
  );
  const style = colour ? ({ '--bubble': colour } as CSSProperties) : undefined;
  return (
    <div className={classNames(styles.speech, isAlone && styles.alone)} style={style}>
      {bubbles.toSpliced(1, 0, '').map((bubble, place) => {
        if (bubble === undefined || bubble === null) return null;
        return bubble === '' ? (
          <div key={place} className={styles.icon}>
            <ChatBotIcon size="fill" mood={mood} />
          </div>
        ) : (
          <div key={place} className={styles.bubble} data-tail={findTail(place)}>
            {typeof bubble === 'string' ? <SpokenText text={bubble} /> : bubble}
          </div>
        );
      })}
    </div>
  );
}

/** All of them come from the icon, those below it by turns from either side. */
function findTail(place: number): 'below' | 'left' | 'right' {
  if (place === 0) return 'below';
  return place % 2 === 0 ? 'left' : 'right';
}
