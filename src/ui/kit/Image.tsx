import { useState, type ComponentProps, type ReactNode } from 'react';
import { classNames } from './classNames';

export interface ImageProps extends Omit<ComponentProps<'img'>, 'alt'> {
  /** What it shows; the empty text for a picture that only decorates. */
  readonly alt: string;
  /** Small and round, in a line of text. */
  readonly avatar?: boolean;
  readonly circular?: boolean;
  readonly rounded?: boolean;
  readonly fluid?: boolean;
  /** Stands in its place when it can't be loaded. */
  readonly fallback?: ReactNode;
}

/** A picture that loads when it comes near the screen: `<Image src={address} alt="The new office" rounded />`. */
export function Image({
  src,
  alt,
  avatar,
  circular,
  rounded,
  fluid,
  fallback,
  className,
  onError,
  ...rest
}: ImageProps) {
  const [failedSource, setFailedSource] = useState<string>();
  if (fallback !== undefined && (!src || failedSource === src)) return fallback;
  return (
    <img
      loading="lazy"
      decoding="async"
      {...rest}
      src={src}
      alt={alt}
      className={classNames(
        'ui',
        avatar && 'avatar',
        circular && 'circular',
        rounded && 'rounded',
        fluid && 'fluid',
        'image',
        className,
      )}
      onError={(event) => {
        setFailedSource(src);
        onError?.(event);
      }}
    />
  );
}
