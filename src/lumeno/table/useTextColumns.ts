import { useMemo } from 'react';
import { useIntl } from '#/i18n/useIntl';
import type { MessageId } from '#/i18n/messageIds';
import type { DataDisplayEntry } from '../records';

/**
 * A table's columns: the attribute of each, with the id of its heading. Keep the list outside of the component.
 *
 * `const columns = useTextColumns(COLUMNS)` with `const COLUMNS = { name: 'label.title', owner: 'label.owner' } as const`
 */
export function useTextColumns(
  headings: Readonly<Record<string, MessageId>>,
): readonly DataDisplayEntry[] {
  const { formatMessage } = useIntl();
  return useMemo(
    () =>
      Object.entries(headings).map(([attribute, id]) => ({
        module: 'text',
        attribute,
        label: formatMessage({ id }),
      })),
    [formatMessage, headings],
  );
}
