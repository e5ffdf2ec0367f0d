import { omit } from 'es-toolkit/object';
import { tellwynActions } from '#/agent/tellwynActions';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { rememberVersion, requireUnchanged } from './answerVersions';
import { sendAttachment, type EditedLine } from './attachments';
import { getAnswerDates, getChangedDates, getEditedConditionText } from './editedAnswer';
import { faqAdminActions } from './faqAdminActions';
import { findListedFaq } from './faqChangeCommands';
import { faqLoadThunks } from './faqLoadCommands';
import { fetchAnswers, fetchFaq, saveInTurn } from './faqTraffic';
import type { Faq, FaqAnswer } from './records';
import { sortLines } from './sortLines';

type StoredAnswer = FaqAnswer & { readonly eid: string };

/** New answers that are being saved, by question: a second press makes no second answer. */
const runningSaves = new Map<string, Promise<string>>();

/** The eids of new answers that could be neither finished nor removed, by question. */
const leftovers = new Map<string, string>();

/** The answers of a question that is listed. Whoever saves or copies one tells of a failure. */
export const faqAnswerThunks = {
  addFaqAnswer:
    (
      faqID: string,
      data: FaqAnswer = { lines: [{ phrase: '' }] },
      /** What it is filled with once it is there. */
      lines: FaqAnswer['lines'] = [],
    ): Command<Promise<StoredAnswer>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(faqAdminActions.updateFaqGroupStart());
      const url = apiEndpoints.genPath('qvrTellwyn.faqs.general.instance.answers', { faqID });
      try {
        await dispatch(removeLeftover(faqID, { ...data, lines })).catch(passOver);
        const answer = await createOnce({
          url,
          data,
          create: async () => {
            const call = { url, data, token: true, preventShowError: true };
            const post = () => forChanges(APIcall).post<StoredAnswer>(call);
            return readRecord(await saveInTurn(faqID, post), 'eid');
          },
          // Some of the platform's answers have no text either.
          knownIds: findListedFaq(getState(), faqID)?.answers?.map(({ eid }) => eid),
          // A day comes back as a moment.
          rewritten: ['start_date', 'end_date'],
          find: async (isOurs) =>
            (await dispatch(fetchAnswers(faqID))).filter(isOurs).findLast(waitsForText),
        });
        dispatch(faqAdminActions.resetEditCondition(''));
        dispatch(faqAdminActions.setConditionLocDepJobNames(answer.eid, {}, true));
        dispatch(faqAdminActions.updateFaqAnswerSuccess(answer, faqID));
        return answer;
      } catch (error) {
        dispatch(faqAdminActions.updateFaqGroupFail());
        throw error;
      }
    },

  /** Rejects with an `AnswerChangedError`, and shows the newer one, when somebody else has changed it since it was listed. */
  deleteFaqAnswer:
    (faqEid: string, answerEid: string, answerBrief = false): Command<Promise<Partial<Faq>>> =>
    async (dispatch, getState) => {
      const listed = findAnswer(findListedFaq(getState(), faqEid), answerEid);
      await dispatch(checkStored(faqEid, listed));
      return dispatch(removeAnswer(faqEid, answerEid, { answerBrief, isQuiet: true }));
    },

  /** The client tells of a failure. */
  toggleFaqAnswer:
    (faqEid: string, answerEid: string): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { active } = findAnswer(findListedFaq(getState(), faqEid), answerEid);
      try {
        const data = { active: active === false };
        const answer = await dispatch(
          postAnswer(faqEid, answerEid, data, { isToldByClient: true }),
        );
        dispatch(faqAdminActions.updateFaqAnswerSuccess(answer, faqEid, answerEid));
      } catch (error) {
        dispatch(faqAdminActions.updateFaqGroupFail());
        throw error;
      }
    },

  /** The copy is for everybody, has files of its own, and can be changed, too, where the platform wrote the answer. */
  copyFaqAnswer:
    (faqEid: string, answerEid: string): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const source = findAnswer(findListedFaq(getState(), faqEid), answerEid);
      // Whoever copies it wants to keep it.
      if (leftovers.get(faqEid) === answerEid) leftovers.delete(faqEid);
      const lines = sortLines(source).map((line, index) => ({
        ...omit(line, ['eid']),
        is_protected: false,
        order: 100 + index,
      }));
      const own = { is_protected: false, lines: [], condition: '' };
      const copy = { ...omit(source, ['eid', 'order']), ...own };
      const created = await dispatch(faqAnswerThunks.addFaqAnswer(faqEid, copy, lines));
      await dispatch(
        fillCreated(faqEid, created, lines, {
          else_condition: false,
          condition: getEditedConditionText(getState(), created.eid),
        }),
      );
    },

  /**
   * Saves an answer with what was chosen beside it: its audience and its dates. Without lines the text stays as it is.
   * Rejects with an `AnswerChangedError` when somebody else has changed it since it was `opened`; without that, since it
   * was listed. `isNew` fills one that was created a moment ago, and removes it when that fails.
   */
  updateFaqAnswer:
    (
      faqEid: string,
      lines: readonly EditedLine[] | undefined,
      answerEid: string,
      isNew = false,
      isElse = false,
      opened?: FaqAnswer,
    ): Command<Promise<void>> =>
    async (dispatch, getState) => {
      if (isNew) return dispatch(fillCreated(faqEid, { eid: answerEid }, lines, {}));
      const listed = opened ?? findAnswer(findListedFaq(getState(), faqEid), answerEid);
      dispatch(faqAdminActions.updateFaqGroupStart(answerEid));
      try {
        const before = await dispatch(checkStored(faqEid, listed));
        const state = getState();
        const fields = {
          condition: isElse ? '' : getEditedConditionText(state, answerEid, listed),
          else_condition: isElse,
          ...getChangedDates(state, answerEid),
        };
        await dispatch(storeAnswer(faqEid, answerEid, lines, fields, before));
      } catch (error) {
        dispatch(faqAdminActions.updateFaqGroupFail());
        throw error;
      }
    },

  /**
   * Creates an answer from what was written, and gives its eid. Then the one that was being written leaves the list;
   * after a failure it stays as it was, with its audience.
   */
  saveFaqAnswer:
    (faqEid: string, lines: readonly EditedLine[], isElse = false): Command<Promise<string>> =>
    async (dispatch) => {
      const running = runningSaves.get(faqEid);
      if (running) return running;
      const save = dispatch(createAnswer(faqEid, lines, isElse));
      runningSaves.set(faqEid, save);
      try {
        return await save;
      } finally {
        runningSaves.delete(faqEid);
      }
    },
};

