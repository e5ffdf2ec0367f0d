/*
 * Shows the form of one inbox in a dialog and saves it through the thunks of saveInbox. What is
 * typed lives in the form store; the email type read back from there decides between Gmail's
 * consent and the fields for credentials. Saving changes an inbox that has a credential and adds
 * one otherwise, then reports to the parent through onSaved. A failure is dispatched to the store,
 * and what was created before it is kept for the next attempt.
 */
import { useState } from 'react';
import { readCreated } from '#/backend/http/partlyCreated';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValues } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import { Title } from '#/lumeno/Title';
import { SelectField } from '#/ui/fields/SelectField';
import { Button } from '#/ui/kit/Button';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { Fields } from '#/ui/kit/Fields';
import { AccountField } from '../../connection/AccountField';
import { checkAccount } from '../fields/checkAccount';
import { EmailAddressField } from '../fields/EmailAddressField';
import { EmailNameField } from '../fields/EmailNameField';
import { ExchangeLegacyFields } from '../fields/ExchangeLegacyFields';
import { ExchangeOauthFields } from '../fields/ExchangeOauthFields';
import { GmailConsent } from '../fields/GmailConsent';
import { ServiceDepartmentField } from '../fields/ServiceDepartmentField';
import { useAccountTypeOptions } from '../fields/useAccountTypeOptions';
import { useGmailConnection } from '../fields/useGmailConnection';
import { inboxThunks } from '../inboxCommands';
import type { EmailCredential, TellwynInbox } from '../records';
import { InboxErrorDialog } from './InboxErrorDialog';
import { InboxTestDialog } from './InboxTestDialog';
import { toInboxValues } from './inboxValues';
import { addInbox, changeInbox, tellInboxFailure } from './saveInbox';
import { useInboxTest } from './useInboxTest';

/**
 * Ties the dialog to the selector below: both must use the same key, or the form wouldn't follow
 * the type that is chosen.
 */
const FORM = 'PrimaryEmailAccountForm';

interface AgentInboxFormProps {
  /** The one to edit; without it, a new one is made. */
  readonly inbox?: TellwynInbox;
  /** What a new one begins with. */
  readonly inboxAccountType?: string;
  readonly serviceDepartmentOptions: readonly DropdownOption<unknown>[];
  /**
   * Gets the created inbox after an add and nothing after an edit, so the parent can tell which of
   * them happened.
   */
  readonly onSaved: (inbox?: TellwynInbox) => void;
  /** A Gmail account was taken away, to make room for another. */
  readonly onAccountRemoved: () => void;
  /**
   * Serves for dismissing the dialog and, except for Gmail, also for closing it when the form is
   * done.
   */
  readonly onClose: () => void;
}

/** Makes or edits a mailbox that the agent reads. One of Gmail stays open after it is saved: its owner has to agree yet. */
export function AgentInboxForm({
  inbox,
  inboxAccountType,
  serviceDepartmentOptions,
  onSaved,
  onAccountRemoved,
  onClose,
}: AgentInboxFormProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // The credential that an add had already created when it failed. It is handed to addInbox on the
  // next attempt.
  const [begun, setBegun] = useState<EmailCredential>();
  // The credential of an existing inbox wins over inboxAccountType, which therefore matters just
  // for a blank form.
  const initialValues = toInboxValues(inbox, inboxAccountType);
  // The store may hold no type yet, as on the first render, so the initial one stands in until it
  // does. The address is the one typed now, not the one saved.
  const { email_address, email_type: type = initialValues.email_type } = useAppSelector((state) =>
    getFormValues(state, FORM),
  );
  const credential = inbox?.credential;
  // Shared by the test button and GmailConsent, so that both go by the same connection.
  const connection = useGmailConnection(credential);
  const test = useInboxTest();
  const accountTypes = useAccountTypeOptions();
  const isGmail = type === 'GMAIL';

  const save = async (typed: FormValues) => {
    try {
      // Both are needed for a change. An inbox whose credential is missing takes the path of an
      // add.
      if (inbox && credential) {
        await dispatch(changeInbox(inbox, credential, typed));
        onSaved();
      } else {
        onSaved(await dispatch(addInbox(typed, begun)));
        // Cleared after success, or a later add from the same form would be given the credential
        // of this one.
        setBegun(undefined);
      }
    } catch (error) {
      // A failure that created nothing must not wipe what an earlier one left: if the first
      // attempt leaves credential 7 and the second reports none, 7 is kept for the third.
      setBegun((earlier) => readCreated<EmailCredential>(error) ?? earlier);
      // The second argument is true when the form had no credential to change, which marks the
      // failure as one of adding.
      dispatch(tellInboxFailure(error, !credential));
    }
  };
  // Absent until there is a saved credential. The test takes that credential but puts in the
  // address as typed, so a changed address can be tried before it is saved. Gmail has to be
  // connected first; other accounts need a saved address.
  const testButton = credential && (
    <Button
      basic
      icon="plug"
      disabled={isGmail ? !connection.isConnected : !credential.email_address}
      onClick={() => test.start({ ...credential, email_address: email_address as string })}
    >
      {formatMessage({ id: 'label.test' })}
    </Button>
  );
  // The type can't be changed once a credential exists, since the fields and the way to connect
  // depend on it. For Gmail onDone does nothing, which leaves GmailConsent within reach after the
  // save. Its removeAccount is passed just for an existing inbox, because the thunk needs the
  // inbox's id as well as the account's.
  return (
    <StoreFormDialog
      form={FORM}
      subject={inbox?.id ?? 'new'}
      initialValues={initialValues}
      enableReinitialize="merge"
      validate={(typed) => checkAccount(typed)}
      title={formatMessage({
        id: inbox ? 'console.inboxes.edit_title' : 'console.inboxes.add_title',
      })}
      submitLabel={formatMessage({ id: 'label.save' })}
      onSubmit={save}
      onDone={isGmail ? () => {} : onClose}
      onClose={onClose}
    >
      <SelectField
        name="email_type"
        required
        disabled={Boolean(credential)}
        label={formatMessage({ id: 'console.inboxes.service' })}
        options={accountTypes}
      />
      <Title
        title={formatMessage({ id: 'console.inboxes.details' })}
        titlePost={isGmail && testButton}
      />
      {isGmail ? (
        <>
          <Fields layout="equal">
            <AccountField name="name" label="console.common.name" />
            <ServiceDepartmentField
              label="console.inboxes.existing_department"
              serviceDepartmentOptions={serviceDepartmentOptions}
            />
          </Fields>
          <AccountField name="email_address" type="email" label="console.inboxes.email_address" />
          <GmailConsent
            credential={credential}
            connection={connection}
            changeLabel="console.inboxes.change_account"
            removeAccount={inbox && ((id) => inboxThunks.leaveGmailAccount(inbox.id, id))}
            onRemoved={onAccountRemoved}
          />
        </>
      ) : (
        <>
          <Fields layout="equal">
            <EmailNameField />
            <ServiceDepartmentField serviceDepartmentOptions={serviceDepartmentOptions} />
          </Fields>
          <Title
            title={formatMessage({ id: 'console.common.credentials' })}
            titlePost={testButton}
          />
          {type === 'EXCHANGE' ? <ExchangeLegacyFields /> : <ExchangeOauthFields />}
          <EmailAddressField />
        </>
      )}
      <InboxTestDialog test={test} />
      <InboxErrorDialog />
    </StoreFormDialog>
  );
}
