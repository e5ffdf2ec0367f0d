import { useCallback } from 'react';
import { toastActions } from '#/backend/toasts/toastActions';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import { Header } from '#/ui/kit/Header';
import { AccountField } from '../../connection/AccountField';
import { SecretField } from '../../connection/SecretField';
import { ConnectionForm } from '../ConnectionForm';
import { contentSourceActions } from '../contentSourceActions';
import { contentSourceThunks } from '../contentSourceCommands';
import { checkConfluenceCredentials } from './checkConfluenceCredentials';

/** As whom the server reads the company's Confluence. */
export function ConfluenceCredentialsForm() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { state, answer, reload } = useLoad(
    useCallback(() => dispatch(contentSourceThunks.getConfluenceCredentials()), [dispatch]),
  );
  const { url = '', username = '', api_token = '' } = answer ?? {};
  return (
    <LoadFrame state={state} onRetry={reload} isEmpty={!answer}>
      <ConnectionForm
        source="confluence"
        stored={{ url, username, api_token }}
        validate={checkConfluenceCredentials}
        test={(data) => dispatch(contentSourceThunks.testConfluenceSettings(data))}
        save={async (data) => {
          await dispatch(contentSourceThunks.setConfluenceCredentials(data));
          dispatch(contentSourceActions.testConfluenceSettingsSuccess(CONNECTED));
        }}
        onRefused={() =>
          dispatch(
            toastActions.error({
              title: formatMessage({ id: 'console.toast.error' }),
              message: formatMessage({ id: 'console.sources.invalid' }),
            }),
          )
        }
      >
        <AccountField
          name="url"
          id="form-input-control-confluence-url"
          label="console.sources.confluence_url"
          placeholder="https://"
        />
        <Header as="h3">{formatMessage({ id: 'console.sources.authentication' })}</Header>
        <Fields layout="equal">
          <AccountField
            name="username"
            id="form-input-control-user-email"
            type="email"
            label="console.sources.user_email"
            hint={formatMessage({ id: 'console.sources.permissions' })}
          />
          <FormField
            name="api_token"
            id="form-input-control-api-token"
            component={SecretField}
            stored={api_token}
            required
            label={formatMessage({ id: 'console.sources.api_token' })}
          />
        </Fields>
      </ConnectionForm>
    </LoadFrame>
  );
}

const CONNECTED = { CONNECTION_IS_SET: true, CONNECTION_IS_VALID: true };
