import type { ReactNode } from 'react';
import { LinkTargetContext } from '#/core/routes/LinkTargetContext';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog, type FormDialogProps } from './FormDialog';
import { PageTools } from './PageTools';
import type { SearchFieldProps } from './SearchField';
import type { SelectionState } from '../../table/useSelectionState';

interface SearchAddModalProps extends Pick<FormDialogProps, 'title' | 'onClose'> {
  readonly search: SearchFieldProps;
  /** What was found and ticked, on any page. */
  readonly selection: SelectionState;
  /** Gets the ids of all that was ticked. */
  readonly onAdd: (ids: readonly string[]) => Promise<void>;
  /** Everything is added. */
  readonly onDone: () => void;
  /** What the search has found: a table that shares the selection, with its pager. Its links open in a new window. */
  readonly children?: ReactNode;
}

/** Searches for records, and adds the ticked ones to what the page shows. Mount it while it is open. */
export function SearchAddModal({
  search,
  selection: { selectedIds },
  onAdd,
  children,
  ...rest
}: SearchAddModalProps) {
  const { formatMessage } = useIntl();
  const count = selectedIds.length;
  return (
    <FormDialog
      {...rest}
      open
      size="large"
      submitLabel={formatMessage({ id: 'label.add' })}
      canSubmit={count > 0}
      onSubmit={() => onAdd(selectedIds)}
    >
      <PageTools
        search={search}
        actions={
          <output>{count > 0 && formatMessage({ id: 'console.list.selected' }, { count })}</output>
        }
      />
      <LinkTargetContext value="_blank">{children}</LinkTargetContext>
    </FormDialog>
  );
}
