import { Mutex } from 'es-toolkit/promise';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { watchSession } from '#/core/store/sessionEnd';
import { unlessDropped } from '#/core/store/unlessDropped';
import { readFaq } from './readFaq';
import type { Faq, FaqAnswer } from './records';

let moment = 0;

/** By question: since when its newest record is the truth. */
const knownSince = new Map<string, number>();

/** By question: its saves go one after the other. */
const saves = new Map<string, Mutex>();

/** A question as it is now: an answer from before a save, or from before a later one, is asked for again. */
export function fetchFaq(faqID: string, answerBrief = false): Command<Promise<Faq | 'dropped'>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const hasSessionEnded = watchSession();
    for (;;) {
      const start = (moment += 1);
      const answer = await unlessDropped(
        APIcall.get<Faq>({
          url: apiEndpoints.genPath('qvrTellwyn.faqs.general.instance', { faqID }),
          query: { answer_brief: answerBrief },
          token: true,
          preventShowError: true,
        }),
        hasSessionEnded,
      );
      if (answer === 'dropped') return answer;
      if ((knownSince.get(faqID) ?? 0) > start) continue;
      const faq = readFaq(readRecord(answer, 'eid'));
      knownSince.set(faqID, start);
      return faq;
    }
  };
}

/** The answers of a question as they are now; none for whoever has signed out meanwhile. */
export function fetchAnswers(faqID: string): Command<Promise<readonly FaqAnswer[]>> {
  return async (dispatch) => {
    const faq = await dispatch(fetchFaq(faqID));
    return faq === 'dropped' ? [] : (faq.answers ?? []);
  };
}

/** Sends a change of a question once the one before has been answered: so the last answer has both. */
export async function saveInTurn<Answer>(
  faqID: string,
  send: () => Promise<Answer>,
): Promise<Answer> {
  const turn = saves.get(faqID) ?? new Mutex();
  saves.set(faqID, turn);
  await turn.acquire();
  try {
    return await send();
  } finally {
    // A change may have arrived though its answer didn't.
    moment += 1;
    knownSince.set(faqID, moment);
    turn.release();
  }
}
