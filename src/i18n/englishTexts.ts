import { EN_US_MESSAGES } from './catalogues/en_us';
import { flattenMessages } from './flattenMessages';
import { OWN_EN } from './own/en';

/**
 * All English texts by id, without those of the console. In the built application it begins empty, and each file adds
 * the texts that it names: `scripts/textParts.ts`.
 */
export const ENGLISH_TEXTS = flattenMessages({ ...EN_US_MESSAGES, ...OWN_EN });
