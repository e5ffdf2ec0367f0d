import { fitShape } from '#/core/utilities/fitShape';
import type { Bundle } from '../records';

const SHAPE = { name: 'text', description: 'text', images: [{}], items: [{}] } as const;

/** One bundle without pictures or items must not take a whole list with it. */
export function readBundle(bundle: Bundle): Bundle {
  return fitShape(bundle, SHAPE) ?? bundle;
}