/** A new answer gets its text once it is there. Nobody can save one without. */
function waitsForText(answer: FaqAnswer): answer is StoredAnswer {
  return Boolean(answer.eid) && (answer.lines ?? []).every(({ phrase, url }) => !phrase && !url);
}

function createAnswer(
  faqEid: string,
  lines: readonly EditedLine[],
  isElse: boolean,
): Command<Promise<string>> {
  return async (dispatch, getState) => {
    const state = getState();
    const audience = state.adminFaqs.editedConditionsByAnswer[''];
    const names = state.adminFaqs.conditionsNamesMap[''];
    const created = await dispatch(
      faqAnswerThunks.addFaqAnswer(
        faqEid,
        {
          condition: isElse ? '' : getEditedConditionText(state),
          else_condition: isElse,
          lines: [{ phrase: '' }],
          ...getAnswerDates(state),
        },
        lines,
      ),
    );
    try {
      await dispatch(fillCreated(faqEid, created, lines, {}));
    } catch (error) {
      if (audience) dispatch(faqAdminActions.editConditionForAnswer('', audience));
      dispatch(faqAdminActions.setConditionLocDepJobNames('', names));
      throw error;
    }
    dispatch(faqAdminActions.removeNewFAQAnswer(faqEid));
    if (lines.some(({ file, fileName }) => file && fileName)) {
      // It is saved, whatever comes of this.
      await dispatch(faqLoadThunks.refreshFAQbyEID(faqEid)).catch(passOver);
    }
    return created.eid;
  };
}

/** An answer without its text would go to people: when that can't be stored, the answer goes again. */
function fillCreated(
  faqEid: string,
  { eid }: { readonly eid: string },
  lines: readonly EditedLine[] | undefined,
  fields: Partial<FaqAnswer>,
): Command<Promise<void>> {
  return async (dispatch) => {
    dispatch(faqAdminActions.updateFaqGroupStart(eid));
    try {
      await dispatch(storeAnswer(faqEid, eid, lines, fields));
    } catch (error) {
      dispatch(faqAdminActions.updateFaqGroupFail());
      await dispatch(removeAnswer(faqEid, eid, { isQuiet: true })).catch(() =>
        leftovers.set(faqEid, eid),
      );
      throw error;
    }
  };
}

/**
 * Or some people would hear nothing, or hear `next` twice. One that has got its text after all, though nobody heard of it,
 * stays beside another: it stands in the list, and whoever wrote it may have left it there.
 */
function removeLeftover(faqEid: string, next: FaqAnswer): Command<Promise<void>> {
  return async (dispatch) => {
    const eid = leftovers.get(faqEid);
    if (!eid) return;
    const stored = (await dispatch(fetchAnswers(faqEid))).find((answer) => answer.eid === eid);
    const isForSame = areValuesEqual(stored?.condition, next.condition);
    const isSaidAgain = (phrase: string) =>
      isForSame && next.lines?.some((line) => line.phrase === phrase);
    const isNeedless = stored?.lines?.every(
      ({ phrase, url }) => !url && (!phrase || isSaidAgain(phrase)),
    );
    if (isNeedless) await dispatch(removeAnswer(faqEid, eid, { isQuiet: true }));
    leftovers.delete(faqEid);
  };
}

