import type { TableRecord } from './records';

/** What was found before and now. Each record keeps its first place, and takes what came last. */
export function mergeTableRecords(
  known: readonly TableRecord[],
  found: readonly TableRecord[],
): readonly TableRecord[] {
  return [...new Map([...known, ...found].map((record) => [record.sys_id, record])).values()];
}
