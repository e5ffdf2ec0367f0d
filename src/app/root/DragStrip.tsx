import { platformDetect } from '#/backend/shells/platformDetect';
import styles from './DragStrip.module.css';

/** People move the desktop shell's frameless window by its upper edge. */
export function DragStrip() {
  return platformDetect.isDesktopShell() && <div className={styles.strip} />;
}
