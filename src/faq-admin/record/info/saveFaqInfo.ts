import { tellwynActions } from '#/agent/tellwynActions';
import type { Command } from '#/core/store/command';
import { putFaqFields } from '../../faqChangeCommands';
import { fetchFaq } from '../../faqTraffic';
import { mergeAttributes } from '../../mergeOverStoredFaq';
import type { Faq, FaqAttribute } from '../../records';

/** What the form holds: people by id, everything else as text; nothing as null or empty. */
export interface FaqInfo {
  readonly assignee: number | null;
  readonly status: string | null;
  readonly description: string;
  readonly department: string | null;
  readonly category: string | null;
  readonly team: string | null;
  readonly acknowledgment: string;
}

const ATTRIBUTES = [
  ['category', 'category'],
  ['team', 'service_team'],
  ['department', 'service_department'],
] as const;

export function readFaqInfo(faq: Faq): FaqInfo {
  const find = (wanted: string) =>
    faq.attributes?.find(({ name }) => name === wanted)?.value || null;
  return {
    assignee: faq.assignee ?? null,
    status: faq.work_status || null,
    description: faq.description ?? '',
    department: find('service_department'),
    category: find('category'),
    team: find('service_team'),
    acknowledgment: faq.acknowledgments?.[0]?.phrase ?? '',
  };
}

/**
 * Sends what was changed. Everything else stays as colleagues have it by now. `home` is the department whose categories
 * and teams were offered for a question that has none.
 */
export function saveFaqInfo(
  eid: string,
  changes: Partial<FaqInfo>,
  home?: string,
): Command<Promise<void>> {
  return async (dispatch) => {
    const current = await dispatch(fetchFaq(eid));
    if (current === 'dropped') return;
    const { acknowledgment, assignee, description, status } = changes;
    const saved = await dispatch(
      putFaqFields(eid, {
        acknowledgments:
          acknowledgment === undefined ? undefined : acknowledge(current, acknowledgment),
        assignee,
        attributes: writeAttributes(current, changes, home),
        description,
        work_status: status,
      }),
    );
    dispatch(tellwynActions.faqUpdate(saved));
  };
}

function acknowledge({ acknowledgments }: Faq, text: string) {
  const [first, ...others] = acknowledgments ?? [];
  const phrase = text.trim();
  return phrase ? [{ ...first, phrase }, ...others] : others;
}

function writeAttributes(faq: Faq, changes: Partial<FaqInfo>, home?: string) {
  const attributes = faq.attributes ?? [];
  const chosen = ATTRIBUTES.flatMap(([field, name]): FaqAttribute[] =>
    changes[field] === undefined ? [] : [{ name, value: changes[field] ?? '' }],
  );
  if (chosen.length === 0) return undefined;
  const isHomeless = !attributes.some(({ name }) => name === 'service_department');
  if (home && isHomeless && changes.department === undefined) {
    chosen.push({ name: 'service_department', value: home });
  }
  // The platform's own ones lead to the department that was chosen before.
  const kept = changes.department
    ? attributes.filter(({ name }) => !name.startsWith('qvr.'))
    : attributes;
  return mergeAttributes(chosen, kept);
}
