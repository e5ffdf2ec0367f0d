import { useEffect, useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';

/** In milliseconds: what stands in it from the start isn't read out, only what changes later. */
const HEAD_START = 300;

/** Tells people who listen how much was found, once for each answer. */
export function ResultCount() {
  const { formatMessage } = useIntl();
  const [isKnown, setKnown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setKnown(true), HEAD_START);
    return () => clearTimeout(timer);
  }, []);
  const count = useAppSelector(({ search }) =>
    search.isLoading || search.error ? undefined : search.results?.length,
  );
  return (
    <output className="only-heard">
      {isKnown && count !== undefined && formatMessage({ id: 'ui.search.count' }, { count })}
    </output>
  );
}
