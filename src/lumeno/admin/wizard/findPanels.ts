import type { ReactNode } from 'react';

/** One step of a wizard. */
export interface WizardPanel {
  /** A column keeps what was typed in it for as long as its panel is shown. */
  readonly id: string;
  readonly panelContent: ReactNode;
  /** Stands at the foot of the column: "Save". */
  readonly panelAction?: ReactNode;
  /** Stands below that: "Request a missing template". */
  readonly panelActionAlt?: ReactNode;
  /** In sight, but out of reach. */
  readonly isDisabled?: boolean;
  /** The panels that may follow, of which the path picks one. */
  readonly condition?: readonly WizardPanel[];
}

/** The panels on a path through the tree, as far as it leads. */
export function findPanels(
  panels: readonly WizardPanel[] = [],
  [first, ...rest]: readonly number[],
): readonly WizardPanel[] {
  const panel = first === undefined ? undefined : panels[first];
  return panel ? [panel, ...findPanels(panel.condition, rest)] : [];
}

/** How many panels can follow each other. */
export function countColumns(panels: readonly WizardPanel[] = []): number {
  return Math.max(0, ...panels.map(({ condition }) => 1 + countColumns(condition)));
}
