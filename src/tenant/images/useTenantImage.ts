import { useEffect } from 'react';
import type { TenantImageType } from '../records';
import { findTenantImage } from './findTenantImage';
import { useTenantImages } from './useTenantImages';

/** The address of the company's image of a type, as soon as it is known. Sees to the loading. */
export function useTenantImage(type: TenantImageType): string | undefined {
  const { images, loadTenantImages } = useTenantImages();
  useEffect(() => void loadTenantImages(type), [loadTenantImages, type]);
  const image = findTenantImage(images, type);
  return image?.svg || image?.image || undefined;
}
