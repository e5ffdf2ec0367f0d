import { sortBy } from 'es-toolkit/array';
import type { KbSupportRecord } from '#/agent/records';

/** What an article can be to a question. An empty annotation is neither. */
export const KB_RELATIONSHIP_TYPES = {
  EXCLUDE: 'Exclude',
  EXCLUDED: 'excluded',
  NONE: 'None',
  PROMOTE: 'Promote',
  PROMOTED: 'promoted',
} as const;

export const KB_PAGE_SIZE = 25;

/** As the server keeps it. */
export interface KbRelationship {
  readonly annotate?: string;
  readonly eid_kb: string;
  readonly rank?: number | null;
  readonly kb?: {
    readonly article_id?: string | null;
    readonly faq_eid?: string | null;
    readonly kb_number?: string | null;
    readonly title?: string | null;
  } | null;
}

/** An article, or another question that was published as one. */
interface KbEntry {
  readonly eid_kb: string;
  readonly id: string;
  readonly isFAQ: boolean;
  readonly number: string;
  readonly title: string;
}

/** A row of the articles that belong to a question. */
export interface KbRelationshipItem extends KbEntry {
  readonly annotation: string;
  /** 0 for none. */
  readonly order: number;
  readonly isDirty: boolean;
}

/** A row of those that a search has found. */
export interface KbRelationshipRow extends KbEntry {
  readonly selected: boolean;
}

export function toKbRelationshipRow(record: KbSupportRecord): KbRelationshipRow {
  return {
    eid_kb: record.eid,
    id: record.article_id || record.faq_eid || '',
    isFAQ: Boolean(record.faq_eid),
    number: record.number ?? '',
    selected: false,
    title: record.opening ?? '',
  };
}

export function toKbRelationshipItem({
  annotate,
  eid_kb,
  kb,
  rank,
}: KbRelationship): KbRelationshipItem {
  return {
    annotation: annotate ?? '',
    eid_kb,
    id: kb?.article_id || kb?.faq_eid || '',
    isDirty: false,
    isFAQ: Boolean(kb?.faq_eid),
    number: kb?.kb_number ?? '',
    order: rank || 0,
    title: kb?.title ?? '',
  };
}

const GROUPS: readonly string[] = [KB_RELATIONSHIP_TYPES.PROMOTED, KB_RELATIONSHIP_TYPES.EXCLUDED];

/** Promoted ones come first, then the excluded ones, then all others: each group in its order. */
export function sortKbRelationships<Item extends KbRelationshipItem>(
  items: readonly Item[],
): readonly Item[] {
  const placeOf = ({ annotation }: Item) => {
    const place = GROUPS.indexOf(annotation);
    return place < 0 ? GROUPS.length : place;
  };
  return sortBy([...items], [placeOf, ({ order }) => Number(order) || 0]);
}

/** Where one goes that is promoted now: behind all others, with room between them. */
export function getNextOrder(items: readonly KbRelationshipItem[]): number {
  const last = Math.max(0, ...items.map(({ order }) => Number(order) || 0));
  return 10 + 10 * Math.ceil(last / 10);
}
