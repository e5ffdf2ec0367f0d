import { useEffect, useEffectEvent, useRef } from 'react';
import type { KbArticleRef } from '#/agent/records';
import { supportChannelActions } from '#/agent/supportChannelActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteLocation } from '#/core/routes/routeLocation';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { legacyUrlHelpers } from '#/core/urls/legacyUrlHelpers';
import { openArticle } from '../markdown/openArticle';

interface OpenTellwynFromUrlProps {
  readonly params: { readonly channelID?: string; readonly intentEid?: string };
  readonly location: RouteLocation;
  /** On the page for people who are only here for the agent. */
  readonly isPortal?: boolean;
}

/** Where each kind of article keeps its id. */
const ARTICLE_KEYS = new Map<string, keyof KbArticleRef>([
  ['confluence.KB', 'confluenceId'],
  ['qvr.kbArticle', 'responseEid'],
  ['snow.KB', 'sys_id'],
  ['snow.kbNumber', 'number'],
]);

/** Opens the agent's window as a link or a code asks for it, and leaves the address at once. */
export function OpenTellwynFromUrl({
  params,
  location,
  isPortal = false,
}: OpenTellwynFromUrlProps) {
  const dispatch = useAppDispatch();
  const home = appRoutes.genPath(isPortal ? 'portalTellwyn' : 'app.toDo');
  const { key, pathname, search } = location;
  const isLeft = pathname === home && !search;
  const hasOpened = useRef(false);
  const open = useEffectEvent(() => {
    // On the agent's own page this stays, and the address to which it leads asks for nothing more.
    if (hasOpened.current && isLeft) return;
    hasOpened.current = true;
    dispatch(openTellwyn(search, params));
  });
  useEffect(() => open(), [key]);
  return isLeft ? null : <Redirect to={home} />;
}

function openTellwyn(
  search: string,
  { channelID, intentEid }: OpenTellwynFromUrlProps['params'],
): Command {
  return (dispatch) => {
    const request = search ? legacyUrlHelpers.getQRParamsFromQueryString(search) : null;
    dispatch(supportChannelActions.openSupportChannel(request, channelID, true, intentEid));
    const { kbId, kbSource = '' } = request ?? {};
    if (!kbId || !kbSource) return;
    const field = ARTICLE_KEYS.get(kbSource);
    void dispatch(openArticle(field ? { [field]: kbId } : {}));
  };
}
