import type { Draft } from '@reduxjs/toolkit';
import { describeFailure } from '#/backend/http/describeFailure';
import type { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import type { EntityId } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { TellwynApplication } from '#/faq-admin/records';
import type { tellwynApplicationActions } from '#/faq-admin/tellwynApplicationActions';
import type { Intent } from './records';
import type { tellwynActions } from './tellwynActions';

interface NamedRecord {
  readonly eid: string;
  readonly name: string;
}

interface LookUp {
  readonly isLoading: boolean;
  readonly list: readonly NamedRecord[];
}

/** The virtual agent: its conversation, the article viewer, intents and topics. It outlives a sign-out. */
export interface TellwynState {
  readonly applications: {
    readonly count: number;
    readonly errorMsg: string;
    readonly isLoading: boolean;
    readonly isLoadingOverride: boolean;
    readonly list: readonly TellwynApplication[];
    /** The topic that was opened last; an empty record for none. */
    readonly selectedApplication: Partial<TellwynApplication>;
  };
  /** Plain text of an article from the company's own knowledge base. */
  readonly tellwynQvrKbArticle: string;
  /** Id of the agent's user record. */
  readonly tellwynID: number | null;
  readonly tellwynKBArticleError: string | null;
  readonly tellwynKBArticleHTML: string;
  readonly tellwynKBArticleIsLoading: boolean;
  readonly tellwynKBArticleIsOpen: boolean;
  readonly tellwynKbArticleId: string;
  readonly tellwynKbSource: string;
  readonly tellwynKbTitle: string;
  readonly intentLookup: LookUp;
  readonly intents: { readonly isLoading: boolean; readonly list: readonly Intent[] };
  readonly isChannelIdGivenByUrl: boolean;
  readonly isOpenFromUrl: boolean;
  /** What a code or link gives the conversation to start with. */
  readonly qrParams: {
    readonly phrase?: string;
    readonly isSubmit?: boolean;
    readonly otherParams?: readonly Readonly<Record<string, string>>[];
  };
  readonly scopedIntentLookup: Readonly<Record<string, LookUp>>;
  readonly selectedConversationId: string | null;
  readonly selectedDepartmentFAQ: number | string | null;
  readonly selectedDepartmentType: number | string | null;
  readonly selectedIntentEid: string | null;
  /** Id of the agent's channel among the shared records. */
  readonly selectedSupportChannel: string | null;
  readonly shouldStartWithQrParams: boolean;
  readonly subProductionConfiguration: {
    readonly data: { readonly key: string; readonly type: string; readonly value: string };
    readonly loading: boolean;
  };
  readonly supportChannelState: {
    readonly errorMsg: string | null;
    readonly isLoadedChannel: boolean;
    readonly isLoadingChannel: boolean;
  };
  /** The conversation is starting over; the agent's window shows none meanwhile. */
  readonly suspendTellwyn: boolean;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly tellwyn: TellwynState;
  }
}

const INITIAL: TellwynState = {
  applications: {
    count: 0,
    errorMsg: '',
    isLoading: false,
    isLoadingOverride: false,
    list: [],
    selectedApplication: {},
  },
  tellwynQvrKbArticle: '',
  tellwynID: null,
  tellwynKBArticleError: null,
  tellwynKBArticleHTML: '',
  tellwynKBArticleIsLoading: true,
  tellwynKBArticleIsOpen: false,
  tellwynKbArticleId: '',
  tellwynKbSource: '',
  tellwynKbTitle: '',
  intentLookup: { isLoading: false, list: [] },
  intents: { isLoading: false, list: [] },
  isChannelIdGivenByUrl: false,
  isOpenFromUrl: false,
  qrParams: {},
  scopedIntentLookup: { default: { isLoading: false, list: [] } },
  selectedConversationId: null,
  selectedDepartmentFAQ: null,
  selectedDepartmentType: null,
  selectedIntentEid: null,
  selectedSupportChannel: null,
  shouldStartWithQrParams: false,
  subProductionConfiguration: { data: { key: '', type: '', value: '' }, loading: false },
  supportChannelState: { errorMsg: null, isLoadedChannel: false, isLoadingChannel: false },
  suspendTellwyn: false,
};

const EMPTY_ARTICLE = {
  tellwynKBArticleHTML: '',
  tellwynQvrKbArticle: '',
  tellwynKbSource: '',
  tellwynKbTitle: '',
  tellwynKbArticleId: '',
};

