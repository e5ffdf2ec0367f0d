/*
 * Shows the text as one paragraph. React escapes it, so markup within the text appears as it is
 * written.
 */
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { textDefinition } from './presentationDefinitions';
import styles from './presentation.module.css';

export function TextBlock({ text }: BlockProps<typeof textDefinition>) {
  return (
    <BlockFrame>
      <p className={styles.text}>{text}</p>
    </BlockFrame>
  );
}
