import { useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { describeFailure } from '#/backend/http/describeFailure';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { isFormPristine, isFormSubmitting, isFormValid } from '#/core/forms/formSelectors';
import { readRefusal } from '#/core/forms/readRefusal';
import type { StoreFormOptions } from '#/core/forms/useStoreForm';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { FormScope } from '#/ui/fields/FormScope';
import { AbandonQuestion } from '../../actions/AbandonQuestion';
import { SaveForm, type OtherSave, type SaveFormProps } from './SaveForm';

export interface StoreSaveFormProps<Result>
  extends
    Omit<StoreFormOptions, 'onSubmit'>,
    Pick<
      SaveFormProps,
      'isEditing' | 'saveLabel' | 'savesUnchanged' | 'leaveQuestion' | 'children'
    > {
  /** Gets valid values. When a call rejects, the form says why, and marks the fields that the server has refused. */
  readonly onSubmit: (values: FormValues) => Promise<Result>;
  /** False where something beside the form's values is missing. */
  readonly canSave?: boolean;
  /** A second button that saves, in another way: "Save Draft" beside "Publish". */
  readonly otherSave?: Pick<OtherSave, 'label' | 'disabled'> & {
    readonly onSubmit: (values: FormValues) => Promise<Result>;
  };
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
  savesUnchanged,
  leaveQuestion,
  canSave = true,
  children,
  onSubmit,
  otherSave,
  onSaved,
  onCancel,
  ...options
}: StoreSaveFormProps<Result>) {
  const { form } = options;
  const dispatch = useAppDispatch();
  const isDirty = useAppSelector((state) => !isFormPristine(state, form));
  const isSaving = useAppSelector((state) => isFormSubmitting(state, form));
  const isValid = useAppSelector((state) => isFormValid(state, form));
  const [isReleased, setReleased] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const [failure, setFailure] = useState<string>();
  const isOther = useRef(false);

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
    const send = (isOther.current && otherSave?.onSubmit) || onSubmit;
    const result = await send(values).catch((error: unknown) => {
      const refusal = readRefusal(error, values);
      if (!refusal.isTold) setFailure(describeFailure(error));
      throw refusal.error;
    });
    leaveWith(() => onSaved?.(result));
  };
  return (
    <FormScope {...options} tellsWhenLeft onSubmit={submitValues}>
      {(submit) => (
        <>
          <SaveForm
            isDirty={isDirty && !isReleased}
            canSave={canSave && isValid}
            isSaving={isSaving}
            onSave={() => {
              isOther.current = false;
              void submit();
            }}
            otherSave={
              otherSave && {
                ...otherSave,
                onSave: () => {
                  isOther.current = true;
                  void submit();
                },
              }
            }
            savesUnchanged={savesUnchanged}
            leaveQuestion={leaveQuestion}
            onReset={() => (isDirty && onCancel ? setAsking(true) : cancel())}
            isEditing={isEditing}
            saveLabel={saveLabel}
            failure={failure}
          >
            {children}
          </SaveForm>
          <AbandonQuestion
            open={isAsking}
            question={leaveQuestion}
            onCancel={() => setAsking(false)}
            onConfirm={cancel}
          />
        </>
      )}
    </FormScope>
  );
}
