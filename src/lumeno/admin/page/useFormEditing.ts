import { useState } from 'react';
import { isFormPristine } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';

/**
 * Whether a record that people mostly read is being edited: `const [isEditing, setEditing] = useFormEditing('Team')`.
 * Whose session ended in the middle of it goes on where they were: the form brings back what they typed.
 */
export function useFormEditing(form: string) {
  const [isEditing, setEditing] = useState(false);
  const isChanged = useAppSelector((state) => !isFormPristine(state, form));
  const [wasChanged, setWasChanged] = useState(false);
  if (isChanged !== wasChanged) {
    setWasChanged(isChanged);
    if (isChanged) setEditing(true);
  }
  return [isEditing, setEditing] as const;
}
