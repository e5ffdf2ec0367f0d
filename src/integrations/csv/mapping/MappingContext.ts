import { createContext, use } from 'react';
import type { FieldDescription } from '#/lumeno/admin/filter/attributeFilterOptions';
import type { CsvList } from './csvList';
import type { ColumnChoices } from './mapping';
import type { MappingKind } from './mappingKinds';

/** What the steps of one import share. */
export interface MappingDraft {
  readonly file?: File;
  /** What stands in it. */
  readonly list?: CsvList;
  /** The one that is on its way to the server. */
  readonly sent?: CsvList;
  readonly businessObject?: number;
  readonly choices: ColumnChoices;
}

interface MappingContextValue {
  readonly kind: MappingKind;
  readonly draft: MappingDraft;
  readonly change: (changes: Partial<MappingDraft>) => void;
  /** What the server can take of each record. */
  readonly fields: readonly FieldDescription[];
  /** Begins anew once the list has arrived, unless the next one was chosen meanwhile. */
  readonly finish: (list: CsvList) => void;
}

export const MappingContext = createContext<MappingContextValue | undefined>(undefined);

export function useMapping(): MappingContextValue {
  const mapping = use(MappingContext);
  if (!mapping) throw new Error('The steps of an import stand inside their frame.');
  return mapping;
}
