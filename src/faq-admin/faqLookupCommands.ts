/*
 * Searches questions, templates, keywords and intents, and puts what it finds into the store. Most
 * searches run through a `NewestLoad`, so a slow older answer gives 'dropped' and doesn't
 * overwrite a newer one. The loads live at module level and are shared by whoever dispatches the
 * command. The two question lists use loads from `faqListLoads`, which the list epic can drop as
 * well. A search usually dispatches start, then success or fail, and throws its error on; a
 * dropped one dispatches neither of the two endings.
 */
import { tellwynActions } from '#/agent/tellwynActions';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import type { ApiClient, ListAnswer, Query } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import type { EntityId } from '#/core/entities/entityRecords';
import { readField } from '#/core/forms/fieldPath';
import { getFormValue } from '#/core/forms/formSelectors';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { getTeamDepartment } from '#/service-desk/records';
import { faqAdminActions } from './faqAdminActions';
import { faqListLoads } from './faqListLoads';
import {
  findListKinds,
  NEWEST_FIRST,
  writeAttributes,
  writeExpiration,
  writeFaqFilter,
  type FaqChoice,
} from './faqListQuery';
import type {
  AgentEntity,
  EntityValue,
  EntityValueSynonym,
  Faq,
  FaqCandidates,
  MatchingTemplate,
} from './records';

/** What the server reads to find questions of a department, however its attributes are called. */
export const DEPARTMENT_ATTRIBUTES =
  'category&service_department&ORqvr.task_category_type&qvr.service_department_type';

/** Between a keystroke and the search for questions like the one that is being named. */
const CANDIDATES_PAUSE = 500;

/**
 * One per kind of search, so that looking for templates doesn't overtake a search for intents. Two
 * callers of the same kind do overtake each other.
 */
const loads = {
  topMatches: new NewestLoad(),
  candidates: new NewestLoad(),
  triggers: new NewestLoad(),
  templates: new NewestLoad(),
  synonyms: new NewestLoad(),
  intents: new NewestLoad(),
};
/**
 * Filled on first use of a scope. Pickers with different scopes can load at the same time without
 * dropping each other's answers.
 */
const scopedIntents = new Map<EntityId, NewestLoad>();

interface IntentLookup extends FaqChoice {
  readonly active?: string;
  readonly expiration?: string;
  readonly input_text?: string;
  readonly limit?: number;
  readonly offset?: number;
  readonly orderBy?: string;
  readonly resp_type?: string;
  readonly service_department_type?: string;
  readonly task_category_type?: string;
}

/**
 * Takes the ids of category and department where `IntentLookup` takes the platform's names for
 * them. `loadFaqsGeneralList` translates the one into the other, and `searchTerm` becomes
 * `input_text`.
 */
interface GeneralList extends Omit<
  IntentLookup,
  'active' | 'input_text' | 'service_department_type' | 'task_category_type'
> {
  readonly categoryID?: string | null;
  readonly departmentID?: EntityId | null;
  readonly searchTerm?: string;
}

type FoundIntent = { readonly eid: string; readonly name: string };

/** Questions that a text and a filter find. */
export async function faqIntentLookupQuery(
  APIcall: ApiClient,
  lookup: IntentLookup,
  preventShowError = false,
): Promise<ListAnswer<Faq>> {
  // The defaults replace only undefined. An empty `resp_type` therefore isn't turned into 'all'
  // but is sent as null.
  const { active, expiration, input_text, limit = 24, offset, resp_type = 'all' } = lookup;
  // `active` is a query parameter of its own, while `display` becomes a term in `qvr_filters`. For
  // example, `display` 'inactive' with `reviewed` 'true' gives the terms `isFalse('active')` and
  // `isTrue('is_reviewed')`, and an `expiration` of 'Expiring in 7 days' adds `expires_in: 7`.
  return await fetchList<Faq>(APIcall, {
    url: apiEndpoints.genPath('qvrTellwyn.faqs.general.intentLookup'),
    query: {
      limit,
      order_by: lookup.orderBy ?? NEWEST_FIRST,
      active,
      offset,
      attributes: writeAttributes(lookup.task_category_type, lookup.service_department_type),
      resp_type: resp_type || null,
      ...writeExpiration(expiration),
      input_text: input_text || null,
      is_archetype: 'False',
      qvr_filters: writeFaqFilter(lookup),
    },
    token: true,
    preventShowError,
  });
}

