import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import styles from './OlderNotice.module.css';

interface OlderNoticeProps {
  readonly status: 'idle' | 'loading' | 'failed';
  readonly onTryAgain: () => void;
}

/** Stands over the oldest message that is there, while older ones are on their way. */
export function OlderNotice({ status, onTryAgain }: OlderNoticeProps) {
  const { formatMessage } = useIntl();
  if (status === 'idle') return null;
  return (
    <div className={styles.place}>
      {status === 'loading' ? (
        <Loader inline size="small" aria-label={formatMessage({ id: 'ui.page.loading' })} />
      ) : (
        <Button basic size="small" onClick={onTryAgain}>
          {formatMessage({ id: 'ui.chat.load_older' })}
        </Button>
      )}
    </div>
  );
}
