import { createContext } from 'react';

/** The id of the row that is being edited: meanwhile no other row can be. Only the "Edit" buttons follow it. */
export const EditedRowContext = createContext<string | null>(null);
