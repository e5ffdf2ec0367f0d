import { useIntl } from '#/i18n/useIntl';
import { useMapping } from './MappingContext';

/** What the columns of the list are called. Those without a name are counted. */
export function useColumnNames(): readonly string[] {
  const { formatMessage } = useIntl();
  const { headers = [] } = useMapping().draft.list ?? {};
  return headers.map(
    (header, index) => header || formatMessage({ id: 'console.csv.column' }, { number: index + 1 }),
  );
}
