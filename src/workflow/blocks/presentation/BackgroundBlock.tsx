import { classNames } from '#/ui/kit/classNames';
import { resolveImageAsset } from '#/ui/pictures/resolveImageAsset';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { backgroundDefinition } from './presentationDefinitions';
import styles from './presentation.module.css';

/** Lies behind the whole task, under a veil if its words need one. */
export function BackgroundBlock({
  image,
  scrim,
  scrimColor,
  scrimOpacity,
  template,
}: BlockProps<typeof backgroundDefinition>) {
  return (
    <BodyClassName className={template}>
      <BlockFrame className={styles.background}>
        {image && <img src={resolveImageAsset(image)} alt="" className="bg" />}
        {scrim && (
          <div
            className={classNames('scrim', scrimColor, styles.scrim)}
            style={{ opacity: scrimOpacity }}
          />
        )}
      </BlockFrame>
    </BodyClassName>
  );
}
