import type { DataDisplayEntry } from '../records';

export interface ControlProps {
  readonly entry: DataDisplayEntry;
  readonly type?: string;
  readonly value: unknown;
  readonly onChange: (value: unknown) => void;
  /** Stands in a table: small, and named by its column. */
  readonly isCompact?: boolean;
}

/** What all controls have in common. Outside of tables the field around them names them. */
export function getSharedProps({ entry, isCompact }: ControlProps) {
  return isCompact ? ({ 'aria-label': entry.label, size: 'small' } as const) : {};
}
