import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './DragList.module.css';

/** Where a finger drags an item of a `DragList`, and where the arrow keys move it. `name` says which. */
export function DragGrip({ name }: { readonly name: string }) {
  const { formatMessage } = useIntl();
  return (
    <Button
      transparent
      size="small"
      icon="grip vertical"
      className={styles.grip}
      data-grip
      aria-keyshortcuts="ArrowUp ArrowDown"
      aria-label={formatMessage({ id: 'console.workflow.move' }, { name })}
    />
  );
}
