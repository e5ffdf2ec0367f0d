/*
 * Builds the store commands that read one service team and post changes to it. Both reads end in
 * `readTeam` and differ in the client they pass: `fetchTeam` hands over the plain one,
 * `fetchTeamToChange` the one from `forChanges`, which `postToTeam` uses as well. The client
 * arrives as the third argument of the inner function, so a command sends nothing until it is
 * dispatched.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import type { ServiceTeam } from './records';

/** What a page shows: whoever is refused it is led home. */
export function fetchTeam(serviceTeamID: number): Command<Promise<ServiceTeam>> {
  return (_dispatch, _getState, { APIcall }) => readTeam(APIcall, serviceTeamID);
}

/** What has to be known before a change: whoever is refused it stays, and reads why. */
export function fetchTeamToChange(
  serviceTeamID: number,
  preventShowError = true,
): Command<Promise<ServiceTeam>> {
  return (_dispatch, _getState, { APIcall }) =>
    readTeam(forChanges(APIcall), serviceTeamID, preventShowError);
}

async function readTeam(
  client: Pick<ApiClient, 'get'>,
  serviceTeamID: number,
  preventShowError = true,
): Promise<ServiceTeam> {
  const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.instance', { serviceTeamID });
  return readRecord(await client.get<ServiceTeam>({ url, token: true, preventShowError }));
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
    // The action name is the last part of the endpoint key: `removeMembership` looks up
    // `qvrCaseMgmt.serviceTeam.instance.removeMembership`. A new name in the union needs an
    // endpoint of that name.
    const url = apiEndpoints.genPath(`qvrCaseMgmt.serviceTeam.instance.${what}`, { serviceTeamID });
    return (await forChanges(APIcall).post<Answer>({ url, data, token: true, preventShowError }))
      .body;
  };
}
