import { useRef, useState } from 'react';
import { Floating } from '#/ui/kit/Floating';
import { lateModule } from '#/ui/kit/lateModule';
import { ResultCount } from '../results/ResultCount';
import styles from './header.module.css';
import { SearchField } from './SearchField';
import { useTypedSearch } from './useTypedSearch';
import { walkSuggestions } from './walkSuggestions';

const useLateSuggestions = lateModule(() => import('./Suggestions'), 'ahead');

/** The search of wide pages: a field, and what it finds in a panel below. */
export function HeaderSearchBox() {
  const search = useTypedSearch();
  const { context, allResultsPath, hasSuggestions, showAllResults } = search;
  const [isOpen, setOpen] = useState(false);
  const box = useRef<HTMLElement>(null);
  const field = useRef<HTMLInputElement>(null);
  // A page of results shows in its own list what is found.
  const isPlace = context !== null && !context.isFullResultsMode;
  const late = useLateSuggestions(isOpen && isPlace);

  const open = () => setOpen(true);
  const closeAtField = () => {
    field.current?.focus();
    setOpen(false);
  };
  return (
    <search
      ref={box}
      className={styles.box}
      onKeyDownCapture={(event) => walkSuggestions(event, field.current)}
    >
      <SearchField
        search={{
          ...search,
          type: (text) => {
            open();
            search.type(text);
          },
        }}
        field={field}
        onFocus={open}
        onClick={open}
        onEnter={() => {
          setOpen(false);
          showAllResults();
        }}
      />
      {isPlace && <ResultCount />}
      {isOpen && isPlace && hasSuggestions && late && (
        <Floating
          anchor={box}
          hasAnchorWidth
          className={styles.panel}
          onClose={(reason) => (reason === 'escape' ? closeAtField() : setOpen(false))}
        >
          <late.Suggestions
            context={context}
            allResultsPath={allResultsPath}
            onChoose={closeAtField}
          />
        </Floating>
      )}
    </search>
  );
}
