/*
 * Adds to `adminFaqsReducer` the rules for loading, editing and saving questions and for what
 * their editors look up. They are registered when this module is evaluated, so it must be imported
 * before such actions are dispatched. Rules change the draft in place; for most requests a start
 * rule raises a flag and the end rules lower it. `isTemporaryResponse` ties several rules
 * together: while it is up, list loads and saves pass the old question to the helpers so that an
 * unsaved answer isn't lost.
 */
import type { Draft } from '@reduxjs/toolkit';
import type { faqActions } from './faqActions';
import { adminFaqsReducer, type AdminFaqsState } from './adminFaqsState';
import type { faqAdminActions } from './faqAdminActions';
import type { faqWizardActions } from './faqWizardActions';
import { endListLoad, isUnsaved, putFaq, replaceFaq } from './listedFaqs';
import type { Faq, FaqAnswer } from './records';

type State = Draft<AdminFaqsState>;

/**
 * The names of the boolean fields: each key maps to itself or to `never`, and the index at the end
 * makes a union of what is left. `isLoading` is in it, `count` isn't. `-?` keeps `undefined` from
 * slipping in through optional keys such as `isSearching`.
 */
type Flag = {
  [Name in keyof AdminFaqsState]-?: AdminFaqsState[Name] extends boolean | undefined ? Name : never;
}[keyof AdminFaqsState];

/** A rule that only says whether something is going on. */
const set = (flag: Flag, value: boolean) => (state: State) => {
  state[flag] = value;
};

/**
 * The old rows and their count stay until an answer comes. Only the mark for an empty result is
 * withdrawn, since the new result isn't known yet.
 */
const startList = (state: State) => {
  state.isLoading = true;
  state.isEmptyResults = false;
};

const fillList = (
  state: State,
  { results, count }: { readonly results: readonly Faq[]; readonly count: number },
) => {
  // Must be found before the list is replaced, as the results don't hold the unsaved answer. If
  // they lack its question altogether, the old question is put back in its place.
  const edited = state.isTemporaryResponse
    ? state.faqsList.find(({ answers }) => answers?.some(isUnsaved))
    : undefined;
  state.faqsList = [...results] as State['faqsList'];
  // A search that was on its way still doesn't take a new answer from who is writing it.
  if (edited)
    putFaq(state.faqsList, results.find(({ eid }) => eid === edited.eid) ?? edited, edited);
  endListLoad(state, 'ready');
  // The total comes from the answer and not from the rows: 20 rows with a count of 95 store 95.
  // The mark for an empty result follows that total.
  state.count = count;
  state.isEmptyResults = count === 0;
  state.isLoading = false;
  state.isSearching = false;
};

/**
 * Rows and count of the last load stay. A failure doesn't show that nothing matches, so the result
 * isn't marked as empty.
 */
const failList = (state: State) => {
  endListLoad(state, 'failed');
  state.isLoading = false;
  state.isSearching = false;
  state.isEmptyResults = false;
};

const updateFaq = (
  state: State,
  action: {
    readonly faq: Faq;
    readonly displayFilter?: string;
    readonly keepLoadingFAQ?: boolean;
  },
) => {
  const { displayFilter = 'all', faq, keepLoadingFAQ = false } = action;
  // Looked up before the row is taken out below, because its unsaved answer may still be needed
  // afterwards.
  const known = state.faqsList.find(({ eid }) => eid === faq.eid);
  // With a filter on, what was changed stands last.
  if (known && displayFilter && displayFilter !== 'all') {
    state.faqsList.splice(state.faqsList.indexOf(known), 1);
  }
  // The old question goes along only while somebody is writing a new answer; otherwise the saved
  // one stands alone.
  putFaq(state.faqsList, faq, state.isTemporaryResponse ? known : undefined);
  state.isLoading = false;
  // Assigned and not just lowered: with `keepLoadingFAQ` the flag is up after this rule, and some
  // later action has to lower it.
  state.isLoadingFAQ = keepLoadingFAQ;
};

