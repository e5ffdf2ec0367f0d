import { useCallback, useMemo, useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Toggle } from '#/ui/kit/Toggle';
import { deskLookupThunks } from '../../deskLookupCommands';
import type { TellwynSearchCondition } from '../../records';
import { tellwynSearchConditionThunks } from '../../searchConditionCommands';
import { teamThunks } from '../../teamCommands';
import { useOpenDepartment } from '../detail/openDepartment';
import { MoveButtons } from './MoveButtons';
import { TellwynSearchConditionForm } from './TellwynSearchConditionForm';

const WHOLE_LIST = { limit: 1000, offset: 0, orderBy: '-sys_date_created' };

const COLUMNS = {
  action: 'label.action',
  service_team: 'console.common.service_team',
  task_type: 'label.task_type',
  task_category: 'label.category',
  is_active: 'console.desk.activated',
  order_of_execution: 'console.common.order',
} as const;

/** When agents of the open department have to ask Tellwyn before they go on with a case. */
export function TellwynSearchConditionList() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { id: departmentID, eid: departmentEid = '' } = useOpenDepartment();
  const conditions = useAppSelector(({ caseMgmt }) => caseMgmt.tellwynSearchConditions.list);
  const teams = useAppSelector(({ caseMgmt }) => caseMgmt.serviceDepartmentTeam.list);
  const categories = useAppSelector(({ caseMgmt }) => caseMgmt.serviceDepartmentCategories.list);
  const types = useAppSelector(({ caseMgmt }) => caseMgmt.taskTypes.list);
  const [open, setOpen] = useState<TellwynSearchCondition | 'new'>();

  const conditionsLoad = useLoad(
    useCallback(
      () => dispatch(tellwynSearchConditionThunks.loadConditions(departmentEid)),
      [dispatch, departmentEid],
    ),
  );
  // Names for the table, and what the form offers: always those of this department.
  const namesLoad = useLoad(
    useCallback(
      () =>
        Promise.all([
          dispatch(deskLookupThunks.loadTaskTypes()),
          dispatch(
            teamThunks.LoadTeamByDepartment({ ...WHOLE_LIST, serviceDepartmentID: departmentID }),
          ),
          dispatch(
            deskLookupThunks.loadTaskCategories({
              ...WHOLE_LIST,
              departmentID,
              preventShowError: true,
            }),
          ),
        ]),
      [dispatch, departmentID],
    ),
  );
  const hasNames = namesLoad.answer !== undefined;
  const loads = [conditionsLoad, namesLoad];
  const state = (['failed', 'outdated', 'loading'] as const).find((wanted) =>
    loads.some((load) => load.state === wanted),
  );
  const reload = () => {
    for (const load of loads) load.reload();
  };

  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      order_of_execution: (condition: TellwynSearchCondition) => (
        <MoveButtons condition={condition} />
      ),
      is_active: (condition: TellwynSearchCondition) => <ActiveToggle condition={condition} />,
      // Without a text of its own, a cell would show the eid of what is gone.
      service_team: ({ service_team: wanted }: TellwynSearchCondition) =>
        teams.find(({ eid }) => eid === wanted)?.name ?? '',
      task_type: ({ task_type: wanted }: TellwynSearchCondition) =>
        types.find(({ eid }) => eid === wanted)?.label ?? '',
      task_category: ({ task_category: wanted }: TellwynSearchCondition) =>
        categories.find(({ eid }) => eid === wanted)?.name ?? '',
    }),
    [teams, types, categories],
  );
  const menu = useMemo<readonly MenuEntry<TellwynSearchCondition>[]>(
    () => [
      {
        icon: 'edit',
        text: 'label.edit',
        opensDialog: true,
        run: (condition) => async () => setOpen(condition),
      },
      {
        icon: 'trash',
        text: 'label.delete',
        isNegative: true,
        question: {
          text: 'console.desk.delete_condition',
          title: 'console.desk.delete_condition_title',
        },
        run: ({ id }) => deleteCondition(id, departmentEid),
      },
    ],
    [departmentEid],
  );
  return (
    <>
      <RecordList
        state={state ?? 'ready'}
        onRetry={reload}
        count={conditionsLoad.answer && hasNames ? conditions.length : undefined}
        filters={
          <Header as="h2" size="small" sub={intl.formatMessage({ id: 'console.desk.search_why' })}>
            {intl.formatMessage({ id: 'console.desk.require_search' })}
          </Header>
        }
        actions={
          <Button primary icon="add" disabled={!hasNames} onClick={() => setOpen('new')}>
            {intl.formatMessage({ id: 'console.desk.add_condition' })}
          </Button>
        }
        empty={
          <Header as="h3" size="small" sub={intl.formatMessage({ id: 'console.desk.how_to_add' })}>
            {intl.formatMessage({ id: 'console.desk.no_conditions' })}
          </Header>
        }
      >
        <Table
          aria-label={intl.formatMessage({ id: 'console.desk.require_search' })}
          data={conditions}
          dataDisplay={columns}
          cells={cells}
          menu={menu}
          uniqueIdAttribute="eid"
        />
      </RecordList>
      {open && (
        <TellwynSearchConditionForm
          condition={open === 'new' ? undefined : open}
          onClose={() => setOpen(undefined)}
        />
      )}
    </>
  );
}

/** Shows what is saved. */
function ActiveToggle({ condition }: { readonly condition: TellwynSearchCondition }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  return (
    <Toggle
      aria-label={intl.formatMessage({ id: 'console.desk.activated' })}
      checked={Boolean(condition.is_active)}
      onChange={(event) => {
        const { checked } = event.target;
        // People hear of a failure from the client.
        dispatch(tellwynSearchConditionThunks.toggleCondition(condition.id, checked)).catch(
          passOver,
        );
      }}
    />
  );
}

/** People hear of a failure from the client. */
function deleteCondition(id: number, departmentEid: string): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(tellwynSearchConditionThunks.deleteCondition(id, departmentEid));
    } catch {
      return;
    }
    dispatch(tellSuccess('console.desk.condition_deleted', { title: 'console.toast.success' }));
  };
}
