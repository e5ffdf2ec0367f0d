import { useState } from 'react';
import { isFormPristine } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { AbandonQuestion } from '#/lumeno/actions/AbandonQuestion';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { useAccountTypeOptions } from '../fields/useAccountTypeOptions';
import { checkAccount } from '../fields/checkAccount';
import { EmailAddressField } from '../fields/EmailAddressField';
import { EmailNameField } from '../fields/EmailNameField';
import { ExchangeLegacyFields } from '../fields/ExchangeLegacyFields';
import { ExchangeOauthFields } from '../fields/ExchangeOauthFields';
import { useGmailConnection } from '../fields/useGmailConnection';
import type { FlatCredential } from '../records';
import { PrimaryEmailAccountFields } from './PrimaryEmailAccountFields';
import { PrimaryTestButton } from './PrimaryTestButton';
import { PrimaryTestResult } from './PrimaryTestResult';
import { ReadInboxHint } from './ReadInboxHint';
import { savePrimary } from './savePrimary';
import { usePrimaryAccount } from './usePrimaryAccount';

const FORM = 'PrimaryInbox';

const EXCHANGE_NEEDS = ['password', 'domain'] as const;

/** The company's own mailbox, from which its notifications come and which the agent may answer. */
export function PrimaryEmailAccountForm() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const account = usePrimaryAccount();
  const { credential, initialValues, type } = account;
  const connection = useGmailConnection(credential);
  const options = useAccountTypeOptions();
  const isDirty = useAppSelector((state) => !isFormPristine(state, FORM));
  const [nextType, setNextType] = useState<string>();
  // The result of a test says nothing about another account.
  const [testedAddress, setTestedAddress] = useState<string>();
  // What the server keeps to itself can stay as it is.
  const required = EXCHANGE_NEEDS.filter(
    (name) => type === 'EXCHANGE' && (!credential || initialValues[name] !== ''),
  );
  return (
    <LoadFrame state={account.state} onRetry={account.reload} isEmpty={!account.isKnown}>
      <StoreSaveForm
        form={FORM}
        // What is typed for an account that isn't there yet stays when its service was the wrong one.
        subject={credential?.id ?? 'new'}
        initialValues={initialValues}
        enableReinitialize="merge"
        saveLabel={formatMessage({ id: 'console.common.save_changes' })}
        validate={(values) => checkAccount(values, required)}
        onSubmit={async (values) => {
          const typed = { ...(values as FlatCredential), email_type: type };
          account.keep(await dispatch(savePrimary(typed, credential)));
        }}
      >
        <Section
          title={formatMessage({ id: 'console.inboxes.connection' })}
          titlePost={
            credential && (
              <PrimaryTestButton
                form={FORM}
                credential={credential}
                isConnected={connection.isConnected}
                onTest={setTestedAddress}
              />
            )
          }
        >
          {testedAddress && testedAddress === credential?.email_address && (
            <PrimaryTestResult address={testedAddress} />
          )}
          <Field label={formatMessage({ id: 'console.inboxes.service' })}>
            <Dropdown
              value={type}
              options={options}
              onChange={(chosen) =>
                isDirty && !account.isSameFor(chosen)
                  ? setNextType(chosen)
                  : account.chooseType(chosen)
              }
            />
          </Field>
          {type === 'GMAIL' ? (
            <PrimaryEmailAccountFields
              form={FORM}
              credential={credential}
              connection={connection}
              onRemoved={account.drop}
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
        onConfirm={() => {
          if (nextType) account.chooseType(nextType);
          setNextType(undefined);
        }}
      />
    </LoadFrame>
  );
}
