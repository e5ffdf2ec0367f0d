/*
 * Loads the team that the route names and puts the title, the tabs and the back link around its
 * pages. The child pages get the team through `OpenTeamContext` and are rendered in place of a
 * redirect unless the address is exactly that of the frame. A 404 counts as a finished load
 * without a team, which leaves the general title, no tabs and the text for a missing team.
 */
import { useCallback } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage, type PageTab } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { teamThunks } from '../../teamCommands';
import { genTeamPath } from '../genTeamPath';
import { OpenTeamContext } from './openTeam';

type TeamProps = RouteViewProps<'admin.serviceTeams.detail'>;

/** Everything about one team, a tab for each subject. Nothing of one stays when another is opened. */
export function ServiceTeamDetailFrame(props: TeamProps) {
  // React discards the state of a component whose key changes. Without the key, going from team 4
  // to team 5 would keep the same instance along with what it holds of team 4.
  return <TeamFrame key={props.params.teamID} {...props} />;
}

function TeamFrame({ params: { teamID }, match, children }: TeamProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const flags = useAppSelector(getTenantFeatureFlags);
  const load = useCallback(async () => {
    try {
      return await dispatch(teamThunks.loadServiceTeam(Number(teamID)));
    } catch (error) {
      // Undefined makes the load succeed without an answer, which `isGone` relies on. Any other
      // failure is passed on, so that `LoadFrame` gets the failed state and can offer a retry.
      if (isHttpFailure(error) && error.status === 404) return undefined;
      throw error;
    }
  }, [dispatch, teamID]);
  const { state, answer, reload } = useLoad(load);
  // The tabs save and load it, too: then the list holds a newer one.
  const known = useAppSelector(({ caseMgmt }) =>
    caseMgmt.serviceTeam.list.find(({ id }) => id === Number(teamID)),
  );
  // Without an answer there is no team, even if the list still holds one, so a 404 wins over an
  // old entry. With an answer the list entry is preferred, and a name saved in a tab reaches the
  // title.
  const team = answer && (known ?? answer);

  const label = formatMessage({ id: 'label.admin_title_service_teams' });
  const isGone = state === 'ready' && !team;
  const genPath = (tab: 'members' | 'settings' | 'location') =>
    appRoutes.genPath(`admin.serviceTeams.detail.${tab}`, { teamID });
  // The substates are paged, so their tab leads to page 1. Its `area` cuts the final `/1`, which
  // turns `substates/1` into `substates`, the part that the addresses of the other pages share.
  const tabs: readonly PageTab[] = [
    { label: formatMessage({ id: 'console.desk.team_members' }), to: genPath('members') },
    { label: formatMessage({ id: 'console.common.settings' }), to: genPath('settings') },
    ...(flags.locations
      ? [{ label: formatMessage({ id: 'console.desk.team_locations' }), to: genPath('location') }]
      : []),
    {
      label: formatMessage({ id: 'console.desk.substates' }),
      to: appRoutes.genPath('admin.serviceTeams.detail.substates', { teamID, page: 1 }),
      area: appRoutes
        .genPath('admin.serviceTeams.detail.substates', { teamID, page: 1 })
        .replace(/\/1$/, ''),
    },
  ];
  return (
    <ConsolePage
      title={team?.name ?? (isGone ? label : '')}
      sub={team && label}
      backTo={appRoutes.genPath('admin.serviceTeams.list')}
      tabs={isGone ? [] : tabs}
    >
      <LoadFrame
        state={team ? 'ready' : state}
        onRetry={reload}
        isEmpty={!team}
        empty={formatMessage({ id: 'console.desk.team_gone' })}
      >
        <OpenTeamContext value={team}>
          {match.isExact ? <Redirect to={genTeamPath(Number(teamID))} /> : children}
        </OpenTeamContext>
      </LoadFrame>
    </ConsolePage>
  );
}
