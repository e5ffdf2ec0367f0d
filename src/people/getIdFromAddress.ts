/** The id of the record behind an address such as ".../users/34/"; nothing where there is none. */
export function getIdFromAddress(address: string | null | undefined): number | undefined {
  return Number(address?.split('/').at(-2)) || undefined;
}
