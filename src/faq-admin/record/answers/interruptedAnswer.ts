import { appHistory } from '#/core/routes/appHistory';
import { isLedOut } from '#/core/routes/isLedOut';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { EditedText } from '../../answers/records';
import type { AudienceCondition } from '../../audience/records';
import type { FaqAnswer } from '../../records';

/** An answer in the middle of being written. Its dates are a form, which comes back by itself. */
export interface WrittenAnswer {
  /** As it was when somebody began to edit it. */
  readonly opened: FaqAnswer;
  readonly text?: EditedText;
  readonly isElse: boolean;
}

export interface InterruptedAnswer extends WrittenAnswer {
  readonly faqEid: string;
  readonly userID: number | null;
  readonly audience?: AudienceCondition;
}

/** Lives as long as the page does, and never lies in storage. */
let interrupted: InterruptedAnswer | undefined;

/** Called when an answer's editor goes: keeps what was written for who has to sign in again, and for nobody else. */
export function endWriting(faqEid: string, written: WrittenAnswer | undefined): Command {
  return (_dispatch, getState) => {
    const state = getState();
    const audience = state.adminFaqs.editedConditionsByAnswer[written?.opened.eid ?? ''];
    interrupted =
      written && isLedOut(appHistory.location)
        ? { ...written, audience, faqEid, userID: getCurrentUserId(state) }
        : undefined;
  };
}

export function findInterrupted(state: RootState, faqEid: string): InterruptedAnswer | undefined {
  const isMeant = interrupted?.faqEid === faqEid && interrupted.userID === getCurrentUserId(state);
  return isMeant ? interrupted : undefined;
}
