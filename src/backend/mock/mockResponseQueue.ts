type Entry = unknown;

/** Answers that a test or a developer has scripted. The next call takes the first, whatever it asks for. */
class MockResponseQueue {
  private entries: Entry[] = [];

  resetCall(): void {
    this.entries = [];
  }

  setOrderedResponse(body: unknown): void {
    if (!body) throw new Error('The response cannot be null');
    this.entries.push(body);
  }

  /** Positions before it that nobody fills answer nothing: their calls look into the table. */
  setResponse(position: number | string, body: unknown): void {
    const index = Number(position);
    if (Number.isNaN(index)) throw new Error('Wrong position passed');
    this.entries[index] = body;
  }

  setOrderedErrorResponse(body?: unknown): void {
    this.entries.push(new QueuedError(body));
  }

  getResponse(): Entry {
    return this.entries.length > 0 ? this.entries.shift() : null;
  }
}

/** A class of its own, so that an error without a body is one, too. */
export class QueuedError {
  readonly throwError: unknown;

  constructor(throwError: unknown) {
    this.throwError = throwError;
  }
}

export const mockResponseQueue = new MockResponseQueue();
