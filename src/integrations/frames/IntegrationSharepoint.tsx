import type { RouteViewProps } from '#/core/routes/routeView';
import { contentSourceThunks } from '../contentSync/contentSourceCommands';
import { ContentSourceFrame } from './ContentSourceFrame';

const testConnection = () => contentSourceThunks.testSharepointSettings();

export function IntegrationSharepoint({ children }: Pick<RouteViewProps, 'children'>) {
  return (
    <ContentSourceFrame
      source="sharepoint"
      title="Sharepoint"
      testConnection={testConnection}
      leadsOnAfterFailure
    >
      {children}
    </ContentSourceFrame>
  );
}
