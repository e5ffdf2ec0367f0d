/*
 * Shows a headline and a picture together, in one of two orders. Both exported components pass all
 * their props on to the same Picture, so the size, the shape and the case without a picture are
 * settled in one place.
 */
import { Image } from '#/ui/kit/Image';
import { resolveImageAsset } from '#/ui/pictures/resolveImageAsset';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { heroDefinition } from './presentationDefinitions';
import styles from './presentation.module.css';

type HeroProps = BlockProps<typeof heroDefinition>;

/**
 * The widths are upper limits: medium gives min(100%, 19rem), so a frame 15rem wide shows a
 * picture of 15rem, and a wider one stops at 19rem.
 */
const WIDTHS = {
  mini: '2.25rem',
  tiny: '5rem',
  small: '9.5rem',
  medium: '19rem',
  large: '28rem',
  big: '37rem',
  huge: '50rem',
  massive: '60rem',
} as const;

export function PictureFirstBlock(props: HeroProps) {
  return (
    <BlockFrame align="centered" className={styles.hero}>
      <Picture {...props} />
      <h2>{props.headline}</h2>
    </BlockFrame>
  );
}

export function HeadlineFirstBlock(props: HeroProps) {
  return (
    <BlockFrame align="centered" className={styles.hero}>
      <h2>{props.headline}</h2>
      <Picture {...props} />
    </BlockFrame>
  );
}

function Picture({ image, imageSize, avatarImage }: HeroProps) {
  // An empty image ends here, before resolveImageAsset is called, and the headline stands alone.
  if (!image) return null;
  return (
    <Image
      src={resolveImageAsset(image)}
      alt=""
      circular={avatarImage}
      rounded={!avatarImage}
      // Most are as high as wide: the words below stay where they are when it comes.
      style={{ width: `min(100%, ${WIDTHS[imageSize]})`, aspectRatio: 'auto 1' }}
      fallback={null}
    />
  );
}
