import { tellwynActions } from '#/agent/tellwynActions';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { faqAdminActions } from './faqAdminActions';
import { faqIntentLookupQuery } from './faqLookupCommands';
import { requireFaqEid } from './faqLoadCommands';
import { fetchFaq, saveInTurn } from './faqTraffic';
import { faqWizardActions } from './faqWizardActions';
import { mergeAttributes } from './mergeOverStoredFaq';
import type { Faq, FaqAdditionalText, FaqAttribute, FaqTrigger } from './records';

const ROUTES = ['category', 'service_team', 'service_department'] as const;

/** What the forms of a question hold. What is left out stays as it is, and nothing takes a value away. */
export interface FaqDetails extends Partial<Record<(typeof ROUTES)[number], string | null>> {
  readonly name?: string;
  readonly description?: string;
  readonly assignee?: number | null;
  readonly work_status?: string | null;
  readonly acknowledgment?: string;
  /** Without one, the first sentence is meant. An emptied text needs it, to say which one goes. */
  readonly acknowledgmentEid?: string;
}

interface NewFaq {
  readonly departmentEid?: string;
  readonly categoryEid?: string;
  readonly applicationName?: string;
}

/** Changes a question, but not its answers. */
export const faqChangeThunks = {
  /** The client tells of a failure. */
  toggleFAQ: (faqEid: string, active: boolean, displayFilter?: string) =>
    toggle(faqEid, { active }, displayFilter),
  toggleReviewFAQ: (faqEid: string, isReviewed: boolean, displayFilter?: string) =>
    toggle(faqEid, { is_reviewed: isReviewed }, displayFilter),

  /**
   * Everything that isn't named stays as colleagues have it by now. `home` is the department whose categories and teams
   * were offered for a question that has none. The form tells of a failure.
   */
  saveFaqDetails:
    (faqEid: string, values: FaqDetails, home?: string): Command<Promise<Faq | 'dropped'>> =>
    async (dispatch) => {
      requireFaqEid(faqEid);
      dispatch(tellwynActions.faqUpdateStart(faqEid));
      try {
        const current = await dispatch(fetchFaq(faqEid));
        if (current === 'dropped') return current;
        const { assignee, description, name, work_status } = values;
        const faq = await dispatch(
          putFaqFields(faqEid, {
            acknowledgments: writeAcknowledgments(current, values),
            assignee,
            attributes: writeAttributes(current, values, home),
            description,
            name: name || undefined,
            work_status,
          }),
        );
        dispatch(tellwynActions.faqUpdate(faq));
        return faq;
      } catch (error) {
        dispatch(tellwynActions.faqUpdateFail(faqEid));
        throw error;
      }
    },

  /** Texts are new phrases; empty ones are left out. The caller tells of a failure. */
  editTriggers:
    (triggers: readonly (FaqTrigger | string)[], faqEid: string): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(faqAdminActions.updateFaqStart());
      const kept = triggers
        .map((trigger) => (typeof trigger === 'string' ? { phrase: trigger } : trigger))
        .filter(({ phrase }) => phrase);
      try {
        const faq = await dispatch(putFaqFields(faqEid, { triggers: kept }));
        dispatch(faqAdminActions.updateFaqSuccess(faq));
      } catch (error) {
        dispatch(faqAdminActions.updateFaqFail());
        throw error;
      }
    },

  /** Whether a question is found among the articles, and not by its phrases. The server may refuse that in its answer. */
  convertFaqToKbArticle:
    (switchToKb: boolean, faqEid: string): Command<Promise<Faq>> =>
    async (dispatch) => {
      requireFaqEid(faqEid);
      const faq = await dispatch(
        putFaqFields(
          faqEid,
          { switch_to_kb_matching: switchToKb },
          { isToldByClient: true, changes: { is_kb: switchToKb } },
        ),
      );
      if (switchToKb && !faq.is_kb) dispatch(faqAdminActions.openFAQasKBisDisabledModal());
      dispatch(faqWizardActions.faqResetWizard());
      dispatch(faqAdminActions.getFAQSuccess(faq));
      return faq;
    },

  /** The form tells of a failure. */
  saveFaqAdditionalInformationToKBArticle:
    (text: string, faqID: string): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      requireFaqEid(faqID);
      const answer = await forChanges(APIcall).post<FaqAdditionalText>({
        url: apiEndpoints.genPath('qvrTellwyn.faqs.general.instance.kbArticle', { faqID }),
        data: { additional_text: text },
        token: true,
        preventShowError: true,
      });
      const stored = await readChanged(APIcall, answer, {
        key: 'additional_text',
        known: () => getState().adminFaqs.currentFaq.additionalInformation,
        changes: { additional_text: text },
      });
      dispatch(faqAdminActions.setFaqAdditionalInformation(stored));
    },

  /** Gives the eid of a new question with a first answer for everybody. The page tells of a failure. */
  newFaq:
    (
      name: string,
      { applicationName = 'FAQs', categoryEid, departmentEid }: NewFaq = {},
    ): Command<Promise<string>> =>
    async (dispatch) => {
      dispatch(faqAdminActions.createFaqStart());
      const attributes = [
        { name: 'service_department', value: departmentEid },
        { name: 'category', value: categoryEid },
      ];
      const data = {
        name,
        description: '',
        application_name: applicationName,
        attributes: attributes.filter(({ value }) => value),
        answers: [{ condition: '', lines: [{ phrase: 'Response sample' }] }],
      };
      try {
        return (await dispatch(createFaq(data))).eid;
      } finally {
        dispatch(faqAdminActions.createFaqEnd());
      }
    },
};

