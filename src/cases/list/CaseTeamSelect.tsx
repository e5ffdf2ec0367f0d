import { useEffect } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useHistory } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { teamContextThunks } from '#/service-desk/teamContextCommands';
import { keepTeam } from '../taskPath';
import { TeamDropdown } from './TeamDropdown';

/** Chooses one of the person's teams, and says which of the others have news. */
export function CaseTeamSelect() {
  const { formatMessage } = useIntl();
  const history = useHistory();
  const dispatch = useAppDispatch();
  const teams = useAppSelector(caseMgmtSelectors.selectMyServiceTeams);
  const selectedId = useAppSelector(caseMgmtSelectors.selectSelectedServiceTeamId);
  const areFeedsRead = useAppSelector(({ cases }) => cases.areFeedsRead);
  useEffect(() => void dispatch(readMarks), [dispatch]);

  const others = teams.filter(({ id }) => id !== selectedId);
  const options = teams.map((team) => {
    // Of a team whose cases nobody has looked at yet, the server may say nothing.
    const hasNews = others.includes(team) && !areFeedsRead[team.id];
    return {
      value: team.id,
      text: team.name,
      description: hasNews ? formatMessage({ id: 'ui.list.unread' }) : undefined,
    };
  });
  return (
    <TeamDropdown
      options={options}
      value={selectedId}
      placeholder={formatMessage({ id: 'label.team' })}
      hasNews={others.some(({ id }) => areFeedsRead[id] === false)}
      onChange={(team) => {
        void dispatch(markAsRead(team));
        const path = appRoutes.genPath('app.casesFeed');
        history.push(keepTeam(path, { team: String(team) }));
      }}
    />
  );
}

/** People hear of a failure from the client; the marks then stay as they are. */
const readMarks: Command<Promise<void>> = (dispatch) =>
  dispatch(teamContextThunks.loadAreFeedsRead()).catch(passOver);

function markAsRead(teamId: number): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(teamContextThunks.setFeedRead(teamId));
    } catch {
      return;
    }
    await dispatch(readMarks);
  };
}
