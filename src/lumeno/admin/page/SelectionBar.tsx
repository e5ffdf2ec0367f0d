import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import type { SelectionState } from '../../table/useSelectionState';
import { PageBar } from './PageBar';

interface SelectionBarProps {
  readonly selection: SelectionState;
  readonly children?: ReactNode;
}

/** What can be done with the selected rows. */
export function SelectionBar({ selection, children }: SelectionBarProps) {
  const { formatMessage } = useIntl();
  return (
    <PageBar>
      <output>
        {formatMessage({ id: 'console.list.selected' }, { count: selection.selectedIds.length })}
      </output>
      {children}
      <Button transparent onClick={() => selection.setSelectedIds([])}>
        {formatMessage({ id: 'console.list.clear_selection' })}
      </Button>
    </PageBar>
  );
}
