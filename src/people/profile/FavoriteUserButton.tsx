import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { directoryThunks } from '../directory/directoryCommands';
import { favoriteUserThunks } from '../directory/favoriteUserCommands';
import styles from './profile.module.css';

/** Puts somebody among the signed-in person's favorites, or takes them out. */
export function FavoriteUserButton({ userID }: { readonly userID: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ directory }) => directory.favoriteUserButton.isLoading);
  const isFavorited = useAppSelector((state) =>
    Boolean(getCurrentUser(state)?.favorites?.includes(userID)),
  );
  const toggle = async () => {
    if (isFavorited) return dispatch(favoriteUserThunks.unfavoriteUser(userID));
    await dispatch(favoriteUserThunks.favoriteUser(userID));
    dispatch(directoryThunks.reflectFavoritedUser());
  };
  return (
    <Button
      basic
      name="directory-favorite"
      icon={isFavorited ? 'bookmark' : 'bookmark outline'}
      aria-pressed={isFavorited}
      loading={isLoading}
      className={styles.onBanner}
      // People hear of a failure from the client.
      onClick={() => void toggle().catch(passOver)}
    >
      {formatMessage({ id: 'label.favorite' })}
    </Button>
  );
}
