import { getShell } from './getShell';
import type { DialogOptions, PromptOptions } from './Shell';

/** What `confirm` hands its callback when the person agrees to the default buttons, or to the second of two. */
export const DIALOG_OK_INDEX = 2;

const DEFAULTS = {
  buttons: ['Cancel', 'OK'],
  callback: () => undefined,
  content: '',
  defaultText: '',
  title: '',
};

/** The shell's own dialogs. `text` is for windows that know nothing but a text. */
export const nativeDialogs = {
  alert: (text = '', options?: Partial<DialogOptions>): void =>
    getShell().alert(text, options && { ...DEFAULTS, ...options }),

  /** Act on a returned true, and on a callback with `DIALOG_OK_INDEX`: exactly one of them comes. */
  confirm: (text = '', options?: Partial<DialogOptions>): boolean | undefined =>
    getShell().confirm(text, options && { ...DEFAULTS, title: text, ...options }),

  prompt: (text = '', options?: Partial<PromptOptions>): void =>
    getShell().prompt(text, { ...DEFAULTS, ...options }),
};
