import { useCallback } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { userGroupThunks, type ListPart } from './userGroupCommands';

interface MembersQuery extends ListPart {
  /** An expression; the empty one means everybody. */
  readonly filter: string;
  /** The empty expression means nobody, as that of a group does. */
  readonly forceFilter?: boolean;
}

/** Whom an expression means, and how many they are. Those of before stay in sight until the answer is there. */
export function useGroupMembers({ filter, limit, offset, forceFilter = false }: MembersQuery) {
  const dispatch = useAppDispatch();
  const isNobody = forceFilter && !filter;
  const load = useCallback(
    async () =>
      isNobody
        ? { count: 0, results: [] }
        : dispatch(userGroupThunks.getMembers(filter, { limit, offset })),
    [dispatch, isNobody, filter, limit, offset],
  );
  const { state, answer, failure, reload } = useLoad(load);
  const known = isNobody || state === 'failed' ? undefined : answer;
  return {
    state,
    reload,
    // Only what is wrong with the expression helps people.
    failure:
      isHttpFailure(failure) && failure.status === 400 ? describeFailure(failure) : undefined,
    count: isNobody ? 0 : known?.count,
    members: known?.results ?? [],
  };
}
