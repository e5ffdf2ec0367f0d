/*
 * Shows the teams page by page and lets people open one or make it the default. The address
 * decides the paging, the paging decides what is loaded, and the rows are then read from the
 * store, not from the answer of the load. The default team is fetched separately, so the list
 * doesn't wait for it. Choosing another default saves it and reads it back, which updates the mark
 * and the menu.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { useHistory } from '#/core/routes/routerContext';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Message } from '#/ui/kit/Message';
import { DESK_PAGE_SIZE } from '../../fetchDeskPage';
import type { ServiceTeam } from '../../records';
import { teamThunks } from '../../teamCommands';
import { teamContextThunks } from '../../teamContextCommands';
import { genTeamPath } from '../genTeamPath';
import { ServiceTeamTable } from './ServiceTeamTable';

/** All teams of the company, a page at a time. */
export function AdminServiceTeamsList({ location }: RouteViewProps<'admin.serviceTeams.list'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const history = useHistory();
  const { count, list } = useAppSelector(({ caseMgmt }) => caseMgmt.serviceTeam);
  const defaultID = useAppSelector(({ caseMgmt }) => caseMgmt.defaultServiceTeam.id);
  // Kept in the store because makeDefault swallows its errors; the message above the list is how
  // this page tells them.
  const failure = useAppSelector(({ caseMgmt }) => caseMgmt.settingConfigDefaultServiceTeamError);
  const address = useListAddress(location, { perPage: DESK_PAGE_SIZE, usualOrder: 'name' });
  const { paging } = address;

  // A change of paging makes a new callback, and that is what asks for the other page.
  const { state, answer, reload } = useLoad(
    useCallback(() => dispatch(teamThunks.LoadTeamsList(paging)), [dispatch, paging]),
  );
  useEffect(() => {
    // It is only marked. People hear of a failure from the client.
    dispatch(teamContextThunks.getDefaultServiceTeam()).catch(passOver);
  }, [dispatch]);

  // Rebuilt when the default changes, or the entry would still be missing on the former default
  // and offered on the new one.
  const menu = useMemo<readonly MenuEntry<ServiceTeam>[]>(
    () => [
      {
        icon: 'eye',
        text: 'label.view',
        opensPage: true,
        // The outer function takes the row and returns the command to be dispatched.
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

  return (
    <ConsolePage title={formatMessage({ id: 'label.admin_title_service_teams' })}>
      {failure && <Message kind="error" header={failure} />}
      <AddressedList
        address={address}
        state={state}
        onRetry={reload}
        count={answer ? count : undefined}
        empty={formatMessage({ id: 'console.desk.no_teams' })}
      >
        <ServiceTeamTable teams={list} menu={menu} />
      </AddressedList>
    </ConsolePage>
  );
}

/** The page says why it has failed. */
function makeDefault({ eid = '' }: ServiceTeam): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(teamContextThunks.setConfigDefaultServiceTeam(eid));
      // Has to follow the save: it brings the new default's id into the store, where the menu and
      // the table compare it with their rows. If the save fails, this is skipped and the former
      // mark stays.
      await dispatch(teamContextThunks.getDefaultServiceTeam());
    } catch {
      // Told already.
    }
  };
}