/**
 * Finds questions, templates, keywords and intents. The client tells of failures. What was overtaken by a newer search
 * is 'dropped'.
 */
export const faqLookupThunks = {
  /** The best active answers to a text, for an agent who looks at a case: `cases.tellwynSearchResults`. */
  loadTopFaqMatches:
    ({
      limit = 5,
      query = '',
      preventShowError = false,
    }): Command<Promise<ListAnswer<Faq> | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(faqAdminActions.casesSearchStart());
      const answer = await loads.topMatches.begin(
        faqIntentLookupQuery(
          APIcall,
          { active: 'True', input_text: query, limit },
          preventShowError,
        ),
      );
      if (answer === 'dropped') return answer;
      // The store gets shallow copies, so its rows are other objects than those in the returned
      // answer. Values nested inside the rows are still shared.
      dispatch(faqAdminActions.casesSearchSuccess(answer.results.map((faq) => ({ ...faq }))));
      return answer;
    },

  /** The lists that `loadFaqList` fills, at once. */
  loadFaqsGeneralList:
    (
      { categoryID, departmentID, searchTerm, ...lookup }: GeneralList = {},
      isTopic = false,
    ): Command<Promise<ListAnswer<Faq> | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      // Both lists follow the same path and differ just in their actions and their load, so a
      // topic list and a question list don't overtake each other.
      const { start, succeed, fail, load } = isTopic ? TOPIC_LIST : FAQ_LIST;
      dispatch(start());
      try {
        // Stands inside the `try` because it throws when a department is given but no service
        // teams are loaded. The list then ends in `fail` before a request is sent. A
        // `departmentID` of null parses to NaN and means no department.
        const { category, department } = findListKinds(getState(), { categoryID, departmentID });
        const answer = await load.begin(
          faqIntentLookupQuery(APIcall, {
            ...lookup,
            input_text: searchTerm,
            service_department_type: department,
            task_category_type: category,
          }),
        );
        // The rows of an overtaken search stay out of the store, whether a newer search began or
        // the epic dropped the load.
        if (answer === 'dropped') return answer;
        dispatch(succeed(answer.results, answer.count));
        return answer;
      } catch (error) {
        dispatch(fail());
        throw error;
      }
    },

  /** What may already answer a new question of this name: `adminFaqs.topCandidateFaqsMatches`. */
  loadTopCandidateFaqsMatches:
    ({ limit = 5, input_text = '' } = {}): Command<Promise<FaqCandidates | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(faqAdminActions.loadTopCandidateFaqsMatchesStart());
      // The pause is part of the promise that `begin` receives. A call therefore counts as the
      // newest from the keystroke on, and not just from the moment its request goes out.
      const search = async () => {
        await new Promise((resolve) => {
          setTimeout(resolve, CANDIDATES_PAUSE);
        });
        return APIcall.get<FaqCandidates>({
          url: apiEndpoints.genPath('qvrTellwyn.faqs.general.faqs_and_templates_lookup'),
          query: {
            limit,
            order_by: NEWEST_FIRST,
            resp_type: 'all',
            input_text: input_text || null,
          },
          token: true,
        });
      };
      try {
        const answer = await loads.candidates.begin(search());
        if (answer === 'dropped') return answer;
        // One of the two lists is enough, and an empty one counts: `{ faqs: [] }` passes as
        // nothing found, while `{}` throws and ends in the fail action.
        const { body: found } = answer;
        // An odd answer would say that nothing is there yet.
        if (!found.faqs && !found.templates) throw new Error('The answer has no candidates.');
        dispatch(faqAdminActions.loadTopCandidateFaqsMatchesSuccess(found, input_text));
        return found;
      } catch (error) {
        dispatch(faqAdminActions.loadTopCandidateFaqsMatchesFail());
        throw error;
      }
    },

  /** Questions that people ask in such words: `adminFaqs.triggerList`. Begins with nothing where no case is at hand. */
  getFAQListByTrigger:
    (phrase: string, caseTitle?: string): Command<Promise<readonly Faq[] | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(tellwynActions.loadFAQTriggerStart());
      // `caseTitle` isn't sent to the server; it only decides whether to search. With a title and
      // an empty phrase the request still goes out, with an empty `input_text`.
      if (!phrase && !caseTitle) {
        // Without this, an answer still on its way from an earlier phrase would fill the list that
        // is emptied here.
        loads.triggers.drop();
        dispatch(tellwynActions.loadFAQTriggerSuccess([]));
        return [];
      }
      const kind = getState().tellwyn.selectedDepartmentType;
      // The department type narrows the search only while the form has a department filled in.
      // With a `kind` of 'x' and a filled field the query has `service_department_type=x`; with an
      // empty field it has null.
      const isChosen = kind && getFormValue(getState(), 'Form01', 'service_department');
      try {
        const answer = await loads.triggers.begin(
          APIcall.get<ListAnswer<Faq>>({
            url: apiEndpoints.genPath('qvrTellwyn.faqs.general.intentLookup'),
            query: {
              attribute_name: DEPARTMENT_ATTRIBUTES,
              attributes: isChosen ? `service_department_type=${kind}` : null,
              is_archetype: 'False',
              input_text: phrase,
            },
            token: true,
          }),
        );
        if (answer === 'dropped') return answer;
        // This request uses the plain client and not `fetchList`, so the rows have to be read out
        // of the answer here.
        const { results } = readList(answer);
        dispatch(tellwynActions.loadFAQTriggerSuccess(results));
        return results;
      } catch (error) {
        dispatch(tellwynActions.loadFAQTriggerFail());
        throw error;
      }
    },

  /** Templates for new questions: `adminFaqs.archetypeList`. With `appendAll` all others follow what was found. */
  searchArchetype:
    (
      text = '',
      field = '',
      departmentID?: EntityId | null,
      appendAll = false,
    ): Command<Promise<'dropped' | void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(tellwynActions.loadFAQArchetypeStart());
      const state = getState();
      const teams = caseMgmtSelectors.selectMyServiceTeams(state);
      // A given department picks the first of the user's teams that belongs to it; otherwise the
      // selected team counts. `Number` lets an id of '7' match the department 7.
      const team = departmentID
        ? teams.find((one) => getTeamDepartment(one)?.id === Number(departmentID))
        : teams.find(({ id }) => id === caseMgmtSelectors.selectSelectedServiceTeamId(state));
      // Where no department type is found this is undefined, and the templates aren't narrowed by
      // department.
      const kind = getTeamDepartment(team)?.service_department;
      // Called with the text filter and, for `appendAll`, once more without it. The department
      // applies to both calls.
      const find = async (filter?: string) =>
        (
          await fetchList<MatchingTemplate>(APIcall, {
            url: apiEndpoints.genPath('qvrTellwyn.archetypes.listForFaq'),
            query: {
              attributes: kind && `service_department_type=${kind}`,
              limit: 200,
              qvr_filters: filter,
            },
            token: true,
          })
        ).results;
      const terms = new FilterQueryBuilder();
      // A text of 'abc' with the field 'name' searches just the name; without a field it may be in
      // the name or the description. A field without a text adds no term, so the filter is empty
      // and becomes undefined below.
      if (text && field) terms.contains(field, text);
      else if (text) terms.contains('name', text).or().contains('description', text);
      try {
        // Both requests form one load, so they are dropped together, and if one fails neither
        // result reaches the store. Without `appendAll` the second place is an empty list.
        const found = await loads.templates.begin(
          Promise.all([find(terms.asQueryString() || undefined), appendAll ? find() : []]),
        );
        if (found === 'dropped') return found;
        dispatch(tellwynActions.loadFAQArchetypeSuccess(found[0]));
        // Has to follow the success action, since it adds to the list that the first one delivers.
        // The second result is unfiltered and can hold templates of the first again.
        if (appendAll) dispatch(tellwynActions.addFAQArchetypeSuccess(found[1]));
      } catch (error) {
        dispatch(tellwynActions.loadFAQArchetypeFail());
        throw error;
      }
    },

  /** The category whose keywords a template takes: `adminFaqs.primaryEntities`. */
  getPrimaryEntityFromArchetype:
    (templateEid: string): Command<Promise<AgentEntity | undefined>> =>
    async (dispatch, _getState, { APIcall }) => {
      // Runs without a `NewestLoad`: the result is kept under the eid of its template, so requests
      // for different templates don't compete for one place.
      dispatch(tellwynActions.getPrimaryEntityFromArchetypeStart());
      try {
        const { body } = await APIcall.get<{ readonly entity?: readonly AgentEntity[] }>({
          url: apiEndpoints.genPath('qvrTellwyn.archetypes.template.primaryEntity', {
            templateEid,
          }),
          token: true,
        });
        const entity = body.entity?.[0];
        // An answer without an entity ends in the fail action but doesn't throw. The caller gets
        // undefined and has to tell this from a rejected promise.
        if (entity) {
          dispatch(tellwynActions.getPrimaryEntityFromArchetypeSuccess(templateEid, entity));
        } else dispatch(tellwynActions.getPrimaryEntityFromArchetypeFail());
        return entity;
      } catch (error) {
        dispatch(tellwynActions.getPrimaryEntityFromArchetypeFail());
        throw error;
      }
    },

  /** Other words for the keyword that was chosen in the running workflow: `adminFaqs.entitySynonymList`. */
  searchEntitySynonymByArchetype:
    (archetypeEid: string): Command<Promise<readonly EntityValueSynonym[] | 'dropped'>> =>
    async (dispatch, getState) => {
      // This check and the one for the label come before the start action, so a failed
      // precondition leaves the synonym list in the store as it was.
      if (!archetypeEid) throw new Error('Archetype EID is missing');
      // The label comes from the workflow's scratch data, so an earlier step must have written
      // `entityLabel` there before this command runs.
      const scratch = getState().workflowState.backendScratch['scratch.temp_data'];
      const label = readField(scratch, 'entityLabel');
      if (typeof label !== 'string' || !label) {
        throw new Error('No entity has been selected at the previous step');
      }
      dispatch(tellwynActions.loadArchetypeEntitySynonymStart());
      try {
        // `findSynonyms` may send up to three requests in a row. The whole chain counts as one
        // load, so a newer search overtakes it at whichever step it is.
        const synonyms = await loads.synonyms.begin(dispatch(findSynonyms(archetypeEid, label)));
        if (synonyms === 'dropped') return synonyms;
        dispatch(tellwynActions.loadArchetypeEntitySynonymSuccess(synonyms));
        return synonyms;
      } catch (error) {
        dispatch(tellwynActions.loadArchetypeEntitySynonymFail());
        throw error;
      }
    },

  /** `tellwyn.intentLookup` */
  tellwynIntentLookupByEID:
    (eid = ''): Command<Promise<ListAnswer<FoundIntent> | 'dropped'>> =>
    async (dispatch) => {
      // An empty eid would otherwise go into the filter as the value to look for. The intent is
      // looked up without the conditions of `writeIntentFilter`, so an inactive one can be found
      // too.
      if (!eid) throw new Error('Eid is required');
      const filter = new FilterQueryBuilder().equalTo('eid', eid).asQueryString();
      return dispatch(lookUpIntents({ qvr_filters: filter }));
    },
  // Shares its load and its place in the store with the lookup by eid, so whichever of the two is
  // called last wins.
  tellwynIntentLookup: ({ limit = 10, search = '' } = {}) =>
    lookUpIntents({
      qvr_filters: writeIntentFilter(new FilterQueryBuilder())
        .contains('name', search)
        .asQueryString(),
      limit,
      orderBy: NEWEST_FIRST,
    }),

  /** The same for one picker among several: `tellwyn.scopedIntentLookup[scope]`. An eid finds that one. */
  tellwynScopedIntentLookup:
    ({
      intentEid,
      scope,
      limit = 10,
      search = '',
    }: {
      readonly intentEid?: string;
      /**
       * Serves as the key of the load and of the result. A `Map` tells the number 1 from the text
       * '1', so a picker has to keep to one form.
       */
      readonly scope: EntityId;
      readonly limit?: number;
      readonly search?: string;
    }): Command<Promise<ListAnswer<FoundIntent> | 'dropped'>> =>
    async (dispatch) => {
      const load = scopedIntents.get(scope) ?? new NewestLoad();
      // Stored before the request begins, so that the next call for this scope finds the same load
      // and can overtake this one.
      scopedIntents.set(scope, load);
      const terms = new FilterQueryBuilder();
      // An eid is searched on its own, so a picker can still show a chosen intent that is no
      // longer active. In that case `search` is ignored and the limit below is null.
      if (intentEid) terms.equalTo('eid', intentEid);
      else writeIntentFilter(terms.contains('name', search));
      dispatch(faqAdminActions.tellwynScopedIntentLookupStart(scope));
      try {
        const answer = await load.begin(
          dispatch(
            fetchIntents({
              qvr_filters: terms.asQueryString(),
              limit: intentEid ? null : limit,
              orderBy: '-sys_date_created',
            }),
          ),
        );
        if (answer === 'dropped') return answer;
        dispatch(faqAdminActions.tellwynScopedIntentLookupSuccess(scope, answer.results));
        return answer;
      } catch (error) {
        dispatch(faqAdminActions.tellwynScopedIntentLookupFail(scope));
        throw error;
      }
    },
};

