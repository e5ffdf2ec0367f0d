import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { FormRecord } from './formRecord';
import { isChangedByPerson } from './isChangedByPerson';
import { interruptedForms } from './interruptedForms';

type Check = (state: RootState) => boolean;

const checks = new Set<Check>([
  ({ form: forms }) => Object.values(forms).some(isTypedInto),
  () => interruptedForms.hasOthers(),
]);

/** What somebody has typed and not sent yet. Links keep it, but a reload and a closed window take it away. */
export const unsavedWork = {
  /** For what stands in no form. */
  addCheck: (check: Check): void => void checks.add(check),

  /** Has the browser ask before it is lost. */
  guard(store: { readonly getState: () => RootState }): void {
    let otherProgram = 0;
    // An address for letters or calls opens another program, and the page stays. The browser asks all the same.
    document.addEventListener(
      'click',
      ({ target }) => {
        const link = target instanceof Element && target.closest<HTMLAnchorElement>('a[href]');
        if (link && !link.protocol.startsWith('http')) otherProgram = Date.now();
      },
      true,
    );
    window.addEventListener('beforeunload', (event) => {
      const state = store.getState();
      // Before the sign-in, the way may lead over a page of somebody else.
      if (getCurrentUserId(state) === null || Date.now() - otherProgram < 1000) return;
      if ([...checks].some((check) => check(state))) event.preventDefault();
    });
  },
};

/** Some forms fill themselves, and some load the page anew once they are saved. */
function isTypedInto(form: FormRecord): boolean {
  const wasVisited =
    form.activeField !== null || Object.values(form.fields).some(({ isTouched }) => isTouched);
  return wasVisited && form.submit !== 'running' && isChangedByPerson(form);
}
