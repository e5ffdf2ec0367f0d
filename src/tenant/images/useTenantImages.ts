import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { TENANT_IMAGE_TYPES, type TenantImageType } from '../records';
import { tenantThunks } from '../tenantCommands';

/** The company's images, for views that draw them in their own way. Ask for a type before you draw it. */
export function useTenantImages() {
  const dispatch = useAppDispatch();
  const images = useAppSelector(({ tenant }) => tenant.images.values);
  const alternateLogo = images.find(({ type }) => type === TENANT_IMAGE_TYPES.ALTERNATE_LOGO);
  const loadTenantImages = useCallback(
    (type: TenantImageType, force?: boolean) =>
      dispatch(tenantThunks.loadTenantImages(type, force)),
    [dispatch],
  );
  return { images, alternateLogo, loadTenantImages };
}
