import type { Draft } from '@reduxjs/toolkit';
import type { faqWizardActions } from './faqWizardActions';
import {
  MATCHING_WIZARD_CLOSED,
  matchingWizardReducer,
  NOTHING_SELECTED,
  type MatchingWizardState,
} from './matchingWizardState';

type State = Draft<MatchingWizardState>;

matchingWizardReducer.add<typeof faqWizardActions>({
  SAVE_SEARCH_QUERY: (state, { node, query }) => {
    state.searchQueries[node] = query;
  },
  RESET_SEARCH_QUERY: (state, { node }) => {
    state.searchQueries[node] = '';
  },

  FAQ_WIZ_OPEN: (state, { faqEid }) => {
    const { archetype, entity, entity_value: word } = state.wizardData;
    state.isOpen = true;
    state.faqEid = faqEid;
    select(state, {
      entityEid: entity?.eid ?? '',
      entityWordEid: word?.eid ?? '',
      templateEid: archetype?.eid ?? '',
    });
  },
  FAQ_WIZ_CLOSE: (state) => {
    state.selections = NOTHING_SELECTED;
    state.isOpen = false;
    state.faqEid = '';
  },
  FAQ_WIZ_RESET: () => MATCHING_WIZARD_CLOSED,
  FAQ_WIZ_RESET_SELECTIONS: (state) => {
    state.selections = NOTHING_SELECTED;
  },
  FAQ_WIZ_RESET_SELECTED_WORD: (state) => {
    state.selections = { ...NOTHING_SELECTED, entityEid: state.selections.entityEid };
  },

  FAQ_WIZ_GET_DATA_START: (state) => {
    state.isLoading = true;
    state.wizardData = {};
    state.archetypeConditionEid = '';
    state.matchedFaqEid = '';
  },
  FAQ_WIZ_GET_DATA_SUCCESS: (state, { faqEid, results }) => {
    state.isLoading = false;
    state.matchedFaqEid = faqEid;
    const match = results.at(-1);
    if (!match?.intent_id) return;
    state.wizardData = match as State['wizardData'];
    state.archetypeConditionEid = match.archetype_condition_eid ?? '';
  },

  FAQ_WIZ_GET_ENTITY_START: (state) => {
    state.entityIsLoading = true;
  },
  FAQ_WIZ_GET_ENTITY_SUCCESS: (state, { results }) => {
    state.entityIsLoading = false;
    state.entityResults = results as State['entityResults'];
  },
  FAQ_WIZ_GET_ENTITY_FAIL: (state) => {
    state.entityIsLoading = false;
  },

  FAQ_WIZ_SELECT_ENTITY: (state, { entityEid }) => {
    warnOfNothing('entity', entityEid);
    state.selections = { ...NOTHING_SELECTED, entityEid };
  },
  FAQ_WIZ_SELECT_ENTITY_WORD: (state, { entityWordEid }) => {
    warnOfNothing('entity value', entityWordEid);
    select(state, { entityWordEid, templateEid: '', isRequestingKeywordsList: false });
  },
  FAQ_WIZ_SELECT_TEMPLATE: (state, { templateEid }) => {
    warnOfNothing('template', templateEid);
    // Who chooses one no longer asks for another.
    select(state, { templateEid, isRequestingTemplate: false });
  },
  FAQ_WIZ_SELECT_REQ_TEM: (state) => {
    select(state, { isRequestingTemplate: true });
  },
  FAQ_WIZ_DESELECT_REQ_TEM: (state) => {
    select(state, { isRequestingTemplate: false });
  },
  FAQ_WIZ_SELECT_REQ_KEYWORD_LIST: (state) => {
    select(state, { isRequestingKeywordsList: true, entityWordEid: '' });
  },
  FAQ_WIZ_DESELECT_REQ_KEYWORD_LIST: (state) => {
    select(state, { isRequestingKeywordsList: false });
  },

  FAQ_WIZ_GET_ENTITY_WORDS_START: (state) => {
    state.entityWordsIsLoading = true;
    state.entityWordsResults = [];
  },
  FAQ_WIZ_GET_ENTITY_WORDS_SUCCESS: (state, { results }) => {
    state.entityWordsIsLoading = false;
    state.entityWordsResults = [...results];
  },
  FAQ_WIZ_GET_ENTITY_WORDS_FAIL: (state) => {
    state.entityWordsIsLoading = false;
  },
  FAQ_WIZ_ADD_NEW_WORD_SUCCESS: (state, { instance }) => {
    state.entityWordsResults.push(instance);
  },
  FAQ_WIZ_EDIT_WORD_SUCCESS: (state, { eid, instance }) => {
    replace(state.entityWordsResults, eid, instance);
  },
  FAQ_WIZ_REMOVE_WORD_SUCCESS: (state, { eid }) => {
    replace(state.entityWordsResults, eid);
  },

  FAQ_WIZ_GET_WORD_SYNON_START: (state) => {
    state.wordSynonymsIsLoading = true;
    state.wordSynonymsResults = [];
  },
  FAQ_WIZ_GET_WORD_SYNON_SUCCESS: (state, { results }) => {
    state.wordSynonymsIsLoading = false;
    state.wordSynonymsResults = [...results];
  },
  FAQ_WIZ_GET_WORD_SYNON_FAIL: (state) => {
    state.wordSynonymsIsLoading = false;
  },
  FAQ_WIZ_ADD_NEW_SYNON_SUCCESS: (state, { instance }) => {
    state.wordSynonymsResults.push(instance);
  },
  FAQ_WIZ_EDIT_SYNON_SUCCESS: (state, { eid, instance }) => {
    replace(state.wordSynonymsResults, eid, instance);
  },
  FAQ_WIZ_REMOVE_SYNON_SUCCESS: (state, { eid }) => {
    replace(state.wordSynonymsResults, eid);
  },

  FAQ_WIZ_GET_TEMPLATES_START: (state) => {
    state.templatesIsLoading = true;
    state.templatesResults = [];
  },
  FAQ_WIZ_GET_TEMPLATES_SUCCESS: (state, { results }) => {
    state.templatesIsLoading = false;
    state.templatesResults = results as State['templatesResults'];
  },
  FAQ_WIZ_GET_TEMPLATES_FAIL: (state) => {
    state.templatesIsLoading = false;
  },
  FAQ_WIZ_GET_TEMPLATE_EXAMPLES_START: (state) => {
    state.examplesAreLoading = true;
    state.exampleResults = [];
  },
  FAQ_WIZ_GET_TEMPLATE_EXAMPLES_SUCCESS: (state, { results }) => {
    state.examplesAreLoading = false;
    state.exampleResults = [...results];
  },
  FAQ_WIZ_GET_TEMPLATE_EXAMPLES_FAIL: (state) => {
    state.examplesAreLoading = false;
  },
});

function select(state: State, fields: Partial<MatchingWizardState['selections']>): void {
  state.selections = { ...state.selections, ...fields };
}

/** Puts a record in the place of the one with this eid, or only takes that away. */
function replace<Row extends { readonly eid: string }>(list: Row[], eid: string, row?: Row): void {
  const position = list.findIndex((known) => known.eid === eid);
  if (position >= 0) list.splice(position, 1, ...(row ? [row] : []));
}

function warnOfNothing(kind: string, eid: string): void {
  if (!eid) console.warn(`Warning no ${kind} eid is being selected`);
}
