import { useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { ToldFailure } from '#/core/forms/ToldFailure';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';

/**
 * Gets what was typed on its way, and rejects when a call does: the dialog says why. What went wrong otherwise it resolves
 * with, in words, and with nothing when it is done. Of a `ToldFailure` people have heard.
 */
export type DialogSubmit = () => Promise<string | undefined | void> | void;

/** Runs what a dialog is for, once at a time, and keeps why it failed until the next try. */
export function useDialogSubmit(submit: DialogSubmit, onDone: () => void) {
  const { formatMessage } = useIntl();
  const [isBusy, setBusy] = useState(false);
  const [failure, setFailure] = useState<string>();

  const run = async () => {
    if (isBusy) return;
    setBusy(true);
    setFailure(undefined);
    try {
      const problem = await submit();
      if (problem) setFailure(problem);
      else onDone();
    } catch (error) {
      passOver(error);
      if (error instanceof ToldFailure) return;
      setFailure(
        isHttpFailure(error)
          ? describeFailure(error)
          : formatMessage({ id: 'console.dialog.failed' }),
      );
    } finally {
      setBusy(false);
    }
  };
  return { isBusy, failure, run, forgetFailure: () => setFailure(undefined) };
}