/** Once, though the answer was lost. Whoever creates it tells of a failure. */
export function createFaq(data: Pick<Faq, 'attributes' | 'name'>): Command<Promise<Faq>> {
  return (dispatch, _getState, { APIcall }) =>
    createOnce({
      url: apiEndpoints.genPath('qvrTellwyn.faqs.general'),
      data,
      create: async () => {
        const answer = await forChanges(APIcall).post<Faq>({
          url: apiEndpoints.genPath('qvrTellwyn.faqs.general'),
          data,
          token: true,
          preventShowError: true,
        });
        return readRecord(answer, 'eid');
      },
      find: async (isOurs) => {
        const { results } = await faqIntentLookupQuery(APIcall, {});
        const listed = results.find((faq) => isOurs(faq) && hasAttributes(faq, data.attributes));
        const faq = listed && (await dispatch(fetchFaq(listed.eid)));
        return faq === 'dropped' ? undefined : faq;
      },
    });
}

/** Each department may have a question of the same name. */
function hasAttributes({ attributes }: Faq, wanted: Faq['attributes'] = []): boolean {
  return wanted.every(
    ({ name, value }) =>
      !value || !attributes || attributes.some((one) => one.name === name && one.value === value),
  );
}

/** Sends some fields of a question; all others stay as colleagues have them by now. */
export function putFaqFields(
  faqID: string,
  data: object,
  { isToldByClient = false, changes = data } = {},
): Command<Promise<Faq>> {
  return async (_dispatch, getState, { APIcall }) => {
    const query = { answer_brief: false };
    const answer = await saveInTurn(faqID, () =>
      forChanges(APIcall).put<Faq>({
        url: apiEndpoints.genPath('qvrTellwyn.faqs.general.instance', { faqID }),
        query,
        data,
        token: true,
        preventShowError: !isToldByClient,
      }),
    );
    const known = () => ({ ...findListedFaq(getState(), faqID), eid: faqID, isLoading: false });
    return readChanged(APIcall, answer, {
      query,
      key: 'eid',
      known,
      // Of most answers, only the eid is sent.
      changes: { ...changes, answers: undefined },
    });
  };
}

/** A question of whichever list is shown. */
export function findListedFaq({ adminFaqs, topicFaqs }: RootState, faqEid: string) {
  return [...adminFaqs.faqsList, ...topicFaqs.list].find(({ eid }) => eid === faqEid);
}

function toggle(
  faqEid: string,
  fields: Pick<Faq, 'active' | 'is_reviewed'>,
  displayFilter?: string,
): Command<Promise<Faq>> {
  return async (dispatch, getState) => {
    requireFaqEid(faqEid);
    if (!findListedFaq(getState(), faqEid)) {
      throw new Error(`The FAQ eid ${faqEid} does not exist`);
    }
    dispatch(tellwynActions.faqUpdateStart(faqEid));
    try {
      const faq = await dispatch(putFaqFields(faqEid, fields, { isToldByClient: true }));
      dispatch(tellwynActions.faqUpdate(faq, displayFilter));
      return faq;
    } catch (error) {
      dispatch(tellwynActions.faqUpdateFail(faqEid));
      throw error;
    }
  };
}

/** Nothing when nobody has touched them; an emptied text takes its sentence away. */
function writeAcknowledgments(faq: Faq, { acknowledgment, acknowledgmentEid: eid }: FaqDetails) {
  const phrase = acknowledgment?.trim();
  if (!phrase && !eid) return undefined;
  const stored = faq.acknowledgments ?? [];
  const changed = eid ? stored.find((one) => one.eid === eid) : stored[0];
  const others = stored.filter((one) => one !== changed);
  return phrase ? [{ ...(eid && { eid }), ...changed, phrase }, ...others] : others;
}

/** A list replaces the stored one, so it holds what is there now beside what was chosen. */
function writeAttributes(faq: Faq, values: FaqDetails, home?: string) {
  const chosen = ROUTES.flatMap((name): FaqAttribute[] =>
    values[name] === undefined ? [] : [{ name, value: values[name] ?? '' }],
  );
  if (chosen.length === 0) return undefined;
  const attributes = faq.attributes ?? [];
  const isHomeless = !attributes.some(({ name }) => name === 'service_department');
  if (home && isHomeless && values.service_department === undefined) {
    chosen.push({ name: 'service_department', value: home });
  }
  // The platform's own ones lead to the department that was chosen before.
  const kept = values.service_department
    ? attributes.filter(({ name }) => !name.startsWith('qvr.'))
    : attributes;
  return mergeAttributes(chosen, kept);
}
