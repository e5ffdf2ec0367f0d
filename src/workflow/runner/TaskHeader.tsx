import { isPlain } from '#/core/forms/areValuesEqual';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Progress } from '#/ui/kit/Progress';
import type { WorkflowNav } from '../records';
import { askToLeave } from './askToLeave';
import styles from './WorkflowForm.module.css';

interface TaskHeaderProps {
  readonly nav: WorkflowNav;
  readonly progress: { readonly max_steps: number; readonly steps_completed: number };
  readonly isWaiting: boolean;
  /** Nothing else leads on: there is a way out even where the author has hidden the bar. */
  readonly isDeadEnd: boolean;
  readonly onBack: () => Promise<unknown>;
  readonly onLeave?: () => void;
}

/** Above this, a bar would hardly move. */
const MOST_STEPS = 99;

/** The way back, where one is, and the way out. */
export function TaskHeader({
  nav,
  progress,
  isWaiting,
  isDeadEnd,
  onBack,
  onLeave,
}: TaskHeaderProps) {
  const { formatMessage } = useIntl();
  const toolbar = nav.toolbar?.hide === true ? undefined : nav.toolbar;
  if (!toolbar && !(isDeadEnd && onLeave)) return null;
  const { prev, next, title } = toolbar ?? {};
  const { max_steps: count, steps_completed: done } = progress;
  const canLeave = onLeave && (!toolbar || done !== count || count === 1);
  const hasProgress = toolbar && hasBar(nav.progress) && count > 0 && count < MOST_STEPS;
  const handleLeave = async () => {
    if (await askToLeave()) onLeave?.();
  };
  return (
    <header className={styles.header}>
      <div className={styles.bar}>
        <span className={styles.start}>
          {prev && (
            <Button
              transparent
              icon="chevron left"
              disabled={isWaiting}
              className="menu-back"
              onClick={() => void onBack()}
            >
              {prev}
            </Button>
          )}
        </span>
        {title && <h2 className={styles.title}>{title}</h2>}
        <span className={styles.end}>
          {next && <span className={styles.soft}>{next}</span>}
          {canLeave && (
            <Button transparent className="menu-leave" onClick={() => void handleLeave()}>
              {formatMessage({ id: 'label.exit' })}
            </Button>
          )}
        </span>
      </div>
      {hasProgress && (
        <Progress
          aria-label={formatMessage(
            { id: 'ui.steps.position' },
            { step: Math.min(done + 1, count), count },
          )}
          value={done + 1}
          total={count}
          className={`menu-progress ${styles.progress}`}
        />
      )}
    </header>
  );
}

/** Older workflows describe a bar of their own, which isn't drawn any more. */
function hasBar(progress: unknown): boolean {
  const isOutdated =
    isPlain(progress) && [progress.step, progress.depth].some((part) => typeof part === 'string');
  return Boolean(progress) && !isOutdated;
}
