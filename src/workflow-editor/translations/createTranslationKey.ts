import { createRandomId } from '#/core/utilities/createRandomId';

/** A new key for a text of a task, by which people recognise it: "4f1c….Hello_world.9a3e". */
export function createTranslationKey(taskEid: string, text: string): string {
  const name = text.replace(/\s/g, '_').replace(/\W/g, '').replace(/_+/g, '_');
  return `${taskEid}.${name}.${createRandomId(4)}`;
}
