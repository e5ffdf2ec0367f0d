import { useCallback } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getConfigByKey } from '#/tenant/getConfigByKey';

/** Whether the company lets its administrators read what was said before and after. Where nobody has decided it, it doesn't. */
export function useShowsConversations(): boolean {
  const dispatch = useAppDispatch();
  const { answer } = useLoad(
    useCallback(
      () => dispatch(getConfigByKey({ key: 'report9.show_conversation_column' })),
      [dispatch],
    ),
  );
  return Boolean(answer?.value);
}
