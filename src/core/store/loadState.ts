/**
 * How a load stands. What was there before stays in sight while something is loaded. After a failure it does so only when
 * it answers the same question and is merely `outdated`: rows of another filter would pass for what was looked for.
 */
export type LoadState = 'loading' | 'failed' | 'outdated' | 'ready';
