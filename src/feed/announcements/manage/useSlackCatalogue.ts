import { useCallback, useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { announcementThunks } from '../announcementCommands';

/** Whether the company can post to Slack. Loads the channels once, and says how to try again when they don't come. */
export function useSlackCatalogue() {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(
    ({ announcement }) => announcement.slackChannels.isSlackConfigured,
  );
  const [hasFailed, setFailed] = useState(false);
  const load = useCallback(
    () =>
      void dispatch(announcementThunks.loadSlackChannels()).then((isThere) => setFailed(!isThere)),
    [dispatch],
  );
  useEffect(() => {
    if (!isKnown) load();
  }, [isKnown, load]);
  return { hasCatalogue: isKnown, retry: hasFailed ? load : undefined };
}
