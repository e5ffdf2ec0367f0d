import { Button } from '#/ui/kit/Button';
import styles from './WorkflowForm.module.css';

interface TaskFooterProps {
  readonly next?: string;
  readonly skip?: string;
  readonly isWaiting: boolean;
  /** An answer is missing or wrong, or a block can't do its work. */
  readonly isBlocked: boolean;
  /** Skip has only marked the task; Next says so. */
  readonly isSkipped: boolean;
  readonly onSkip: () => Promise<unknown>;
}

export function TaskFooter({
  next,
  skip,
  isWaiting,
  isBlocked,
  isSkipped,
  onSkip,
}: TaskFooterProps) {
  if (!next && !skip) return null;
  return (
    <footer className={styles.footer}>
      {next && (
        <Button
          primary
          fluid
          size="large"
          type="submit"
          loading={isWaiting}
          disabled={isBlocked}
          className="menu-next"
        >
          {next}
        </Button>
      )}
      {skip && (
        <Button
          transparent
          fluid
          disabled={isWaiting}
          active={isSkipped}
          aria-pressed={isSkipped || undefined}
          className="menu-skip"
          onClick={() => void onSkip()}
        >
          {skip}
        </Button>
      )}
    </footer>
  );
}
