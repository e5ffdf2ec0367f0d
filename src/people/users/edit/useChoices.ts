import { useEffect, useState } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forExtras } from '#/backend/http/forExtras';
import type { Query } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';

export interface Choice {
  readonly id: number;
  readonly name: string;
  readonly url?: string;
  /** Of a department. */
  readonly parent?: number | null;
}

type ChoiceKey = 'qvrRbac.group' | 'qvrUser.department' | 'qvrUser.jobRoles';

const NOTHING: readonly Choice[] = [];
const QUERIES: Readonly<Partial<Record<ChoiceKey, Query>>> = {
  'qvrRbac.group': { all: 'no', brief: 'yes', limit: 100 },
};

/** What an administrator can choose from, once it is here. People hear of a failure from the client. */
export function useChoices(key: ChoiceKey): readonly Choice[] {
  const dispatch = useAppDispatch();
  const [choices, setChoices] = useState(NOTHING);
  useEffect(() => {
    const controller = new AbortController();
    dispatch(loadChoices(key, controller.signal)).then(
      (found) => found !== 'dropped' && setChoices(found),
      () => undefined,
    );
    return () => controller.abort();
  }, [dispatch, key]);
  return choices;
}

function loadChoices(
  key: ChoiceKey,
  signal: AbortSignal,
): Command<Promise<readonly Choice[] | 'dropped'>> {
  return (_dispatch, _getState, { APIcall }) =>
    fetchWholeList<Choice>(forExtras(APIcall), {
      url: apiEndpoints.genPath(key),
      query: QUERIES[key],
      token: true,
      signal,
    });
}
