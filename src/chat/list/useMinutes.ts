import { useEffect, useState } from 'react';

const MINUTE = 60_000;

/** The current moment, anew each minute: for words such as "five minutes ago". */
export function useMinutes(): number {
  const [now, setNow] = useState(() => Date.now());
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), MINUTE);
    return () => clearInterval(timer);
  }, []);
  return now;
}
