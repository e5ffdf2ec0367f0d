export type KitPathParams = Readonly<Record<string, string | number | null | undefined>>;

/** Puts values in the place of a path's ":names": `fillPathParams('/api/users/:id/', { id: 7 })`. */
export function fillPathParams(url: string, params: KitPathParams = {}): string {
  return url
    .split('/')
    .map((segment) => (segment.startsWith(':') ? fill(segment.slice(1), params) : segment))
    .join('/');
}

function fill(name: string, params: KitPathParams): string {
  const value = String(params[name] ?? '');
  // Two dots would lead out of the folder, in whatever way they are written.
  return /^\.{0,2}$/.test(value) ? `${name}_NOT_FOUND` : encodeURIComponent(value);
}
