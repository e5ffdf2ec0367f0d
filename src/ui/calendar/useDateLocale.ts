import { useEffect, useReducer } from 'react';
import { loadDateLocale } from '#/core/dates/dateLocales';

/** Draws again once dates can be written in a language. */
export function useDateLocale(locale: string): void {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    void loadDateLocale(locale).then(drawAgain);
  }, [locale]);
}
