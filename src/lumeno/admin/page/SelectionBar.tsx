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
      <Button
        transparent
        icon="close"
        aria-label={formatMessage({ id: 'console.list.clear_selection' })}
        onClick={() => selection.setSelectedIds([])}
      />
      <output>
        {formatMessage({ id: 'console.list.selected' }, { count: selection.selectedIds.length })}
      </output>
      {children}
    </PageBar>
  );
}
