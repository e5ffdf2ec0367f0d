import { useCallback } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getConfigByKey } from '#/tenant/getConfigByKey';
import { isConfigOn } from '#/tenant/isConfigOn';

/** Whether the agent may talk about activities. Where nobody has decided it, it may not. */
export function useConversationSwitch(hasSwitch: boolean): boolean {
  const dispatch = useAppDispatch();
  const { answer } = useLoad(
    useCallback(
      async () =>
        hasSwitch
          ? await dispatch(getConfigByKey({ key: 'var.enable_onboarding_conversation_type' }))
          : undefined,
      [dispatch, hasSwitch],
    ),
  );
  return !hasSwitch || isConfigOn(answer?.value);
}
