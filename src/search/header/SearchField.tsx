import type { ComponentProps, KeyboardEvent, RefObject } from 'react';
import { platformDetect } from '#/backend/shells/platformDetect';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Input } from '#/ui/kit/Input';
import { isComposingWord } from '#/ui/kit/isComposingWord';
import styles from './header.module.css';
import type { TypedSearch } from './useTypedSearch';

interface SearchFieldProps extends Pick<
  ComponentProps<'input'>,
  'onFocus' | 'onClick' | 'onInput'
> {
  readonly search: TypedSearch;
  readonly field: RefObject<HTMLInputElement | null>;
  readonly onEnter: () => void;
}

export function SearchField({ search, field, onEnter, ...rest }: SearchFieldProps) {
  const { formatMessage } = useIntl();
  const isLoading = useAppSelector((state) => state.search.isLoading);
  const { context, userInput } = search;
  const isClearable = context !== null && (context.isFullResultsMode || userInput.trim() !== '');

  const handleKey = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' || isComposingWord(event)) return;
    // Else the same press would also reach what has the focus after the field.
    event.preventDefault();
    onEnter();
  };
  const handleClear = () => {
    search.clear();
    field.current?.focus();
  };
  return (
    <div className={styles.field}>
      <Input
        {...rest}
        ref={field}
        type="search"
        icon="search"
        iconAtStart
        fluid
        loading={isLoading}
        disabled={context === null}
        maxLength={200}
        autoComplete="off"
        enterKeyHint="search"
        tabIndex={platformDetect.isMobileShell() ? -1 : undefined}
        aria-label={formatMessage({ id: 'label.navigation_search' })}
        placeholder={formatMessage({ id: context?.msg ?? 'message.search_placeholder' })}
        value={userInput}
        onChange={(event) => search.type(event.target.value)}
        onKeyDown={handleKey}
      />
      {isClearable && (
        <Button
          transparent
          size="small"
          icon="close"
          className={styles.clear}
          aria-label={formatMessage({ id: 'label.clear' })}
          onClick={handleClear}
        />
      )}
    </div>
  );
}
