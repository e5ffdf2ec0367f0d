import { getFormValues } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { emailThunks } from '../emailCommands';
import { getCredentialChanges } from '../getCredentialChanges';
import { EMAIL_TEST_CONTEXTS, type EmailCredential } from '../records';

interface PrimaryTestButtonProps {
  /** Holds the account. Only what is saved can be tested. */
  readonly form: string;
  readonly credential: EmailCredential;
  /** The owner of a Gmail account has agreed. */
  readonly isConnected: boolean;
  readonly onTest: (address: string) => void;
}

/** Lets the company's mailbox send a message to itself. */
export function PrimaryTestButton({
  form,
  credential,
  isConnected,
  onTest,
}: PrimaryTestButtonProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isTesting = useAppSelector(({ integration }) => integration.isLoadingEmailTestConnection);
  const values = useAppSelector((state) => getFormValues(state, form));
  const { email_address, email_type, id } = credential;
  const edited = { values, currentCredential: credential, emailType: email_type };
  const isSaved = Object.keys(getCredentialChanges(edited)).length === 0;
  const test = () => {
    onTest(email_address);
    const box = { email_address, id };
    void dispatch(emailThunks.emailTestConnection(box, EMAIL_TEST_CONTEXTS.PRIMARY));
  };
  return (
    <Button
      basic
      icon="plug"
      loading={isTesting}
      disabled={email_type === 'GMAIL' ? !isConnected : !isSaved}
      onClick={test}
    >
      {formatMessage({ id: 'label.test' })}
    </Button>
  );
}
