import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { Loader } from '#/ui/kit/Loader';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import { catalogThunks } from '../catalogCommands';

/** The end of a shelf on which stands more than the list shows. Give it a key of the shelf. */
export function NextProducts({ categoryId }: { readonly categoryId: number }) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ catalog }) => catalog.isLoadingProducts);
  const [isAtEnd, setAtEnd] = useState(false);
  if (isAtEnd) return null;

  const load = () => {
    dispatch(catalogThunks.loadCatalogProducts({ categoryId })).then(
      (found) => setAtEnd(found.length === 0),
      () => setAtEnd(true),
    );
  };
  return (
    <>
      {isLoading && <Loader />}
      <NextPageMarker isReady={!isLoading} onReach={load} />
    </>
  );
}
