import { useIntl } from '#/i18n/useIntl';
import { ContentSyncPage } from '../ContentSyncPage';

/** Which sites of SharePoint the agent knows, and when it reads them. */
export function SharepointContentSync() {
  const { formatMessage } = useIntl();
  return (
    <ContentSyncPage
      source="sharepoint"
      title="Sharepoint"
      counts={['found', 'added', 'updated', 'deleted']}
      spaces={{
        fieldName: 'sites',
        label: formatMessage({ id: 'console.sync.sites' }),
        description: formatMessage({ id: 'console.sync.sites_hint' }),
      }}
    />
  );
}
