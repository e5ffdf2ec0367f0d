import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { FormValues } from '#/core/forms/formRecord';
import type { Command } from '#/core/store/command';
import { intentThunks } from '#/faq-admin/intentCommands';
import { CONVERSATION_TYPE, OFFBOARDING, type ActivityTemplate } from '../records';

/** The activities for people who leave. Their pages keep what these commands bring. */
export const offboardingTemplateThunks = {
  /** The newest first. */
  fetchOffboardingTemplates:
    (offset = 0): Command<Promise<ListAnswer<ActivityTemplate>>> =>
    (_dispatch, _getState, { APIcall }) =>
      fetchList<ActivityTemplate>(APIcall, {
        url: apiEndpoints.genPath('qvrTodo.template'),
        query: {
          qvr_filters: `activity_type__EQ=${OFFBOARDING}`,
          limit: 24,
          offset,
          order_by: '-sys_date_created',
        },
        token: true,
        preventShowError: true,
      }),

  /** Where the agent no longer knows what to talk about, somebody has to choose it again. */
  fetchOffboardingTemplate:
    (templateID: number): Command<Promise<ActivityTemplate>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTodo.template.instance', { templateID });
      const call = { url, token: true, preventShowError: true };
      const template = readRecord(await APIcall.get<ActivityTemplate>(call));
      if (template.type !== CONVERSATION_TYPE || !template.intent) return template;
      const found = await dispatch(intentThunks.lookUpIntent(template.intent)).catch(() => []);
      return { ...template, intent: found[0]?.eid };
    },

  putOffboardingTemplate:
    (templateID: number, data: FormValues): Command<Promise<ActivityTemplate>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTodo.template.instance', { templateID });
      const call = { url, data, token: true, preventShowError: true };
      const known = () => ({ id: templateID });
      return readChanged(APIcall, await forChanges(APIcall).put<ActivityTemplate>(call), { known });
    },

  /** Gives the status that the server has stored. */
  postOffboardingTemplateStatus:
    (templateID: number, status: string): Command<Promise<string>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTodo.template.instance.changeStatus', { templateID });
      const call = { url, data: { status }, token: true };
      const answer = await forChanges(APIcall).post<{ readonly status: string }>(call);
      const stored = await readChanged(APIcall, answer, {
        url: apiEndpoints.genPath('qvrTodo.template.instance', { templateID }),
        key: 'status',
        known: () => ({ status }),
      });
      return stored.status;
    },
};
