export type LocationKind = 'workshop' | 'showroom' | 'warehouse' | 'office';

export interface ExampleLocation {
  readonly id: string;
  readonly name: string;
  readonly kind: LocationKind;
  readonly city: string;
  readonly people: number;
  readonly cases: number;
  readonly isOpen: boolean;
}

const ROWS: readonly (readonly [string, LocationKind, string, number, number, boolean?])[] = [
  ['Hafenstraße', 'workshop', 'Berlin', 64, 12],
  ['Alter Speicher', 'warehouse', 'Berlin', 18, 3],
  ['Head office', 'office', 'Berlin', 41, 7],
  ['Chiado', 'showroom', 'Lisbon', 6, 0],
  ['Marvila', 'workshop', 'Lisbon', 38, 9],
  ['Sawmill', 'workshop', 'Växjö', 112, 21],
  ['Söderport', 'warehouse', 'Växjö', 9, 1],
  ['Oak House', 'showroom', 'London', 11, 2],
  ['Rye Lane', 'workshop', 'London', 5, 0, false],
  ['Canal Street', 'showroom', 'Amsterdam', 8, 1],
  ['Noord', 'warehouse', 'Amsterdam', 14, 4],
  ['Schönbrunner Straße', 'showroom', 'Vienna', 7, 0],
];

export const LOCATIONS: readonly ExampleLocation[] = ROWS.map(
  ([name, kind, city, people, cases, isOpen = true], index) => ({
    id: `l${index}`,
    name,
    kind,
    city,
    people,
    cases,
    isOpen,
  }),
);

/** What a server would take for it. */
export function wait(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, 400));
}
