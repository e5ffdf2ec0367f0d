import { fitShape } from '#/core/utilities/fitShape';
import type { Faq } from './records';

const SHAPE = {
  name: 'text',
  description: 'text',
  attributes: [{}],
  acknowledgments: [{}],
  answers: [{ lines: [{ phrase: 'text' }] }],
} as const;

/** One odd question must not take the list or its own page with it. */
export function readFaq(faq: Faq): Faq {
  return fitShape(faq, SHAPE) ?? faq;
}
