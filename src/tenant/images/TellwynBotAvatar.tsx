import { ChatBotIcon } from './ChatBotIcon';
import styles from './TellwynBotAvatar.module.css';

/** The virtual agent where people have their picture. Fills its box, as their pictures do. */
export function TellwynBotAvatar() {
  return (
    <span className={styles.avatar}>
      <ChatBotIcon size="fill" />
    </span>
  );
}
