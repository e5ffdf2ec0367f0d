import type { JobStatus } from '#/backend/http/pollJob';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { AuthBackend, OktaTenant, RemoteUserCreateFlag } from './auth/records';
import type { BusinessObject, CsvImportRecord, CsvImportSchedule } from './csv/records';
import type { EmailCredential, FlatCredential } from './email/records';
import type { TableData, TableRecord } from './records';
import type { SnowConnectionStatus, SnowCredentials, SnowWorkflowMap } from './servicenow/records';
import type { TeamsTokenData } from './teams/records';

/** The company's connections to outside systems. Several names are spelled as the server's side spells them. */
export interface IntegrationState {
  readonly authBackends: readonly AuthBackend[];
  /** Beside the flag, the settings of each chat platform under its name. */
  readonly tellwynbot_integrations: {
    readonly isLoading: boolean;
    readonly [bot: string]: unknown;
  };
  /** What a file can be imported into. */
  readonly businessObjects: readonly BusinessObject[];
  readonly confluence: {
    readonly contentSync: {
      readonly isLoading: boolean;
      readonly scheduled_sync: { readonly time: string };
      readonly spaces: string;
    };
    readonly lastSync: {
      readonly datetime: string;
      readonly isLoading: boolean;
      readonly results: {
        readonly added: number;
        readonly archived: number;
        readonly deleted: number;
        readonly found: number;
        readonly updated: number;
      };
    };
    readonly settings: {
      readonly credentials: {
        readonly api_token: string;
        readonly isLoading: boolean;
        readonly isSubmitting: boolean;
        readonly url: string;
        readonly username: string;
      };
      readonly isConnectionSet: boolean;
      readonly isConnectionValid: boolean;
      readonly isLoading: boolean;
    };
  };
  readonly connectionIsLoading: boolean;
  readonly connectionSent?: boolean;
  /** By import. */
  readonly csv_upload_instances: Readonly<Record<string, CsvImportRecord>>;
  readonly csv_upload_instances_loading_status: Readonly<Record<string, boolean>>;
  readonly vtnSync: { readonly isSyncLoading: boolean; readonly lastJob?: Partial<JobStatus> };
  /** The kind of account that was tested last. */
  readonly emailAccountTestConnection: string;
  readonly emailCaseGenerator: UnknownRecord;
  readonly emailCredentials: readonly EmailCredential[];
  readonly emailIntegration: { readonly currentCredential: Partial<FlatCredential> };
  readonly emailIntegrationPrimaryCredential?: EmailCredential;
  readonly emailTestConnectionSuccess: boolean;
  readonly errorAtCSVParsing: boolean;
  /** By table, or by table and column. */
  readonly genericTableData: Readonly<Record<string, TableData>>;
  readonly genericTableResults: Readonly<Record<string, readonly TableRecord[]>>;
  readonly importHistoryResults: readonly CsvImportRecord[];
  readonly importHistoryResultsCount: number;
  readonly isLoading: boolean;
  readonly isLoadingAuthBackedns: boolean;
  readonly isLoadingAzureAccount: boolean;
  readonly isLoadingAzureDelete: boolean;
  readonly isLoadingCVSParsing: boolean;
  readonly isLoadingDelete: boolean;
  readonly isLoadingEmailCaseGenerator: boolean;
  readonly isLoadingEmailIntegrationPrimaryCredential?: boolean;
  readonly isLoadingEmailTestConnection: boolean;
  readonly isLoadingImportHistory: boolean;
  readonly isLoadingOktaAccount: boolean;
  readonly isLoadingRemoteUserCreateFlag: boolean;
  readonly isLoadingSchedules: boolean;
  readonly isLoadingSlack: boolean;
  readonly isLoadingSnCategories: boolean;
  readonly isLoadingSnowConnectionStatus: boolean;
  readonly isLoadingSnowCredentials: boolean;
  readonly isLoadingWorkflowMap: boolean;
  readonly isSendingInvites: boolean;
  readonly isSlackbotActive: boolean;
  readonly isUploading: boolean;
  readonly isloadingAddEmailCredentials: boolean;
  readonly isloadingEmailCredentials: boolean;
  readonly msftTeams: {
    readonly isLoading: boolean;
    readonly tokenData: TeamsTokenData;
  };
  readonly oktaAccount: Partial<AuthBackend>;
  readonly oktaTenant: {
    readonly isLoading: boolean;
    readonly loaded: boolean;
    readonly tenant: Partial<OktaTenant>;
  };
  readonly remoteUserCreateFlag: RemoteUserCreateFlag;
  readonly samlServiceProvider: { readonly acs_url: string | null };
  readonly scheduleConnectionSuccess: boolean;
  readonly schedules: readonly CsvImportSchedule[];
  readonly sharepoint: {
    readonly settings: {
      readonly isConnectionSet: boolean;
      readonly isConnectionValid?: boolean;
      readonly isLoading: boolean;
    };
  };
  readonly snCategories: readonly TableRecord[];
  readonly snWorkflowMap: readonly SnowWorkflowMap[];
  readonly snowConnectionStatus: Partial<SnowConnectionStatus>;
  readonly snowCredentials: Partial<SnowCredentials>;
  readonly snowProducts: {
    readonly pagination: { readonly next?: string | null; readonly prev?: string | null };
  };
  readonly testConnectionSent: boolean;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly integration: IntegrationState;
  }
}

