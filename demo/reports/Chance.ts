/** Luck that comes out the same at each start, and takes nothing of the company's own. */
export class Chance {
  #seed: number;

  constructor(seed: number) {
    this.#seed = (seed * 7919 + 20_240_501) % 2_147_483_647;
    this.below(2);
  }

  /** A whole number below the limit. */
  below(limit: number): number {
    this.#seed = (this.#seed * 48_271) % 2_147_483_647;
    return Math.floor((this.#seed / 2_147_483_647) * limit);
  }

  /** So many times of a hundred. */
  happens(percent: number): boolean {
    return this.below(100) < percent;
  }

  /** One of the entries, each as often as the others. */
  pickAny<Entry>(entries: readonly Entry[]): Entry {
    return entries[this.below(entries.length)]!;
  }

  /** One of the entries, the first ones by far the most often. */
  pickOften<Entry>(entries: readonly Entry[]): Entry {
    return entries[Math.floor((this.below(1000) / 1000) ** 2 * entries.length)]!;
  }

  /** One of the entries, each as often as its weight says. The weights make a hundred. */
  pickWeighed<Entry>(entries: readonly (readonly [weight: number, entry: Entry])[]): Entry {
    let rest = this.below(100);
    const found = entries.find(([weight]) => (rest -= weight) < 0);
    return (found ?? entries[0]!)[1];
  }
}
