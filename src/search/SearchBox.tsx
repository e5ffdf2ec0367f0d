import { useAppSelector } from '#/core/store/hooks';
import { HeaderSearchBox } from './header/HeaderSearchBox';
import { HeaderSearchModal } from './header/HeaderSearchModal';
import { SearchContextByRoute } from './header/SearchContextByRoute';
import { selectMaySearch } from './searchSelectors';

/** The header's search: it looks for what belongs to the page that is open. */
export function SearchBox() {
  const maySearch = useAppSelector(selectMaySearch);
  return (
    <>
      <SearchContextByRoute />
      {maySearch && (
        <>
          <HeaderSearchBox />
          <HeaderSearchModal />
        </>
      )}
    </>
  );
}
