/** An answer for some people: "place:BER role:Carpenter" means carpenters in Berlin, "else" whom no other is for. */
export interface AnswerSeed {
  readonly to?: string;
  readonly text: string;
  /** A file that comes with it. */
  readonly file?: 'floor-plan.pdf' | 'view.svg';
  /** Days from today until it ends. */
  readonly until?: number;
  readonly isOff?: boolean;
}

/** What it is called, what cases about it are about, how people ask for it, and the answer. */
export type FaqSeed = readonly [
  name: string,
  category: string,
  phrases: string,
  answer: string | readonly AnswerSeed[],
];

/** The topics and their questions. Phrases stand between bars. */
export type TopicSeeds = Readonly<Record<string, readonly FaqSeed[]>>;
