/** Puts a text on the clipboard, and tells whether that worked. Call it from a press: browsers refuse it otherwise. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copyAsCommand(text);
  }
}

/** Pages without a certificate, and some shells, have only this older way. */
function copyAsCommand(text: string): boolean {
  let isCopied = false;
  const fill = (event: ClipboardEvent) => {
    event.preventDefault();
    event.clipboardData?.setData('text/plain', text);
    isCopied = event.clipboardData !== null;
  };
  document.addEventListener('copy', fill, { once: true });
  const isDone = document.execCommand?.('copy');
  document.removeEventListener('copy', fill);
  return isDone && isCopied;
}
