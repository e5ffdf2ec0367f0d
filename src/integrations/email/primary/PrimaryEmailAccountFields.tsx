import { isFormPristine, isFormValid } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { Fields } from '#/ui/kit/Fields';
import { AccountField } from '../../connection/AccountField';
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
  const isUnsaved = useAppSelector(
    (state) => !isFormPristine(state, form) && isFormValid(state, form),
  );
  return (
    <>
      <Fields layout="equal">
        <AccountField name="email_address" type="email" label="console.inboxes.email_address" />
        <AccountField name="name" label="console.common.name" />
      </Fields>
      <GmailConsent
        {...consent}
        canAuthorize={!isUnsaved}
        changeLabel="console.inboxes.change_primary"
      />
    </>
  );
}
