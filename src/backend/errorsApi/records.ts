/** One entry of a refusal's `errors` list, as the server sent it, with the key of the address that refused. */
export interface ApiFieldError {
  readonly id: string;
  readonly message?: string;
  /** The form field that the message belongs to. */
  readonly parameterName?: string;
  readonly [field: string]: unknown;
}
