import { Image } from '#/ui/kit/Image';
import type { ControlProps } from './controlProps';
import { toText } from './toText';

/** The picture itself: there is nothing to change about it here. */
export function PictureControl({ entry, value }: ControlProps) {
  const address = toText(value || entry.src);
  return address && <Image rounded src={address} alt={entry.label ?? ''} />;
}
