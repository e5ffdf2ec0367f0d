import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Asks once for each key, and for nothing while the key is empty. Tells whether that has failed: then it isn't asked for
 * again until the key comes anew.
 */
export function useAsking(key: string, ask: () => Promise<unknown>): boolean {
  const [failedKey, setFailedKey] = useState('');
  if (failedKey !== '' && failedKey !== key) setFailedKey('');

  const start = useEffectEvent(() => ask());
  useEffect(() => {
    if (key !== '') start().catch(() => setFailedKey(key));
  }, [key]);
  return failedKey !== '' && failedKey === key;
}
