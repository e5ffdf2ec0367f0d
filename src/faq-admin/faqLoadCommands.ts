/*
 * Loads single questions and the records that belong to them, and puts most of the results into
 * the store. The current question and the additional text each have a load of their own, so a
 * newer request overtakes an older one of the same kind but not of the other. Refreshing a listed
 * question and reading a file line work without such a load. The department, team and category
 * lookups share one helper that searches by eid.
 */
import { tellwynActions } from '#/agent/tellwynActions';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { ServiceDepartment, ServiceTeam, TaskCategory } from '#/service-desk/records';
import { faqAdminActions } from './faqAdminActions';
import { fetchFaq } from './faqTraffic';
import type { Faq, FaqAdditionalText, FaqAnswerLine } from './records';

/**
 * One for the whole module and not one per question: when B is asked for while A is still loading,
 * A ends as 'dropped' and can't replace B in the store.
 */
const currentFaq = new NewestLoad();
const additionalText = new NewestLoad();

/** What an unknown question answers: its commands send nothing. */
export function requireFaqEid(faqEid: string | null | undefined): asserts faqEid {
  // An empty text counts as missing too. After the call TypeScript treats the eid as present.
  if (!faqEid) throw new Error('The FAQ eid is missing');
}

/** One question, and what belongs to it. Whoever asks tells of a failure. */
export const faqLoadThunks = {
  /** `adminFaqs.currentFaq` */
  getCurrentFaq:
    (faqEid: string): Command<Promise<'dropped' | void>> =>
    async (dispatch) => {
      requireFaqEid(faqEid);
      // There is no fail action on this path; an error just rejects the promise.
      const faq = await currentFaq.begin(dispatch(fetchFaq(faqEid)));
      if (faq === 'dropped') return faq;
      dispatch(faqAdminActions.getFAQSuccess(faq));
    },

  /** Puts a question into the list as it is now; at its end, where it wasn't listed. */
  refreshFAQbyEID:
    (
      faqEid: string,
      keepLoadingFAQ = false,
      answerBrief = false,
    ): Command<Promise<Faq | 'dropped'>> =>
    async (dispatch) => {
      // Comes before the start action, so a missing eid doesn't mark a question as loading.
      requireFaqEid(faqEid);
      dispatch(tellwynActions.faqUpdateStart(faqEid));
      try {
        // Refreshes of several questions may run side by side, as no shared load lets one overtake
        // another. A 'dropped' here comes from `fetchFaq` itself.
        const faq = await dispatch(fetchFaq(faqEid, answerBrief));
        if (faq === 'dropped') return faq;
        dispatch(tellwynActions.faqUpdate(faq, undefined, keepLoadingFAQ));
        return faq;
      } catch (error) {
        // Carries the eid, as the start action does, so that the failure can be matched to its
        // question.
        dispatch(tellwynActions.faqUpdateFail(faqEid));
        throw error;
      }
    },

  /** More words for a question that is found among the articles: `adminFaqs.currentFaq.additionalInformation`. */
  getFaqAdditionalInformationToKbArticle:
    (faqID: string): Command<Promise<FaqAdditionalText | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      requireFaqEid(faqID);
      const answer = await additionalText.begin(
        APIcall.get<FaqAdditionalText>({
          url: apiEndpoints.genPath('qvrTellwyn.faqs.general.instance.kbArticle', { faqID }),
          token: true,
          preventShowError: true,
        }),
      );
      if (answer === 'dropped') return answer;
      dispatch(faqAdminActions.setFaqAdditionalInformation(answer.body));
      return answer.body;
    },

  /** For the address of a file, which may have grown old. */
  loadFaqLine:
    ({
      answerEid: answerID,
      faqEid: faqID,
      lineEid: lineID,
    }: Record<'answerEid' | 'faqEid' | 'lineEid', string>): Command<Promise<FaqAnswerLine>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath(
        'qvrTellwyn.faqs.general.instance.answers.instance.lines.instance',
        { answerID, faqID, lineID },
      );
      // Nothing goes into the store; the caller alone gets the line as the server has it now.
      return (await APIcall.get<FaqAnswerLine>({ url, token: true, preventShowError: true })).body;
    },

  /** What an attribute of a question stands for; nothing where that is gone. */
  getFaqServiceDepartmentByEid: (eid: string) =>
    findByEid<ServiceDepartment>(
      'qvrCaseMgmt.serviceDepartment',
      eid,
      faqAdminActions.setFaqServiceDepartmentSuccess,
    ),
  getFaqServiceTeamByEid: (eid: string) =>
    findByEid<ServiceTeam>(
      'qvrCaseMgmt.serviceTeam',
      eid,
      faqAdminActions.setFaqServiceTeamSuccess,
    ),
  getFaqTaskCategoryByEid: (eid: string) =>
    findByEid<TaskCategory>('task.categories', eid, faqAdminActions.setFaqTaskCategorySuccess),
};

/**
 * Searches a list for one eid instead of asking for a single record. That way a record that is
 * gone gives an empty list and not a failed request.
 */
function findByEid<Row>(
  endpoint: 'qvrCaseMgmt.serviceDepartment' | 'qvrCaseMgmt.serviceTeam' | 'task.categories',
  eid: string,
  succeed: (row: Row | undefined, eid: string) => { readonly type: string },
): Command<Promise<Row | undefined>> {
  return async (dispatch, _getState, { APIcall }) => {
    const [row] = (
      await fetchList<Row>(APIcall, {
        url: apiEndpoints.genPath(endpoint),
        query: { qvr_filters: `eid__EQ=${eid}` },
        token: true,
        preventShowError: true,
      })
    ).results;
    // An empty list leaves `row` undefined, and that still counts as success. The eid goes along
    // because without a row nothing else would say which record was looked for.
    dispatch(succeed(row, eid));
    return row;
  };
}
