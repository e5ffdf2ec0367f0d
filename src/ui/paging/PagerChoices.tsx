import { useMemo } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import styles from './PagerChoices.module.css';

export interface PagerChoicesProps {
  readonly page: number;
  readonly pageCount: number;
  readonly limit: number;
  readonly sizes: readonly number[];
  /** The page size that holds all records, where it can be chosen. */
  readonly allSize: number | undefined;
  readonly pluralName: string;
  readonly onPage: (page: number) => void;
  readonly onLimit: (limit: number) => void;
}

/** How many records a page holds, and which page is shown. */
export function PagerChoices(props: PagerChoicesProps) {
  const { page, pageCount, limit, sizes, allSize, pluralName, onPage, onLimit } = props;
  const intl = useIntl();
  const sizeLabel = intl.formatMessage({ id: 'ui.pager.size' }, { name: pluralName });
  const pageLabel = intl.formatMessage({ id: 'ui.pager.page' });
  const pages = useMemo(
    () => Array.from({ length: pageCount }, (_, index) => toOption(index + 1)),
    [pageCount],
  );
  const all = { value: allSize ?? 0, text: intl.formatMessage({ id: 'label.all' }), key: 'all' };
  return (
    <>
      <span className={styles.choice}>
        {sizeLabel}
        <Dropdown
          size="small"
          aria-label={sizeLabel}
          placeholder={String(limit)}
          options={allSize === undefined ? sizes.map(toOption) : [...sizes.map(toOption), all]}
          value={limit}
          onChange={onLimit}
        />
      </span>
      <span className={styles.choice}>
        {pageLabel}
        <Dropdown
          size="small"
          aria-label={pageLabel}
          options={pages}
          value={page}
          onChange={onPage}
        />
        {intl.formatMessage({ id: 'ui.pager.of' }, { count: pageCount })}
      </span>
    </>
  );
}

function toOption(number: number) {
  return { value: number, text: String(number) };
}
