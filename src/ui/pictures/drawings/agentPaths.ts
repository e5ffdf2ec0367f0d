/** A bird in the form of a speech bubble, on a grid of 96. */
export const AGENT_BODY =
  'M48 8c23 0 41 16 41 37.5S71 83 48 83c-6.5 0-12.5-1.2-17.6-3.3-5 4-12 6.5-19.4 6.3-2.3 0-3-2.5-1.3-4 4.3-3.8 6.7-8.5 6.9-13.6C10.7 62.2 7 54.3 7 45.5 7 24 25 8 48 8Z';
export const AGENT_FACE =
  'M48 33.5c4.5-6.8 10.5-10 17-10 9 0 14.5 7 14.5 16C79.5 56.5 65.5 72 48 72S16.5 56.5 16.5 39.5c0-9 5.5-16 14.5-16 6.5 0 12.5 3.2 17 10Z';
export const AGENT_BEAK =
  'M43.5 50.5h9c2.5 0 3.5 2.5 2 4.5l-4.5 5.5c-1 1.2-3 1.2-4 0L41.5 55c-1.5-2-.5-4.5 2-4.5Z';

/** The same in one colour: the face is a hole, in which eyes and beak stand. */
export const AGENT_ICON_PATH = `${AGENT_BODY}${AGENT_FACE}M26 43a7 8 0 0 1 14 0 7 8 0 0 1-14 0ZM56 43a7 8 0 0 1 14 0 7 8 0 0 1-14 0Z${AGENT_BEAK}`;
