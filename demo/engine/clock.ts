/** The company's sense of time and of chance: every start tells the same story, ending now. */
export class Clock {
  readonly start = Date.now();
  #seed = 20_240_501;
  #lastMicroseconds = 0;

  /** A moment before the company opened. */
  ago({ days = 0, hours = 0, minutes = 0 }: { days?: number; hours?: number; minutes?: number }) {
    return formatMoment((this.start - ((days * 24 + hours) * 60 + minutes) * 60_000) * 1000);
  }

  /** This very moment, never the same twice, so that whatever happens has an order. */
  now(): string {
    this.#lastMicroseconds = Math.max(this.#lastMicroseconds + 1, Date.now() * 1000);
    return formatMoment(this.#lastMicroseconds);
  }

  /** A day counted from today, such as "2024-05-01". */
  day(daysFromToday: number): string {
    return new Date(this.start + daysFromToday * 86_400_000).toISOString().slice(0, 10);
  }

  /** A whole number below the limit. */
  pick(limit: number): number {
    this.#seed = (this.#seed * 48_271) % 2_147_483_647;
    return this.#seed % limit;
  }

  choose<Entry>(entries: readonly Entry[]): Entry {
    const entry = entries[this.pick(entries.length)];
    if (entry === undefined) throw new Error('There is nothing to choose from.');
    return entry;
  }

  newId(): string {
    const digits = Array.from({ length: 31 }, () => this.pick(16).toString(16)).join('');
    return `${digits.slice(0, 8)}-${digits.slice(8, 12)}-4${digits.slice(12, 15)}-8${digits.slice(15, 18)}-${digits.slice(18, 30)}`;
  }
}

function formatMoment(microseconds: number): string {
  const date = new Date(Math.floor(microseconds / 1000)).toISOString();
  return `${date.slice(0, -1)}${String(microseconds % 1000).padStart(3, '0')}Z`;
}
