import { useIntl } from '#/i18n/useIntl';
import { PageTools } from '#/lumeno/admin/page/PageTools';
import type { ReportFilter } from '../reportRecords';
import { ReportFilterDropdown } from './ReportFilterDropdown';

/** Typing pauses for so long before a search begins. */
const TYPING_PAUSE = 600;

interface ReportFiltersBarProps {
  /** In their order, with what is chosen. */
  readonly filters: readonly ReportFilter[];
  readonly isLoading?: boolean;
  /** Gets the key of the filter and its new value. */
  readonly onChange: (key: string, value: string) => void;
}

/** What narrows and sorts a list of a report. A search can be typed on while it runs. */
export function ReportFiltersBar({ filters, isLoading = false, onChange }: ReportFiltersBarProps) {
  const { formatMessage } = useIntl();
  const search = filters.find(({ type }) => type === 'SEARCHBAR');
  return (
    <PageTools
      search={
        search && {
          value: search.value,
          label: search.placeholder && formatMessage({ id: search.placeholder }),
          wait: TYPING_PAUSE,
          maxLength: 200,
          loading: isLoading,
          onSearch: (term) => onChange(search.key, term),
        }
      }
      actions={filters.map(
        ({ key, type, ...filter }) =>
          type === 'DROPDOWN' && (
            <ReportFilterDropdown
              key={key}
              {...filter}
              // Keeps the focus, unlike a disabled one.
              readOnly={isLoading}
              onChange={(value) => onChange(key, value)}
            />
          ),
      )}
    />
  );
}
