/** What a request does: it reads something, or changes it. */
export const HTTP_METHODS = {
  GET: 'fetch',
  OPTIONS: 'fetch',
  DELETE: 'change',
  PATCH: 'change',
  POST: 'change',
  PUT: 'change',
} as const;

type MethodsFor<Use> = {
  [Method in keyof typeof HTTP_METHODS]: (typeof HTTP_METHODS)[Method] extends Use ? Method : never;
}[keyof typeof HTTP_METHODS];

export type FetchMethod = MethodsFor<'fetch'>;
export type ChangeMethod = MethodsFor<'change'>;

/** Throws for a method that belongs to the other hook. */
export function checkMethod(method: string, use: 'fetch' | 'change'): void {
  const known = Object.entries(HTTP_METHODS).flatMap(([name, does]) => (does === use ? name : []));
  if (known.includes(method)) return;
  throw new Error(
    `${method} is an invalid parameter for 'method'. Try one of: ${known.join(', ')}`,
  );
}
