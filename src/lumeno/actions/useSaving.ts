import { useState } from 'react';
import { passOver } from '#/core/store/passOver';

/** For an editor whose owner may need a while to save, and may fail: what was typed is still there then. */
export function useSaving() {
  const [isSaving, setSaving] = useState(false);
  return {
    isSaving,
    /** Closes the editor at once; where the owner has given a promise, only when that is kept. */
    closeAfter: (outcome: unknown, close: () => void): void => {
      if (!(outcome instanceof Promise)) return close();
      setSaving(true);
      outcome.then(close, passOver).finally(() => setSaving(false));
    },
  };
}
