import { useRef, useState, type FocusEvent } from 'react';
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
  const box = useRef<HTMLDivElement>(null);
  const field = useRef<HTMLInputElement>(null);
  // A page of results shows in its own list what is found.
  const isPlace = context !== null && !context.isFullResultsMode;
  const late = useLateSuggestions(isOpen && isPlace);

  const isPanelShown = isOpen && isPlace && hasSuggestions && late !== undefined;

  const open = () => setOpen(true);
  const closeAtField = () => {
    field.current?.focus();
    setOpen(false);
  };
  // Without its panel the box itself has to notice that people have gone on to something else.
  const handleBlur = ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (relatedTarget ? !currentTarget.contains(relatedTarget) : !isPanelShown) setOpen(false);
  };
  return (
    <div
      // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- to older browsers that element is nothing special
      role="search"
      ref={box}
      className={styles.box}
      onBlurCapture={handleBlur}
      onKeyDownCapture={(event) => walkSuggestions(event, field.current)}
    >
      <SearchField
        search={search}
        field={field}
        onFocus={open}
        onClick={open}
        onInput={open}
        onEnter={() => {
          setOpen(false);
          showAllResults();
        }}
      />
      {isPlace && <ResultCount />}
      {isPanelShown && (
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
    </div>
  );
}
