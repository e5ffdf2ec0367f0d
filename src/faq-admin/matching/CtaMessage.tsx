import { Button } from '#/ui/kit/Button';
import styles from './matching.module.css';

interface CtaMessageProps {
  readonly header: string;
  readonly text?: string;
  /** What can be done about it. */
  readonly action?: string;
  readonly onAction?: () => void;
}

/** Says in an empty column what is missing, and offers to add it. */
export function CtaMessage({ header, text, action, onAction }: CtaMessageProps) {
  return (
    <div className={styles.missing}>
      <strong>{header}</strong>
      {text && <p>{text}</p>}
      {action && (
        <Button basic size="small" onClick={onAction}>
          {action}
        </Button>
      )}
    </div>
  );
}
