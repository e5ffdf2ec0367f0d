import { useCallback } from 'react';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { toText } from '#/lumeno/data/toText';
import { Section } from '#/lumeno/Section';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import { Message } from '#/ui/kit/Message';
import { AccountField } from '../../connection/AccountField';
import { SecretField } from '../../connection/SecretField';
import type { SnowCredentials } from '../records';
import { snowActions } from '../snowActions';
import { SNOW_FORM, snowThunks } from '../snowCommands';
import { SnowConnectionTest } from './SnowConnectionTest';

/** As whom our server works in the connected service desk. */
export function SnowConnectionSettings() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const credentials = useAppSelector(({ integration }) => integration.snowCredentials);
  const { state, answer, reload } = useLoad(
    useCallback(() => dispatch(snowThunks.getSnowCredentials()), [dispatch]),
  );
  const stored = pickFields(credentials);

  const validate = (values: FormValues) => {
    const text = formatMessage({ id: 'ui.form.empty' });
    return Object.fromEntries(
      FIELDS.filter((name) => !toText(values[name]).trim())
        // A password that the server keeps to itself stays as it is.
        .filter((name) => name !== 'password' || !stored.url || stored.password !== '')
        .map((name) => [name, text]),
    );
  };
  const save = async () => {
    const saved = await dispatch(snowThunks.postSnowCredentials());
    // Also where the server doesn't give the password back.
    dispatch(formActions.initialize(SNOW_FORM, pickFields(saved)));
    // The last test was of something else.
    dispatch(snowActions.loadSnowConnectionStatusSuccess({}));
  };
  return (
    <>
      <Message>{formatMessage({ id: 'console.snow.about' })}</Message>
      <LoadFrame state={state} onRetry={reload} isEmpty={!answer}>
        <StoreSaveForm
          form={SNOW_FORM}
          initialValues={stored}
          enableReinitialize="merge"
          validate={validate}
          onSubmit={save}
        >
          <Section title={formatMessage({ id: 'console.snow.credentials' })}>
            <AccountField name="url" label="console.snow.url" placeholder="https://" />
            <Fields layout="equal">
              <AccountField name="username" label="label.user_name" />
              <FormField
                name="password"
                component={SecretField}
                stored={stored.password}
                required
                label={formatMessage({ id: 'label.password' })}
              />
            </Fields>
          </Section>
          <SnowConnectionTest />
        </StoreSaveForm>
      </LoadFrame>
    </>
  );
}

const FIELDS = ['url', 'username', 'password'] as const;

function pickFields({ url = '', username = '', password = '' }: Partial<SnowCredentials>) {
  return { url, username, password };
}
