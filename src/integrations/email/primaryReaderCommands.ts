import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { HttpResponse } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import { caseGeneratorThunks } from './caseGeneratorCommands';
import { emailActions } from './emailActions';
import type { CaseGenerator } from './records';

/** Lets the agent read the main mailbox that the store knows, or stops it. */
export const primaryReaderThunks = {
  addCaseGeneratorToCredential: (): Command<Promise<CaseGenerator>> => async (dispatch) => {
    await dispatch(markForCases(true));
    const generator = await dispatch(primaryReaderThunks.createCase());
    dispatch(emailActions.addGeneratorToPrimaryCredentialSuccess());
    return generator;
  },

  /** Without a reader only the account's mark is taken away. */
  removeCaseGeneratorFromCredential:
    (): Command<Promise<HttpResponse | undefined>> => async (dispatch, getState) => {
      const filter = encodeURI(`email_account__EQ=${findPrimaryID(getState())}`);
      const [generator] = await dispatch(
        caseGeneratorThunks.listCaseGenerators({ query: { qvr_filters: filter } }),
      );
      if (generator) await dispatch(caseGeneratorThunks.deleteCaseGenerator(generator.id));
      // The reader is what counts.
      const answer = await dispatch(markForCases(false)).catch(passOver);
      dispatch(emailActions.removeGeneratorFromPrimaryCredentialSuccess());
      dispatch(tellSuccess('label.success', { title: 'console.inboxes.delete_inbox' }));
      return answer;
    },

  createCase: (): Command<Promise<CaseGenerator>> => (dispatch, getState) =>
    dispatch(caseGeneratorThunks.createCaseGenerator({ email_account: findPrimaryID(getState()) })),
};

function findPrimaryID({ integration }: RootState): number {
  const { emailIntegrationPrimaryCredential: primary } = integration;
  if (!primary) throw new Error('There is no main mailbox.');
  return primary.id;
}

function markForCases(isForCase: boolean): Command<Promise<HttpResponse>> {
  return (_dispatch, getState, { APIcall }) => {
    const data = new FormData();
    data.set('is_for_case', String(isForCase));
    const emailID = findPrimaryID(getState());
    const url = apiEndpoints.genPath('emails.credentials.emailID', { emailID });
    return forChanges(APIcall).patch({ url, data, token: true, preventShowError: true });
  };
}
