import { hasPage } from '#/core/routes/pageTable';
import { matchPath } from '#/core/routes/matchPath';
import { getRowPath, type PageRow } from '#/core/routes/pageTable';

/** The row of a column that an address chooses. One that still waits for its page comes last. */
export function findPanelRow<Row extends PageRow>(
  rows: readonly Row[],
  pathname: string,
): Row | undefined {
  const matching = rows.filter((row) => matchPath(pathname, getRowPath(row) ?? '/', row.exact));
  return matching.find(hasPage) ?? matching[0];
}
