import { appRoutes } from '#/core/routes/appRoutes';
import type { Interaction } from '../dashboard/records';

/** Any topic and department, as the page of a question has it. */
const ANYWHERE = { departmentID: 0, categoryID: 0, intentSearch: 0, applicationEID: 0 };

/** The question that the agent has understood; nothing where it isn't one of the FAQs. */
export function genFaqPath(
  interaction: Pick<Interaction, 'actual_matched_application_type' | 'actual_matched_intent_eid'>,
  page: 'matching' | 'responses' = 'responses',
): string | undefined {
  const { actual_matched_application_type: type, actual_matched_intent_eid: faqEID } = interaction;
  if (type !== 'FAQ' || !faqEID) return undefined;
  const path = appRoutes.genPath(`admin.faqsV2.detail.${page}`, { ...ANYWHERE, faqEID });
  return page === 'responses' ? `${path}?prev_section=list` : path;
}

export function genConversationPath(channelEid: string): string {
  return appRoutes.genPath('admin.adminInteractions.interactionChannel', { channelEid });
}