/** Gives the answer as it is stored. Where somebody else has written another one meanwhile, shows that and rejects. */
function checkStored(faqEid: string, opened: FaqAnswer): Command<Promise<FaqAnswer | undefined>> {
  return async (dispatch) => {
    const faq = await dispatch(fetchFaq(faqEid));
    if (faq === 'dropped') throw new Error('The session has ended');
    try {
      await dispatch(requireUnchanged([opened], faq));
    } catch (error) {
      dispatch(tellwynActions.faqUpdate(faq));
      throw error;
    }
    return faq.answers?.find(({ eid }) => eid === opened.eid);
  };
}

/**
 * Saving takes the files from all lines. They get them back one by one. When one can't be stored, people go on hearing
 * the answer that was there `before`, with its files.
 */
function storeAnswer(
  faqEid: string,
  answerEid: string,
  lines: readonly EditedLine[] | undefined,
  fields: Partial<FaqAnswer>,
  before?: FaqAnswer,
): Command<Promise<void>> {
  return async (dispatch) => {
    const data = { ...fields, lines: lines?.map((line) => ({ ...line, url: '' })) };
    const stored = await dispatch(postAnswer(faqEid, answerEid, data));
    rememberVersion(stored);
    const show = (answer: FaqAnswer) =>
      dispatch(faqAdminActions.updateFaqAnswerSuccess(answer, faqEid, answerEid));
    const storedLines = [...(stored.lines ?? [])];
    const attachments = [...(lines ?? []).entries()].filter(([, { url }]) => url);
    if (attachments.length === 0) show(stored);
    try {
      for (const [index, line] of attachments) {
        const lineEid = storedLines[index]?.eid;
        if (!lineEid) throw new Error('The attachment was not found');
        storedLines[index] = await dispatch(sendAttachment({ answerEid, faqEid, lineEid }, line));
        show({ ...stored, lines: [...storedLines] });
      }
    } catch (error) {
      if (before) await dispatch(putBack(faqEid, before, stored)).catch(passOver);
      throw error;
    }
  };
}

function putBack(faqEid: string, before: FaqAnswer, stored: FaqAnswer): Command<Promise<void>> {
  const { condition, eid = '', else_condition: isElse = false } = before;
  const { end_date: end = null, start_date: start = null } = before;
  const isThere = (lineEid?: string | null) => stored.lines?.some((line) => line.eid === lineEid);
  const lines = sortLines(before).map((line) => (isThere(line.eid) ? line : omit(line, ['eid'])));
  return storeAnswer(faqEid, eid, lines, {
    condition: condition ?? '',
    else_condition: isElse,
    end_date: end,
    start_date: start,
  });
}

function postAnswer(
  faqID: string,
  answerID: string,
  data: object,
  { isToldByClient = false } = {},
): Command<Promise<FaqAnswer>> {
  return async (dispatch, getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrTellwyn.faqs.general.instance.answers.instance', {
      answerID,
      faqID,
    });
    const answer = await saveInTurn(faqID, () =>
      forChanges(APIcall).post<FaqAnswer>({
        url,
        data,
        token: true,
        preventShowError: !isToldByClient,
      }),
    );
    const isIt = ({ eid }: FaqAnswer) => eid === answerID;
    return readChanged(APIcall, answer, {
      key: 'eid',
      find: async () => (await dispatch(fetchAnswers(faqID))).find(isIt),
      known: () => findListedFaq(getState(), faqID)?.answers?.find(isIt),
      changes: data,
    });
  };
}

function removeAnswer(
  faqID: string,
  answerID: string,
  { answerBrief = false, isQuiet = false },
): Command<Promise<Partial<Faq>>> {
  return async (dispatch, getState, { APIcall }) => {
    dispatch(faqAdminActions.updateFaqGroupStart());
    const url = apiEndpoints.genPath('qvrTellwyn.faqs.general.instance.answers.instance', {
      answerID,
      faqID,
    });
    try {
      const { body } = await saveInTurn(faqID, () =>
        forChanges(APIcall).del<Partial<Faq> | null>({
          url,
          query: { answer_brief: answerBrief },
          token: true,
          preventShowError: isQuiet,
        }),
      );
      const answers = findListedFaq(getState(), faqID)?.answers ?? [];
      // Some servers answer with nothing at all.
      const rest = body?.answers
        ? body
        : { answers: answers.filter(({ eid }) => eid !== answerID) };
      dispatch(faqAdminActions.updateFaqGroupSuccess(rest, faqID));
      return rest;
    } catch (error) {
      dispatch(faqAdminActions.updateFaqGroupFail());
      throw error;
    }
  };
}

function findAnswer(faq: Faq | undefined, answerEid: string): FaqAnswer {
  const answer = faq?.answers?.find(({ eid }) => eid === answerEid);
  if (!answer) throw new Error(`The answer ${answerEid} does not exist`);
  return answer;
}
