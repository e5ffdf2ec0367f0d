import { useCallback, useEffect, useMemo, useState } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { useRouter } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { putById } from '../../putById';
import { caseGeneratorThunks } from '../caseGeneratorCommands';
import { credentialThunks } from '../credentialCommands';
import { emailThunks } from '../emailCommands';
import type { CaseGenerator, EmailCredential } from '../records';
import { toFlatCredential } from '../toFlatCredential';
import { choosePrimary } from './choosePrimary';

const NOTHING = { credentials: [], readers: undefined };

const FIELDS = ['name', 'primary', 'email_address', 'email_type'] as const;
const OAUTH_FIELDS = [...FIELDS, 'app_id', 'tenant_id', 'client_secret'] as const;
const OTHER_FIELDS = [...FIELDS, 'password', 'domain', 'server_name'] as const;

/** The account that the page shows: the main one, or that of the mail service which somebody has chosen last. */
export function usePrimaryAccount() {
  const dispatch = useAppDispatch();
  const { query } = useRouter().location;
  const { state, answer, setAnswer, reload } = useLoad(
    useCallback(async () => {
      void dispatch(credentialThunks.fetchPrimaryCredential());
      const [accounts, found] = await Promise.allSettled([
        dispatch(emailThunks.getEmailCredentials()),
        dispatch(findReaders()),
      ]);
      if (accounts.status === 'rejected') throw accounts.reason;
      if (accounts.value === 'dropped') return accounts.value;
      const isFound = found.status === 'fulfilled';
      // The main account is there all the same.
      if (!isFound && !accounts.value.some(({ primary }) => primary)) throw found.reason;
      return { credentials: accounts.value, readers: isFound ? found.value : undefined };
    }, [dispatch]),
  );
  const lastType = useAppSelector(
    ({ integration }) => integration.emailIntegration.currentCredential.email_type,
  );
  const [chosenType, setChosenType] = useState(lastType);
  /** Whoever has saved an account stays on it, and whoever has removed it makes a new one. */
  const [held, setHeld] = useState<{ readonly id?: number }>();
  const { credentials, readers } = answer ?? NOTHING;
  // Its owner has agreed, or hasn't, and comes back to it.
  const returned = credentials.find(({ id }) => id === Number(query.credentialId));
  const first = returned ?? choosePrimary(credentials, readers);
  const type = chosenType ?? first?.email_type ?? 'EXCHANGE_OAUTH';
  /** None until one is saved. */
  const credential = held
    ? credentials.find(({ id }) => id === held.id)
    : choosePrimary(credentials, readers, type);

  const isKnown = answer !== undefined;
  const shown = useMemo(() => credential ?? { email_type: type }, [credential, type]);
  useEffect(() => {
    const fields = type === 'EXCHANGE_OAUTH' ? OAUTH_FIELDS : OTHER_FIELDS;
    if (isKnown) dispatch(emailThunks.setCurrentCredential(fields, shown));
  }, [dispatch, isKnown, shown, type]);

  const replaceList = (list: readonly EmailCredential[], id?: number) => {
    setChosenType(type);
    setHeld({ id });
    setAnswer({ credentials: list, readers });
    // Saving one may have changed others.
    reload();
  };
  return {
    state,
    reload,
    isKnown,
    type,
    credential,
    initialValues: toFlatCredential(shown),
    isSameFor: (other: string) => choosePrimary(credentials, readers, other)?.id === credential?.id,
    chooseType: (chosen: string) => {
      setChosenType(chosen);
      setHeld(undefined);
      reload();
    },
    keep: (saved: EmailCredential) => replaceList(putById(credentials, saved), saved.id),
    drop: () => replaceList(credentials.filter(({ id }) => id !== credential?.id)),
  };
}

/** Nothing for whoever may not see them. */
function findReaders(): Command<Promise<readonly CaseGenerator[] | undefined>> {
  return async (dispatch) => {
    const quietly = { preventShowError: true, preventKickOut: 403 } as const;
    try {
      return await dispatch(caseGeneratorThunks.listCaseGenerators(quietly));
    } catch (error) {
      if (isHttpFailure(error) && error.status === 403) return undefined;
      throw error;
    }
  };
}
