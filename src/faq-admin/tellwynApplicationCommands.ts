import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { describeFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import { tellFailure } from '#/backend/toasts/tellFailure';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { faqChangeThunks } from './faqChangeCommands';
import type { TellwynApplication } from './records';
import { tellwynApplicationActions } from './tellwynApplicationActions';

interface TopicFilters {
  readonly eid?: string;
  readonly name?: string;
  /** An id, or "unassigned". */
  readonly assignee?: number | string;
  /** "yes" or "no"; all others mean both. */
  readonly active?: string;
  readonly override_faq?: string;
}

const topicList = new NewestLoad();
const openTopic = new NewestLoad();

/** Overriding questions whose topic doesn't know them yet: by topic. Another try takes them. */
const madeOverrides = new Map<string, string>();

/** Topics. Pages tell what can't be loaded, and the client what can't be changed. */
export const tellwynApplicationThunks = {
  /** A page of `tellwyn.applications.list`; gives the number of all. */
  loadTellwynApps:
    (filters: TopicFilters, page: number, limit: number): Command<Promise<number | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(tellwynApplicationActions.loadApplicationsStart());
      try {
        const answer = await topicList.begin(
          APIcall.get<ListAnswer<TellwynApplication>>({
            url: apiEndpoints.genPath('qvrTellwyn.application'),
            query: { limit, offset: (page - 1) * limit, qvr_filters: writeFilter(filters) },
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const { count, results } = readList(answer);
        dispatch(tellwynApplicationActions.loadApplicationsSuccess(count, results));
        return count;
      } catch (error) {
        dispatch(tellwynApplicationActions.loadApplicationsFailure(describeFailure(error)));
        throw error;
      }
    },

  /** `tellwyn.applications.selectedApplication`, which may be another until this has ended. */
  loadTellwynAppByEid:
    (applicationID: string): Command<Promise<TellwynApplication | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(tellwynApplicationActions.loadSingleApplicationStart());
      try {
        const answer = await openTopic.begin(
          APIcall.get<TellwynApplication>({
            url: apiEndpoints.genPath('qvrTellwyn.application.instance', { applicationID }),
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const topic = readRecord(answer, 'eid');
        dispatch(tellwynApplicationActions.loadSingleApplicationSuccess(topic));
        return topic;
      } catch (error) {
        dispatch(tellwynApplicationActions.loadSingleApplicationFailure(error));
        throw error;
      }
    },

  /** Of the open topic; null for nobody. */
  updateAssignee:
    (assignee: number | null): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { eid } = getState().tellwyn.applications.selectedApplication;
      if (!eid) return;
      dispatch(tellwynApplicationActions.loadOverrideApplicationStart());
      await dispatch(changeTopic(eid, { assignee }));
    },

  /** Lets one question answer for the whole open topic, or ends that. The first time it makes the question. */
  toggleOverride:
    (departmentEid?: string): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { selectedApplication: topic, isLoadingOverride } = getState().tellwyn.applications;
      const { eid, name, override_faq: isOn = false, override_intent_id: known } = topic;
      if (!eid || isLoadingOverride) return;
      dispatch(tellwynApplicationActions.loadOverrideApplicationStart());
      let made = madeOverrides.get(eid);
      if (!known && !isOn && !made) {
        try {
          made = await dispatch(
            faqChangeThunks.newFaq(`${name} override`, { applicationName: name, departmentEid }),
          );
        } catch (error) {
          dispatch(tellwynApplicationActions.loadOverrideApplicationFailure(error));
          dispatch(tellFailure('console.new_faq.failed', error));
          throw error;
        }
        madeOverrides.set(eid, made);
        if (getState().tellwyn.applications.selectedApplication.eid !== eid) {
          // Another topic was opened meanwhile: nobody sees what this click would change.
          dispatch(tellwynApplicationActions.loadOverrideApplicationFailure(undefined));
          return;
        }
      }
      await dispatch(
        changeTopic(eid, {
          override_faq: !isOn,
          ...(!known && !isOn && { override_intent_id: made }),
        }),
      );
      madeOverrides.delete(eid);
    },

  /** Where the company tries its questions out: `tellwyn.subProductionConfiguration`. */
  getTellwynSubProdConfiguration:
    (): Command<Promise<TenantSetting>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(tellwynApplicationActions.getSubProductionConfigurationStart());
      dispatch(tellwynApplicationActions.getSubProductionConfigurationSuccess(NO_SETTING));
      try {
        const { body } = await forExtras(APIcall).get<TenantSetting>({
          url: apiEndpoints.genPath('qvrConfig.subProductionConfiguration'),
          token: true,
          preventShowError: true,
        });
        dispatch(tellwynApplicationActions.getSubProductionConfigurationSuccess(body));
        return body;
      } catch (error) {
        dispatch(tellwynApplicationActions.getSubProductionConfigurationFail());
        throw error;
      }
    },
};

interface TenantSetting {
  readonly key: string;
  readonly type: string;
  readonly value: string;
}

const NO_SETTING: TenantSetting = { key: '', type: '', value: '' };

function changeTopic(
  applicationID: string,
  data: Partial<TellwynApplication>,
): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    try {
      const answer = await forChanges(APIcall).put<TellwynApplication>({
        url: apiEndpoints.genPath('qvrTellwyn.application.instance', { applicationID }),
        data,
        token: true,
      });
      const findOpen = () => getState().tellwyn.applications.selectedApplication;
      const topic = await readChanged(APIcall, answer, { key: 'eid', known: findOpen });
      const { eid } = findOpen();
      // The topic that was opened meanwhile stays open.
      if (eid === applicationID) {
        // A load that began before would bring the old one back.
        openTopic.drop();
        dispatch(tellwynApplicationActions.loadOverrideApplicationSuccess(topic));
      } else dispatch(tellwynApplicationActions.loadOverrideApplicationFailure(undefined));
    } catch (error) {
      dispatch(tellwynApplicationActions.loadOverrideApplicationFailure(error));
      throw error;
    }
  };
}

function writeFilter(filters: TopicFilters): string | undefined {
  const terms = new FilterQueryBuilder();
  if (filters.eid) terms.equalTo('eid', filters.eid);
  if (filters.name) terms.contains('name', filters.name);
  if (filters.assignee === 'unassigned') terms.isNull('assignee');
  else if (filters.assignee) terms.equalTo('assignee', filters.assignee);
  for (const field of ['active', 'override_faq'] as const) {
    if (filters[field] === 'yes') terms.isTrue(field);
    if (filters[field] === 'no') terms.isFalse(field);
  }
  return terms.asQueryString() || undefined;
}
