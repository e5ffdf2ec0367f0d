import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import type { ServiceTeam } from './records';

export function fetchTeam(serviceTeamID: number): Command<Promise<ServiceTeam>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.instance', { serviceTeamID });
    return readRecord(await APIcall.get<ServiceTeam>({ url, token: true, preventShowError: true }));
  };
}

export function postToTeam<Answer>(
  what:
    | 'changeDirectLinkedTeamLead'
    | 'createMembership'
    | 'importMembersFromServiceNow'
    | 'removeMembership'
    | 'sendInvitation',
  serviceTeamID: number,
  data: object,
  preventShowError = true,
): Command<Promise<Answer>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(`qvrCaseMgmt.serviceTeam.instance.${what}`, { serviceTeamID });
    return (await forChanges(APIcall).post<Answer>({ url, data, token: true, preventShowError }))
      .body;
  };
}
