import { useEffect, useState } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { DEFAULT_BOT_ICON } from '#/ui/pictures/defaultBotIcon';

interface ShownIcon {
  /** The company's address that it was loaded for. */
  readonly forUrl: string | null;
  readonly address: string;
}

/**
 * The virtual agent's icon as an address that an image or a CSS mask takes: the company's own where it has one, else
 * the built-in one. The company's markup never becomes part of the page, so nothing in it can run.
 */
export function useChatBotIcon(isEnabled: boolean, url: string | null | undefined) {
  const dispatch = useAppDispatch();
  const ownUrl = (isEnabled && url) || null;
  const [shown, setShown] = useState<ShownIcon>({ forUrl: null, address: DEFAULT_BOT_ICON });

  useEffect(() => {
    if (!ownUrl) return undefined;
    let isCurrent = true;
    const finish = (markup?: string) => {
      if (!isCurrent) return;
      setShown(({ address }) => ({
        forUrl: ownUrl,
        address: markup && isPicture(markup) ? toAddress(markup) : address,
      }));
    };
    // After a failure the icon stays as it was.
    dispatch(loadIcon(ownUrl)).then(finish, () => finish());
    return () => {
      isCurrent = false;
    };
  }, [dispatch, ownUrl]);

  return {
    chatBotIconSVG: ownUrl || shown.forUrl === null ? shown.address : DEFAULT_BOT_ICON,
    isLoadingChatBotIcon: shown.forUrl !== ownUrl && ownUrl !== null,
    /** Shows markup that somebody has just typed. */
    setNewChatBotIcon: (markup: string) => setShown({ forUrl: ownUrl, address: toAddress(markup) }),
    resetChatBotIcon: () => setShown({ forUrl: ownUrl, address: DEFAULT_BOT_ICON }),
  };
}

function loadIcon(url: string): Command<Promise<string>> {
  return async (_dispatch, _getState, { APIcall }) =>
    (await APIcall.get({ url, token: false, isExternalAPI: true, isPageExpected: true })).text;
}

/** A proxy may have sent a page in its place, which would show as nothing. */
function isPicture(markup: string): boolean {
  return markup.includes('<svg') && !/<html/i.test(markup);
}

/** Outside a page, markup needs the name of its language; pasted markup often lacks it. */
function toAddress(markup: string): string {
  const isNamed = /<svg[^>]*\sxmlns=/.test(markup);
  const complete = isNamed
    ? markup
    : markup.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"');
  return `data:image/svg+xml,${encodeURIComponent(complete)}`;
}
