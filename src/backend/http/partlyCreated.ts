/**
 * Some records take several calls to create. When a later one fails, the first has made the record all the same: the
 * failure then carries it as `created`, so that whoever tries again completes it and makes no second one.
 */
export function addCreated(failure: unknown, created: object | undefined): unknown {
  return failure instanceof Error && created ? Object.assign(failure, { created }) : failure;
}

/** What is there already, although its creation has failed. */
export function readCreated<Row extends object>(failure: unknown): Row | undefined {
  return (failure as { readonly created?: Row } | undefined)?.created;
}
