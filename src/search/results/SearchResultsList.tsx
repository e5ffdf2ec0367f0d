import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { Redirect } from '#/core/routes/Redirect';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Loader } from '#/ui/kit/Loader';
import { EmptyPicture } from '#/ui/pictures/EmptyPicture';
import { getStartPath } from '../getStartPath';
import { getSearchContextForRoute, type SearchContext } from '../searchContexts';
import { selectMaySearch } from '../searchSelectors';
import { ResultCount } from './ResultCount';
import { ResultList } from './ResultList';
import styles from './results.module.css';
import { SearchFailure } from './SearchFailure';

/** All results of a search. The header's search keeps them in step with the address and with what is typed. */
export function SearchResultsList() {
  const { formatMessage } = useIntl();
  // The address knows it a moment before the store does.
  const context = getSearchContextForRoute(useLocation().pathname) ?? null;
  const maySearch = useAppSelector((state) => selectMaySearch(state, context));
  if (!context || !maySearch) return <Redirect to={appRoutes.genPath('app.toDo')} />;
  return (
    <div className={classNames('qvr-full-search-results', styles.page)}>
      <div className={styles.heading}>
        <h2>{formatMessage({ id: 'label.results' })}</h2>
        <Link to={getStartPath(context)}>{formatMessage({ id: 'label.clear' })}</Link>
      </div>
      <ResultCount />
      <Results context={context} />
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
