import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { AgentPicture } from '#/ui/pictures/AgentPicture';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { directoryThunks } from '../directory/directoryCommands';
import styles from './profile.module.css';

/** Stands in the place of a profile that could not be loaded. */
export function ProfileFailure({ userID }: { readonly userID: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  return (
    <div className={styles.failure} role="alert">
      <AgentPicture mood="sorry" className={styles.sorry} />
      <p>{formatMessage({ id: 'ui.people.profile_failed' })}</p>
      <TryAgainButton onTry={() => dispatch(directoryThunks.selectDirectoryUser(userID))} />
    </div>
  );
}
