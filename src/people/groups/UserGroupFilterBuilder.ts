/**
 * Writes a filter of a group's expression. Terms count all together, until `or` begins others:
 *
 * `new UserGroupFilterBuilder().contains('first_name', 'ann').or().contains('last_name', 'ann').asQueryString()`
 *
 * Values stand there as they come: the language knows no way to write a `"` in them.
 */
export class UserGroupFilterBuilder {
  readonly #closed = new Set<string>();
  readonly #open = new Set<string>();

  equalTo(field: string, value: string | number): this {
    return this.#add(`${field} == "${value}"`);
  }

  notEqual(field: string, value: string | number): this {
    return this.#add(`${field} != "${value}"`);
  }

  in(field: string, values: readonly string[]): this {
    return this.#add(`${field} IN ${values.map((value) => `"${value}"`).join(',')}`);
  }

  contains(field: string, value: string, isCaseSensitive = false): this {
    return this.#add(`${field} ${isCaseSensitive ? '' : 'I'}CONTAINS "${value}"`);
  }

  greaterThanOrEqual(field: string, value: string): this {
    return this.#add(`${field} >= "${value}"`);
  }

  lessThanOrEqual(field: string, value: string): this {
    return this.#add(`${field} <= "${value}"`);
  }

  isNull(field: string): this {
    return this.#add(`${field} ISNULL true`);
  }

  or(): this {
    if (this.#open.size > 0) this.#closed.add(joinTerms(this.#open));
    this.#open.clear();
    return this;
  }

  asQueryString(): string {
    const open = this.#open.size > 0 ? [joinTerms(this.#open)] : [];
    return [...this.#closed, ...open].join(' OR ');
  }

  #add(term: string): this {
    this.#open.add(term);
    return this;
  }
}

function joinTerms(terms: ReadonlySet<string>): string {
  return [...terms].join(' AND ');
}
