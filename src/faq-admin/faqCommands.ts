import { escape } from 'es-toolkit/string';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ListAnswer } from '#/backend/http/httpTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { readField } from '#/core/forms/fieldPath';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { faqAdminActions } from './faqAdminActions';
import { kbReferenceText } from './kbReferenceText';

const topMatches = new NewestLoad();

export const faqThunks = {
  /** The best active answers to a text, for an agent who looks at a case: `cases.tellwynSearchResults`. */
  loadTopFaqMatches:
    ({ limit = 5, query = '' }): Command<Promise<ListAnswer<UnknownRecord> | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(faqAdminActions.casesSearchStart());
      const answer = await topMatches.begin(
        APIcall.get<ListAnswer<UnknownRecord>>({
          url: apiEndpoints.genPath('qvrTellwyn.faqs.general.intentLookup'),
          query: {
            limit,
            order_by: '-sys_date_updated',
            active: 'True',
            resp_type: 'all',
            input_text: query || null,
            is_archetype: 'False',
          },
          token: true,
        }),
      );
      if (answer === 'dropped') return answer;
      dispatch(faqAdminActions.casesSearchSuccess(answer.body.results));
      return answer.body;
    },

  /**
   * Tells the support team of an answer that a workflow was about: by its article, else by the case that it was for. The
   * caller tells of a failure.
   */
  sendFAQReport:
    (taskPK: number | undefined, fromKb: boolean): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(faqAdminActions.sendFAQReportStart());
      const state = getState();
      const company = escape(getTenantRecord(state)?.name ?? '');
      const email = escape(getCurrentUser(state)?.email ?? '');
      const scratch = state.workflowState.backendScratch['scratch.temp_data'];
      const answer = readField(scratch, 'faq_selected.faq_selected') as string | undefined;
      const task = taskPK && apiEndpoints.genPath('task.tasks.instance', { taskPK });
      const article = fromKb ? kbReferenceText() : '';
      const subject = article
        ? `Knowledge link: ${article}`
        : `${task ? `Case Selected: ${task}, ` : ''}VTN Selected: ${answer ?? ''}`;
      try {
        await APIcall.post({
          url: apiEndpoints.genPath('qvrNotification.supportEmail'),
          data: {
            // It travels as HTML.
            body: `Msg: FAQ Report for VTN<br> Tenant: ${company}<br> User email: ${email}`,
            receiver_category: 'VTN_SUPPORT',
            subject,
          },
          token: true,
          preventShowError: true,
        });
        dispatch(faqAdminActions.sendFAQReportSuccess());
      } catch (error) {
        dispatch(faqAdminActions.sendFAQReportFail());
        throw error;
      }
    },
};
