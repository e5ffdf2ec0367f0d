import { useEffect, useEffectEvent } from 'react';
import { toastActions } from '#/backend/toasts/toastActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { LoadFailure } from '#/ui/text/LoadFailure';
import type { KeptTask } from '../frame/useKeptTask';
import { keepTeam } from '../taskPath';
import styles from './CaseDetail.module.css';

interface CaseFailureProps {
  readonly record: KeptTask;
  readonly isFromSearch: boolean;
}

/** Says why a case can't be shown, or why nothing can be done about it now. */
export function CaseFailure({ record, isFromSearch }: CaseFailureProps) {
  const { formatMessage } = useIntl();
  const { failure, isThere, tryAgain, task } = record;
  if (!failure || isThere) return null;
  if (failure.isHidden && !task && !isFromSearch) return <WayBack />;
  return (
    <LoadFailure
      kind={failure.isHidden ? 'warning' : 'error'}
      header={formatMessage({ id: failure.isHidden ? 'ui.cases.hidden' : 'ui.load.failed' })}
      reason={!failure.isHidden && failure.reason}
      className={styles.failure}
      onTry={() => void tryAgain()}
    />
  );
}

/** Whoever followed a link to a case that isn't theirs finds the list, and is told why for long enough to read it. */
function WayBack() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { history, location } = useRouter();
  const leave = useEffectEvent(() => {
    const title = formatMessage({ id: 'ui.cases.hidden' });
    dispatch(toastActions.warn({ title, dismissAfter: 10_000 }));
    history.replace(keepTeam(appRoutes.genPath('app.casesFeed'), location.query));
  });
  useEffect(() => leave(), []);
  return null;
}
