import { useCallback, useEffect, useMemo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import { useHistory } from '#/core/routes/routerContext';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Message } from '#/ui/kit/Message';
import { clampPage, countPages } from '#/ui/paging/clampPage';
import { PaginationMenu } from '#/ui/paging/PaginationMenu';
import { DESK_PAGE_SIZE } from '../../fetchDeskPage';
import { readDeskAddress, writeDeskPage } from '../../listAddress';
import type { ServiceTeam } from '../../records';
import { teamThunks } from '../../teamCommands';
import { teamContextThunks } from '../../teamContextCommands';
import { genTeamPath } from '../genTeamPath';
import { ServiceTeamTable } from './ServiceTeamTable';

const PATH = appRoutes.genPath('admin.serviceTeams.list');

/** All teams of the company, a page at a time. */
export function AdminServiceTeamsList({
  location: { search: query },
}: RouteViewProps<'admin.serviceTeams.list'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const history = useHistory();
  const { count, list } = useAppSelector(({ caseMgmt }) => caseMgmt.serviceTeam);
  const defaultID = useAppSelector(({ caseMgmt }) => caseMgmt.defaultServiceTeam.id);
  const failure = useAppSelector(({ caseMgmt }) => caseMgmt.settingConfigDefaultServiceTeamError);
  const { page } = readDeskAddress(query);

  const load = useCallback(() => {
    const { paging } = readDeskAddress(query);
    return dispatch(teamThunks.LoadTeamsList({ ...paging, orderBy: 'name' }));
  }, [dispatch, query]);
  const { state, answer, reload } = useLoad(load);
  useEffect(() => {
    // It is only marked. People hear of a failure from the client.
    dispatch(teamContextThunks.getDefaultServiceTeam()).catch(passOver);
  }, [dispatch]);

  const menu = useMemo<readonly MenuEntry<ServiceTeam>[]>(
    () => [
      {
        icon: 'eye',
        text: 'label.view',
        run:
          ({ id }) =>
          async () =>
            history.push(genTeamPath(id)),
      },
      {
        icon: 'star',
        text: 'console.desk.make_default',
        isOffered: ({ id }) => id !== defaultID,
        run: makeDefault,
      },
    ],
    [history, defaultID],
  );

  const lastPage = clampPage(page, count, DESK_PAGE_SIZE);
  if (answer && state === 'ready' && lastPage < page) {
    return <Redirect to={PATH + writeDeskPage(query, lastPage)} />;
  }
  return (
    <ConsolePage title={formatMessage({ id: 'label.admin_title_service_teams' })}>
      {failure && <Message kind="error" header={failure} />}
      <RecordList
        state={state}
        onRetry={reload}
        count={answer ? count : undefined}
        empty={formatMessage({ id: 'console.desk.no_teams' })}
        pager={
          <PaginationMenu
            currentPage={page}
            numberPages={countPages(count, DESK_PAGE_SIZE)}
            pathname="admin.serviceTeams.list"
            pageByQuery
            query={query}
          />
        }
      >
        <ServiceTeamTable teams={list} menu={menu} />
      </RecordList>
    </ConsolePage>
  );
}

/** The page says why it has failed. */
function makeDefault({ eid = '' }: ServiceTeam): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(teamContextThunks.setConfigDefaultServiceTeam(eid));
      await dispatch(teamContextThunks.getDefaultServiceTeam());
    } catch {
      // Told already.
    }
  };
}
