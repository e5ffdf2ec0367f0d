/** How a load stands. What was there before stays in sight while it is loaded again, and after that has failed. */
export type LoadState = 'loading' | 'failed' | 'ready';
