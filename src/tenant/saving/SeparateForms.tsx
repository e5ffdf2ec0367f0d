import { createContext, useCallback, useContext, useEffect, useState, type ReactNode } from 'react';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';

/** Counts a form as unsaved until the function that it gives is called. */
const UnsavedForms = createContext<() => () => void>(() => () => {});

/** A page of several forms, each with a `SaveButton` of its own. Whoever leaves it is asked once for all of them. */
export function SeparateForms({ children }: { readonly children: ReactNode }) {
  const [unsaved, setUnsaved] = useState(0);
  const register = useCallback(() => {
    setUnsaved((count) => count + 1);
    return () => setUnsaved((count) => count - 1);
  }, []);
  return (
    <UnsavedForms value={register}>
      {children}
      <LeaveQuestion isDirty={unsaved > 0} />
    </UnsavedForms>
  );
}

export function useUnsavedForm(isDirty: boolean): void {
  const register = useContext(UnsavedForms);
  useEffect(() => (isDirty ? register() : undefined), [isDirty, register]);
}
