import { useAppSelector } from '#/core/store/hooks';

/** The picture of the company's links, if it has one. */
export function useMetaImage() {
  return useAppSelector(({ tenant }) => tenant.images.values.find(({ type }) => type === 'meta'));
}
