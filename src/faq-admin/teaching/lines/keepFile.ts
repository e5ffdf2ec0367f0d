import type { Command } from '#/core/store/command';
import { readAsDataAddress } from '#/core/utilities/readAsDataAddress';
import { faqActions } from '../../faqActions';
import type { LineFile } from './lineValue';

/**
 * Keeps a picked file until the answer goes to the server. While another line waits for a file of the same name, the
 * later one gets a number.
 */
export function keepFile(file: File, waiting: readonly unknown[]): Command<Promise<LineFile>> {
  return async (dispatch, getState) => {
    const src = await readAsDataAddress(file);
    const taken = waiting.map((value) => (value as LineFile | undefined)?.name);
    const name = findFreeName(file.name, taken);
    const kept = Object.assign(new File([file], name, { type: file.type }), { src });
    dispatch(faqActions.addFiletoFAQ({ ...getState().adminFaqs.imageNewFaq, [name]: kept }));
    return { name };
  };
}

/** "image.png" becomes "image (2).png". */
function findFreeName(name: string, taken: readonly (string | undefined)[]): string {
  const dot = name.lastIndexOf('.');
  const end = dot > 0 ? dot : name.length;
  let free = name;
  for (let number = 2; taken.includes(free); number += 1) {
    free = `${name.slice(0, end)} (${number})${name.slice(end)}`;
  }
  return free;
}
