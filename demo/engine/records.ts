/** Any record as it travels: field names and JSON values. */
export type Fields = Record<string, unknown>;

export type Id = number | string;

/** Records by id, in the order in which they came. */
export class Table<Row extends { readonly id: Id }> {
  readonly #rows = new Map<string, Row>();

  constructor(rows: Iterable<Row> = []) {
    for (const row of rows) this.put(row);
  }

  get size(): number {
    return this.#rows.size;
  }

  all(): Row[] {
    return [...this.#rows.values()];
  }

  get(id: Id | null | undefined): Row | undefined {
    return this.#rows.get(String(id));
  }

  put(row: Row): Row {
    this.#rows.set(String(row.id), row);
    return row;
  }

  change(id: Id, fields: Partial<Row>): Row | undefined {
    const row = this.get(id);
    return row && this.put({ ...row, ...fields });
  }

  remove(id: Id): boolean {
    return this.#rows.delete(String(id));
  }
}

/** Texts and numbers as text; whatever else was sent is no text. */
export function toText(value: unknown): string {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
}

export function isRecord(value: unknown): value is Fields {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
