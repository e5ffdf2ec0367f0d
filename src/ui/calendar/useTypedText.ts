import { useState } from 'react';

/**
 * What somebody types into a field that holds something else, such as a date. It counts once the field is left, or after
 * Enter: `take` then reads it, and says whether it could. What can't be read stays as it is, marked as wrong.
 */
export function useTypedText(text: string, take: (typed: string) => boolean) {
  const [typed, setTyped] = useState<string>();
  const [isWrong, setWrong] = useState(false);
  const [knownText, setKnownText] = useState(text);
  const forget = () => {
    setTyped(undefined);
    setWrong(false);
  };
  if (text !== knownText) {
    setKnownText(text);
    // The field was given something else meanwhile.
    if (isWrong) forget();
  }
  return {
    shown: typed ?? text,
    isTyped: typed !== undefined,
    isWrong,
    type: (next: string) => {
      setTyped(next);
      setWrong(false);
    },
    settle: () => {
      if (typed === undefined || typed === text || take(typed)) forget();
      else setWrong(true);
    },
    forget,
  };
}
