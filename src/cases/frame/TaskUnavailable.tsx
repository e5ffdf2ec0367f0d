import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { LoadFailure } from '#/ui/text/LoadFailure';
import styles from './TaskFrame.module.css';

interface TaskUnavailableProps {
  readonly hasFailed: boolean;
  readonly tryAgain: () => void;
}

/** Stands in the place of a task, or of a part of it, that isn't there: it is on its way, or could not be had. */
export function TaskUnavailable({ hasFailed, tryAgain }: TaskUnavailableProps) {
  const { formatMessage } = useIntl();
  if (!hasFailed) {
    return (
      <div className={styles.waiting}>
        <Loader size="large" />
      </div>
    );
  }
  return (
    <div className={styles.waiting}>
      <LoadFailure header={formatMessage({ id: 'ui.load.failed' })} onTry={tryAgain} />
    </div>
  );
}
