import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { searchThunks } from '../searchCommands';
import styles from './results.module.css';

/** Stands in the place of the results after a search that went wrong. */
export function SearchFailure() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  return (
    <div className={styles.note}>
      <p>{formatMessage({ id: 'ui.search.failed' })}</p>
      <TryAgainButton
        size="small"
        onTry={() => void dispatch(searchThunks.search()).catch(passOver)}
      />
    </div>
  );
}
