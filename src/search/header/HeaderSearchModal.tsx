import { useRef, useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { lateModule } from '#/ui/kit/lateModule';
import { APP_MODELS } from '../records';
import { ResultCount } from '../results/ResultCount';
import styles from './header.module.css';
import { SearchField } from './SearchField';
import { useTypedSearch } from './useTypedSearch';
import { walkSuggestions } from './walkSuggestions';

const useLateSuggestions = lateModule(() => import('./Suggestions'));

/** The search of narrow pages: a button, and all of it in a window of its own. */
export function HeaderSearchModal() {
  const { formatMessage } = useIntl();
  const search = useTypedSearch();
  const { context, allResultsPath, hasSuggestions, showAllResults } = search;
  const [isOpen, setOpen] = useState(false);
  const field = useRef<HTMLInputElement>(null);
  const late = useLateSuggestions(isOpen);
  if (!context || context.appModel === APP_MODELS.FEED_CARD) return null;

  const title = formatMessage({ id: 'label.navigation_search' });
  const close = () => setOpen(false);
  return (
    <div className={styles.modal}>
      <Button
        transparent
        icon="search"
        className={styles.trigger}
        aria-label={title}
        onClick={() => setOpen(true)}
      />
      <Dialog
        open={isOpen}
        onClose={close}
        aria-label={title}
        size="full"
        isBare
        initialFocus={field}
        // Its own stands beside the field, which takes what room is left of it.
        closeButton={null}
      >
        <div
          // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- to older browsers that element is nothing special
          role="search"
          className={styles.window}
          onKeyDownCapture={(event) => walkSuggestions(event, field.current)}
        >
          <div className={styles.top}>
            <SearchField
              search={search}
              field={field}
              onEnter={() => {
                close();
                showAllResults();
              }}
            />
            {/* Without a word beside the cross: the field needs the room for its hint. */}
            <Button
              data-dialog-dismiss=""
              transparent
              icon="close"
              aria-label={formatMessage({ id: 'label.close' })}
              onClick={close}
            />
          </div>
          <ResultCount />
          {hasSuggestions && late && (
            <late.Suggestions context={context} allResultsPath={allResultsPath} onChoose={close} />
          )}
        </div>
      </Dialog>
    </div>
  );
}
