/*
 * Draws a rating as five star characters that are hidden from assistive technology, with the
 * number in a translated text beside them; the stylesheet gets the same number as the custom
 * property --rating, which CSSProperties doesn't know, hence the cast.
 */
import type { CSSProperties } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import styles from './Stars.module.css';

interface StarsProps {
  /** Out of five; halves count. */
  readonly rating: number;
  readonly small?: boolean;
}

/** What buyers think of a product. */
export function Stars({ rating, small = false }: StarsProps) {
  const { formatMessage } = useIntl();
  return (
    <span className={classNames(styles.stars, small && styles.small)}>
      <span className="only-heard">{formatMessage({ id: 'ui.shop.rating' }, { rating })}</span>
      <span aria-hidden style={{ '--rating': rating } as CSSProperties}>
        ★★★★★
      </span>
    </span>
  );
}
