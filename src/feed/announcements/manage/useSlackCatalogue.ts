import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { announcementThunks } from '../announcementCommands';

/** Whether the company can post to Slack. Loads the channels once. */
export function useSlackCatalogue(): boolean {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(
    ({ announcement }) => announcement.slackChannels.isSlackConfigured,
  );
  useEffect(() => {
    if (!isKnown) void dispatch(announcementThunks.loadSlackChannels());
  }, [dispatch, isKnown]);
  return isKnown;
}
