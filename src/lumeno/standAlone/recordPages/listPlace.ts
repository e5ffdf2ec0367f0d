/** Goes with the address of a record, so that the way back finds the list as it was filtered. */
export interface ListPlace {
  readonly listPath: string;
}
