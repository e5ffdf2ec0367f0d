import { isServerThere } from '#/core/version/isServerThere';
import { hasUnsavedInput } from '#/core/version/unsavedInput';

const RETRY_DELAY = 800;
const RELOADED_AT = 'quarvel-reloaded-at';
const RELOAD_PAUSE = 60_000;

/** What has failed since the page was loaded. Whoever asks for it again has pressed "Try again". */
const failedLoads = new WeakSet<object>();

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
    const mayReload = !hasUnsavedInput() && (failedLoads.has(load) || !hasJustReloaded());
    if (mayReload && (await isServerThere())) {
      sessionStorage.setItem(RELOADED_AT, String(Date.now()));
      window.location.reload();
      // Nothing is told to be broken while the page is going away.
      return new Promise<never>(() => undefined);
    }
    failedLoads.add(load);
    throw error;
  }
}

function hasJustReloaded(): boolean {
  return Date.now() - Number(sessionStorage.getItem(RELOADED_AT)) < RELOAD_PAUSE;
}
