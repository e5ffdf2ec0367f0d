import type { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer, type ActionOf } from '#/core/store/tableReducer';

interface LookUp {
  readonly isLoading: boolean;
  readonly list: readonly { readonly eid: string; readonly name: string }[];
}

/** The virtual agent: its conversation, the article viewer, intents and topics. It outlives a sign-out. */
export interface TellwynState {
  readonly applications: {
    readonly count: number;
    readonly errorMsg: string;
    readonly isLoading: boolean;
    readonly isLoadingOverride: boolean;
    readonly list: readonly UnknownRecord[];
    readonly selectedApplication: UnknownRecord;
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
  readonly intents: { readonly isLoading: boolean; readonly list: readonly UnknownRecord[] };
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

export const tellwynReducer = tableReducer<TellwynState>(INITIAL, {
  APP_BOOTSTRAP_SUCCESS: (
    state,
    { bootstrapData }: ActionOf<typeof appBootstrapActions.appBootstrapSuccess>,
  ) => {
    state.tellwynID = bootstrapData.virtual_assistant ?? null;
  },
});
