import { ContentSyncPage } from './ContentSyncPage';

/** When the agent reads the articles of the connected service desk. */
export function ServiceNowContentSync() {
  return <ContentSyncPage source="servicenowKB" title="Service Now" counts={['found']} />;
}
