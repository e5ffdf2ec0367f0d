import { useIntl } from '#/i18n/useIntl';
import { Checkbox } from '#/ui/kit/Checkbox';
import type { SelectionState } from './useSelectionState';

interface SelectAllProps {
  readonly selection: SelectionState;
  /** The rows of this page. */
  readonly ids: readonly string[];
}

/** Selects the rows of this page or, if they all are, none of them. Those of other pages stay as they are. */
export function SelectAll({ selection: { selectedIds, setSelectedIds }, ids }: SelectAllProps) {
  const { formatMessage } = useIntl();
  const others = selectedIds.filter((id) => !ids.includes(id));
  const count = selectedIds.length - others.length;
  const isAll = ids.length > 0 && count === ids.length;
  return (
    <Checkbox
      aria-label={formatMessage({ id: 'console.list.select_all' })}
      checked={isAll}
      indeterminate={count > 0 && !isAll}
      onChange={() => setSelectedIds(isAll ? others : [...others, ...ids])}
    />
  );
}
