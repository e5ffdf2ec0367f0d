/*
 * Puts an empty div into a block frame, so that its style alone decides about the room it takes.
 */
import { BlockFrame } from '../BlockFrame';
import styles from './presentation.module.css';

export function SpacerBlock() {
  return (
    <BlockFrame>
      <div className={styles.spacer} />
    </BlockFrame>
  );
}
