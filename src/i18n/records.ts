/** A language that the company offers to its people. */
export interface SupportedLanguage {
  readonly id: number;
  readonly eid?: string;
  /** Its name, as people read it. */
  readonly language: string;
  /** The application's locale code. */
  readonly code: string;
  /** The server's code; this one is stored as a person's choice. */
  readonly beCode: string;
}
