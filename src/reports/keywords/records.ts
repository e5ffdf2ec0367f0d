import type { UnknownRecord } from '#/core/entities/entityRecords';

/** Something that employees have said. */
export interface Phrase {
  readonly text?: string;
  /** How many have said it. */
  readonly count?: number;
}

/** Phrases that have words in common. */
export interface KeywordGroup extends UnknownRecord {
  readonly keywords?: string;
  readonly total_count?: number;
  readonly phrases?: readonly Phrase[];
}

/** The group of all phrases that share no word with others. */
export const NO_COMMON_KEYWORDS = 'Phrases without common keywords';
