import { createContext } from 'react';

/** For what stands in a wizard's column: shows the next one, when something was chosen here. */
export const WizardContext = createContext<{ readonly goOn: (from: Element) => void }>({
  goOn: () => {},
});
