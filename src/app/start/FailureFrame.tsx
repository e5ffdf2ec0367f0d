import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Icon } from '#/ui/kit/Icon';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import styles from './FailureFrame.module.css';

interface FailureFrameProps {
  /** What is missing: the whole start, or one page. */
  readonly of: 'start' | 'page';
  readonly onTryAgain: () => void;
}

/** Stands where something could not be loaded, says so in plain words and offers to try again. */
export function FailureFrame({ of, onTryAgain }: FailureFrameProps) {
  const { formatMessage } = useIntl();
  const hint = navigator.onLine ? (`ui.${of}.failed_hint` as const) : 'ui.failure.offline';
  return (
    <div role="alert" className={styles.frame}>
      <Icon name="exclamation circle" size="huge" className={styles.icon} />
      <h2>{formatMessage({ id: `ui.${of}.failed` })}</h2>
      <p>{formatMessage({ id: hint })}</p>
      {of === 'page' ? (
        <TryAgainButton basic={false} primary onTry={onTryAgain} />
      ) : (
        // The start goes on by itself.
        <Button primary onClick={onTryAgain}>
          {formatMessage({ id: 'ui.failure.try_again' })}
        </Button>
      )}
    </div>
  );
}
