import type { ReactNode } from 'react';
import { takeStart } from '#/core/utilities/takeStart';
import { dataModules } from '../data/dataModules';
import { ModuleError } from '../data/ModuleError';
import { readAttribute, type DataDisplayEntry } from '../records';

/** What a cell shows while it is read. No component: a table has thousands of cells. */
export function drawValue(record: object, column: DataDisplayEntry, limit = 0): ReactNode {
  const { module, attribute } = column;
  // Columns may come out of the browser's storage, from an older version.
  if (!Object.hasOwn(dataModules, module)) {
    return <ModuleError moduleName={module} moduleOptions={Object.keys(dataModules)} />;
  }
  const value = readAttribute(record, attribute);
  const isLong = limit > 0 && typeof value === 'string' && value.length > limit;
  return dataModules[module].show(isLong ? `${takeStart(value, limit - 1)}...` : value, column);
}
