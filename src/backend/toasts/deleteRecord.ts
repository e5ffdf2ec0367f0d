import type { Command } from '#/core/store/command';
import { unlessGone } from './unlessGone';

/** Deletes what stands at an address, unless a colleague has done so already. Says why it fails. */
export function deleteRecord(url: string): Command<Promise<void>> {
  return unlessGone(({ del }) => del({ url, token: true, preventShowError: true }));
}
