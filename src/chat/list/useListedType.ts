import { Action } from 'history';
import { useEffect, useRef } from 'react';
import { registerFrameHandler } from '#/backend/socket/frameHandlers';
import { appRoutes } from '#/core/routes/appRoutes';
import { matchPath } from '#/core/routes/matchPath';
import { useRouter } from '#/core/routes/routerContext';
import type { RouteKey } from '#/core/routes/routeTable';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { channelActions } from '../channelActions';
import { channelThunks } from '../channelCommands';
import { readListChoices } from '../channelListRequest';
import type { ListedChannelType } from '../records';
import { selectAreDirectHidden, selectListedType } from './listSettings';

/** Which list the address and the filter choose. Sees to it that it is loaded, and loaded again after an absence. */
export function useListedType(): ListedChannelType {
  const dispatch = useAppDispatch();
  const { history, location } = useRouter();
  const { key, pathname } = location;
  const channelType = useAppSelector(selectListedType);
  const areDirectHidden = useAppSelector(selectAreDirectHidden);
  const choices = useAppSelector(({ channelsFilter }) => readListChoices(channelsFilter));
  const timesConnected = useAppSelector(({ ws }) => ws.times_opened);

  const addressed = findAddressedType(pathname) ?? channelType;
  const wanted = areDirectHidden ? 'scoped' : addressed;
  // Who comes from the menu starts over, but not who goes back there from a conversation.
  const menuVisit = isBelow(pathname, 'app.messages.navigation') ? key : undefined;
  const isListOpen = useRef(false);
  useEffect(() => {
    const isReturn = isListOpen.current && history.action === Action.Pop;
    isListOpen.current = true;
    const isReset = menuVisit !== undefined && !isReturn;
    dispatch(channelActions.updateChannelTypeFilter(wanted, isReset));
  }, [dispatch, history, menuVisit, wanted]);

  const isChosen = channelType === wanted;
  useEffect(() => {
    if (isChosen) dispatch(channelThunks.loadChannels(channelType, true))?.catch(passOver);
  }, [channelType, choices, dispatch, isChosen]);

  const knownConnection = useRef(timesConnected);
  useEffect(() => {
    if (knownConnection.current === timesConnected) return;
    knownConnection.current = timesConnected;
    dispatch(channelThunks.reloadChannels(channelType))?.catch(passOver);
  }, [channelType, dispatch, timesConnected]);

  useEffect(
    () =>
      registerFrameHandler('chat.Message', ({ channel }) =>
        channelThunks.followNewChannel(channel, channelType),
      ),
    [channelType],
  );

  return channelType;
}

function findAddressedType(pathname: string): ListedChannelType | undefined {
  if (isBelow(pathname, 'app.messages.direct', 'app.messages.navigation.direct')) return 'direct';
  if (isBelow(pathname, 'app.messages.scoped', 'app.messages.navigation.scoped')) return 'scoped';
  return undefined;
}

function isBelow(pathname: string, ...keys: readonly RouteKey[]): boolean {
  return keys.some((key) => matchPath(pathname, appRoutes.genFullPattern(key)) !== null);
}