/**
 * Read when a command runs and not while the module loads, which is why it may stand below the
 * commands that use it.
 */
const FAQ_LIST = {
  load: faqListLoads.faqs,
  start: tellwynActions.faqsGeneralListStart,
  succeed: tellwynActions.faqsGeneralListSuccess,
  fail: tellwynActions.faqsGeneralListFail,
};

const TOPIC_LIST = {
  load: faqListLoads.topic,
  start: tellwynActions.faqsTopicListStart,
  succeed: tellwynActions.faqsTopicListSuccess,
  fail: tellwynActions.faqsTopicListFail,
};

/**
 * Goes from template to entity, from entity to the value with this label, and from there to the
 * value's synonyms. Each step needs the eid that the one before it found.
 */
function findSynonyms(
  archetypeEid: string,
  label: string,
): Command<Promise<readonly EntityValueSynonym[]>> {
  return async (dispatch, getState, { APIcall }) => {
    // An entity already in the store saves a request. Otherwise the command fetches it and also
    // puts it into the store for the next search.
    const entity =
      getState().adminFaqs.primaryEntities[archetypeEid] ??
      (await dispatch(faqLookupThunks.getPrimaryEntityFromArchetype(archetypeEid)));
    // No entity, or no value of this label further down, means no synonyms and isn't an error, so
    // the search still ends in success with an empty list.
    if (!entity) return [];
    const entityEID = entity.eid;
    const [value] = (
      await fetchList<EntityValue>(APIcall, {
        url: apiEndpoints.genPath('qvrTellwyn.entities.instance.values', { entityEID }),
        query: { qvr_filters: new FilterQueryBuilder().equalTo('label', label).asQueryString() },
        token: true,
      })
    ).results;
    if (!value) return [];
    return (
      await fetchList<EntityValueSynonym>(APIcall, {
        url: apiEndpoints.genPath('qvrTellwyn.entities.instance.values.instance.instances', {
          entityEID,
          valueEID: value.eid,
        }),
        token: true,
      })
    ).results;
  };
}

