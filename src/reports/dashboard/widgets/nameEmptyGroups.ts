import { weakMapMemoize } from '@reduxjs/toolkit';
import type { ViewIntl } from '#/i18n/useIntl';
import type { DataRow } from '#/lumeno/dashboard/records';

const NAMES = ['id', 'label', 'title'];

/** The server also counts interactions whose country, channel or question nobody knows. Those are called empty. */
export const nameEmptyGroups = weakMapMemoize(
  (rows: readonly DataRow[], { formatMessage }: ViewIntl): readonly DataRow[] => {
    const isEmpty = (row: DataRow, field: string) => field in row && (row[field] ?? '') === '';
    if (!rows.some((row) => NAMES.some((field) => isEmpty(row, field)))) return rows;
    const name = formatMessage({ id: 'console.filter.empty' });
    return rows.map((row) => ({
      ...row,
      ...Object.fromEntries(
        NAMES.filter((field) => isEmpty(row, field)).map((field) => [field, name]),
      ),
    }));
  },
);
