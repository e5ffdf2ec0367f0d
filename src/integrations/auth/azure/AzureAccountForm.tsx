import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { pickChanges } from '#/core/forms/pickChanges';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import { authThunks } from '../authCommands';
import type { AuthBackend } from '../records';
import { AZURE_FIELDS, azureThunks, type AzureFields } from './azureCommands';
import { RemotePasswordReset } from './RemotePasswordReset';

export const AZURE_FORM = 'AzureAccount';

const LABELS = {
  name: 'console.common.name',
  azure_client_id: 'console.common.client_id',
  azure_client_secret: 'console.common.client_secret',
  azure_tenant_id: 'console.common.tenant_id',
} as const;

export function AzureAccountForm({ account }: { readonly account: AuthBackend | undefined }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isFlagLoading = useAppSelector(
    ({ integration }) => integration.isLoadingRemoteUserCreateFlag,
  );
  const stored = pickFields(account);

  const save = async (values: FormValues) => {
    // It may be there by now: by a colleague, or by a first try whose answer was lost.
    if (!account && (await dispatch(authThunks.getAuthBackends())) === 'dropped') return;
    const typed = values as AzureFields;
    const saved = await dispatch(
      azureThunks.saveAzureAccount(account ? pickChanges(typed, stored) : typed),
    );
    // Also where the server doesn't give the secret back.
    dispatch(formActions.initialize(AZURE_FORM, pickFields(saved)));
    dispatch(tellSuccess('console.methods.azure_saved'));
  };
  return (
    <StoreSaveForm
      form={AZURE_FORM}
      initialValues={stored}
      enableReinitialize="merge"
      canSave={!isFlagLoading}
      validate={(values) =>
        Object.fromEntries(
          AZURE_FIELDS.filter((name) => !String(values[name]).trim())
            // A secret that the server keeps to itself stays as it is.
            .filter((name) => !account || name !== 'azure_client_secret' || stored[name] !== '')
            .map((name) => [name, true]),
        )
      }
      onSubmit={save}
    >
      <Section>
        {[AZURE_FIELDS.slice(0, 2), AZURE_FIELDS.slice(2)].map((names) => (
          <Fields key={names[0]} layout="equal">
            {names.map((name) => (
              <FormField
                key={name}
                name={name}
                required
                maxLength={120}
                {...(name === 'azure_client_secret'
                  ? { type: 'password', autoComplete: 'new-password' }
                  : { autoComplete: 'off' })}
                label={formatMessage({ id: LABELS[name] })}
                placeholder={formatMessage({ id: 'console.common.enter_here' })}
              />
            ))}
          </Fields>
        ))}
      </Section>
      {account && <RemotePasswordReset />}
    </StoreSaveForm>
  );
}

function pickFields(account: Partial<AzureFields> = {}): AzureFields {
  const {
    name = '',
    azure_client_id = '',
    azure_client_secret = '',
    azure_tenant_id = '',
  } = account;
  return { name, azure_client_id, azure_client_secret, azure_tenant_id };
}
