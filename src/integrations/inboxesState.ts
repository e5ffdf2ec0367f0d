import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { TellwynInbox } from './email/records';

/** The mailboxes that the virtual agent reads. */
export interface InboxesState {
  readonly tellwynInboxes: readonly TellwynInbox[];
  /** A finished test waits to be acknowledged. */
  readonly tellwynTestConnectionSent: boolean;
  readonly tellwynTestConnectionSuccess: boolean;
  readonly emailAccountTestConnection: string;
  readonly isAddingTellwynInbox: boolean;
  readonly isDeletingTellwynInbox: boolean;
  readonly isEditSettingsEmailForm: boolean;
  readonly isEmailFormErrors: boolean;
  readonly isFormInboxError: boolean;
  readonly isLoadingTellwynInboxes: boolean;
  readonly isLoadingTellwynTestConnection: boolean;
  readonly isNewFormInbox: boolean;
  readonly isOnlyTestingConnection: boolean;
  readonly isUpdatingTellwynInbox: boolean;
  readonly isUpdatingTellwynInboxCredential: boolean;
  readonly showEmailFormErrors: readonly unknown[];
  readonly temporalEmailInboxForm: UnknownRecord;
  readonly testedCaseBox: { readonly email_address?: string; readonly id?: number };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly inboxes: InboxesState;
  }
}

const INITIAL: InboxesState = {
  tellwynInboxes: [],
  tellwynTestConnectionSent: false,
  tellwynTestConnectionSuccess: false,
  emailAccountTestConnection: '',
  isAddingTellwynInbox: false,
  isDeletingTellwynInbox: false,
  isEditSettingsEmailForm: false,
  isEmailFormErrors: false,
  isFormInboxError: false,
  isLoadingTellwynInboxes: false,
  isLoadingTellwynTestConnection: false,
  isNewFormInbox: false,
  isOnlyTestingConnection: false,
  isUpdatingTellwynInbox: false,
  isUpdatingTellwynInboxCredential: false,
  showEmailFormErrors: [],
  temporalEmailInboxForm: {},
  testedCaseBox: {},
};

export const inboxesReducer = tableReducer<InboxesState>(INITIAL, {});
