interface Place {
  readonly name: string;
  readonly location_type_name?: string;
}

const ADDRESS_TYPES: readonly string[] = ['address', 'city', 'state', 'country', 'postal_code'];

/**
 * Splits the places from the top of the tree down to somebody's desk into the lines of an address and what lies inside
 * it, the smallest first.
 */
export function describeLocation(path: readonly Place[]) {
  const names = new Map<string, string>();
  for (const place of path.toReversed()) {
    if (place.location_type_name) names.set(place.location_type_name, place.name);
  }
  const types = [...names.keys()];
  const end = types.findIndex((type) => ADDRESS_TYPES.includes(type));
  const inside = end < 0 ? types : types.slice(0, end);
  const town = ['city', 'state', 'postal_code', 'country'].map((type) => names.get(type));
  return {
    address: [names.get('address'), town.filter(Boolean).join(', ')].filter(isText),
    parts: inside.map((type) => ({ type, name: names.get(type) ?? '' })),
  };
}

function isText(line: string | undefined): line is string {
  return Boolean(line);
}