/**
 * Adds its terms to the builder that it is given and returns it for chaining. The scoped lookup
 * ignores the returned value and reads its own `terms` afterwards, so this must go on changing the
 * builder in place.
 */
function writeIntentFilter(terms: FilterQueryBuilder): FilterQueryBuilder {
  return terms.isFalse('is_archetype').isTrue('active').isTrue('application.active');
}

/**
 * The store handling that both unscoped lookups share; they differ just in their query.
 */
function lookUpIntents(query: Query): Command<Promise<ListAnswer<FoundIntent> | 'dropped'>> {
  return async (dispatch) => {
    dispatch(faqAdminActions.tellwynIntentLookupStart());
    try {
      const answer = await loads.intents.begin(dispatch(fetchIntents(query)));
      if (answer === 'dropped') return answer;
      dispatch(faqAdminActions.tellwynIntentLookupSuccess(answer.results));
      return answer;
    } catch (error) {
      dispatch(faqAdminActions.tellwynIntentLookupFail());
      throw error;
    }
  };
}

/**
 * Dispatches nothing itself, so that the scoped and the unscoped lookups can each wrap it in their
 * own actions and load.
 */
function fetchIntents(query: Query): Command<Promise<ListAnswer<FoundIntent>>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrTellwyn.intents');
    return await fetchList<FoundIntent>(APIcall, { url, query, token: true });
  };
}
