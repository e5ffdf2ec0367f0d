import { useEffect } from 'react';

/** A field of a form takes its value from the form. */
export function useDefaultValueWarning(defaultValue: unknown): void {
  const isGiven = defaultValue !== undefined;
  useEffect(() => {
    if (!isGiven) return;
    console.warn(
      'Default values are not available on fields of a form: use the initialValues of the form instead.',
    );
  }, [isGiven]);
}
