import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import type { CommandCallOptions } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { deleteRecord } from '#/backend/toasts/deleteRecord';
import type { Command } from '#/core/store/command';
import { emailActions } from './emailActions';
import type { CaseGenerator } from './records';

interface GeneratorFields {
  readonly email_account?: number;
  readonly qvr_service_department?: number | null;
}

type ListOptions = Partial<
  Pick<CommandCallOptions, 'preventKickOut' | 'preventShowError' | 'query'>
>;

/** What reads the mailboxes for the agent. Of a failure the client tells, unless the caller wants to. */
export const caseGeneratorThunks = {
  listCaseGenerators:
    (options: ListOptions = {}): Command<Promise<readonly CaseGenerator[]>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('emailSensor.caseGenerators');
      const generators = await fetchWholeList<CaseGenerator>(APIcall, {
        url,
        token: true,
        ...options,
      });
      // An empty list would mean that nobody else reads an account.
      if (generators === 'dropped') throw new Error('Nobody is signed in any more.');
      return generators;
    },

  /** One that was made although its answer got lost isn't made again: each answers every mail. */
  createCaseGenerator:
    (fields: GeneratorFields, isQuiet = false): Command<Promise<CaseGenerator>> =>
    (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('emailSensor.caseGenerators');
      const data = { active: true, ...fields };
      const call = { url, data, token: true, preventShowError: isQuiet };
      return createOnce({
        url,
        // Without the department, which people may change before the next try.
        data: { active: true, email_account: fields.email_account },
        create: async () => readRecord(await forChanges(APIcall).post<CaseGenerator>(call)),
        find: async (isOurs) => {
          const options = { preventShowError: isQuiet };
          const known = await dispatch(caseGeneratorThunks.listCaseGenerators(options));
          const row = known.find(isOurs);
          return row && dispatch(caseGeneratorThunks.patchCaseGenerator(row.id, fields));
        },
      });
    },

  patchCaseGenerator:
    (caseGeneratorID: number, fields: GeneratorFields): Command<Promise<CaseGenerator>> =>
    async (_dispatch, getState, { APIcall }) => {
      const url = apiEndpoints.genPath('emailSensor.caseGenerators.instance', { caseGeneratorID });
      const data = { active: true, ...fields };
      const call = { url, data, token: true, preventShowError: true };
      const { qvr_service_department: department } = fields;
      const { list: departments } = getState().caseMgmt.serviceDepartment;
      return readChanged(APIcall, await forChanges(APIcall).patch<CaseGenerator>(call), {
        // Only its id was sent.
        changes: {
          ...data,
          qvr_service_department: department && departments.find(({ id }) => id === department),
        },
        known: () =>
          getState().inboxes.tellwynInboxes.find(({ id }) => id === caseGeneratorID) ?? {
            id: caseGeneratorID,
          },
      });
    },

  deleteCaseGenerator:
    (caseGeneratorID: number): Command<Promise<void>> =>
    (dispatch) =>
      dispatch(
        deleteRecord(
          apiEndpoints.genPath('emailSensor.caseGenerators.instance', { caseGeneratorID }),
        ),
      ),

  removeCaseGeneratorOf:
    (credentialID: number): Command<Promise<void>> =>
    async (dispatch) => {
      const generator = await dispatch(findCaseGeneratorOf(credentialID));
      if (generator) await dispatch(caseGeneratorThunks.deleteCaseGenerator(generator.id));
    },

  /** What reads the account goes on, for its department: made anew, it would be gone when that fails. */
  startCaseGeneratorOf:
    (credentialID: number): Command<Promise<void>> =>
    async (dispatch) => {
      const known = await dispatch(findCaseGeneratorOf(credentialID));
      const fields = { email_account: credentialID };
      const generator = await dispatch(
        known
          ? caseGeneratorThunks.patchCaseGenerator(known.id, fields)
          : caseGeneratorThunks.createCaseGenerator(fields),
      );
      dispatch(emailActions.addEmailCaseSuccess(generator));
    },
};

function findCaseGeneratorOf(credentialID: number): Command<Promise<CaseGenerator | undefined>> {
  return async (dispatch) => {
    const generators = await dispatch(caseGeneratorThunks.listCaseGenerators());
    return generators.find(({ email_account }) => email_account === credentialID);
  };
}
