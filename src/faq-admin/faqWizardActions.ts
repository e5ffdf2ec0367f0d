import { ACTION_TYPES } from '#/core/actionTypes';
import './matchingWizardLateRules';
import type {
  AgentEntity,
  ArchetypeConditionElement,
  EntityValue,
  EntityValueSynonym,
  ExamplePhrase,
  MatchingTemplate,
} from './records';

/** For the wizard that says by which words the agent recognises a question. */
export const faqWizardActions = {
  saveSearchQuery: (node: string, query: string) => ({
    type: ACTION_TYPES.SAVE_SEARCH_QUERY,
    node,
    query,
  }),
  /** Empties it, whatever query is given. */
  resetSearchQuery: (node: string, query = '') => ({
    type: ACTION_TYPES.RESET_SEARCH_QUERY,
    node,
    query,
  }),

  /** Begins with what the question is matched by already. */
  openWizard: (faqEid: string) => ({ type: ACTION_TYPES.FAQ_WIZ_OPEN, faqEid }),
  closeWizard: () => ({ type: ACTION_TYPES.FAQ_WIZ_CLOSE }),
  faqResetWizard: () => ({ type: ACTION_TYPES.FAQ_WIZ_RESET }),
  resetWizardSelections: () => ({ type: ACTION_TYPES.FAQ_WIZ_RESET_SELECTIONS }),
  resetSelectedWord: () => ({ type: ACTION_TYPES.FAQ_WIZ_RESET_SELECTED_WORD }),

  getArchetypeConditionsStart: () => ({ type: ACTION_TYPES.FAQ_WIZ_GET_DATA_START }),
  /** Without the eid of a question the load has failed: nothing is known. */
  getArchetypeConditionsSuccess: (results: readonly ArchetypeConditionElement[], faqEid = '') => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_DATA_SUCCESS,
    faqEid,
    results,
  }),

  getEntityStart: () => ({ type: ACTION_TYPES.FAQ_WIZ_GET_ENTITY_START }),
  getEntitySuccess: (results: readonly AgentEntity[]) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_ENTITY_SUCCESS,
    results,
  }),
  getEntityFail: () => ({ type: ACTION_TYPES.FAQ_WIZ_GET_ENTITY_FAIL }),

  selectEntity: (entityEid: string) => ({ type: ACTION_TYPES.FAQ_WIZ_SELECT_ENTITY, entityEid }),
  selectEntityWord: (entityWordEid: string) => ({
    type: ACTION_TYPES.FAQ_WIZ_SELECT_ENTITY_WORD,
    entityWordEid,
  }),
  selectTemplate: (templateEid: string) => ({
    type: ACTION_TYPES.FAQ_WIZ_SELECT_TEMPLATE,
    templateEid,
  }),
  selectRequestTemplate: () => ({ type: ACTION_TYPES.FAQ_WIZ_SELECT_REQ_TEM }),
  removeRequestTemplate: () => ({ type: ACTION_TYPES.FAQ_WIZ_DESELECT_REQ_TEM }),
  selectRequestKeywordList: () => ({ type: ACTION_TYPES.FAQ_WIZ_SELECT_REQ_KEYWORD_LIST }),
  removeRequestKeywordList: () => ({ type: ACTION_TYPES.FAQ_WIZ_DESELECT_REQ_KEYWORD_LIST }),

  getEntityWordsStart: (entityEid: string) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_ENTITY_WORDS_START,
    entityEid,
  }),
  getEntityWordsSuccess: (entityEid: string, results: readonly EntityValue[]) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_ENTITY_WORDS_SUCCESS,
    entityEid,
    results,
  }),
  getEntityWorsdFail: (entityEid: string, error: unknown) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_ENTITY_WORDS_FAIL,
    entityEid,
    error,
  }),
  addNewWordSuccess: (instance: EntityValue) => ({
    type: ACTION_TYPES.FAQ_WIZ_ADD_NEW_WORD_SUCCESS,
    instance,
  }),
  editWordSuccess: (eid: string, instance: EntityValue) => ({
    type: ACTION_TYPES.FAQ_WIZ_EDIT_WORD_SUCCESS,
    eid,
    instance,
  }),
  removeWordSuccess: (eid: string) => ({ type: ACTION_TYPES.FAQ_WIZ_REMOVE_WORD_SUCCESS, eid }),

  getWordSynonymsStart: (entityEid: string, entityWordEid: string) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_WORD_SYNON_START,
    entityEid,
    entityWordEid,
  }),
  getWordSynonymsSuccess: (
    entityEid: string,
    entityWordEid: string,
    results: readonly EntityValueSynonym[],
  ) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_WORD_SYNON_SUCCESS,
    entityEid,
    entityWordEid,
    results,
  }),
  getWordSynonymsFail: (entityEid: string, entityWordEid: string, error: unknown) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_WORD_SYNON_FAIL,
    entityEid,
    entityWordEid,
    error,
  }),
  addNewSynonymSuccess: (instance: EntityValueSynonym) => ({
    type: ACTION_TYPES.FAQ_WIZ_ADD_NEW_SYNON_SUCCESS,
    instance,
  }),
  editSynonymSuccess: (eid: string, instance: EntityValueSynonym) => ({
    type: ACTION_TYPES.FAQ_WIZ_EDIT_SYNON_SUCCESS,
    eid,
    instance,
  }),
  removeSynonymSuccess: (eid: string) => ({
    type: ACTION_TYPES.FAQ_WIZ_REMOVE_SYNON_SUCCESS,
    eid,
  }),

  getTemplatesStart: (entityEid: string, entityWordEid: string) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_TEMPLATES_START,
    entityEid,
    entityWordEid,
  }),
  getTemplatesSuccess: (
    entityEid: string,
    entityWordEid: string,
    results: readonly MatchingTemplate[],
  ) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_TEMPLATES_SUCCESS,
    entityEid,
    entityWordEid,
    results,
  }),
  getTemplatesFail: (entityEid: string, entityWordEid: string, error: unknown) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_TEMPLATES_FAIL,
    entityEid,
    entityWordEid,
    error,
  }),
  getTemplateExamplesStart: (intentId: string) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_TEMPLATE_EXAMPLES_START,
    intentId,
  }),
  getTemplateExamplesSuccess: (intentId: string, results: readonly ExamplePhrase[]) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_TEMPLATE_EXAMPLES_SUCCESS,
    intentId,
    results,
  }),
  getTemplateExamplesFail: (intentId: string, error: unknown) => ({
    type: ACTION_TYPES.FAQ_WIZ_GET_TEMPLATE_EXAMPLES_FAIL,
    intentId,
    error,
  }),
};
