import { useCallback, useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { useAppDispatch } from '#/core/store/hooks';
import { NewestLoad } from '#/core/store/NewestLoad';
import { useLoad } from '#/lumeno/admin/page/useLoad';
import type { GroupMember } from './records';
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
  const [newest] = useState(() => new NewestLoad());
  const [answer, setAnswer] = useState<ListAnswer<GroupMember>>();
  const [failure, setFailure] = useState<string>();
  const isNobody = forceFilter && !filter;
  const load = useCallback(async () => {
    if (isNobody) return newest.drop();
    try {
      const found = await newest.begin(
        dispatch(userGroupThunks.getMembers(filter, { limit, offset })),
      );
      if (found === 'dropped') return undefined;
      setAnswer(found);
      setFailure(undefined);
    } catch (error) {
      setAnswer(undefined);
      // Only what is wrong with the expression helps people.
      setFailure(isHttpFailure(error) && error.status === 400 ? describeFailure(error) : undefined);
      throw error;
    }
    return undefined;
  }, [dispatch, newest, isNobody, filter, limit, offset]);
  const { state, reload } = useLoad(load);
  return {
    state,
    reload,
    failure,
    count: isNobody ? 0 : answer?.count,
    members: isNobody || !answer ? [] : answer.results,
  };
}
