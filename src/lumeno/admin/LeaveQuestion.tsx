import type { Transition } from 'history';
import { useEffect, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useRouter } from '#/core/routes/routerContext';
import { useIntl } from '#/i18n/useIntl';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';

/**
 * Asks before somebody leaves a page with changes that aren't saved, by a link, the browser's buttons or a reload:
 * `<LeaveQuestion isDirty={form.dirty} />`.
 */
export function LeaveQuestion({ isDirty }: { readonly isDirty: boolean }) {
  const { formatMessage } = useIntl();
  const { history } = useRouter();
  const [leave, setLeave] = useState<{ readonly go: () => void }>();

  useEffect(() => {
    if (!isDirty) return undefined;
    let unblock = () => {};
    const handleLeave = (transition: Transition) => {
      const go = () => {
        unblock();
        transition.retry();
      };
      const { pathname } = transition.location;
      const isSamePage = pathname === history.location.pathname;
      // Whose session has ended can't save any more.
      const isSignedOut = pathname === appRoutes.genPath('logout');
      if (!isSamePage && !isSignedOut) {
        setLeave({ go });
        return;
      }
      go();
      if (isSamePage) unblock = history.block(handleLeave);
    };
    unblock = history.block(handleLeave);
    return () => unblock();
  }, [history, isDirty]);

  return (
    <ConfirmDialog
      open={leave !== undefined}
      negative
      header={formatMessage({ id: 'console.lumeno.abandon_changes' })}
      cancelButton={formatMessage({ id: 'console.lumeno.keep_editing' })}
      confirmButton={formatMessage({ id: 'label.discard' })}
      onCancel={() => setLeave(undefined)}
      onConfirm={() => {
        setLeave(undefined);
        leave?.go();
      }}
    />
  );
}
