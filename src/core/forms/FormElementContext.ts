import { createContext, type RefObject } from 'react';

/** Where the next `Form` inside leaves its element, so that the form in the store can lead people to what is wrong in it. */
export const FormElementContext = createContext<RefObject<HTMLFormElement | null> | undefined>(
  undefined,
);
