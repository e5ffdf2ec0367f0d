type ParamValue = string | number;

/** The parameters that one pattern text names: "card/:cardID/:action?" needs cardID and may take action. */
type ParamsOfPattern<Pattern extends string> = Pattern extends `${infer Head}/${infer Rest}`
  ? ParamsOfPattern<Head> & ParamsOfPattern<Rest>
  : Pattern extends `:${infer Name}(${string})`
    ? { readonly [K in Name]: ParamValue }
    : Pattern extends `:${infer Name}?`
      ? { readonly [K in Name]?: ParamValue | null }
      : Pattern extends `:${infer Name}`
        ? { readonly [K in Name]: ParamValue }
        : unknown;

type OwnParams<Table, Key extends string> = Key extends keyof Table
  ? Table[Key] extends string
    ? ParamsOfPattern<Table[Key]>
    : unknown
  : unknown;

/** The parameters of a key: its own and those of every node above it. */
export type PathParams<
  Table,
  Key extends string,
  Above extends string = '',
> = Key extends `${infer Head}.${infer Rest}`
  ? OwnParams<Table, `${Above}${Head}`> & PathParams<Table, Rest, `${Above}${Head}.`>
  : OwnParams<Table, `${Above}${Key}`>;

interface GenPathOptions {
  readonly disableLogError?: boolean;
}

/** A key without required parameters may go without the record. */
export type PathArguments<Table, Key extends string> =
  object extends PathParams<Table, Key>
    ? [params?: PathParams<Table, Key>, options?: GenPathOptions]
    : [params: PathParams<Table, Key>, options?: GenPathOptions];
