import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import type { LoadFrameProps } from '#/lumeno/admin/page/LoadFrame';
import { refreshTenant } from '../branding/refreshBranding';

/**
 * For pages that change the company's record: another administrator may have done so since the console was opened. While
 * nothing is known of the company (`isEmpty`), a `LoadFrame` stands in the page's place.
 */
export function useFreshTenant(): LoadFrameProps {
  const dispatch = useAppDispatch();
  const isEmpty = useAppSelector((state) => getTenantRecord(state) === null);
  const { state, reload } = useLoad(useCallback(() => dispatch(refreshTenant()), [dispatch]));
  return { isEmpty, state, onRetry: reload };
}
