import { useCallback, useMemo } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { csvUploadThunks } from './csvUploadCommands';

/** What lists can hold, for a drop-down: `<Dropdown {...useBusinessObjects()} value={kind} onChange={setKind} />`. */
export function useBusinessObjects() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const objects = useAppSelector(({ integration }) => integration.businessObjects);
  const { state, reload } = useLoad(
    useCallback(() => dispatch(csvUploadThunks.loadBusinessObjectList()), [dispatch]),
  );
  const options = useMemo(
    () => objects.map(({ id, name }) => ({ value: id, text: name })),
    [objects],
  );
  const loading = state === 'loading' && options.length === 0;
  const failure = state === 'failed' && {
    noResultsMessage: formatMessage({ id: 'ui.load.failed' }),
    onRetry: reload,
  };
  return { options, loading, ...failure };
}
