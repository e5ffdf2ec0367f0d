import { useState } from 'react';
import { flushSync } from 'react-dom';
import { describeFailure } from '#/backend/http/describeFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { isFormPristine, isFormSubmitting, isFormValid } from '#/core/forms/formSelectors';
import { readRefusedFields } from '#/core/forms/readRefusedFields';
import { SubmitError } from '#/core/forms/runSubmit';
import type { StoreFormOptions } from '#/core/forms/useStoreForm';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { FormScope } from '#/ui/fields/FormScope';
import { AbandonQuestion } from '../../actions/AbandonQuestion';
import { SaveForm, type SaveFormProps } from './SaveForm';

export interface StoreSaveFormProps<Result>
  extends
    Omit<StoreFormOptions, 'onSubmit'>,
    Pick<SaveFormProps, 'isEditing' | 'saveLabel' | 'children'> {
  /** Gets valid values. When a call rejects, the form says why, and marks the fields that the server has refused. */
  readonly onSubmit: (values: FormValues) => Promise<Result>;
  /** Everything is saved: the moment to leave the page, or to end the editing. */
  readonly onSaved?: (result: Result) => void;
  /** "Cancel" was pressed, and nobody minds what was typed. */
  readonly onCancel?: () => void;
}

/**
 * A `SaveForm` for the fields of `ui/fields`, whose values live in the store. Whoever leaves with changes is asked first.
 *
 * `<StoreSaveForm form="Team" initialValues={team} enableReinitialize="merge" onSubmit={save}><Section><FormField name="name" label="Name" /></Section></StoreSaveForm>`
 */
export function StoreSaveForm<Result>({
  isEditing,
  saveLabel,
  children,
  onSubmit,
  onSaved,
  onCancel,
  ...options
}: StoreSaveFormProps<Result>) {
  const { form } = options;
  const dispatch = useAppDispatch();
  const isDirty = useAppSelector((state) => !isFormPristine(state, form));
  const isSaving = useAppSelector((state) => isFormSubmitting(state, form));
  const canSave = useAppSelector((state) => isFormValid(state, form));
  const [isReleased, setReleased] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const [failure, setFailure] = useState<string>();

  /** The guard has to be gone before somebody leaves the page. */
  const leaveWith = (tell: (() => void) | undefined) => {
    flushSync(() => setReleased(true));
    tell?.();
    setReleased(false);
  };
  const cancel = () => {
    setAsking(false);
    setFailure(undefined);
    dispatch(formActions.reset(form));
    leaveWith(onCancel);
  };
  const submitValues = async (values: FormValues) => {
    setFailure(undefined);
    const result = await onSubmit(values).catch((error: unknown) => {
      setFailure(describeFailure(error));
      throw isHttpFailure(error) ? new SubmitError(readRefusedFields(error)) : error;
    });
    leaveWith(() => onSaved?.(result));
  };
  return (
    <FormScope {...options} onSubmit={submitValues}>
      {(submit) => (
        <>
          <SaveForm
            isDirty={isDirty && !isReleased}
            canSave={canSave}
            isSaving={isSaving}
            onSave={submit}
            onReset={() => (isDirty && onCancel ? setAsking(true) : cancel())}
            isEditing={isEditing}
            saveLabel={saveLabel}
            failure={failure}
            asksBeforeLeaving
          >
            {children}
          </SaveForm>
          <AbandonQuestion open={isAsking} onCancel={() => setAsking(false)} onConfirm={cancel} />
        </>
      )}
    </FormScope>
  );
}
