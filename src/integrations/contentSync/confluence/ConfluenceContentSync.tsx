import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { useIntl } from '#/i18n/useIntl';
import { ContentSyncPage } from '../ContentSyncPage';

/** Which spaces of Confluence the agent knows, and when it reads them. */
export function ConfluenceContentSync() {
  const { formatMessage } = useIntl();
  return (
    <ContentSyncPage
      source="confluence"
      title="Confluence"
      counts={['found', 'added', 'updated', 'archived', 'deleted']}
      spaces={{
        fieldName: 'spaces',
        label: formatMessage({ id: 'console.sync.spaces' }),
        description: formatMessage({ id: 'console.sync.spaces_hint' }),
        write: (spaces) => spaces.toUpperCase(),
      }}
      resetSyncURL={apiEndpoints.genPath('qvrIntegration.confluence.reset')}
    />
  );
}
