/*
 * Turns an answer into lines that can be edited, saves such lines back, and uploads a file as a
 * further line. The commands announce a start in the store, then a success or a failure, and throw
 * the error on to the caller. Reading refreshes the question from the server first, while saving
 * takes the question from the list in the store, so the question has to be listed before it can be
 * saved. The upload finds its question itself and waits for its turn among the saves of that
 * question.
 */
import { tellwynActions } from '#/agent/tellwynActions';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';
import { answerLinesFromFaq, type AnswerLines } from './answerLines';
import { faqAdminActions } from './faqAdminActions';
import { findListedFaq } from './faqChangeCommands';
import { faqLoadThunks } from './faqLoadCommands';
import { saveInTurn } from './faqTraffic';
import { fillAudienceNames } from './fillAudienceNames';
import { findTaughtFaq } from './findTaughtFaq';
import type { Faq } from './records';
import { saveAnswerLines } from './saveAnswerLines';

interface AddedFile {
  readonly eid: string;
  /** Eid of the answer. */
  readonly response: string;
  readonly url: string;
  readonly attachment_url?: string;
}

/** Answers as lines that each carry their audience. The caller tells of a failure. */
export const faqLineThunks = {
  /** `adminFaqs.faqToEdit` */
  getFAQToEditResponse:
    (faqEid: string): Command<Promise<AnswerLines | 'dropped'>> =>
    async (dispatch) => {
      // The store gets two updates on the way: the refresh puts the whole question into the list,
      // then the success action carries the lines.
      dispatch(faqAdminActions.getFAQStart());
      try {
        const faq = await dispatch(faqLoadThunks.refreshFAQbyEID(faqEid, true));
        // Neither success nor failure is dispatched here, so the caller has to expect 'dropped' in
        // place of lines.
        if (faq === 'dropped') return faq;
        const lines = await dispatch(fillAudienceNames(answerLinesFromFaq(faq).lines));
        // `getCurrentFaq` sends a whole question with this same action. Here it carries the lines
        // alone, hence the cast.
        dispatch(faqAdminActions.getFAQSuccess(lines as Partial<Faq>));
        return lines;
      } catch (error) {
        dispatch(faqAdminActions.getFAQFail());
        throw error;
      }
    },

  editResponsesFAQ:
    (answerLines: AnswerLines, faqEid: string): Command<Promise<void>> =>
    async (dispatch, getState) => {
      dispatch(faqAdminActions.updateFaqStart());
      try {
        // The lookup stands inside the `try`, so an unlisted eid also ends in `updateFaqFail` and
        // nothing is sent.
        const listed = findListedFaq(getState(), faqEid);
        if (!listed) throw new Error(`The FAQ eid ${faqEid} does not exist`);
        const { imageNewFaq } = getState().adminFaqs;
        const faq = await dispatch(saveAnswerLines(listed, answerLines, imageNewFaq));
        dispatch(faqAdminActions.updateFaqSuccess(faq));
      } catch (error) {
        dispatch(faqAdminActions.updateFaqFail());
        throw error;
      }
    },

  /** A further line for an answer of the question that a workflow changes. */
  addFileToFaq:
    (answerEid: string, file: File): Command<Promise<AddedFile>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(tellwynActions.faqLoadImgStart());
      try {
        // The promise of this command has no 'dropped' result, so a dropped question becomes an
        // error.
        const faq = await dispatch(findTaughtFaq());
        if (faq === 'dropped') throw new Error('The session has ended.');
        const { eid: faqEid } = faq;
        // Checked before the upload, so a file isn't sent for an answer of another question. A
        // question without answers fails here too.
        if (!faq.answers?.some(({ eid }) => eid === answerEid)) {
          throw new Error(`There is an issue with the answers of the FAQ ${faqEid}`);
        }
        const data = new FormData();
        data.append('file', file);
        // The request is handed over as a function, because a promise would mean that it is
        // already under way before its turn.
        const { body } = await saveInTurn(faqEid, () =>
          forChanges(APIcall).post<AddedFile>({
            url: apiEndpoints.genPath('qvrTellwyn.intents.instance.responses.instance.phrases', {
              intentID: faqEid,
              responseID: answerEid,
            }),
            data,
            token: true,
            preventShowError: true,
          }),
        );
        const { attachment_url: address, eid, response, url } = body;
        // `url` stands in only where `attachment_url` is null or undefined; an empty text would be
        // kept.
        dispatch(tellwynActions.faqLoadImgSuccess(eid, response, address ?? url, faqEid));
        return body;
      } catch (error) {
        dispatch(tellwynActions.faqLoadImgFail());
        throw error;
      }
    },
};
