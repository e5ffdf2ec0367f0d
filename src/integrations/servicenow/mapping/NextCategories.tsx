import { useState } from 'react';
import { productThunks } from '#/catalog-admin/productCommands';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import { LoadFailure } from '#/ui/text/LoadFailure';

/** Where our own categories go on. */
export function NextCategories() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const next = useAppSelector(({ catalog }) => catalog.subCatPagination.next);
  const isLoading = useAppSelector(({ catalog }) => catalog.isLoadingSubCategories);
  const [hasFailed, setFailed] = useState(false);
  if (!next) return null;
  if (hasFailed) {
    return (
      <LoadFailure
        header={formatMessage({ id: 'ui.load.failed' })}
        onTry={() => setFailed(false)}
      />
    );
  }
  return (
    <>
      {isLoading && <Loader>{formatMessage({ id: 'label.loading_more' })}</Loader>}
      <NextPageMarker
        key={next}
        isReady={!isLoading}
        onReach={() => {
          dispatch(productThunks.loadAllSubCategories()).catch(() => setFailed(true));
        }}
      />
    </>
  );
}
