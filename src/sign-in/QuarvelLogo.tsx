import { AgentPicture } from '#/ui/pictures/AgentPicture';
import styles from './QuarvelLogo.module.css';

/** The maker's mark. */
export function QuarvelLogo() {
  return (
    <span className={styles.logo}>
      <AgentPicture isSmall />
      Quarvel
    </span>
  );
}
