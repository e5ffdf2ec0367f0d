import { useId } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Image } from '#/ui/kit/Image';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import styles from './catalog.module.css';

interface BundleOptionProps {
  readonly name?: string;
  readonly description?: string | null;
  readonly picture?: string | null;
  /** Some of what it holds. */
  readonly parts: readonly {
    readonly id: number;
    readonly name?: string | null;
    readonly thumbnail?: string | null;
  }[];
  /** How many lines to keep free for them while they are on their way. */
  readonly room?: number;
  readonly isChosen: boolean;
  readonly onChoose: () => void;
}

/** One of the bundles to choose from. All of it can be pressed. */
export function BundleOption(props: BundleOptionProps) {
  const { name, description, picture, parts, room = 0, isChosen, onChoose } = props;
  const { formatMessage } = useIntl();
  const nameId = useId();
  const box = <Image src={IMAGE_ASSETS.PRODUCT_IMAGE} alt="" className={styles.picture} />;
  return (
    <li className={styles.bundle}>
      <Image src={picture ?? undefined} alt="" className={styles.picture} fallback={box} />
      <div className={styles.words}>
        <strong id={nameId}>{name}</strong>
        {description && <p>{description}</p>}
        {(parts.length > 0 || room > 0) && (
          <ul
            className={styles.parts}
            style={
              room > 0 ? { gridTemplateRows: `repeat(${room}, minmax(1.75rem, auto))` } : undefined
            }
          >
            {parts.map((part) => (
              <li key={part.id}>
                <Image src={part.thumbnail ?? undefined} alt="" />
                {part.name}
              </li>
            ))}
          </ul>
        )}
      </div>
      <Button
        basic
        size="small"
        loading={isChosen}
        aria-describedby={nameId}
        className={styles.select}
        onClick={onChoose}
      >
        {formatMessage({ id: 'label.select' })}
      </Button>
    </li>
  );
}
