import { Image } from '#/ui/kit/Image';
import type { ControlProps } from './controlProps';
import { toText } from './toText';

/** The picture itself: there is nothing to change about it here. */
export function PictureControl({ entry, value }: ControlProps) {
  return <Image rounded src={toText(value || entry.src)} alt={entry.label ?? ''} />;
}
