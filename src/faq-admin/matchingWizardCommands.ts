import { escape } from 'es-toolkit/string';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { createOnce } from '#/backend/http/createOnce';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import { readRows } from '#/backend/http/readRows';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { putFaqFields } from './faqChangeCommands';
import { faqWizardActions } from './faqWizardActions';
import type {
  AgentEntity,
  ArchetypeCondition,
  ArchetypeConditionElement,
  EntityValue,
  EntityValueSynonym,
  ExamplePhrase,
  Faq,
  MatchingTemplate,
} from './records';

const ALL = 1000;

const loads = {
  matches: new NewestLoad(),
  categories: new NewestLoad(),
  keywords: new NewestLoad(),
  synonyms: new NewestLoad(),
  templates: new NewestLoad(),
  examples: new NewestLoad(),
};

type Loaded<Row> = Promise<readonly Row[] | 'dropped'>;

/**
 * By which words the agent recognises a question: categories, their keywords, other words for these, and templates. The
 * client tells of failed changes to keywords; of all else that fails, the view does.
 */
export const matchingWizardThunks = {
  getEntityChoices: (nameText = ''): Command<Loaded<AgentEntity>> => {
    const terms = new FilterQueryBuilder()
      .isFalse('hide_in_faq')
      .equalTo('type', 'choice')
      .equalTo('active', 'True')
      .isTrue('matching_recognition');
    if (nameText) terms.contains('name', nameText);
    return fillCategories(
      async (_dispatch, _getState, { APIcall }) =>
        (
          await fetchList<AgentEntity>(APIcall, {
            url: apiEndpoints.genPath('qvrTellwyn.entities'),
            query: { qvr_filters: terms.asQueryString(), limit: ALL },
            token: true,
            preventShowError: true,
          })
        ).results,
    );
  },

  /** Categories by their own name or by that of a keyword. */
  searchEntities: (text = ''): Command<Loaded<AgentEntity>> =>
    fillCategories(async (_dispatch, _getState, { APIcall }) => {
      const answer = await APIcall.get<readonly AgentEntity[]>({
        url: apiEndpoints.genPath('qvrTellwyn.entities.search'),
        query: {
          qvr_filters: new FilterQueryBuilder().isFalse('hide_in_faq').asQueryString(),
          limit: 20,
          q: text,
        },
        token: true,
        preventShowError: true,
      });
      return readRows(answer);
    }),

  /** The keywords of a category; of these only some, where their eids are given. */
  getEntityWords:
    (
      entityEid: string,
      labelText = '',
      valueEids: readonly string[] = [],
    ): Command<Loaded<EntityValue>> =>
    async (dispatch, _getState, { APIcall }) => {
      requireEid(entityEid, 'entity eid must be passed');
      const terms = new FilterQueryBuilder();
      if (valueEids.length > 0) terms.in('eid', valueEids);
      if (labelText) terms.contains('label', labelText);
      dispatch(faqWizardActions.getEntityWordsStart(entityEid));
      try {
        const answer = await loads.keywords.begin(
          APIcall.get<ListAnswer<EntityValue>>({
            url: apiEndpoints.genPath('qvrTellwyn.entities.instance.values', {
              entityEID: entityEid,
            }),
            query: { qvr_filters: terms.asQueryString(), limit: ALL },
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const { results } = readList(answer);
        dispatch(faqWizardActions.getEntityWordsSuccess(entityEid, results));
        return results;
      } catch (error) {
        dispatch(faqWizardActions.getEntityWorsdFail(entityEid, error));
        throw error;
      }
    },

  getWordSynonyms:
    (entityEid = '', wordEid = ''): Command<Loaded<EntityValueSynonym>> =>
    async (dispatch, _getState, { APIcall }) => {
      requireWord(entityEid, wordEid);
      dispatch(faqWizardActions.getWordSynonymsStart(entityEid, wordEid));
      try {
        const answer = await loads.synonyms.begin(
          APIcall.get<ListAnswer<EntityValueSynonym>>({
            url: apiEndpoints.genPath('qvrTellwyn.entities.instance.values.instance.instances', {
              entityEID: entityEid,
              valueEID: wordEid,
            }),
            query: { limit: ALL },
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const { results } = readList(answer);
        dispatch(faqWizardActions.getWordSynonymsSuccess(entityEid, wordEid, results));
        return results;
      } catch (error) {
        dispatch(faqWizardActions.getWordSynonymsFail(entityEid, wordEid, error));
        throw error;
      }
    },

  /** Templates that take the keywords of a category. */
  getTemplates:
    (entityEid = '', wordEid = ''): Command<Loaded<MatchingTemplate>> =>
    async (dispatch, _getState, { APIcall }) => {
      requireWord(entityEid, wordEid);
      dispatch(faqWizardActions.getTemplatesStart(entityEid, wordEid));
      try {
        const answer = await loads.templates.begin(
          APIcall.post<ListAnswer<MatchingTemplate>>({
            url: apiEndpoints.genPath('qvrTellwyn.faqs.general.filterByEntityValue'),
            query: { limit: ALL },
            data: { entity: entityEid },
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const { results } = readList(answer);
        dispatch(faqWizardActions.getTemplatesSuccess(entityEid, wordEid, results));
        return results;
      } catch (error) {
        dispatch(faqWizardActions.getTemplatesFail(entityEid, wordEid, error));
        throw error;
      }
    },

  /** What people say for a template. */
  getExamples:
    (intentID = ''): Command<Loaded<ExamplePhrase>> =>
    async (dispatch, _getState, { APIcall }) => {
      requireEid(intentID, 'Intent id must be passed');
      dispatch(faqWizardActions.getTemplateExamplesStart(intentID));
      try {
        const answer = await loads.examples.begin(
          APIcall.get<ListAnswer<ExamplePhrase>>({
            url: apiEndpoints.genPath('qvrTellwyn.intents.instance.examplePhrases', { intentID }),
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const { results } = readList(answer);
        dispatch(faqWizardActions.getTemplateExamplesSuccess(intentID, results));
        return results;
      } catch (error) {
        dispatch(faqWizardActions.getTemplateExamplesFail(intentID, error));
        throw error;
      }
    },

  sendRequestTemplate: (request: { readonly description: string; readonly examples: string }) =>
    writeToSupport('New Template Request', {
      Description: request.description,
      Examples: request.examples,
    }),
  sendRequestKeywordsList: (request: { readonly description: string; readonly keyword: string }) =>
    writeToSupport('New Keywords List Request', {
      Keyword: request.keyword,
      Description: request.description,
    }),

  /** What a question is matched by: `matchingWizard.wizardData`. */
  getArchetypeConditions:
    (faqID = ''): Command<Loaded<ArchetypeConditionElement>> =>
    async (dispatch, _getState, { APIcall }) => {
      requireEid(faqID, 'faqEid must be passed');
      dispatch(faqWizardActions.getArchetypeConditionsStart());
      try {
        const answer = await loads.matches.begin(
          APIcall.get<readonly ArchetypeConditionElement[]>({
            url: apiEndpoints.genPath(
              'qvrTellwyn.faqs.general.instance.get_archetype_condition_elements',
              { faqID },
            ),
            query: { limit: ALL },
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const conditions = readRows(answer);
        dispatch(faqWizardActions.getArchetypeConditionsSuccess(conditions, faqID));
        return conditions;
      } catch (error) {
        dispatch(faqWizardActions.getArchetypeConditionsSuccess([]));
        throw error;
      }
    },

  /** Saves what is chosen in the wizard. */
  saveMatch: (): Command<Promise<Faq>> => (dispatch, getState) => {
    const { adminFaqs, matchingWizard } = getState();
    const { entityWordEid, templateEid } = matchingWizard.selections;
    return dispatch(
      matchingWizardThunks.saveWizard(matchingWizard.faqEid || adminFaqs.currentFaq.eid, {
        archetype: templateEid,
        entity_value: entityWordEid,
        eid: matchingWizard.archetypeConditionEid || undefined,
      }),
    );
  },
  saveWizard:
    (faqEid?: string, condition: ArchetypeCondition = {}): Command<Promise<Faq>> =>
    async (dispatch) => {
      requireEid(faqEid, 'faq EID must be provided');
      requireEid(condition.archetype, 'archetype (template EID) must be provided');
      requireEid(condition.entity_value, 'entity value (entity word EID) must be provided');
      return dispatch(putFaqFields(faqEid, { archetype_condition: condition }));
    },

  addNewKeyword:
    (entityEID: string, label: string): Command<Promise<EntityValue>> =>
    async (dispatch) => {
      const url = apiEndpoints.genPath('qvrTellwyn.entities.instance.values', { entityEID });
      const added = await dispatch(addWord<EntityValue>(url, label));
      dispatch(faqWizardActions.addNewWordSuccess(added));
      dispatch(faqWizardActions.resetSearchQuery('FaqKeywordQuery'));
      return added;
    },
  editKeyword:
    (entityEID: string, valueEID: string, label: string): Command<Promise<EntityValue>> =>
    async (dispatch, getState) => {
      const url = apiEndpoints.genPath('qvrTellwyn.entities.instance.values.instance', {
        entityEID,
        valueEID,
      });
      const { entityWordsResults: words } = getState().matchingWizard;
      const saved = await dispatch(renameWord(url, label, words, valueEID));
      dispatch(faqWizardActions.editWordSuccess(valueEID, saved));
      return saved;
    },
  deleteKeyword:
    (entityEID: string, valueEID: string): Command<Promise<unknown>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTellwyn.entities.instance.values.instance', {
        entityEID,
        valueEID,
      });
      const { body } = await forChanges(APIcall).del({ url, token: true });
      dispatch(faqWizardActions.removeWordSuccess(valueEID));
      return body;
    },

  addNewSynonym:
    (entityEID: string, valueEID: string, label: string): Command<Promise<EntityValueSynonym>> =>
    async (dispatch, getState) => {
      const url = apiEndpoints.genPath('qvrTellwyn.entities.instance.values.instance.instances', {
        entityEID,
        valueEID,
      });
      const added = await dispatch(addWord<EntityValueSynonym>(url, label));
      // Those of another keyword may be shown by now.
      if (getState().matchingWizard.selections.entityWordEid === valueEID) {
        dispatch(faqWizardActions.addNewSynonymSuccess(added));
      }
      return added;
    },
  editSynonym:
    (
      entityEID: string,
      valueEID: string,
      synonymEid: string,
      label: string,
    ): Command<Promise<EntityValueSynonym>> =>
    async (dispatch, getState) => {
      const url = apiEndpoints.genPath(
        'qvrTellwyn.entities.instance.values.instance.instances.value',
        { entityEID, synonymEid, valueEID },
      );
      const { wordSynonymsResults: synonyms } = getState().matchingWizard;
      const saved = await dispatch(renameWord(url, label, synonyms, synonymEid));
      dispatch(faqWizardActions.editSynonymSuccess(synonymEid, saved));
      return saved;
    },
  deleteSynonym:
    (entityEID: string, valueEID: string, synonymEid: string): Command<Promise<unknown>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath(
        'qvrTellwyn.entities.instance.values.instance.instances.value',
        { entityEID, synonymEid, valueEID },
      );
      const { body } = await forChanges(APIcall).del({ url, token: true });
      dispatch(faqWizardActions.removeSynonymSuccess(synonymEid));
      return body;
    },
};

function requireEid(eid: string | undefined, message: string): asserts eid {
  if (!eid) throw new Error(message);
}

function requireWord(entityEid: string, wordEid: string): void {
  requireEid(entityEid, 'entity eid must be passed');
  requireEid(wordEid, 'entity word eid must be passed');
}

/** Listing and searching fill one list: the newest of either counts. */
function fillCategories(
  load: Command<Promise<readonly AgentEntity[]>>,
): Command<Loaded<AgentEntity>> {
  return async (dispatch) => {
    dispatch(faqWizardActions.getEntityStart());
    try {
      const categories = await loads.categories.begin(dispatch(load));
      if (categories === 'dropped') return categories;
      dispatch(faqWizardActions.getEntitySuccess(categories));
      return categories;
    } catch (error) {
      dispatch(faqWizardActions.getEntityFail());
      throw error;
    }
  };
}

/** A keyword or a synonym, whose label nothing else in its list has. */
function addWord<Word extends EntityValueSynonym>(
  url: string,
  label: string,
): Command<Promise<Word>> {
  return (_dispatch, _getState, { APIcall }) =>
    createOnce({
      url,
      data: { label },
      create: async () => {
        const call = { url, data: { label }, token: true };
        return readRecord(await forChanges(APIcall).post<Word>(call), 'eid');
      },
      find: async (isOurs) => {
        const call = { url, query: { limit: ALL }, token: true, preventShowError: true };
        const { results } = await fetchList<Word>(APIcall, call);
        // As numbers, 3.1 and 3.10 would be the same.
        return results.find((word) => isOurs(word) && word.label.trim() === label.trim());
      },
    });
}

function renameWord<Word extends EntityValueSynonym>(
  url: string,
  label: string,
  words: readonly Word[],
  wordEid: string,
): Command<Promise<Word>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const answer = await forChanges(APIcall).patch<Word>({ url, data: { label }, token: true });
    const known = () => words.find(({ eid }) => eid === wordEid);
    return readChanged(APIcall, answer, { key: 'eid', known });
  };
}

function writeToSupport(
  subject: string,
  parts: Readonly<Record<string, string>>,
): Command<Promise<unknown>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const { body } = await forChanges(APIcall).post({
      url: apiEndpoints.genPath('qvrNotification.supportEmail'),
      data: {
        subject,
        receiver_category: 'VTN_SUPPORT',
        // It travels as HTML.
        body: Object.entries(parts)
          .map(([name, text]) => `${name}: ${escape(text)}`)
          .join(' <br /> '),
      },
      token: true,
      preventShowError: true,
    });
    return body;
  };
}