export const tellwynReducer = tableReducer<
  TellwynState,
  typeof tellwynActions | typeof appBootstrapActions | typeof tellwynApplicationActions
>(INITIAL, {
  APP_BOOTSTRAP_SUCCESS: (state, { bootstrapData }) => {
    state.tellwynID = bootstrapData.virtual_assistant ?? null;
  },

  OPEN_SUPPORT_CHANNEL: (state, action) => {
    const { channelID, intentEid, isOpenFromUrl, qRCodeParams } = action;
    if (qRCodeParams) {
      const { params, phrase, submit } = qRCodeParams;
      state.shouldStartWithQrParams = true;
      if (phrase) state.qrParams.phrase = phrase;
      if (submit) state.qrParams.isSubmit = submit.toUpperCase() === 'Y';
      if (params?.length) state.qrParams.otherParams = [...params];
    }
    if (channelID) state.selectedSupportChannel = channelID;
    if (intentEid) state.selectedIntentEid = intentEid;
    if (isOpenFromUrl) {
      state.isOpenFromUrl = true;
      state.isChannelIdGivenByUrl = Boolean(channelID);
    }
  },
  SUPPORT_CHANNEL_START: (state) => {
    state.supportChannelState = { errorMsg: null, isLoadedChannel: false, isLoadingChannel: true };
    state.selectedSupportChannel = null;
    state.suspendTellwyn = false;
  },
  SELECT_SUPPORT_CHANNEL: (state, { channelID, conversationId }) => {
    state.supportChannelState = { errorMsg: null, isLoadedChannel: true, isLoadingChannel: false };
    state.selectedSupportChannel = channelID;
    state.selectedConversationId = conversationId ?? null;
  },
  SUPPORT_CHANNEL_ERROR: (state, { errorMsg }) => {
    state.supportChannelState = { errorMsg, isLoadedChannel: false, isLoadingChannel: false };
  },
  CLOSE_SUPPORT_CHANNEL: (state) => {
    state.supportChannelState.errorMsg = null;
    state.selectedSupportChannel = null;
    state.selectedIntentEid = null;
    state.selectedConversationId = null;
    state.shouldStartWithQrParams = false;
    state.qrParams = {};
    state.isOpenFromUrl = false;
    state.isChannelIdGivenByUrl = false;
  },
  REINITIALIZE_SUPPORT_CHANNEL: (state) => {
    state.shouldStartWithQrParams = false;
    state.isChannelIdGivenByUrl = false;
    state.qrParams = {};
    state.suspendTellwyn = true;
  },
  // A phrase is offered or said once.
  WS_SEND: (state) => {
    if (state.qrParams.phrase) state.qrParams.phrase = '';
  },

  TELLWYN_KB_MODAL_OPEN: (state) => {
    state.tellwynKBArticleIsOpen = true;
  },
  TELLWYN_KB_MODAL_CLOSE: (state) => {
    Object.assign(state, EMPTY_ARTICLE);
    state.tellwynKBArticleIsOpen = false;
  },
  TELLWYN_KB_LOAD_START: (state) => {
    state.tellwynKBArticleIsLoading = true;
    state.tellwynKBArticleError = null;
  },
  TELLWYN_KB_LOAD_SUCCESS: (state, article) => {
    state.tellwynKBArticleHTML = article.htmlBody ?? '';
    state.tellwynQvrKbArticle = article.plainText ?? '';
    state.tellwynKbSource = article.source;
    state.tellwynKbTitle = article.title ?? '';
    state.tellwynKbArticleId = article.tellwynKbArticleId ?? '';
    state.tellwynKBArticleIsLoading = false;
    state.tellwynKBArticleError = null;
  },
  TELLWYN_KB_LOAD_ERROR: (state, { error }) => {
    state.tellwynKBArticleError = describeFailure(error, 'server');
    state.tellwynKBArticleIsLoading = false;
  },

  TELLWYN_LOAD_INTENT_START: startIntents,
  TELLWYN_LOAD_INTENTS_START: startIntents,
  TELLWYN_LOAD_INTENT_ERROR: endIntents,
  TELLWYN_LOAD_INTENTS_ERROR: endIntents,
  TELLWYN_LOAD_INTENT_SUCCESS: (state, { intent: loaded }) => {
    const { list } = state.intents;
    for (const intent of loaded) {
      const position = list.findIndex(({ eid }) => eid === intent.eid);
      list.splice(position < 0 ? list.length : position, 1, intent);
    }
    state.intents.isLoading = false;
  },
  TELLWYN_LOAD_INTENTS_SUCCESS: (state, { intents }) => {
    state.intents = { isLoading: false, list: [...intents] };
  },
  TELLWYN_INTENT_LOOKUP_START: (state) => {
    state.intentLookup = { isLoading: true, list: [] };
  },
  TELLWYN_INTENT_LOOKUP_SUCCESS: (state, { results }: { results: NamedRecord[] }) => {
    state.intentLookup = { isLoading: false, list: results.map(pickName) };
  },
  TELLWYN_INTENT_LOOKUP_FAIL: (state) => {
    state.intentLookup = { isLoading: false, list: [] };
  },
  TELLWYN_SCOPED_INTENT_LOOKUP_START: (state, { id }: { id: EntityId }) => {
    state.scopedIntentLookup[String(id)] = { isLoading: true, list: [] };
  },
  TELLWYN_SCOPED_INTENT_LOOKUP_SUCCESS: (
    state,
    { id, results }: { id: EntityId; results: NamedRecord[] },
  ) => {
    state.scopedIntentLookup[String(id)] = { isLoading: false, list: results.map(pickName) };
  },
  TELLWYN_SCOPED_INTENT_LOOKUP_FAIL: (state, { id }: { id: EntityId }) => {
    const lookup = state.scopedIntentLookup[String(id)];
    if (lookup) lookup.isLoading = false;
  },

  TELLWYN_FAQ_SELECT_DEPT: (state, { departmentID, departmentTypeID }) => {
    state.selectedDepartmentFAQ = departmentID || null;
    state.selectedDepartmentType = departmentTypeID || null;
  },
  LOAD_TELLWYN_APPLICATIONS_WORKING: (state) => {
    Object.assign(state.applications, { errorMsg: '', isLoading: true, count: 0, list: [] });
  },
  LOAD_TELLWYN_APPLICATIONS_SUCCESS: (state, { payload }) => {
    const { count, results: list } = payload;
    Object.assign(state.applications, { errorMsg: '', isLoading: false, count, list });
  },
  LOAD_TELLWYN_APPLICATIONS_FAILURE: (state, { payload }) => {
    Object.assign(state.applications, {
      errorMsg: payload,
      isLoading: false,
      count: 0,
      list: [],
    });
  },
  TELLWYN_SINGLE_APPLICATION_START: (state) => {
    state.applications.isLoading = true;
  },
  TELLWYN_SINGLE_APPLICATION_SUCCESS: (state, { application }) => {
    state.applications.isLoading = false;
    openTopic(state, application);
  },
  TELLWYN_SINGLE_APPLICATION_FAILURE: (state) => {
    Object.assign(state.applications, { isLoading: false, selectedApplication: {} });
  },
  TELLWYN_OVERRIDE_APPLICATION_START: (state) => {
    state.applications.isLoadingOverride = true;
  },
  TELLWYN_OVERRIDE_APPLICATION_SUCCESS: (state, { application }) => {
    state.applications.isLoadingOverride = false;
    openTopic(state, application);
  },
  TELLWYN_OVERRIDE_APPLICATION_FAILURE: (state) => {
    state.applications.isLoadingOverride = false;
  },
  GET_TENANT_SUB_PRODUCTION_CONFIGURATION_START: (state) => {
    state.subProductionConfiguration.loading = true;
  },
  GET_TENANT_SUB_PRODUCTION_CONFIGURATION_FAIL: (state) => {
    state.subProductionConfiguration.loading = false;
  },
  GET_TENANT_SUB_PRODUCTION_CONFIGURATION_SUCCESS: (state, { payload }) => {
    state.subProductionConfiguration = { data: payload, loading: false };
  },
});

/** The list shows it as it is now, too. */
function openTopic({ applications }: Draft<TellwynState>, topic: TellwynApplication): void {
  applications.selectedApplication = topic;
  const position = applications.list.findIndex(({ eid }) => eid === topic.eid);
  if (position >= 0) applications.list[position] = topic;
}

function startIntents(state: Draft<TellwynState>): void {
  state.intents.isLoading = true;
}

function endIntents(state: Draft<TellwynState>): void {
  state.intents.isLoading = false;
}

function pickName({ eid, name }: NamedRecord): NamedRecord {
  return { eid, name };
}
