/** Whether there is a page to draw into. */
export const isDOM = typeof globalThis.document?.createElement === 'function';
