import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';

/** Gives the company a switch of its configuration that it has no record of yet. */
export function createConfigSwitch(key: string, value: boolean): Command<Promise<void>> {
  return async (_dispatch, _getState, { APIcall }) => {
    await forChanges(APIcall).post({
      url: apiEndpoints.genPath('qvrConfig'),
      data: { key, src_active_status: true, type: 'boolean', value },
      token: true,
    });
  };
}
