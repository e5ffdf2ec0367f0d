/*
 * Loads further products of a shelf when the marker at the end of the list is reached. A page with
 * products keeps the marker, an empty one ends the reading for good, and a rejected load shows the
 * failure. Retrying sends no request itself: it brings the marker back, and reaching that loads
 * again.
 */
import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { Loader } from '#/ui/kit/Loader';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import { catalogThunks } from '../catalogCommands';
import { ShopFailure } from './ShopFailure';

/** The end of a shelf on which stands more than the list shows. Give it a key of the shelf. */
export function NextProducts({ categoryId }: { readonly categoryId: number }) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ catalog }) => catalog.isLoadingProducts);
  // The end is kept in local state and nothing here leaves it, so another shelf needs a fresh
  // mount to be read.
  const [status, setStatus] = useState<'reading' | 'end' | 'failed'>('reading');
  if (status === 'end') return null;
  if (status === 'failed') return <ShopFailure onRetry={() => setStatus('reading')} />;

  const load = () => {
    dispatch(catalogThunks.loadCatalogProducts({ categoryId })).then(
      (found) => setStatus(found.length === 0 ? 'end' : 'reading'),
      () => setStatus('failed'),
    );
  };
  return (
    <>
      {isLoading && <Loader />}
      <NextPageMarker isReady={!isLoading} onReach={load} />
    </>
  );
}
