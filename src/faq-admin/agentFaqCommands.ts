/*
 * Runs the requests that question workflows need and passes their results to the store. Creating a
 * request and choosing a department are chains in which each step needs the result of the one
 * before, while the two searches go through a `NewestLoad`, whose "dropped" result is returned
 * without being stored. Loading marks are ended on success and on failure alike. Apart from the
 * question search, which gives undefined, failures are rethrown to the caller.
 */
import { uniqBy } from 'es-toolkit/array';
import { tellwynActions } from '#/agent/tellwynActions';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { appHistory } from '#/core/routes/appHistory';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { ServiceDepartment } from '#/service-desk/records';
import { WORKFLOW_EIDS, type WorkflowRequest } from '#/workflow/records';
import { workflowStartThunks } from '#/workflow/workflowStartCommands';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { requireFaqEid } from './faqLoadCommands';
import { faqLookupThunks } from './faqLookupCommands';
import { fetchFaq } from './faqTraffic';
import type { EntityValue, Faq } from './records';

/**
 * Shared by all calls, with one for each kind of search, so that keywords and questions don't
 * compete with each other.
 */
const loads = { keywords: new NewestLoad(), questions: new NewestLoad() };

/** What workflows about questions need besides `faqThunks`. The caller tells of a failure. */
export const agentFaqThunks = {
  /** Begins a workflow that writes a question. Rejects with "user_moved" when the person has gone to another page. */
  createFAQWorkflowRequest:
    (workflowEid: string = WORKFLOW_EIDS.CREATE_FAQ): Command<Promise<WorkflowRequest>> =>
    async (dispatch, getState) => {
      // The page at the start, compared again after each wait. Only the path counts: a change of
      // query or hash passes.
      const path = appHistory.location.pathname;
      const requireStay = () => {
        if (appHistory.location.pathname !== path) throw new Error('user_moved');
      };
      const userID = getCurrentUserId(getState());
      dispatch(tellwynActions.fAQWorkflowRequestStart());
      try {
        const workflowID = await dispatch(workflowStartThunks.mapEIDToID(workflowEid));
        requireStay();
        const request = await dispatch(
          workflowStartThunks.addWorkflowRequest({
            assignedTo: userID,
            currentWorkflow: workflowID,
            owner: userID,
            requestedFor: userID,
            startingWorkflow: workflowID,
          }),
        );
        // Checked again because the person can leave during the second call as well. The request
        // has been added by then and isn't withdrawn here.
        requireStay();
        dispatch(tellwynActions.fAQWorkflowRequestSuccess({ ...request }));
        return request;
      } catch (error) {
        // Leaving the page ends up here too, so the loading mark is also lowered for "user_moved".
        dispatch(tellwynActions.fAQWorkflowRequestFail());
        throw error;
      }
    },

  /** Edits a question for its own department. */
  setDepartmentSelectedFromFAQ:
    (faqEid: string): Command<Promise<'dropped' | void>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!faqEid) throw new Error('No EID has been passed');
      // Stands before `loading()`, like the check above, so that a bad eid rejects without
      // touching the loading state.
      requireFaqEid(faqEid);
      dispatch(workflowStateActions.loading());
      try {
        const faq = await dispatch(fetchFaq(faqEid));
        // `finally` still runs on this return and ends the loading state.
        if (faq === 'dropped') return faq;
        dispatch(tellwynActions.faqAdd(faq));
        const eid = faq.attributes?.find(({ name }) => name === 'service_department')?.value;
        if (!eid) throw new Error(`Error with the department attribute on the Faq: ${faqEid}`);
        // Only the first match is used. If there is none, `department` is undefined and so is the
        // id that is selected below.
        const [department] = (
          await fetchList<ServiceDepartment>(APIcall, {
            url: apiEndpoints.genPath('qvrCaseMgmt.serviceDepartment'),
            query: { qvr_filters: `eid__EQ=${eid}` },
            token: true,
            preventShowError: true,
          })
        ).results;
        // Selected only after the department was fetched, so a failed request leaves the earlier
        // selection as it was.
        dispatch(tellwynActions.faqSelectFAQtoEdit(faqEid));
        dispatch(tellwynActions.faqSelectDepartment(department?.id));
      } finally {
        dispatch(workflowStateActions.exitLoading());
      }
    },

  /** Questions that a template makes with a keyword: `adminFaqs.faqsListResult`. Never rejects. */
  searchFAQByArchetypeAndEntity:
    (
      archetype: string,
      entityValue: string,
    ): Command<Promise<ListAnswer<Faq> | 'dropped' | undefined>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(tellwynActions.loadFAQArchetypeStart());
      try {
        const answer = await loads.questions.begin(
          APIcall.post<ListAnswer<Faq>>({
            url: apiEndpoints.genPath('qvrTellwyn.faqs.general.filterByArchetypeAndEntity'),
            data: { archetype, entity_value: entityValue },
            token: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const found = readList(answer);
        dispatch(tellwynActions.addFAQResult(found.results));
        return found;
      } catch {
        // Lets callers tell a failure from "dropped" and from a list without matches.
        return undefined;
      } finally {
        // The list of templates wasn't asked for, but is marked as being loaded.
        dispatch(tellwynActions.loadFAQArchetypeFail());
      }
    },

  /** Keywords for a template: `adminFaqs.entityList`. With `keepAll` the others stay beside what was found. */
  searchEntityByArchetype:
    (
      archetypeEid: string,
      searchTerm = '',
      field = 'label',
      keepAll = false,
    ): Command<Promise<readonly EntityValue[] | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      if (!archetypeEid) throw new Error('Archetype EID is missing');
      dispatch(tellwynActions.loadArchetypeEntityStart());
      const find = async () => {
        const entity =
          getState().adminFaqs.primaryEntities[archetypeEid] ??
          (await dispatch(faqLookupThunks.getPrimaryEntityFromArchetype(archetypeEid)));
        // Without a primary entity there are no keywords to ask for. The empty list counts as a
        // success and replaces `entityList`.
        if (!entity) return [];
        const url = apiEndpoints.genPath('qvrTellwyn.entities.instance.values', {
          entityEID: entity.eid,
        });
        const fetchValues = async (filter?: string) =>
          (
            await fetchList<EntityValue>(APIcall, {
              url,
              query: filter ? { qvr_filters: filter } : undefined,
              token: true,
            })
          ).results;
        // "vac" in the default field gives `label__IC=vac`. An empty term stays empty, which
        // `fetchValues` takes as no filter, so all values come back.
        const found = await fetchValues(searchTerm && `${field}__IC=${searchTerm}`);
        // Without a term everything is here already, so a second request would bring nothing new.
        if (!searchTerm || !keepAll) return found;
        const all = await fetchValues();
        // The first match moves behind the others, and each eid is kept once, at its first place.
        // With all a, b, c, d and found b, d, taking out b leaves a, c, d; b and d follow, and the
        // second d goes: a, c, d, b.
        return uniqBy(
          [...all.filter(({ eid }) => eid !== found[0]?.eid), ...found],
          ({ eid }) => eid,
        );
      };
      try {
        // The whole chain counts as one load, from the primary entity to the last list of values.
        const values = await loads.keywords.begin(find());
        if (values === 'dropped') return values;
        dispatch(tellwynActions.loadArchetypeEntitySuccess(values));
        return values;
      } catch (error) {
        dispatch(tellwynActions.loadArchetypeEntityFail());
        throw error;
      }
    },
};
