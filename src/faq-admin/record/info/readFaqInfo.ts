/*
 * Flattens a question's record into the values of the info form, taking department, category and
 * team from its list of attributes.
 */
import type { Faq } from '../../records';

/** What the form holds: people by id, everything else as text; nothing as null or empty. */
export interface FaqInfo {
  readonly assignee: number | null;
  readonly work_status: string | null;
  readonly description: string;
  readonly service_department: string | null;
  readonly category: string | null;
  readonly service_team: string | null;
  readonly acknowledgment: string;
}

export function readFaqInfo(faq: Faq): FaqInfo {
  // The first attribute of that name counts; a missing one and one with an empty value both give
  // null.
  const find = (wanted: string) =>
    faq.attributes?.find(({ name }) => name === wanted)?.value || null;
  return {
    assignee: faq.assignee ?? null,
    work_status: faq.work_status || null,
    description: faq.description ?? '',
    service_department: find('service_department'),
    category: find('category'),
    service_team: find('service_team'),
    acknowledgment: faq.acknowledgments?.[0]?.phrase ?? '',
  };
}