const INITIAL: IntegrationState = {
  authBackends: [],
  tellwynbot_integrations: { isLoading: false },
  businessObjects: [],
  confluence: {
    contentSync: { isLoading: false, scheduled_sync: { time: '00:00' }, spaces: '' },
    lastSync: {
      datetime: '',
      isLoading: false,
      results: { added: 0, archived: 0, deleted: 0, found: 0, updated: 0 },
    },
    settings: {
      credentials: { api_token: '', isLoading: false, isSubmitting: false, url: '', username: '' },
      isConnectionSet: false,
      isConnectionValid: false,
      isLoading: false,
    },
  },
  connectionIsLoading: false,
  csv_upload_instances: {},
  csv_upload_instances_loading_status: {},
  vtnSync: { isSyncLoading: false, lastJob: {} },
  emailAccountTestConnection: '',
  emailCaseGenerator: {},
  emailCredentials: [],
  emailIntegration: { currentCredential: {} },
  emailTestConnectionSuccess: false,
  errorAtCSVParsing: false,
  genericTableData: {},
  genericTableResults: {},
  importHistoryResults: [],
  importHistoryResultsCount: 0,
  isLoading: false,
  isLoadingAuthBackedns: false,
  isLoadingAzureAccount: false,
  isLoadingAzureDelete: false,
  isLoadingCVSParsing: false,
  isLoadingDelete: false,
  isLoadingEmailCaseGenerator: false,
  isLoadingEmailTestConnection: false,
  isLoadingImportHistory: false,
  isLoadingOktaAccount: false,
  isLoadingRemoteUserCreateFlag: false,
  isLoadingSchedules: false,
  isLoadingSlack: false,
  isLoadingSnCategories: false,
  isLoadingSnowConnectionStatus: false,
  isLoadingSnowCredentials: false,
  isLoadingWorkflowMap: false,
  isSendingInvites: false,
  isSlackbotActive: false,
  isUploading: false,
  isloadingAddEmailCredentials: false,
  isloadingEmailCredentials: false,
  msftTeams: { isLoading: false, tokenData: { status: '', token: '' } },
  oktaAccount: {},
  oktaTenant: { isLoading: false, loaded: false, tenant: {} },
  remoteUserCreateFlag: {},
  samlServiceProvider: { acs_url: null },
  scheduleConnectionSuccess: false,
  schedules: [],
  sharepoint: { settings: { isConnectionSet: false, isLoading: false } },
  snCategories: [],
  snWorkflowMap: [],
  snowConnectionStatus: {},
  snowCredentials: {},
  snowProducts: { pagination: {} },
  testConnectionSent: false,
};

export const integrationReducer = tableReducer<IntegrationState>(INITIAL, {});
