import { selectIsImpersonating } from '#/backend/session/sessionSelectors';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { formatUserName } from '#/people/names/formatUserName';
import { Button } from '#/ui/kit/Button';
import { actAs } from './actAs';
import styles from './ActingNotice.module.css';

/** Whoever acts in a colleague's place sees it on every page, and comes back from there. */
export function ActingNotice() {
  const { formatMessage } = useIntl();
  const { history } = useRouter();
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const originalUser = useAppSelector(({ session }) => session.impersonation.originalUser);
  const isImpersonating = useAppSelector(selectIsImpersonating);
  if (!isImpersonating || !user || originalUser === null) return null;
  return (
    <div className={styles.notice}>
      <span>{formatMessage({ id: 'ui.frame.acting_as' }, { name: formatUserName(user) })}</span>
      <Button size="small" onClick={() => void dispatch(actAs(originalUser, history))}>
        {formatMessage({ id: 'ui.frame.stop_acting' })}
      </Button>
    </div>
  );
}
