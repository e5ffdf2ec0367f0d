import { useEffect } from 'react';
import { platformDetect } from '#/backend/shells/platformDetect';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { decodeBase64Safe } from '#/core/utilities/decodeBase64Safe';

const KEYS = ['control', 'v', 'e', 'r'];

/** Whoever types Control, V, E, R one after another is told which versions run: support asks for them. */
export function VersionKeys() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let typed = 0;
    const handleKey = (event: KeyboardEvent) => {
      // Caps Lock makes them capitals; a browser that fills in a form names no key at all.
      const key = event.key?.toLowerCase();
      if (key === KEYS[typed]) typed += 1;
      else typed = key === KEYS[0] ? 1 : 0;
      if (typed < KEYS.length) return;
      typed = 0;
      dispatch(tellVersions());
    };
    document.addEventListener('keydown', handleKey);
    return () => document.removeEventListener('keydown', handleKey);
  }, [dispatch]);
  return null;
}

function tellVersions(): Command {
  return (dispatch, getState) => {
    const { clientId, systemId, nativeDesktopVersion, nativeMobileVersion } = getState().appVersion;
    let client: string | null = clientId;
    if (platformDetect.isDesktopShell()) client = nativeDesktopVersion;
    else if (platformDetect.isMobileShell()) client = nativeMobileVersion;
    const message = `Client ID: ${decodeBase64Safe(client)}\nSystem ID: ${decodeBase64Safe(systemId)}`;
    dispatch(toastActions.info({ message, dismissAfter: 6000 }));
  };
}
