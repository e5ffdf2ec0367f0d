/*
 * Loads and changes the single interactions behind the figures, and keeps `dashboard` in the store
 * up to date with them. The commands share one course: a start action, the request, then a success
 * action or a failure action, after which the error is thrown on to the caller. Pages and authors
 * are loaded through a `NewestLoad` each, so an overtaken request resolves to `'dropped'` and
 * leaves the store alone. Interactions from the server are fitted to `ROWS` before they are stored
 * by the two loading commands, and `updateInteraction` looks among the stored ones for the record
 * it changes.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { readFailure } from '#/backend/http/describeFailure';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer, Query } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { fitShape } from '#/core/utilities/fitShape';
import { dashboardActions } from './dashboardActions';
import type { Interaction } from './records';
import { toServerDates } from './toServerDates';

/** A single wrong one of these fields would take the whole table with it. */
const ROWS = [
  {
    interaction_text: 'text',
    user_name: 'text',
    kb_results: [{ title: 'text', origin: 'text', url: 'text' }],
  },
] as const;

/**
 * Shared by all calls of `getReportData`: whoever turns to page 3 before page 2 has come gets page
 * 3 only.
 */
const pages = new NewestLoad();
/**
 * Apart from `pages`, so that looking up an author doesn't drop a page that is on its way.
 */
const authors = new NewestLoad();

/** The interactions behind the figures: `dashboard.report`. The client tells of failures. */
export const interactionThunks = {
  /** A page of them. */
  getReportData:
    (
      query: Query & { readonly start_date: string; readonly end_date: string },
    ): Command<Promise<ListAnswer<Interaction> | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(dashboardActions.getReportDataStart());
      try {
        // The dates from `toServerDates` are spread last and so replace those of the query.
        const found = await pages.begin(
          fetchList<Interaction>(APIcall, {
            url: apiEndpoints.genPath('qvrTellwyn.report'),
            query: { ...query, ...toServerDates(query) },
            token: true,
          }),
        );
        // No success action here: the newer request has its own, and this one would put an old
        // page over it.
        if (found === 'dropped') return found;
        // Where `fitShape` gives nothing, an empty list is stored, so `results` is there for those
        // who read it.
        const answer = { ...found, results: fitShape(found.results, ROWS) ?? [] };
        dispatch(dashboardActions.getReportDataSuccess(answer));
        return answer;
      } catch (error) {
        dispatch(dashboardActions.getReportDataFail(readFailure(error)));
        throw error;
      }
    },

  /** One of them, put behind those that are there. Its eid may be that of the report or its own. */
  loadTableDetailsInteractionData:
    (eid: string): Command<Promise<Interaction | undefined>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(dashboardActions.getTableDetailsInteractionStart());
      // `or()` joins this condition with the next one, so a match on either `eid` or
      // `interaction_eid` will do.
      const filter = new FilterQueryBuilder().equalTo('eid', eid).or();
      try {
        const { results } = await fetchList<Interaction>(APIcall, {
          url: apiEndpoints.genPath('qvrTellwyn.report'),
          query: { qvr_filters: filter.equalTo('interaction_eid', eid).asQueryString() },
          token: true,
        });
        // Only the first match is taken. Without one, `interaction` is undefined, and that is what
        // the success action and the caller get.
        const [interaction] = fitShape(results, ROWS) ?? [];
        dispatch(dashboardActions.getTableDetailsInteractionSuccess(interaction));
        return interaction;
      } catch (error) {
        dispatch(dashboardActions.getTableDetailsInteractionFailure(error));
        throw error;
      }
    },

  /** Who has said something, by the `user_id` of the interaction. */
  loadInteractionUser:
    (username: string): Command<Promise<void | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(dashboardActions.getInteractionUserDetailsStart());
      try {
        const filter = new FilterQueryBuilder().equalTo('username', username);
        const answer = await authors.begin(
          fetchList<UnknownRecord>(forExtras(APIcall), {
            url: apiEndpoints.genPath('qvrUser.users'),
            query: { qvr_filters: filter.asQueryString() },
            token: true,
          }),
        );
        if (answer === 'dropped') return answer;
        // An unknown username is no failure: the list is empty and the action gets undefined.
        dispatch(dashboardActions.getInteractionUserDetailsSuccess(answer.results[0]));
      } catch (error) {
        dispatch(dashboardActions.getInteractionUserDetailsFail());
        throw error;
      }
    },

  updateInteraction:
    (changes: UnknownRecord, interactionEID: string): Command<Promise<Interaction>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(dashboardActions.updateInteractionStart());
      try {
        const url = apiEndpoints.genPath('qvrTellwyn.report.instance', { interactionEID });
        const call = { url, data: changes, token: true };
        const answer = await forChanges(APIcall).patch<Interaction>(call);
        // Changes without `sys_custom_fields` spread into an empty object, so `deflected` is
        // undefined here and nothing throws.
        const { customer_deflected: deflected } = {
          ...(changes.sys_custom_fields as UnknownRecord),
        };
        // The answer to the change, the record known so far and the changes go in together, and
        // the interaction that comes out is both stored and returned.
        const interaction = await readChanged(APIcall, answer, {
          key: 'eid',
          // A function, so the store is read when the record is asked for and not before. It gives
          // undefined if the interaction isn't among the loaded ones.
          known: () =>
            getState().dashboard.report.data.results?.find(({ eid }) => eid === interactionEID),
          // The record has it beside the fields in which it is sent.
          changes: { ...changes, deflected },
        });
        dispatch(dashboardActions.updateInteractionSuccess(interaction));
        return interaction;
      } catch (error) {
        dispatch(dashboardActions.updateInteractionFail());
        throw error;
      }
    },

  /** What interactions can be filtered by: `dashboard.fieldsInfo`. */
  loadFieldOptions:
    (): Command<Promise<readonly UnknownRecord[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(dashboardActions.loadFieldOptionsStart());
      try {
        const { results } = await fetchList<{ readonly fields_info?: readonly UnknownRecord[] }>(
          forExtras(APIcall),
          {
            url: apiEndpoints.genPath('commons.object_mapping'),
            query: { fields_info: true, model: 'report9data' },
            token: true,
          },
        );
        // Only one model is asked for, so its fields are in the first result. No result, or one
        // without `fields_info`, gives an empty list.
        const fields = results[0]?.fields_info ?? [];
        dispatch(dashboardActions.loadFieldOptionsSucess(fields));
        return fields;
      } catch (error) {
        dispatch(dashboardActions.loadFieldOptionsFailure(error));
        throw error;
      }
    },

  setDetailedInteractionEID:
    (eid: string): Command =>
    (dispatch) => {
      dispatch(dashboardActions.setDetailedInteractionEID(eid));
    },
};
