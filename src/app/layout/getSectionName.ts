/** The part of the signed-in application that an address belongs to: "cases" for "/app/cases/12". */
export function getSectionName(pathname: string): string {
  return pathname.split('/')[2] ?? '';
}
