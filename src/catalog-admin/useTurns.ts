import { useState } from 'react';

/**
 * For changes of one record that people make faster than the server answers: each is sent once the one before has ended,
 * well or badly. Sent together, the older answer could come last and undo the newer one on the screen.
 *
 * `const takeTurn = useTurns(); await takeTurn(() => dispatch(save(changes)));`
 */
export function useTurns() {
  const [takeTurn] = useState(() => {
    let last: Promise<unknown> = Promise.resolve();
    return <Outcome>(change: () => Promise<Outcome>): Promise<Outcome> => {
      const outcome = last.then(change);
      last = outcome.catch(() => undefined);
      return outcome;
    };
  });
  return takeTurn;
}
