import { memo, type ReactNode } from 'react';
import { Link } from '#/core/routes/Link';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Image } from '#/ui/kit/Image';
import { Label, type Tone } from '#/ui/kit/Label';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import styles from './CatalogGrid.module.css';

export interface CatalogGridItemProps {
  readonly header?: string;
  /** The record's page. The whole card leads there, unless it holds a control. */
  readonly to?: string;
  /** The address of its picture. */
  readonly image?: string | null;
  /** Stands in a corner, such as a box to tick. */
  readonly control?: ReactNode;
  /** Marks what is out of the ordinary: "Draft". */
  readonly ribbon?: { readonly text: string; readonly tone?: Tone };
  /** Labels and small pictures below the picture. */
  readonly content?: ReactNode;
  readonly description?: string | null;
  /** Quiet words at the foot. */
  readonly meta?: ReactNode;
  /** Holds the place of a record that is on its way. */
  readonly isLoading?: boolean;
}

/** A record as a card of a `CatalogGrid`. */
export const CatalogGridItem = memo(function CatalogGridItem({
  header,
  to,
  image,
  control,
  ribbon,
  content,
  description,
  meta,
  isLoading = false,
}: CatalogGridItemProps) {
  const { formatMessage } = useIntl();
  const isLink = to !== undefined && !isLoading;
  return (
    <li
      className={classNames(styles.card, isLink && !control && styles.link)}
      aria-busy={isLoading || undefined}
    >
      {ribbon && (
        <Label ribbon tone={ribbon.tone}>
          {ribbon.text}
        </Label>
      )}
      <h3 className={styles.header}>
        {control}
        {isLink ? (
          <Link to={to}>{header || formatMessage({ id: 'console.desk.no_name' })}</Link>
        ) : (
          header
        )}
      </h3>
      <div className={styles.picture}>
        <Image
          src={(!isLoading && image) || undefined}
          alt=""
          fallback={<Image src={IMAGE_ASSETS.PRODUCT_IMAGE} alt="" />}
        />
      </div>
      {content && <div className={styles.content}>{content}</div>}
      {description && <p className={styles.description}>{description}</p>}
      {meta && <p className={styles.meta}>{meta}</p>}
    </li>
  );
});
