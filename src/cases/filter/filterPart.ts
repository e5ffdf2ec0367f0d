import type { CaseFilterSelections } from './caseFilterSelections';

/** What each part of the filter gets. */
export interface FilterPartProps {
  readonly selections: CaseFilterSelections;
  readonly onChange: (fields: Partial<CaseFilterSelections>) => void;
}