/**
 * Marks one row, not the list. An eid that isn't listed changes nothing.
 */
const setBusy =
  (isLoading: boolean) =>
  (state: State, { eid }: { readonly eid: string }) => {
    const faq = findFaq(state, eid);
    if (faq) faq.isLoading = isLoading;
  };

/**
 * Success and failure share this, so that neither leaves an answer marked as being saved.
 */
const endSave = (state: State) => {
  state.faqGroupEid = null;
  state.isLoadingFAQGroup = false;
};

adminFaqsReducer.add<typeof faqAdminActions | typeof faqActions | typeof faqWizardActions>({
  LOAD_FAQ_LIST: (state, { payload: request }) => {
    startList(state);
    // A request for a topic raises `isLoading` but isn't remembered, so `listLoad` still holds the
    // last request that wasn't for a topic.
    if (!request.isTopic) state.listLoad = { request, state: 'loading' };
  },
  TELLWYN_FAQS_GENERAL_START: startList,
  LOAD_FAQ_LIST_SUCCESS: fillList,
  TELLWYN_FAQS_GENERAL_SUCCESS: fillList,
  LOAD_FAQ_LIST_FAILURE: failList,
  TELLWYN_FAQS_GENERAL_FAIL: failList,
  TELLWYN_FAQ_SEARCH_TERM: (state, { searchTerm }) => {
    state.searchTerm = searchTerm;
  },
  TELLWYN_FAQ_IS_SEARCHING_TERM: set('isSearching', true),

  UPDATE_FAQ_SUCCESS: updateFaq,
  TELLWYN_FAQS_UPDATE_SUCCESS: updateFaq,
  // The new question stands first. An unknown count is taken as 0: null becomes 1, and 12 becomes
  // 13.
  TELLWYN_FAQS_ADD_SUCCESS: (state, { faq }) => {
    state.faqsList.unshift(faq as Draft<Faq>);
    state.count = (state.count ?? 0) + 1;
    state.isLoading = false;
  },
  TELLWYN_FAQS_ADD_RESULT_SUCCESS: (state, { faq }) => {
    state.faqsListResult = faq as Draft<Faq>[];
    state.isLoading = false;
  },
  TELLWYN_FAQ_UPDATE_START: setBusy(true),
  TELLWYN_FAQ_UPDATE_STOP: setBusy(false),
  TELLWYN_FAQ_UPDATE_FAIL: setBusy(false),
  TELLWYN_FAQ_EDIT_FAQ_ID: (state, { faqID }) => {
    state.selectedFAQtoEdit = faqID;
  },
  FAQ_ADMIN_ACTIVE_EDIT_FAQ: (state, { eid }) => {
    state.activeEditFaqEid = eid;
  },
  CREATE_FAQ_START: set('isLoading', true),
  CREATE_FAQ_END: set('isLoading', false),
  UPDATE_FAQ_START: set('isLoadingFAQ', true),
  UPDATE_FAQ_FAIL: set('isLoadingFAQ', false),

  // Emptied at once, so that an editor doesn't show the question opened before. `currentFaq` keeps
  // its value until the new one arrives.
  GET_FAQ_TO_EDIT_START: (state) => {
    state.faqToEdit = {};
    state.isLoadingFAQ = true;
  },
  GET_FAQ_TO_EDIT_FAIL: set('isLoadingFAQ', false),
  GET_CURRENT_FAQ_SUCCESS: (state, { faq }) => {
    state.faqToEdit = faq as Draft<Faq>;
    state.currentFaq = faq as Draft<Faq>;
    state.isLoadingFAQ = false;
  },
  FAQ_AS_KB_ADDITIONAL_INFORMATION: (state, { additionalInformation }) => {
    state.currentFaq.additionalInformation = additionalInformation;
  },
  FAQ_AS_KB_IS_DISABLED_MODAL_OPEN: (state) => {
    state.faqAsKbIsDisabledModal = { isOpen: true };
  },
  FAQ_AS_KB_IS_DISABLED_MODAL_CLOSE: (state) => {
    state.faqAsKbIsDisabledModal = { isOpen: false };
  },

  ADD_FAQ_ANSWER: (state, { eid }) => {
    const faq = findFaq(state, eid);
    if (!faq) return;
    // The new answer stands first, has no eid and starts with one blank line to write in. The flag
    // below is reached only when the question was found, so it isn't raised without an answer to
    // keep.
    faq.answers = [
      {
        active: true,
        is_protected: false,
        lines: [{ active: true, is_protected: false, phrase: '' }],
      },
      ...(faq.answers ?? []),
    ];
    state.isTemporaryResponse = true;
  },
  // Drops all unsaved answers of the question. The flag is lowered even when the question is no
  // longer listed.
  REMOVE_NEW_FAQ_ANSWER: (state, { eid }) => {
    const faq = findFaq(state, eid);
    if (faq?.answers) faq.answers = faq.answers.filter((answer) => !isUnsaved(answer));
    state.isTemporaryResponse = false;
  },
  FAQ_WIZ_GET_DATA_START: set('isTemporaryResponse', false),
  UPDATE_FAQ_GROUP_START: (state, { eid }) => {
    state.isLoadingFAQGroup = true;
    // Without an eid the save is still shown as running, but `faqGroupEid` stays as it was.
    if (eid) state.faqGroupEid = eid;
  },
  UPDATE_FAQ_GROUP_SUCCESS: (state, { data, faqEid }) => {
    // Comes before the lookup, so that the save ends even if its question has left the list
    // meanwhile.
    endSave(state);
    const faq = findFaq(state, faqEid);
    if (!faq) return;
    // Exactly one key means a part, such as `{ answers }`, which is laid over the known question.
    // With more keys, such as `{ eid, name, answers }`, the data is the whole question and nothing
    // of the old one is merged in here.
    const next = Object.keys(data).length === 1 ? { ...faq, ...data } : (data as Faq);
    replaceFaq(state.faqsList, next, state.isTemporaryResponse ? faq : undefined);
  },
  UPDATE_FAQ_GROUP_FAIL: endSave,
  UPDATE_FAQ_ANSWER_SUCCESS: (state, { answerEid, data, faqEid }) => {
    state.isLoadingFAQGroup = false;
    const faq = findFaq(state, faqEid);
    if (!faq) return;
    // Stores the empty list on the question itself when there was none, so that the `push` below
    // reaches the state.
    const answers: Draft<FaqAnswer>[] = (faq.answers ??= []);
    // With answers a1 and a2, an `answerEid` of a2 replaces the one at position 1. A named answer
    // that isn't found is ignored, while data without `answerEid` and with an unknown eid is added
    // at the end.
    const position = answers.findIndex(({ eid }) => eid === (answerEid ?? data.eid));
    if (position >= 0) answers[position] = data as Draft<FaqAnswer>;
    else if (!answerEid) answers.push(data as Draft<FaqAnswer>);
  },

  TELLWYN_FAQS_LOAD_IMG_START: set('isLoadingImage', true),
  TELLWYN_FAQS_LOAD_IMG_FAIL: set('isLoadingImage', false),
  TELLWYN_FAQS_LOAD_IMG_SUCCESS: (state, { eid, responseEid, selectedFaqEid, url }) => {
    state.isLoadingImage = false;
    // The question or the answer may be gone when the upload ends. The flag is lowered all the
    // same, and the image is then not added.
    const answer = findFaq(state, selectedFaqEid)?.answers?.find((one) => one.eid === responseEid);
    if (answer) answer.lines = [...(answer.lines ?? []), { eid, phrase: '', url }];
  },
  // Replaces the files picked earlier; it doesn't add to them.
  TELLWYN_FAQ_ADD_FILE: (state, { files }) => {
    state.imageNewFaq = { ...files };
  },
  TELLWYN_FAQ_WF_REQUEST_START: set('isLoadingFAQWorkflow', true),
  TELLWYN_FAQ_WF_REQUEST_SUCCEED: set('isLoadingFAQWorkflow', false),
  TELLWYN_FAQ_WF_REQUEST_FAIL: set('isLoadingFAQWorkflow', false),

  TELLWYN_FAQ_LOAD_ARCHETYPE_START: set('isLoadingArchetypeList', true),
  TELLWYN_FAQ_LOAD_ARCHETYPE_FAIL: set('isLoadingArchetypeList', false),
  TELLWYN_FAQ_LOAD_ARCHETYPE_SUCCESS: (state, { results }) => {
    state.archetypeList = results as State['archetypeList'];
    state.isLoadingArchetypeList = false;
  },
  // Adds to the templates at hand, where a load replaces them.
  TELLWYN_FAQ_ADD_ARCHETYPE_SUCCESS: (state, { results }) => {
    state.archetypeList.push(...(results as State['archetypeList']));
    state.isLoadingArchetypeList = false;
  },
  TELLWYN_FAQ_LOAD_ENTITY_START: set('isLoadingEntityList', true),
  TELLWYN_FAQ_LOAD_ENTITY_FAIL: set('isLoadingEntityList', false),
  TELLWYN_FAQ_LOAD_ENTITY_SUCCESS: (state, { results }) => {
    state.entityList = [...results];
    state.isLoadingEntityList = false;
  },
  TELLWYN_FAQ_LOAD_PRIMARY_ENTITY_START: set('isLoadingEntityList', true),
  TELLWYN_FAQ_LOAD_PRIMARY_ENTITY_FAIL: set('isLoadingEntityList', false),
  // Kept by template: `searchEntityByArchetype` looks here first and asks only when there is no
  // entry.
  TELLWYN_FAQ_LOAD_PRIMARY_ENTITY_SUCCESS: (state, { archetypeEID, primaryEntity }) => {
    state.primaryEntities[archetypeEID] = primaryEntity as Draft<typeof primaryEntity>;
    state.isLoadingEntityList = false;
  },
  TELLWYN_FAQ_LOAD_ENTITY_SYNONYM_START: set('isLoadingEntitySynonymList', true),
  TELLWYN_FAQ_LOAD_ENTITY_SYNONYM_FAIL: set('isLoadingEntitySynonymList', false),
  TELLWYN_FAQ_LOAD_ENTITY_SYNONYM_SUCCESS: (state, { results }) => {
    state.entitySynonymList = [...results];
    state.isLoadingEntitySynonymList = false;
  },
  TELLWYN_FAQ_LOAD_TRIGGER_START: set('isLoadingTriggerList', true),
  TELLWYN_FAQ_LOAD_TRIGGER_FAIL: set('isLoadingTriggerList', false),
  TELLWYN_FAQ_LOAD_TRIGGER_SUCCESS: (state, { results }) => {
    state.triggerList = results as State['triggerList'];
    state.isLoadingTriggerList = false;
  },

  LOAD_FAQ_MATCH_START: set('isLoadingFAQMatch', true),
  LOAD_FAQ_MATCH_FAIL: set('isLoadingFAQMatch', false),
  LOAD_FAQ_MATCH_SUCCESS: (state, { faq }) => {
    state.faqMatch = faq as Draft<Faq>;
    state.isLoadingFAQMatch = false;
  },
  LOAD_TOP_CANDIDATE_MATCHES_FAQS_START: (state) => {
    state.topCandidateFaqsMatches.isLoading = true;
  },
  LOAD_TOP_CANDIDATE_MATCHES_FAQS_FAIL: (state) => {
    state.topCandidateFaqsMatches.isLoading = false;
  },
  LOAD_TOP_CANDIDATE_MATCHES_FAQS_SUCCESS: (state, { data, name }) => {
    const { faqs = {}, templates = {} } = data;
    // Replaces the whole object, so `isLoading` has to be set here too. Absent `faqs` or
    // `templates` become empty objects.
    state.topCandidateFaqsMatches = {
      faqs,
      isLoading: false,
      name,
      templates,
    } as State['topCandidateFaqsMatches'];
  },
  SEND_FAQ_REPORT_START: set('isSendingFAQReport', true),
  SEND_FAQ_REPORT_SUCCESS: set('isSendingFAQReport', false),
  SEND_FAQ_REPORT_FAIL: set('isSendingFAQReport', false),

  SET_FAQ_SERVICE_DEPARTMENT_SUCCESS: (state, { department, eid }) => {
    state.serviceDepartmentMap[eid] = department as State['serviceDepartmentMap'][string];
  },
  SET_FAQ_SERVICE_TEAM_SUCCESS: (state, { eid, team }) => {
    state.serviceTeamMap[eid] = team as State['serviceTeamMap'][string];
  },
  SET_FAQ_TASK_CATEGORY_SUCCESS: (state, { category, eid }) => {
    state.taskCategorytMap[eid] = category as State['taskCategorytMap'][string];
  },
  SET_FAQ_CONDITION_LOCDEPJOB_NAMES: (state, { answerEid, loadedNames, updatdeNew }) => {
    const names = state.conditionsNamesMap;
    // A new answer's names wait under "" until it has an eid. With `updatdeNew` they move to that
    // eid, `loadedNames` is ignored, and "" is cleared so that the next new answer doesn't inherit
    // them.
    names[answerEid] = updatdeNew ? names[''] : loadedNames;
    if (updatdeNew) delete names[''];
  },
  SET_FAQ_EDIT_CONDITION: (state, { answerEid, condition }) => {
    state.editedConditionsByAnswer[answerEid] = condition as Draft<typeof condition>;
  },
  SET_FAQ_RESET_EDIT_CONDITION: (state, { answerEid }) => {
    // The key stays with `undefined`, which reads the same as an answer without an edited
    // condition.
    state.editedConditionsByAnswer[answerEid] = undefined;
  },

  TELLWYN_LOAD_KB_SUPPORT_START: (state) => {
    state.kbSupport.isLoading = true;
    // Null tells a list that is still awaited from one that came back empty.
    state.kbSupport.results = null;
  },
  TELLWYN_LOAD_KB_SUPPORT_SUCCESS: (state, { count, results }) => {
    state.kbSupport = { count, isLoading: false, results: [...results] };
  },
  TELLWYN_LOAD_KNOWLEDGE_ARTICLE_START: startArticles,
  TELLWYN_UPDATE_KNOWLEDGE_ARTICLE_START: startArticles,
  TELLWYN_LOAD_KNOWLEDGE_ARTICLE_SUCCESS: (state, { data }) => {
    state.kbSupport.results = [data];
    state.kbSupport.isLoading = false;
  },
  TELLWYN_UPDATE_KNOWLEDGE_ARTICLE_SUCCESS: (state, { data }) => {
    state.kbSupport.isLoading = false;
    if (!data.article_id) return;
    // The fallback is only searched, never stored: an update doesn't create the list, nor does it
    // add an article that isn't in it.
    const articles = state.kbSupport.results ?? [];
    const position = articles.findIndex(({ article_id: id }) => id === data.article_id);
    if (position >= 0) articles[position] = data;
  },
  TELLWYN_LOAD_KB_SUPPORT_ERROR: endArticles,
  TELLWYN_LOAD_KNOWLEDGE_ARTICLE_ERROR: endArticles,
  TELLWYN_UPDATE_KNOWLEDGE_ARTICLE_ERROR: endArticles,
});

/**
 * A declaration and not a `const`, because the table above reads it while the module is being
 * evaluated. Articles already shown stay during the load.
 */
function startArticles(state: State): void {
  state.kbSupport.isLoading = true;
}

function endArticles(state: State): void {
  state.kbSupport.isLoading = false;
}

/**
 * Gives the draft itself, so that callers can change the question in place. Undefined when it
 * isn't in the current list.
 */
function findFaq(state: State, eid: string): Draft<Faq> | undefined {
  return state.faqsList.find((faq) => faq.eid === eid);
}
