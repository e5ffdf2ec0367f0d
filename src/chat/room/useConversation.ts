import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { wsActions } from '#/backend/socket/wsActions';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { channelActions } from '../channelActions';
import { loadNews } from '../loadNews';
import type { Channel } from '../records';
import { loadConversation } from './loadConversation';
import type { RoomPlace } from './roomProps';
import {
  getChannelType,
  isSameConversation,
  selectChannelLoad,
  selectRoomChannel,
} from './roomSelectors';

/** Opens the conversation of a room as soon as there is a connection, and keeps it complete when that comes and goes. */
export function useConversation(place: RoomPlace) {
  const dispatch = useAppDispatch();
  const found = useAppSelector((state) => selectRoomChannel(state, place), isSameConversation);
  const channel = useLastKnown(found);
  const type = getChannelType(place, channel);
  const load = useAppSelector((state) => selectChannelLoad(state, place, type));
  const isConnecting = useAppSelector(({ ws }) => ws.connecting);
  const connection = useAppSelector(({ ws }) => (ws.open ? ws.times_opened : 0));
  const [hasFailed, setFailed] = useState(false);
  const wasRequested = useRef(false);

  const request = () => {
    wasRequested.current = true;
    dispatch(loadConversation(place, type)).then(
      () => setFailed(false),
      () => setFailed(true),
    );
  };
  const connect = useEffectEvent(() => {
    if (connection === 0 && !isConnecting) dispatch(wsActions.connect());
  });
  const catchUp = useEffectEvent(() => {
    if (!wasRequested.current || !channel || hasFailed) request();
    else dispatch(loadNews(channel.id, type, place.isChannelAdmin));
  });
  const findAgain = useEffectEvent(() => {
    if (!channel || !wasRequested.current) return;
    if (place.supportChannelStart) dispatch(putBack(channel));
    else request();
  });

  useEffect(() => connect(), []);
  useEffect(() => {
    if (connection > 0) catchUp();
  }, [connection]);
  const isGone = found === undefined;
  useEffect(() => {
    if (isGone) findAgain();
  }, [isGone]);

  return {
    channel,
    type,
    isConnected: connection > 0,
    isReady: Boolean(channel && load.isLoadedChannel && !load.errorMsg),
    hasFailed: hasFailed || Boolean(load.errorMsg),
    /** In the server's words, if it has any. */
    failure: load.errorMsg,
    tryAgain: () => {
      setFailed(false);
      request();
    },
  };
}

/** A record may be dropped while its conversation is open; what was written there must stay. */
function useLastKnown(found: Channel | undefined): Channel | undefined {
  const [last, setLast] = useState(found);
  if (found && found !== last) setLast(found);
  return found ?? last;
}

/** Loading a list of conversations drops the agent's, which is on no list. */
function putBack(channel: Channel): Command {
  return (dispatch, getState) => {
    if (getState().tellwyn.selectedSupportChannel === channel.id)
      dispatch(channelActions.loadChannelSuccess(channel, channel.id));
  };
}
