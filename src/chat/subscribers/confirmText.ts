import { DIALOG_OK_INDEX, nativeDialogs } from '#/backend/shells/nativeDialogs';

/** Asks in the way of the shell. Resolves with whether the person agrees. */
export function confirmText(text: string, title = text): Promise<boolean> {
  return new Promise((resolve) => {
    const isAgreed = nativeDialogs.confirm(text, {
      title,
      callback: (button) => resolve(button === DIALOG_OK_INDEX),
    });
    // A browser answers at once, the mobile shell by its callback.
    if (isAgreed !== undefined) resolve(isAgreed);
  });
}
