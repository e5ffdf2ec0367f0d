import { useCallback, useEffect, useMemo, useState } from 'react';
import { getFormValues, isFormPristine } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { AbandonQuestion } from '#/lumeno/actions/AbandonQuestion';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { putById } from '../../putById';
import { credentialThunks } from '../credentialCommands';
import { emailThunks } from '../emailCommands';
import { EMAIL_ACCOUNT_TYPE_OPTIONS } from '../fields/accountTypeOptions';
import { checkAccount } from '../fields/checkAccount';
import { EmailAddressField } from '../fields/EmailAddressField';
import { EmailNameField } from '../fields/EmailNameField';
import { ExchangeLegacyFields } from '../fields/ExchangeLegacyFields';
import { ExchangeOauthFields } from '../fields/ExchangeOauthFields';
import { useGmailConnection } from '../fields/useGmailConnection';
import { getCredentialChanges } from '../getCredentialChanges';
import { EMAIL_TEST_CONTEXTS, type EmailCredential, type FlatCredential } from '../records';
import { toFlatCredential } from '../toFlatCredential';
import { choosePrimary } from './choosePrimary';
import { PrimaryEmailAccountFields } from './PrimaryEmailAccountFields';
import { PrimaryTestResult } from './PrimaryTestResult';
import { ReadInboxHint } from './ReadInboxHint';
import { savePrimary } from './savePrimary';

const FORM = 'PrimaryInbox';

const FIELDS = ['name', 'primary', 'email_address', 'email_type'] as const;
const OAUTH_FIELDS = [...FIELDS, 'app_id', 'tenant_id', 'client_secret'] as const;
const OTHER_FIELDS = [...FIELDS, 'password', 'domain', 'server_name'] as const;

const EXCHANGE_NEEDS = ['password', 'domain'] as const;

/** The company's own mailbox, from which its notifications come and which the agent may answer. */
export function PrimaryEmailAccountForm() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { state, answer, setAnswer, reload } = useLoad(
    useCallback(() => {
      void dispatch(credentialThunks.fetchPrimaryCredential());
      return dispatch(emailThunks.getEmailCredentials());
    }, [dispatch]),
  );
  const lastType = useAppSelector(
    ({ integration }) => integration.emailIntegration.currentCredential.email_type,
  );
  const [chosenType, setChosenType] = useState(lastType);
  const [nextType, setNextType] = useState<string>();
  const credentials = answer ?? [];
  const type = chosenType ?? choosePrimary(credentials)?.email_type ?? 'EXCHANGE_OAUTH';
  const credential = choosePrimary(credentials, type);
  const connection = useGmailConnection(credential);

  const initialValues = useMemo(
    () => toFlatCredential(credential ?? { email_type: type }),
    [credential, type],
  );
  useEffect(() => {
    const fields = type === 'EXCHANGE_OAUTH' ? OAUTH_FIELDS : OTHER_FIELDS;
    if (answer)
      dispatch(emailThunks.setCurrentCredential(fields, credential ?? { email_type: type }));
  }, [dispatch, answer, credential, type]);

  // What the server keeps to itself can stay as it is.
  const required = EXCHANGE_NEEDS.filter(
    (name) => type === 'EXCHANGE' && (!credential || initialValues[name] !== ''),
  );
  const isTesting = useAppSelector(({ integration }) => integration.isLoadingEmailTestConnection);
  // The result of an earlier test says nothing about another account.
  const [testedAddress, setTestedAddress] = useState<string>();
  const isDirty = useAppSelector((root) => !isFormPristine(root, FORM));
  const values = useAppSelector((root) => getFormValues(root, FORM)) as FlatCredential;
  const isTestable =
    type === 'GMAIL'
      ? connection.isConnected
      : Object.keys(
          getCredentialChanges({ values, currentCredential: credential, emailType: type }),
        ).length === 0;

  const test = ({ email_address, id }: EmailCredential) => {
    setTestedAddress(email_address);
    const box = { email_address, id };
    void dispatch(emailThunks.emailTestConnection(box, EMAIL_TEST_CONTEXTS.PRIMARY));
  };
  const chooseType = (chosen: string) => {
    setNextType(undefined);
    setChosenType(chosen);
    reload();
  };
  return (
    <LoadFrame state={state} onRetry={reload} isEmpty={!answer}>
      <StoreSaveForm
        form={FORM}
        // What is typed for an account that isn't there yet stays when its kind was the wrong one.
        subject={credential?.id ?? 'new'}
        initialValues={initialValues}
        enableReinitialize="merge"
        saveLabel={formatMessage({ id: 'console.inboxes.save_changes' })}
        validate={(typed) => checkAccount(typed, required)}
        onSubmit={async (typed) => {
          const saved = await dispatch(
            savePrimary({ ...(typed as FlatCredential), email_type: type }, credential),
          );
          setAnswer(putById(credentials, saved));
          reload();
        }}
      >
        <Section
          title={formatMessage({ id: 'console.inboxes.connection' })}
          titlePost={
            credential && (
              <Button
                basic
                icon="plug"
                loading={isTesting}
                disabled={!isTestable}
                onClick={() => test(credential)}
              >
                {formatMessage({ id: 'label.test' })}
              </Button>
            )
          }
        >
          {credential && credential.email_address === testedAddress && (
            <PrimaryTestResult address={testedAddress} />
          )}
          <Field label={formatMessage({ id: 'console.inboxes.service' })}>
            <Dropdown
              value={type}
              options={EMAIL_ACCOUNT_TYPE_OPTIONS.map(({ key, text, value }) => ({
                key,
                text: formatMessage({ id: text }),
                value: value as string,
              }))}
              onChange={(chosen) => {
                const isOther = choosePrimary(credentials, chosen)?.id !== credential?.id;
                if (isDirty && isOther) setNextType(chosen);
                else chooseType(chosen);
              }}
            />
          </Field>
          {type === 'GMAIL' ? (
            <PrimaryEmailAccountFields
              form={FORM}
              credential={credential}
              connection={connection}
              onRemoved={() => {
                setAnswer(credentials.filter(({ id }) => id !== credential?.id));
                reload();
              }}
            />
          ) : (
            <>
              <Fields layout="equal">
                <EmailNameField />
                <EmailAddressField />
              </Fields>
              {type === 'EXCHANGE' ? <ExchangeLegacyFields /> : <ExchangeOauthFields />}
            </>
          )}
        </Section>
        <Section>
          <CheckboxField name="primary" label={formatMessage({ id: 'console.inboxes.read' })} />
          <ReadInboxHint />
        </Section>
      </StoreSaveForm>
      <AbandonQuestion
        open={nextType !== undefined}
        onCancel={() => setNextType(undefined)}
        onConfirm={() => nextType && chooseType(nextType)}
      />
    </LoadFrame>
  );
}
