import { useState } from 'react';
import { readQueryText } from '#/core/urls/queryText';
import { useIntl } from '#/i18n/useIntl';
import { Tabs } from '#/ui/kit/Tabs';
import styles from './AdvancedFilter.module.css';
import { AdvancedFilterForm, type AdvancedFilterFormProps } from './AdvancedFilterForm';
import { KeywordSearchBox } from './KeywordSearchBox';

export interface AdvancedFilterTabsProps extends AdvancedFilterFormProps {
  /** From how many names in the address on a filter counts as active; paging has names, too. */
  readonly minNumParams: number;
  readonly onSearchChange: (text: string) => void;
  /** Says what is searched: "Search Users". */
  readonly searchItemName: string;
  readonly searchTerm?: string;
}

/**
 * Above a list: a search by keyword, or conditions on its records. Both stand in the page's address, under the names of
 * `FilterParams` and `searchValue`; the page writes them there, and `filtersToQvrFilters` asks the server.
 */
export function AdvancedFilterTabs({
  minNumParams,
  onSearchChange,
  searchItemName,
  searchTerm,
  ...rest
}: AdvancedFilterTabsProps) {
  const { formatMessage } = useIntl();
  const { filterParams = '' } = rest;
  const names = Object.keys(readQueryText(filterParams));
  const asked = names.includes('searchValue') ? 'keyword' : 'advanced';
  const [open, setOpen] = useState(asked);
  const [seen, setSeen] = useState(filterParams);
  if (seen !== filterParams) {
    setSeen(filterParams);
    setOpen(asked);
  }

  const keyword = formatMessage({ id: 'console.filter.keyword_search' });
  const advanced = formatMessage({ id: 'console.filter.advanced' });
  const markActive = (title: string, isActive: boolean) =>
    isActive ? formatMessage({ id: 'console.filter.active' }, { title }) : title;
  return (
    <Tabs
      className={styles.tabs}
      keepsPanels
      active={open}
      onChange={(key) => setOpen(key === 'keyword' ? key : 'advanced')}
      items={[
        {
          key: 'keyword',
          title: markActive(keyword, open === 'keyword'),
          content: (
            <KeywordSearchBox
              onSearchChange={onSearchChange}
              searchItemName={searchItemName}
              searchTerm={searchTerm}
            />
          ),
        },
        {
          key: 'advanced',
          title: markActive(advanced, open === 'advanced' && names.length >= minNumParams),
          content: <AdvancedFilterForm {...rest} />,
        },
      ]}
    />
  );
}
