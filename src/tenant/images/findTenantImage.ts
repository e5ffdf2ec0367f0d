import { TENANT_IMAGE_TYPES, type TenantImageRecord, type TenantImageType } from '../records';

/** The image that stands for a type: the lowest ordering, and of equals the later one. */
export function findTenantImage(
  images: readonly TenantImageRecord[],
  type: TenantImageType,
): TenantImageRecord | undefined {
  let found: TenantImageRecord | undefined;
  for (const image of images) {
    if (image.type === type && (!found || image.ordering <= found.ordering)) found = image;
  }
  const isLogoEnough = type === TENANT_IMAGE_TYPES.ALTERNATE_LOGO && found?.image === undefined;
  return isLogoEnough ? findTenantImage(images, TENANT_IMAGE_TYPES.LOGO) : found;
}
