import { useEffect } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { refreshTenant } from '../branding/refreshBranding';

/** For pages that change the company's record: another administrator may have done so since the console was opened. */
export function useFreshTenant(): void {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(refreshTenant()).catch(passOver), [dispatch]);
}
