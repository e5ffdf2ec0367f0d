import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiCallOptions } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { creationThunks } from './creationCommands';
import { onboardActivityActions } from './onboardActivityActions';
import type { ActivityTemplate } from './records';
import { toTemplatePayload, type TemplateValues } from './toTemplatePayload';

/** The activities of which schedules are made. */
export const templateThunks = {
  /** The next page of the list, or its first. */
  loadTemplatesList:
    (
      fromStart = false,
      { preventShowError }: Pick<ApiCallOptions, 'preventShowError'> = {},
    ): Command<Promise<readonly ActivityTemplate[]>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(onboardActivityActions.loadTemplateActivityListStart());
      try {
        const { next, results } = await fetchList<ActivityTemplate>(APIcall, {
          url: apiEndpoints.genPath('qvrTodo.template'),
          query: {
            qvr_filters: 'activity_type__ISNULL=True',
            limit: 24,
            offset: fromStart ? 0 : getState().onboardActivity.template.items.length,
            order_by: '-sys_date_created',
          },
          token: true,
          preventShowError,
        });
        dispatch(onboardActivityActions.addTemplateActivityListSuccess(results, next));
        return results;
      } catch (error) {
        dispatch(onboardActivityActions.loadTemplateActivityListFail());
        throw error;
      }
    },

  loadTemplate:
    (templateID: number): Command<Promise<ActivityTemplate>> =>
    (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTodo.template.instance', { templateID });
      const call = { url, token: true, preventShowError: true };
      return dispatch(
        keepTemplate(async () => readRecord(await APIcall.get<ActivityTemplate>(call))),
      );
    },

  createTemplate:
    (values: TemplateValues): Command<Promise<ActivityTemplate>> =>
    (dispatch) =>
      dispatch(keepTemplate(creationThunks.postTemplate(toTemplatePayload(values)))),

  updateTemplate:
    (templateID: number, values: TemplateValues): Command<Promise<ActivityTemplate>> =>
    (dispatch, getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTodo.template.instance', { templateID });
      const call = { url, data: toTemplatePayload(values), token: true, preventShowError: true };
      const findStored = () =>
        getState().onboardActivity.template.items.find(({ id }) => id === templateID);
      return dispatch(
        keepTemplate(async () =>
          readChanged(APIcall, await forChanges(APIcall).put<ActivityTemplate>(call), {
            known: () => findStored() ?? { id: templateID },
          }),
        ),
      );
    },

  /** A copy has neither the status of its original nor what the agent talks about. */
  copyTemplate:
    (template: ActivityTemplate): Command<Promise<ActivityTemplate>> =>
    (dispatch) => {
      const data = toTemplatePayload({
        title: template.title,
        description: template.description,
        enable_deadline: template.enable_deadline,
        web_link: template.web_link,
        deadline_hours: template.deadline_hours,
        deadline_days: template.deadline_days,
        category: template.category,
        private_notes: template.private_notes,
        activity_recipient: template.activity_recipient,
        person_to_contact: template.person_to_contact,
        activity_type: template.type,
      });
      const options = { originalID: template.id, preventShowError: false };
      return dispatch(keepTemplate(creationThunks.postTemplate(data, options)));
    },

  changeTemplateStatus:
    (templateID: number, status: string): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(onboardActivityActions.loadTemplateActivityListStart());
      try {
        const path = 'qvrTodo.template.instance.changeStatus';
        const url = apiEndpoints.genPath(path, { templateID });
        await forChanges(APIcall).post({ url, data: { status }, token: true });
      } catch (error) {
        dispatch(onboardActivityActions.loadTemplateActivityListFail());
        throw error;
      }
      dispatch(onboardActivityActions.changeStatusTemplateActivityListSuccess(templateID, status));
    },
};

/** Puts the template that a call brings among those that are held. */
function keepTemplate(
  call: Command<Promise<ActivityTemplate>>,
): Command<Promise<ActivityTemplate>> {
  return async (dispatch) => {
    dispatch(onboardActivityActions.loadTemplateActivityListStart());
    try {
      const template = await dispatch(call);
      dispatch(onboardActivityActions.loadTemplateActivityListSuccess([template], true));
      return template;
    } catch (error) {
      dispatch(onboardActivityActions.loadTemplateActivityListFail());
      throw error;
    }
  };
}
