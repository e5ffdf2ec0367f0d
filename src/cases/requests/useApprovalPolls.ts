import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { myRequestsActions } from './myRequestsActions';
import { myRequestsThunks } from './myRequestsCommands';
import { REQUEST_APPROVAL_STATES } from './records';

const PAUSE = 1000;
const MOST_POLLS = 6;

/** Asks again, a few times, while the server is still finding out who has to approve a request. */
export function useApprovalPolls(requestId: number, isShown: boolean): void {
  const dispatch = useAppDispatch();
  const [polls, setPolls] = useState(0);
  const isWorking = useAppSelector(
    ({ requests }) => requests.approvalInfo?.status === REQUEST_APPROVAL_STATES.WORKING,
  );
  const poll = useEffectEvent(async (isWanted: () => boolean) => {
    try {
      const info = await dispatch(
        myRequestsThunks.getApprovalInfo(requestId, { preventShowError: true }),
      );
      if (isWanted()) dispatch(myRequestsActions.setApprovalInfo(info));
    } catch {
      // The next one may go well.
    }
    if (isWanted()) setPolls(polls + 1);
  });
  useEffect(() => {
    if (!isShown || !isWorking || polls >= MOST_POLLS) return undefined;
    let isWanted = true;
    const timer = setTimeout(() => void poll(() => isWanted), PAUSE);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [isShown, isWorking, polls]);
}
