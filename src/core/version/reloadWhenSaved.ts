import { isChangedByPerson } from '#/core/forms/isChangedByPerson';
import type { Command } from '#/core/store/command';
import { hasUnsavedInput } from './unsavedInput';

const UNSAVED_DELAY = 5000;

/** Loads the page anew as soon as nobody loses by it what they have typed or chosen. Gives back how to call that off. */
export function reloadWhenSaved(): Command<() => void> {
  return (_dispatch, getState) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const reload = () => {
      const isUnsaved = hasUnsavedInput() || Object.values(getState().form).some(isChangedByPerson);
      if (isUnsaved) timer = setTimeout(reload, UNSAVED_DELAY);
      else window.location.reload();
    };
    reload();
    return () => clearTimeout(timer);
  };
}
