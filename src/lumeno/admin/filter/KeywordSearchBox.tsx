/*
 * Keeps what is typed as a draft of its own and hands it out with Enter alone; a hint stands below
 * while the draft differs from `searchTerm`.
 */
import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { isComposingWord } from '#/ui/kit/isComposingWord';
import { Input } from '#/ui/kit/Input';
import styles from './AdvancedFilter.module.css';

interface KeywordSearchBoxProps {
  /** Hears of the text with Enter. */
  readonly onSearchChange: (text: string) => void;
  /** Says what is searched. */
  readonly searchItemName?: string;
  readonly searchTerm?: string;
}

export function KeywordSearchBox({
  onSearchChange,
  searchItemName = '',
  searchTerm = '',
}: KeywordSearchBoxProps) {
  const { formatMessage } = useIntl();
  const [text, setText] = useState(searchTerm);
  const [seen, setSeen] = useState(searchTerm);
  // Compares with `seen`, not with `text`: while "ab" is typed over a `searchTerm` of "a", `seen`
  // is still "a" and the draft stays. Only a new `searchTerm` replaces it, and `setSeen` ends the
  // condition, which would otherwise hold in every render.
  if (seen !== searchTerm) {
    setSeen(searchTerm);
    setText(searchTerm);
  }
  return (
    <div className={styles.keyword}>
      <Input
        type="search"
        name="searchTerm"
        icon="search"
        iconAtStart
        fluid
        aria-label={searchItemName}
        placeholder={searchItemName}
        value={text}
        onChange={(event) => setText(event.target.value)}
        onKeyDown={(event) => {
          if (event.key === 'Enter' && !isComposingWord(event)) onSearchChange(text);
        }}
      />
      <output className={styles.hint}>
        {text !== searchTerm && formatMessage({ id: 'console.filter.press_enter' })}
      </output>
    </div>
  );
}
