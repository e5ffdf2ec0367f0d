import { useEffect } from 'react';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { checkTeamsBot } from '../teams/botCommands';
import { IntegrationFrame } from './IntegrationFrame';

/** The agent in Microsoft Teams. How it shows itself there can be chosen once it is connected. */
export function IntegrationTeams({ children }: Pick<RouteViewProps, 'children'>) {
  const dispatch = useAppDispatch();
  const isConnected = useAppSelector(
    ({ integration }) => integration.msftTeams.tokenData.status === 'Connected',
  );
  useEffect(() => {
    void dispatch(checkTeamsBot());
  }, [dispatch]);
  return (
    <IntegrationFrame
      title="Microsoft Teams"
      tabs={[
        {
          text: 'console.integrations.home_tab',
          route: 'admin.integrations.teams.homeTab',
          isOff: !isConnected,
        },
        {
          text: 'console.integrations.connect',
          route: 'admin.integrations.teams.connectionSettings',
        },
      ]}
    >
      {children}
    </IntegrationFrame>
  );
}
