/*
 * Lets the browser choose between two pictures by the width of the window: the source applies up
 * to and including 37rem, the Image above it. Without a mobile picture the web one serves both.
 */
import { Image } from '#/ui/kit/Image';
import { resolveImageAsset } from '#/ui/pictures/resolveImageAsset';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { imageDefinition } from './presentationDefinitions';

/** A picture, or another one where there is little room. */
export function ImageBlock({
  image_web: web,
  image_mobile: mobile,
}: BlockProps<typeof imageDefinition>) {
  return (
    <BlockFrame align="centered">
      <picture>
        <source media="(width <= 37rem)" srcSet={resolveImageAsset(mobile || web)} />
        <Image src={resolveImageAsset(web) || undefined} alt="" rounded fluid />
      </picture>
    </BlockFrame>
  );
}
