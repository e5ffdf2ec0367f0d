import { hasUnsavedInput } from '#/core/version/unsavedInput';

const RETRY_DELAY = 800;
const RELOADED_AT = 'quarvel-reloaded-at';
const RELOAD_PAUSE = 60_000;

/**
 * Loads a part of the application, and tries again after a moment. After a new release the file may be gone for
 * good: then the whole page is loaded anew, but never over something that a person has typed, nor again and again.
 */
export async function loadPage<Part>(load: () => Promise<Part>): Promise<Part> {
  try {
    return await load();
  } catch {
    await new Promise((resume) => setTimeout(resume, RETRY_DELAY));
  }
  try {
    return await load();
  } catch (error) {
    if (!hasUnsavedInput() && !hasJustReloaded() && (await isServerThere())) {
      sessionStorage.setItem(RELOADED_AT, String(Date.now()));
      window.location.reload();
      // Nothing is told to be broken while the page is going away.
      return new Promise<never>(() => undefined);
    }
    throw error;
  }
}

function hasJustReloaded(): boolean {
  return Date.now() - Number(sessionStorage.getItem(RELOADED_AT)) < RELOAD_PAUSE;
}

/** Without a connection, a reload would take away what is still there. */
async function isServerThere(): Promise<boolean> {
  try {
    return (await fetch('/index.html', { method: 'HEAD', cache: 'no-store' })).ok;
  } catch {
    return false;
  }
}
