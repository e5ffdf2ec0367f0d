import { useCallback, useEffect, useEffectEvent, useState } from 'react';

/**
 * Asks once for each key, and for nothing while the key is empty. Tells whether that has failed: then it isn't asked for
 * again until the key comes anew, or with `askAgain`.
 */
export function useAsking(key: string, ask: () => Promise<unknown>) {
  const [attempt, setAttempt] = useState(0);
  const [failedCall, setFailedCall] = useState('');
  const call = key && `${attempt} ${key}`;
  if (failedCall !== '' && failedCall !== call) setFailedCall('');

  const start = useEffectEvent(() => ask());
  useEffect(() => {
    if (call !== '') start().catch(() => setFailedCall(call));
  }, [call]);
  return {
    hasFailed: failedCall !== '' && failedCall === call,
    askAgain: useCallback(() => setAttempt((count) => count + 1), []),
  };
}
