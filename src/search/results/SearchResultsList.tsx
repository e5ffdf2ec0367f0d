import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { Redirect } from '#/core/routes/Redirect';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { EmptyPicture } from '#/ui/pictures/EmptyPicture';
import { getStartPath } from '../getStartPath';
import type { SearchContext } from '../searchContexts';
import { selectMaySearch, selectSearchContext } from '../searchSelectors';
import { ResultCount } from './ResultCount';
import { ResultList } from './ResultList';
import styles from './results.module.css';
import { SearchFailure } from './SearchFailure';

/** All results of a search. The header's search keeps them in step with the address and with what is typed. */
export function SearchResultsList() {
  const { formatMessage } = useIntl();
  const context = useAppSelector(selectSearchContext);
  const maySearch = useAppSelector(selectMaySearch);
  if (!maySearch) return <Redirect to={appRoutes.genPath('app.toDo')} />;
  return (
    <div className="qvr-full-search-results">
      <div className={styles.heading}>
        <h2>{formatMessage({ id: 'label.results' })}</h2>
        {context?.isFullResultsMode && (
          <Link to={getStartPath(context)}>{formatMessage({ id: 'label.clear' })}</Link>
        )}
      </div>
      <ResultCount />
      {context?.isFullResultsMode && <Results context={context} />}
    </div>
  );
}

function Results({ context }: { readonly context: SearchContext }) {
  const { formatMessage } = useIntl();
  const { error, isLoading, results, userInput } = useAppSelector(({ search }) => search);
  if (error) return <SearchFailure />;
  if (!results && isLoading) return <Loader />;
  if (!results?.length) {
    const hint = results ? 'message.no_matching_results' : context.msg;
    return (
      <div className={styles.note}>
        <EmptyPicture of="search" />
        <p>{formatMessage({ id: hint })}</p>
      </div>
    );
  }
  return <ResultList context={context} results={results} userInput={userInput} />;
}
