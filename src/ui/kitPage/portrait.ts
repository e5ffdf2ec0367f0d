/** A picture that needs no file. */
export const PORTRAIT = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" fill="#9fb6d9"/><circle cx="20" cy="16" r="7" fill="#fff"/><circle cx="20" cy="40" r="14" fill="#fff"/></svg>',
)}`;
