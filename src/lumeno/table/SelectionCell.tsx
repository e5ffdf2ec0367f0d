/*
 * Draws the cell that holds a row's checkbox. The box is controlled: a press only hands the id to
 * `tools`, and the tick changes once `isSelected` does. A row that can't be selected keeps an
 * empty cell, so that its other cells stay in line.
 */
import { useIntl } from '#/i18n/useIntl';
import { Checkbox } from '#/ui/kit/Checkbox';
import styles from './RecordTable.module.css';

interface SelectionCellProps {
  readonly id: string;
  readonly isSelected: boolean;
  readonly isSelectable: boolean;
  readonly tools: { readonly toggleSelection: (id: string) => void };
}

export function SelectionCell({ id, isSelected, isSelectable, tools }: SelectionCellProps) {
  const { formatMessage } = useIntl();
  return (
    <td className={styles.selection}>
      {isSelectable && (
        <Checkbox
          name={id}
          data-selects-row
          aria-label={formatMessage({ id: 'label.select' })}
          checked={isSelected}
          onChange={() => tools.toggleSelection(id)}
        />
      )}
    </td>
  );
}
