import { useCallback, useState } from 'react';
import { useLoad } from '#/lumeno/admin/page/useLoad';

/**
 * As `useLoad`, for a list of the slice, which other pages fill, too. `isOwn` is false until the list holds what this page
 * has asked for: draw nothing before. Give the page a `key` where its address names the owner of the list.
 */
export function useOwnLoad(load: () => Promise<unknown>) {
  const [isOwn, setOwn] = useState(false);
  const { state, reload } = useLoad(
    useCallback(async () => {
      if ((await load()) !== 'dropped') setOwn(true);
    }, [load]),
  );
  return { state, reload, isOwn };
}
