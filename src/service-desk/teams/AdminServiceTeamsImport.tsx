import { useCallback, useMemo } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { readQueryText } from '#/core/urls/queryText';
import { useIntl } from '#/i18n/useIntl';
import { searchThunks } from '#/search/searchCommands';
import { teamMemberThunks } from '../teamMemberCommands';
import { ServiceTeamDialog } from './form/ServiceTeamDialog';

/** Makes a team out of a group of another system, which the address describes, and brings its members along. */
export function AdminServiceTeamsImport({
  location: { search: query },
  history,
}: RouteViewProps<'admin.serviceTeams.import'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { name, description, manager, sys_id: groupID } = readTexts(query);

  const { answer: lead } = useLoad(
    useCallback(
      // People hear of a failure from the client, and choose the lead themselves.
      async () => (manager ? dispatch(searchThunks.findSnowUser(manager)) : undefined),
      [dispatch, manager],
    ),
  );
  const leadID = lead?.id ?? null;
  const proposal = useMemo(
    () => ({ team_name: name, description, team_lead: leadID }),
    [name, description, leadID],
  );

  const importMembers = async (teamID: number) => {
    if (!groupID) return;
    try {
      await dispatch(teamMemberThunks.importMembersFromServiceNow(teamID, groupID));
    } catch (error) {
      // The team is there all the same: its members can be invited by hand.
      const title = formatMessage({ id: 'console.desk.members_not_imported' });
      dispatch(toastActions.error({ title, message: describeFailure(error) }));
    }
  };
  return (
    <ServiceTeamDialog
      proposal={proposal}
      onCreated={importMembers}
      onClose={() => history.push(appRoutes.genPath('admin.serviceTeams.list'))}
    />
  );
}

function readTexts(query: string) {
  const values = readQueryText(query);
  const read = (name: string) => (typeof values[name] === 'string' ? values[name] : '');
  return {
    name: read('name'),
    description: read('description'),
    manager: read('manager'),
    sys_id: read('sys_id'),
  };
}
