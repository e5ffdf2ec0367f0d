import { tellwynActions } from '#/agent/tellwynActions';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { faqAdminActions } from './faqAdminActions';
import { requireFaqEid } from './faqLoadCommands';
import { fetchFaq, saveInTurn } from './faqTraffic';
import { faqWizardActions } from './faqWizardActions';
import type { Faq, FaqAdditionalText, FaqAttribute, FaqTrigger } from './records';

const ROUTES = ['category', 'service_team', 'service_department'] as const;

/** What the form of a question holds. What is left out stays as it is. */
export interface FaqDetails extends Partial<Record<(typeof ROUTES)[number], string | null>> {
  readonly name?: string;
  readonly description?: string;
  readonly acknowledgment?: string;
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

  /** The form tells of a failure. */
  saveFaqDetails:
    (faqEid: string, values: FaqDetails): Command<Promise<Faq | 'dropped'>> =>
    async (dispatch) => {
      requireFaqEid(faqEid);
      dispatch(tellwynActions.faqUpdateStart(faqEid));
      try {
        const attributes = await dispatch(writeAttributes(faqEid, values));
        if (attributes === 'dropped') return attributes;
        const faq = await dispatch(
          putFaqFields(faqEid, {
            acknowledgments: writeAcknowledgments(values),
            attributes,
            description: values.description,
            name: values.name || undefined,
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
        putFaqFields(faqEid, { switch_to_kb_matching: switchToKb }, { isToldByClient: true }),
      );
      if (switchToKb && !faq.is_kb) dispatch(faqAdminActions.openFAQasKBisDisabledModal());
      dispatch(faqWizardActions.faqResetWizard());
      dispatch(faqAdminActions.getFAQSuccess(faq));
      return faq;
    },

  /** The form tells of a failure. */
  saveFaqAdditionalInformationToKBArticle:
    (text: string, faqID: string): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      requireFaqEid(faqID);
      const { body } = await APIcall.post<FaqAdditionalText>({
        url: apiEndpoints.genPath('qvrTellwyn.faqs.general.instance.kbArticle', { faqID }),
        data: { additional_text: text },
        token: true,
        preventShowError: true,
        preventKickOut: 403,
      });
      dispatch(faqAdminActions.setFaqAdditionalInformation(body));
    },

  /** Gives the eid of a new question with a first answer for everybody. The page tells of a failure. */
  newFaq:
    (
      name: string,
      { applicationName = 'FAQs', categoryEid, departmentEid }: NewFaq = {},
    ): Command<Promise<string>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(faqAdminActions.createFaqStart());
      const attributes = [
        { name: 'service_department', value: departmentEid },
        { name: 'category', value: categoryEid },
      ];
      try {
        const { body } = await APIcall.post<Faq>({
          url: apiEndpoints.genPath('qvrTellwyn.faqs.general'),
          data: {
            name,
            description: '',
            application_name: applicationName,
            attributes: attributes.filter(({ value }) => value),
            answers: [{ condition: '', lines: [{ phrase: 'Response sample' }] }],
          },
          token: true,
          preventShowError: true,
          preventKickOut: 403,
        });
        return body.eid;
      } finally {
        dispatch(faqAdminActions.createFaqEnd());
      }
    },
};

/** Sends some fields of a question; all others stay as colleagues have them by now. */
export function putFaqFields(
  faqID: string,
  data: object,
  { isToldByClient = false } = {},
): Command<Promise<Faq>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const { body } = await saveInTurn(faqID, () =>
      APIcall.put<Faq>({
        url: apiEndpoints.genPath('qvrTellwyn.faqs.general.instance', { faqID }),
        query: { answer_brief: false },
        data,
        token: true,
        preventShowError: !isToldByClient,
        // Whoever may only read stays here, and so does who has written something.
        preventKickOut: 403,
      }),
    );
    return body;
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

/** Nothing when nobody has touched it; an emptied text takes it away. */
function writeAcknowledgments({ acknowledgment: phrase, acknowledgmentEid: eid }: FaqDetails) {
  if (!phrase && !eid) return undefined;
  return phrase ? [{ eid: eid || undefined, phrase }] : [];
}

/** A list replaces the stored one, so it holds what is there now beside what was chosen. */
function writeAttributes(
  faqEid: string,
  values: FaqDetails,
): Command<Promise<readonly FaqAttribute[] | 'dropped' | undefined>> {
  return async (dispatch) => {
    const chosen = ROUTES.filter((name) => values[name] !== undefined);
    if (chosen.length === 0) return undefined;
    const faq = await dispatch(fetchFaq(faqEid));
    if (faq === 'dropped') return faq;
    const known = faq.attributes ?? [];
    const added = chosen.filter((route) => !known.some(({ name }) => name === route));
    return [...known, ...added.map((name): FaqAttribute => ({ name }))].map((attribute) => {
      const route = chosen.find((name) => name === attribute.name);
      return route ? { ...attribute, value: values[route] } : attribute;
    });
  };
}
