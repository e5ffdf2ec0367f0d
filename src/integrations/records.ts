/** What checks a company's passwords: the server itself, or an outside directory. */
export const AUTH_BACKEND_TYPES = { AZURE: 'AZURE', LOCAL: 'LOCAL', OKTA: 'OKTA' } as const;

/** A record of a table in the connected service desk. Which further fields it has is up to the table. */
export interface TableRecord {
  readonly sys_id: string;
  readonly [field: string]: string | number | null | undefined;
}

/** What is known of such a table beside its records. */
export interface TableData {
  readonly isLoading: boolean;
  /** The field that people see. */
  readonly displayValue?: string;
  /** The field that is kept. */
  readonly realValue?: string;
}
