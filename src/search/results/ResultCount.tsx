import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';

/** Tells people who listen how much was found, once for each answer. */
export function ResultCount() {
  const { formatMessage } = useIntl();
  const count = useAppSelector(({ search }) =>
    search.isLoading || search.error ? undefined : search.results?.length,
  );
  return (
    <output className="only-heard">
      {count !== undefined && formatMessage({ id: 'ui.search.count' }, { count })}
    </output>
  );
}
