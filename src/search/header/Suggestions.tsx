import type { MouseEvent } from 'react';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import { ResultList } from '../results/ResultList';
import { SearchFailure } from '../results/SearchFailure';
import type { SearchContext } from '../searchContexts';
import styles from './header.module.css';

interface SuggestionsProps {
  readonly context: SearchContext;
  readonly allResultsPath: string | undefined;
  readonly onChoose: (event: MouseEvent<HTMLElement>) => void;
}

/** What was found for the words typed so far. */
export function Suggestions({ context, allResultsPath, onChoose }: SuggestionsProps) {
  const { formatMessage } = useIntl();
  const { error, results, userInput } = useAppSelector(({ search }) => search);
  if (error) return <SearchFailure />;
  if (!userInput) {
    return <p className={styles.hint}>{formatMessage({ id: 'message.use_get_help_reminder' })}</p>;
  }
  if (!results) return null;
  if (results.length === 0) {
    return <p className={styles.hint}>{formatMessage({ id: 'message.no_matching_results' })}</p>;
  }
  return (
    <>
      <div className={styles.found}>
        <ResultList context={context} results={results} userInput={userInput} onChoose={onChoose} />
      </div>
      {allResultsPath && (
        <Link className={styles.all} to={allResultsPath} onClick={onChoose}>
          {formatMessage({ id: 'ui.search.all_results' })}
          <Icon name="chevron right" />
        </Link>
      )}
    </>
  );
}
