import { useCallback, useMemo, useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { departmentThunks } from '../../departmentCommands';
import { deskLookupThunks, type CategoryPage } from '../../deskLookupCommands';
import { DESK_PAGE_SIZE } from '../../fetchDeskPage';
import type { TaskCategory } from '../../records';
import { useOpenDepartment } from '../detail/openDepartment';
import { CategoryDialog } from './CategoryDialog';

/** What the cases of a department can be about. */
export function ServiceDepartmentCategoriesTab({
  location,
}: RouteViewProps<'admin.serviceDepartment.detail.categories'>) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { id: departmentID } = useOpenDepartment();
  const { list } = useAppSelector(({ caseMgmt }) => caseMgmt.serviceDepartmentCategories);
  const [open, setOpen] = useState<TaskCategory | 'new'>();
  const address = useListAddress(location, {
    perPage: DESK_PAGE_SIZE,
    usualOrder: '-sys_date_updated',
    steps: 'replace',
  });
  const { page, paging } = address;

  const load = useCallback(
    () => dispatch(loadCategoryCount({ ...paging, departmentID })),
    [dispatch, paging, departmentID],
  );
  const { state, answer, reload } = useLoad(load);

  const handleSaved = () => {
    // The newest stand first.
    if (page > 1) address.change({}, 1);
    else reload();
  };
  return (
    <>
      <AddressedList
        address={address}
        state={state}
        onRetry={reload}
        count={answer}
        actions={
          <Button primary icon="add" onClick={() => setOpen('new')}>
            {intl.formatMessage({ id: 'console.desk.add_category' })}
          </Button>
        }
        empty={intl.formatMessage({ id: 'console.desk.no_categories' })}
      >
        <CategoryTable categories={list} onOpen={setOpen} onDeleted={reload} />
      </AddressedList>
      {open && (
        <CategoryDialog
          category={open === 'new' ? undefined : open}
          onClose={() => setOpen(undefined)}
          onSaved={handleSaved}
        />
      )}
    </>
  );
}

/** Loads a page into the store, and gives how many there are: a deletion leaves only those at hand in the store's count. */
function loadCategoryCount(page: CategoryPage): Command<Promise<number | 'dropped'>> {
  return async (dispatch, getState) => {
    const categories = await dispatch(
      deskLookupThunks.loadTaskCategories({ ...page, preventShowError: true }),
    );
    return categories === 'dropped'
      ? categories
      : getState().caseMgmt.serviceDepartmentCategories.count;
  };
}

interface CategoryTableProps {
  readonly categories: readonly TaskCategory[];
  readonly onOpen: (category: TaskCategory) => void;
  readonly onDeleted: () => void;
}

const COLUMNS = {
  name: 'label.category',
  sys_date_created: 'label.created',
} as const;

function CategoryTable({ categories, onOpen, onDeleted }: CategoryTableProps) {
  const intl = useIntl();
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      sys_date_created: ({ created_Date: named, sys_date_created: time }: TaskCategory) =>
        formatLocalizedDate(named ?? time, false, intl.locale),
    }),
    [intl],
  );
  const menu = useMemo<readonly MenuEntry<TaskCategory>[]>(
    () => [
      {
        icon: 'edit',
        text: 'label.view',
        opensDialog: true,
        run: (category) => async () => onOpen(category),
      },
      {
        icon: 'trash',
        text: 'label.delete',
        isNegative: true,
        run: ({ id }) => deleteCategory(id, onDeleted),
      },
    ],
    [onOpen, onDeleted],
  );
  return (
    <Table
      aria-label={intl.formatMessage({ id: 'console.common.categories' })}
      data={categories}
      dataDisplay={columns}
      cells={cells}
      menu={menu}
      uniqueIdAttribute="id"
    />
  );
}

/** People hear of a failure from the client. */
function deleteCategory(categoryID: number, onDeleted: () => void): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(departmentThunks.deleteTaskCategories(categoryID));
    } catch {
      return;
    }
    dispatch(tellSuccess('console.desk.category_deleted', { title: 'console.toast.success' }));
    onDeleted();
  };
}
