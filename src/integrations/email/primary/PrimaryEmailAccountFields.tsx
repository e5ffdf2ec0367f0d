import { isFormPristine, isFormValid } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import { GmailConsent } from '../fields/GmailConsent';
import type { useGmailConnection } from '../fields/useGmailConnection';
import type { EmailCredential } from '../records';

interface PrimaryEmailAccountFieldsProps {
  readonly form: string;
  readonly credential?: EmailCredential;
  readonly connection: ReturnType<typeof useGmailConnection>;
  readonly onRemoved: () => void;
}

/** The company's mailbox at Gmail. Its owner agrees to what is saved, so changes come first. */
export function PrimaryEmailAccountFields({ form, ...consent }: PrimaryEmailAccountFieldsProps) {
  const { formatMessage } = useIntl();
  const isUnsaved = useAppSelector(
    (state) => !isFormPristine(state, form) && isFormValid(state, form),
  );
  return (
    <>
      <Fields layout="equal">
        <FormField
          name="email_address"
          type="email"
          required
          autoComplete="off"
          label={formatMessage({ id: 'console.inboxes.email_address' })}
        />
        <FormField
          name="name"
          required
          autoComplete="off"
          label={formatMessage({ id: 'console.inboxes.name' })}
        />
      </Fields>
      <GmailConsent
        {...consent}
        canAuthorize={!isUnsaved}
        changeLabel="console.inboxes.change_primary"
      />
    </>
  );
}
