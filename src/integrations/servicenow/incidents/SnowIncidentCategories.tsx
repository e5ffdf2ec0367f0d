import { useCallback, useMemo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { Message } from '#/ui/kit/Message';
import { loadGenericTable } from '../../genericTableCommands';
import { getTableData } from '../../genericTableSelectors';
import type { TableRecord } from '../../records';
import { snowThunks } from '../snowCommands';

/** A table over there, and its column. */
const CATEGORIES = ['incident', 'category'] as const;

const COLUMNS = { sys_id: 'console.snow.snow_category' } as const;

/** What the connected service desk sorts incidents into. They are changed over there. */
export function SnowIncidentCategories({
  location,
}: RouteViewProps<'admin.integrations.service_now.incidents'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const address = useListAddress(location, { perPage: 24, steps: 'replace' });
  const { paging, search } = address;
  const { displayValue = 'sys_id' } = useAppSelector((state) => getTableData(state, ...CATEGORIES));
  const { state, answer, reload } = useLoad(
    useCallback(() => dispatch(findCategories(search)), [dispatch, search]),
  );
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({ sys_id: (category: TableRecord) => category[displayValue] }),
    [displayValue],
  );
  if (answer === 'not connected') {
    return (
      <Message kind="warning" header={formatMessage({ id: 'console.snow.not_connected' })}>
        <Link to={appRoutes.genPath('admin.integrations.service_now.connection')}>
          {formatMessage({ id: 'console.integrations.connection' })}
        </Link>
      </Message>
    );
  }
  return (
    <>
      <Message>{formatMessage({ id: 'console.snow.incidents_about' })}</Message>
      <AddressedList
        address={address}
        state={state}
        onRetry={reload}
        count={answer?.length}
        search={{}}
      >
        <Table
          aria-label={formatMessage({ id: 'console.integrations.incidents' })}
          data={answer?.slice(paging.offset, paging.offset + paging.limit)}
          dataDisplay={columns}
          cells={cells}
          uniqueIdAttribute="sys_id"
        />
      </AddressedList>
    </>
  );
}

function findCategories(word: string): Command<Promise<readonly TableRecord[] | 'not connected'>> {
  return async (dispatch, getState) => {
    const { url } = getState().integration.snowCredentials;
    if (!url && !(await dispatch(snowThunks.getSnowCredentials())).url) return 'not connected';
    const [table, column] = CATEGORIES;
    return dispatch(loadGenericTable(table, word, column, '', true));
  };
}
