/*
 * Lists the substates of the open team, a page at a time, and lets people add, copy, edit, delete
 * and switch them. The page in the address gives the offset, which drives the load and is also
 * handed to adding and removing, so that these know which page is on view. Rows come from the
 * store. One draft decides whether the dialog is open and what it starts with.
 */
import { useCallback, useMemo, useState } from 'react';
import { writeTaskStatus, writeTaskType } from '#/cases/taskTexts';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { Toggle } from '#/ui/kit/Toggle';
import type { TaskSubStatus } from '../../records';
import { substateThunks } from '../../substateCommands';
import { useOpenTeam } from '../detail/openTeam';
import { SubstateDialog, type SubstateDraft } from './SubstateDialog';

/**
 * Used for the address, the load, the dialog and the removal alike; they have to agree, or the
 * page loaded after a change would not be the one shown.
 */
const PAGE_SIZE = 25;

const COLUMNS = {
  label: 'label.substate',
  task_type_label: 'label.task_type',
  parent_label: 'label.state',
  order: 'console.common.order',
  active: 'label.active',
} as const;

/** What the open team makes of the states of its cases. */
export function SubstateList({
  params,
  location,
}: RouteViewProps<'admin.serviceTeams.detail.substates'>) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { eid = '', id: teamID } = useOpenTeam();
  const { count, list } = useAppSelector(({ caseMgmt }) => caseMgmt.serviceTeam.substates);
  // Undefined keeps the dialog closed. An empty object is enough to open it, for a new substate
  // with nothing filled in.
  const [draft, setDraft] = useState<SubstateDraft>();
  const address = useListAddress(location, {
    perPage: PAGE_SIZE,
    pathPage: params.page,
    // The page is part of the path here, so the team's id has to go into each address as well.
    genPath: (page) => appRoutes.genPath('admin.serviceTeams.detail.substates', { teamID, page }),
    steps: 'replace',
  });
  const { offset } = address.paging;

  const { state, answer, reload } = useLoad(
    useCallback(
      () =>
        dispatch(substateThunks.loadSubstates({ serviceTeamEID: eid, limit: PAGE_SIZE, offset })),
      [dispatch, eid, offset],
    ),
  );
  const menu = useMemo<readonly MenuEntry<TaskSubStatus>[]>(
    () => [
      {
        icon: 'copy outline',
        text: 'console.common.copy',
        opensDialog: true,
        // Leaves out the id, so the dialog adds a new substate instead of changing this one. The
        // name is left out too and has to be typed.
        run:
          ({ order, parent, task_type }) =>
          async () =>
            setDraft({ order, parent, task_type }),
      },
      {
        icon: 'edit',
        text: 'label.edit',
        opensDialog: true,
        // Passes the whole record with its id, which makes the dialog edit.
        run: (substate) => async () => setDraft(substate),
      },
      {
        icon: 'trash',
        text: 'label.delete',
        isNegative: true,
        question: {
          text: 'console.desk.delete_substate',
          title: 'label.tellwyn_navigation_alert',
        },
        // Takes the offset of the page on view, which is why the menu is rebuilt when people turn
        // the page.
        run: (substate) => removeSubstate(substate, offset),
      },
    ],
    [offset],
  );
  const columns = useTextColumns(COLUMNS);

  return (
    <>
      <AddressedList
        address={address}
        state={state}
        onRetry={reload}
        count={answer ? count : undefined}
        actions={
          <Button primary icon="add" onClick={() => setDraft({})}>
            {intl.formatMessage({ id: 'console.desk.add_substate' })}
          </Button>
        }
        empty={intl.formatMessage({ id: 'console.desk.no_substates' })}
      >
        <Table
          aria-label={intl.formatMessage({ id: 'console.desk.substates' })}
          data={list}
          dataDisplay={columns}
          cells={CELLS}
          menu={menu}
          uniqueIdAttribute="id"
        />
      </AddressedList>
      {draft && (
        <SubstateDialog
          draft={draft}
          teamEid={eid}
          limit={PAGE_SIZE}
          offset={offset}
          onClose={() => setDraft(undefined)}
        />
      )}
    </>
  );
}

/** Types and states read as they do in cases: the server's labels have only one language. */
const CELLS = {
  // The text in the reader's language comes first; the server's label steps in where writeTaskType
  // gives none.
  task_type_label: ({ task_type_name: type, task_type_label: label }: TaskSubStatus) =>
    writeTaskType(type) || label,
  parent_label: ({ parent_name: status, parent_label: label }: TaskSubStatus) =>
    writeTaskStatus(status) || label,
  // A component and not a plain renderer, because it uses hooks; CELLS itself can then stay one
  // constant outside the list.
  active: (substate: TaskSubStatus) => <ActiveToggle substate={substate} />,
};

/** Shows what is saved. */
function ActiveToggle({ substate }: { readonly substate: TaskSubStatus }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // One flag for all substates: while it is set, the switches of all rows hold still, not just the
  // one that was clicked.
  const isBusy = useAppSelector(({ caseMgmt }) => caseMgmt.serviceTeam.isLoading);
  // The switch is only marked as disabled for assistive technology, so the handler has to turn
  // clicks away itself. It doesn't flip by itself either: checked follows the record.
  return (
    <Toggle
      aria-label={formatMessage({ id: 'console.desk.is_active' }, { name: substate.label })}
      aria-disabled={isBusy || undefined}
      checked={Boolean(substate.active)}
      onChange={() => {
        // People hear of a failure from the client.
        if (!isBusy) dispatch(substateThunks.toggleActiveSubstate(substate)).catch(passOver);
      }}
    />
  );
}

/** People hear of a failure from the client. */
function removeSubstate(substate: TaskSubStatus, offset: number): Command<Promise<void>> {
  return async (dispatch) => {
    // Page size and offset go along, so that the command knows which page the row was removed
    // from. A rejection ends here, and the menu sees the command as finished.
    const removal = substateThunks.removeSubstate(substate, PAGE_SIZE, offset);
    await dispatch(removal).catch(passOver);
  };
}
