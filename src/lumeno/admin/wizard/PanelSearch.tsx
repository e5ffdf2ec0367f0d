import { SearchField, type SearchFieldProps } from '../page/SearchField';
import styles from './Panel.module.css';

const TYPING_PAUSE = 500;

/** Searches in a wizard's column: `<PanelSearch label="Search templates" value={term} onSearch={setTerm} />`. */
export function PanelSearch(props: Omit<SearchFieldProps, 'wait'>) {
  return (
    <div className={styles.search}>
      <SearchField {...props} wait={TYPING_PAUSE} />
    </div>
  );
}
