import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { Fields } from '#/ui/kit/Fields';
import { Message } from '#/ui/kit/Message';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { AccountField } from '../../connection/AccountField';
import { SecretField } from '../../connection/SecretField';
import type { AuthBackend } from '../records';
import { oktaThunks, type OktaFields } from './oktaCommands';

const FORM = 'OktaAccountForm';

interface OktaAccountFormProps {
  /** An empty record as long as there is none. */
  readonly account: Partial<AuthBackend>;
  /** Leads back to the choice. */
  readonly onCancel: () => void;
}

export function OktaAccountForm({ account, onCancel }: OktaAccountFormProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isNew = !account.url;
  const stored = pickFields(account);
  const hasPage = /^https?:\/\//i.test(stored.base_url);

  const save = async (values: FormValues) => {
    const saved = await dispatch(oktaThunks.saveOktaAccount(values as unknown as OktaFields));
    // Also where the server doesn't give the key back.
    if (saved !== 'dropped') dispatch(formActions.initialize(FORM, pickFields(saved)));
  };
  return (
    <StoreSaveForm
      form={FORM}
      initialValues={stored}
      enableReinitialize="merge"
      isEditing={isNew || undefined}
      validate={({ base_url, api_key }) => {
        const text = formatMessage({ id: 'ui.form.empty' });
        return {
          ...(!base_url && { base_url: text }),
          // A key that the server keeps to itself stays as it is.
          ...(!api_key && (isNew || stored.api_key !== '') && { api_key: text }),
        };
      }}
      onSubmit={save}
      onCancel={isNew ? onCancel : undefined}
    >
      <Section
        title={formatMessage({ id: 'console.methods.okta_account' })}
        titlePost={
          hasPage && (
            <Button basic size="small" render={<ExternalLink href={stored.base_url} />}>
              {formatMessage({ id: 'console.methods.update_okta' })}
            </Button>
          )
        }
      >
        {isNew && <Message>{formatMessage({ id: 'console.methods.existing_hint' })}</Message>}
        <Fields layout="equal">
          <AccountField name="base_url" label="console.methods.base_url" />
          <FormField
            name="api_key"
            component={SecretField}
            stored={stored.api_key}
            forgetsStored
            required
            label={formatMessage({ id: 'console.methods.api_key' })}
          />
        </Fields>
        {isNew && (
          <>
            <CheckboxField
              name="enable_saml"
              label={formatMessage({ id: 'console.methods.saml' })}
            />
            <Message>{formatMessage({ id: 'console.methods.by_save' })}</Message>
          </>
        )}
      </Section>
    </StoreSaveForm>
  );
}

function pickFields({ base_url, api_key, enable_saml }: Partial<AuthBackend>) {
  return {
    base_url: base_url ?? '',
    api_key: api_key ?? '',
    enable_saml: enable_saml ?? true,
  };
}
