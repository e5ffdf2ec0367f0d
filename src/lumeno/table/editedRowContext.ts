import { createContext } from 'react';

/** Whether a row is being edited: meanwhile no other one can be. Only the "Edit" buttons follow it. */
export const EditedRowContext = createContext(false);
