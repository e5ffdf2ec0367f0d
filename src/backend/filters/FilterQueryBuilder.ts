type FilterValue = string | number | boolean;

/**
 * Writes the filter language of the server's lists: "name__IC=lap&active__IBOOL=True&ORsku__EQ=12".
 * Conditions of a group must all hold; `or` begins the next group. Names and values are written as they are.
 * As a rule the result goes into a call's query: `{ qvr_filters: builder.asQueryString() }`.
 */
export class FilterQueryBuilder {
  /** The conditions of the open group. */
  private readonly cursor = new Set<string>();
  /** The closed groups. */
  private readonly query = new Set<string>();

  equalTo = (field: string, value: FilterValue) => this.add(field, 'EQ', value);
  insensitiveEqualTo = (field: string, value: FilterValue) => this.add(field, 'IEQ', value);
  differentTo = (field: string, value: FilterValue) => this.add(field, '!EQ', value);
  startsWith = (field: string, value: FilterValue, isCaseSensitive = false) =>
    this.add(field, isCaseSensitive ? 'SW' : 'ISW', value);
  endsWith = (field: string, value: FilterValue, isCaseSensitive = false) =>
    this.add(field, isCaseSensitive ? 'EW' : 'IEW', value);
  contains = (field: string, value: FilterValue, isCaseSensitive = false) =>
    this.add(field, isCaseSensitive ? 'C' : 'IC', value);
  containsInteger = (field: string, value: FilterValue) => this.add(field, 'INTC', value);
  in = (field: string, values: readonly FilterValue[]) => this.add(field, 'IN', values.join(','));
  notIn = (field: string, values: readonly FilterValue[]) =>
    this.add(field, '!IN', values.join(','));
  isTrue = (field: string) => this.add(field, 'IBOOL', 'True');
  isDifferentFromTrue = (field: string) => this.add(field, '!IBOOL', 'True');
  isFalse = (field: string) => this.add(field, 'IBOOL', 'False');
  isDifferentFromFalse = (field: string) => this.add(field, '!IBOOL', 'False');
  isNull = (field: string) => this.add(field, 'ISNULL', 'True');
  isDifferentFromNull = (field: string) => this.add(field, 'ISNULL', 'False');
  notNull = (field: string) => this.add(field, '!ISNULL', 'True');
  greaterThan = (field: string, value: FilterValue) => this.add(field, 'GT', value);
  lessThan = (field: string, value: FilterValue) => this.add(field, 'LT', value);

  /** Closes the open group. */
  or(): this {
    if (this.cursor.size > 0) this.query.add(this.joinOpenGroup());
    this.cursor.clear();
    return this;
  }

  /** How many conditions the open group has; closed groups don't count. */
  getQuerySize(): number {
    return this.cursor.size;
  }

  asQueryString(): string {
    const groups = this.cursor.size > 0 ? [...this.query, this.joinOpenGroup()] : [...this.query];
    return groups.join('&OR');
  }

  asEncodedQueryString(): string {
    return encodeURIComponent(this.asQueryString());
  }

  /** To be put behind an address that has no query yet. */
  toString(): string {
    const text = this.asQueryString();
    return text && `?qvr_filters=${text}`;
  }

  asEncodedString(): string {
    return encodeURIComponent(this.toString());
  }

  private add(field: string, code: string, value: FilterValue): this {
    this.cursor.add(`${field}__${code}=${value}`);
    return this;
  }

  private joinOpenGroup(): string {
    return [...this.cursor].join('&');
  }
}
