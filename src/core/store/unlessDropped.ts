/**
 * What came of a load, or 'dropped' when nobody waits for it by the time it ends, well or badly: something newer was
 * asked, the page was left, the person has signed out. Whoever gets 'dropped' changes nothing and tells nobody.
 */
export async function unlessDropped<Answer>(
  load: Promise<Answer>,
  isDropped: () => boolean,
): Promise<Answer | 'dropped'> {
  try {
    const answer = await load;
    return isDropped() ? 'dropped' : answer;
  } catch (error) {
    if (isDropped()) return 'dropped';
    throw error;
  }
}
