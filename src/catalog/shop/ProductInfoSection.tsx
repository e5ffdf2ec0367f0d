/*
 * Draws a button with the start of a text and opens the whole of it in a window, under a
 * ProductHeader that repeats which product it belongs to. The button prefers the given line;
 * failing that, a string is shortened and other content is drawn as it is. The window shows the
 * full content in each of these cases.
 */
import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import type { MessageId } from '#/i18n/messageIds';
import { withLabel } from '#/i18n/withLabel';
import { Icon } from '#/ui/kit/Icon';
import { QvrModal } from '#/ui/modals/QvrModal';
import { getImageSource } from '#/ui/movement/getImageSource';
import type { Product } from '../records';
import { shortenText } from '../shortenText';
import { ProductHeader } from './ProductHeader';
import styles from './ProductInfoSection.module.css';

interface ProductInfoSectionProps {
  readonly label: MessageId;
  /** Drawn in short; all of it opens in a window. */
  readonly content: ReactNode;
  /** Stands there in place of its beginning. */
  readonly line?: string | null;
  /**
   * Any of the four may be absent: the name then falls back to an empty text, the pictures to an
   * empty list, and the header leaves out what it lacks.
   */
  readonly product: Pick<Partial<Product>, 'images' | 'name' | 'price' | 'review_summary'>;
}

/** A part of what there is to read about a product; nothing where nobody has written any. */
export function ProductInfoSection({ label, content, line, product }: ProductInfoSectionProps) {
  const { formatMessage } = useIntl();
  // Has to stay below the hook, which must run on every render. An empty string counts as nothing
  // written, like null.
  if (!content) return null;
  const { images = [], name = '', price, review_summary: reviews } = product;
  // Undefined for an empty list, which is why getImageSource is called just for a picture that
  // exists.
  const [picture] = images;
  const heading = formatMessage({ id: label });
  return (
    <QvrModal
      size="small"
      closeOnDimmerClick={false}
      aria-label={withLabel(name, heading)}
      trigger={
        <button type="button" className={styles.section}>
          <span className={styles.heading}>
            {heading}
            <Icon name="chevron right" />
          </span>
          <span className={styles.text}>
            {line ||
              (typeof content === 'string' ? shortenText(content).replace(/\n+/g, '\n') : content)}
          </span>
        </button>
      }
      content={
        <>
          <div className={styles.head}>
            <ProductHeader
              title={name}
              price={price}
              rating={reviews?.stars}
              productImage={picture && getImageSource(picture)}
            />
          </div>
          <h4 className={styles.label}>{heading}</h4>
          <div className={styles.whole}>{content}</div>
        </>
      }
    />
  );
}
