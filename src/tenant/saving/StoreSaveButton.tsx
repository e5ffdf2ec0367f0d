import { isFormPristine, isFormValid } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { SaveButton } from './SaveButton';

interface StoreSaveButtonProps {
  readonly form: string;
  readonly isSaving: boolean;
}

/** A `SaveButton` for a form in the store. */
export function StoreSaveButton({ form, isSaving }: StoreSaveButtonProps) {
  const isDirty = useAppSelector((state) => !isFormPristine(state, form));
  const canSave = useAppSelector((state) => isFormValid(state, form));
  return <SaveButton isDirty={isDirty} canSave={canSave} isSaving={isSaving} />;
}
