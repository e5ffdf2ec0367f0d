import type { RouteViewProps } from '#/core/routes/routeView';
import { contentSourceThunks } from '../contentSync/contentSourceCommands';
import { ContentSourceFrame } from './ContentSourceFrame';

const testConnection = () => contentSourceThunks.testConfluenceSettings();

export function IntegrationConfluence({ children }: Pick<RouteViewProps, 'children'>) {
  return (
    <ContentSourceFrame source="confluence" title="Confluence" testConnection={testConnection}>
      {children}
    </ContentSourceFrame>
  );
}
