import { useCallback, useState } from 'react';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { formatMessage as formatText } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { Fields } from '#/ui/kit/Fields';
import { Header } from '#/ui/kit/Header';
import { AccountField } from '../../connection/AccountField';
import { ConnectionTestDialog } from '../../connection/ConnectionTestDialog';
import { ConnectionForm } from '../ConnectionForm';
import { contentSourceActions } from '../contentSourceActions';
import { contentSourceThunks } from '../contentSourceCommands';

/** As whom the server reads the company's SharePoint. */
export function SharepointConnectionSettings() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { state, answer, reload } = useLoad(
    useCallback(() => dispatch(contentSourceThunks.getSharepointCredentials()), [dispatch]),
  );
  const { url = '', tenant_id = '', client_id = '', secret_id = '' } = answer ?? {};
  const [refusal, setRefusal] = useState<string>();
  const forgetRefusal = () => setRefusal(undefined);
  return (
    <LoadFrame state={state} onRetry={reload} isEmpty={!answer}>
      <ConnectionForm
        source="sharepoint"
        stored={{ url, tenant_id, client_id, secret_id }}
        validate={requireAll}
        test={(data) => dispatch(contentSourceThunks.testSharepointSettings(data))}
        save={async (data) => {
          await dispatch(contentSourceThunks.setSharepointCredentials(data));
          dispatch(contentSourceActions.testSharepointSettingsSuccess(CONNECTED));
        }}
        onRefused={({ message }) =>
          setRefusal(message || formatMessage({ id: 'console.sources.failed' }))
        }
      >
        <Fields layout="equal">
          <AccountField name="url" label="console.sources.sharepoint_url" placeholder="https://" />
          <AccountField name="tenant_id" label="console.sources.tenant_id" />
        </Fields>
        <Header as="h3">{formatMessage({ id: 'console.sources.authentication' })}</Header>
        <Fields layout="equal">
          <AccountField name="client_id" label="console.common.client_id" />
          <FormField
            name="secret_id"
            type="password"
            required
            autoComplete="new-password"
            label={formatMessage({ id: 'console.sources.client_secret' })}
          />
        </Fields>
      </ConnectionForm>
      <ConnectionTestDialog
        open={refusal !== undefined}
        onClose={forgetRefusal}
        closeOnDimmerClick={false}
        title={formatMessage({ id: 'console.sources.saving' })}
        result="failed"
        actions={
          <Button primary onClick={forgetRefusal}>
            {formatMessage({ id: 'label.done' })}
          </Button>
        }
      >
        {refusal}
      </ConnectionTestDialog>
    </LoadFrame>
  );
}

const CONNECTED = { CONNECTION_IS_SET: true, CONNECTION_IS_VALID: true };

function requireAll(values: FormValues): FormErrors {
  const missing = Object.keys(values).filter((name) => !values[name]);
  const text = formatText({ id: 'ui.form.required' });
  return Object.fromEntries(missing.map((name) => [name, text]));
}
