import { useCallback } from 'react';
import { flushSync } from 'react-dom';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { formActions } from '#/core/forms/formActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
import { authThunks } from '../authCommands';
import { AZURE_FORM, AzureAccountForm } from './AzureAccountForm';
import { azureThunks, getAzureBackend } from './azureCommands';

/** As whom the company's people are looked up at Azure when they sign in. */
export function AzureAccountPage() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const history = useHistory();
  const account = useAppSelector(getAzureBackend);
  const methods = useAppSelector(({ integration }) => integration.authBackends);
  const isDeleting = useAppSelector(({ integration }) => integration.isLoadingAzureDelete);
  const { state, reload } = useLoad(
    useCallback(() => dispatch(azureThunks.getAzureAccount()), [dispatch]),
  );
  const hub = appRoutes.genPath('admin.integrations');

  const remove = async () => {
    if (!account) return;
    // A colleague may have switched off the others.
    const newest = await dispatch(authThunks.getAuthBackends()).catch(() => methods);
    if (newest === 'dropped') return;
    const isLast = newest.every(({ id, enabled }) => enabled === (id === account.id));
    const isMeant = await askToConfirm({
      text: isLast ? 'console.methods.delete_last' : 'console.methods.delete_azure',
      title: 'label.delete',
    });
    if (!isMeant) return;
    try {
      await dispatch(azureThunks.deleteAzureAccount(account));
    } catch (error) {
      // People have heard of it from the client.
      passOver(error);
      return;
    }
    // Nobody is asked about changes of what is gone.
    flushSync(() => dispatch(formActions.reset(AZURE_FORM)));
    history.push(hub);
    dispatch(tellSuccess('console.methods.azure_deleted'));
  };
  return (
    <ConsolePage
      title="Azure"
      sub={formatMessage({ id: 'console.integrations.title' })}
      backTo={hub}
      actions={
        <Button
          basic
          icon="trash"
          disabled={!account}
          loading={isDeleting}
          onClick={() => void remove()}
        >
          {formatMessage({ id: 'console.methods.delete_button' })}
        </Button>
      }
    >
      <LoadFrame state={state} onRetry={reload} isEmpty={!account && state !== 'ready'}>
        <AzureAccountForm account={account} />
      </LoadFrame>
    </ConsolePage>
  );
}
