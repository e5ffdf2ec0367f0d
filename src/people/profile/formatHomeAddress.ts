import type { HomeAddress } from '#/core/users/records';

/** An address in up to three lines; empty when nothing of it is known. */
export function formatHomeAddress(home: HomeAddress | null | undefined): string {
  if (!home) return '';
  const { address, city, state, postal_code: postalCode, country } = home;
  const town = [city, state, postalCode].filter(Boolean).join(', ');
  return [address, town, country].filter(Boolean).join('\n');
}
