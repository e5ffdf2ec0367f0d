/*
 * Draws the given teams as a table, with links to the team and to its lead. Rows and menu come
 * from the parent, but the id of the default team is read from the store here, so the mark moves
 * as soon as that id changes. The headings and the cell renderers are matched by their keys.
 */
import { useMemo } from 'react';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { UserNameById } from '#/people/names/UserNameById';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import type { ServiceTeam } from '../../records';
import { genTeamPath } from '../genTeamPath';

interface ServiceTeamTableProps {
  readonly teams: readonly ServiceTeam[];
  readonly menu: readonly MenuEntry<ServiceTeam>[];
}

/**
 * A key names both the field of the record and its renderer below; a renamed one has to change in
 * both places.
 */
const COLUMNS = {
  name: 'console.common.service_team',
  team_lead: 'console.desk.lead',
  sys_date_created: 'label.created',
} as const;

/** Teams with who leads them. The company's default team is marked. */
export function ServiceTeamTable({ teams, menu }: ServiceTeamTableProps) {
  const intl = useIntl();
  const defaultID = useAppSelector(({ caseMgmt }) => caseMgmt.defaultServiceTeam.id);
  const columns = useTextColumns(COLUMNS);
  // Depends on the language and the default team, since the renderers close over both.
  const cells = useMemo(
    () => ({
      // A team without a name gets a substitute text, so that its link can still be seen and
      // clicked.
      name: ({ id, name }: ServiceTeam) => (
        <>
          <Link to={genTeamPath(id)}>
            {name || intl.formatMessage({ id: 'console.desk.no_name' })}
          </Link>
          {id === defaultID && ` ${intl.formatMessage({ id: 'console.desk.default_mark' })}`}
        </>
      ),
      // A team without a lead leaves the cell empty instead of linking to nobody.
      team_lead: ({ team_lead: userID }: ServiceTeam) =>
        userID && (
          <Link to={appRoutes.genPath('app.directory.detail', { userID })}>
            <UserNameById userId={userID} />
          </Link>
        ),
      sys_date_created: ({ sys_date_created: time }: ServiceTeam) =>
        formatLocalizedDate(time, true, intl.locale),
    }),
    [intl, defaultID],
  );
  return (
    <Table
      aria-label={intl.formatMessage({ id: 'label.admin_title_service_teams' })}
      data={teams}
      dataDisplay={columns}
      cells={cells}
      menu={menu}
      uniqueIdAttribute="id"
    />
  );
}
