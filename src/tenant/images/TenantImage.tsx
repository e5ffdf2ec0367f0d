import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { classNames } from '#/ui/kit/classNames';
import { Image, type ImageProps } from '#/ui/kit/Image';
import { TENANT_IMAGE_TYPES, type TenantImageType } from '../records';
import styles from './TenantImage.module.css';
import { useTenantImage } from './useTenantImage';

interface TenantImageProps extends Omit<ImageProps, 'src' | 'alt'> {
  readonly type?: TenantImageType;
  /** Of a logo: the company's name unless told otherwise. */
  readonly alt?: string;
}

/** An image of the company. Where a logo is missing, the company's name stands in its place. */
export function TenantImage({
  type = TENANT_IMAGE_TYPES.LOGO,
  alt,
  className,
  ...rest
}: TenantImageProps) {
  const source = useTenantImage(type);
  const name = useAppSelector((state) => getTenantRecord(state)?.name ?? '');
  const isLoaded = useAppSelector(({ tenant }) => tenant.images.loaded);
  const isLogo = type === TENANT_IMAGE_TYPES.LOGO || type === TENANT_IMAGE_TYPES.ALTERNATE_LOGO;
  const wordmark = isLogo && (isLoaded || source) && (
    <span className={classNames(styles.wordmark, className)}>{name}</span>
  );
  return (
    <Image
      {...rest}
      src={source}
      alt={alt ?? (isLogo ? name : '')}
      className={className}
      fallback={wordmark}
    />
  );
}
