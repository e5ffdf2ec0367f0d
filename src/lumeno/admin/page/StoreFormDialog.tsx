import { useRef } from 'react';
import type { FormValues } from '#/core/forms/formRecord';
import { isFormPristine, isFormValid } from '#/core/forms/formSelectors';
import { readRefusal } from '#/core/forms/readRefusal';
import { SubmitError } from '#/core/forms/runSubmit';
import { ToldFailure } from '#/core/forms/ToldFailure';
import type { StoreFormOptions } from '#/core/forms/useStoreForm';
import { useAppSelector } from '#/core/store/hooks';
import { FormScope } from '#/ui/fields/FormScope';
import { FormDialog, type FormDialogProps } from './FormDialog';
import type { DialogSubmit } from './useDialogSubmit';

export interface StoreFormDialogProps
  extends
    Omit<StoreFormOptions, 'onSubmit' | 'destroyOnUnmount'>,
    Omit<FormDialogProps, 'open' | 'isDirty' | 'onSubmit'> {
  /** Gets valid values, and ends as a `DialogSubmit` does. What the server refuses for a field stands under the field. */
  readonly onSubmit: (values: FormValues) => ReturnType<DialogSubmit>;
  /** What it begins with can be sent as it is, if it is valid. */
  readonly isInitialValid?: boolean;
}

/**
 * A `FormDialog` for the fields of `ui/fields`, whose values live in the store. Mount it while it is open. Each field in it
 * begins with a value, if only an empty one.
 *
 * `<StoreFormDialog form="Team" subject={team?.id} initialValues={{ name: '' }} validate={check} title="New team" submitLabel="Create" onSubmit={create} onClose={close}><FormField name="name" required label="Name" /></StoreFormDialog>`
 */
export function StoreFormDialog({
  form,
  subject,
  initialValues,
  enableReinitialize,
  validate,
  onSubmit,
  isInitialValid = false,
  canSubmit = true,
  ...rest
}: StoreFormDialogProps) {
  const isDirty = useAppSelector((state) => !isFormPristine(state, form));
  const isValid = useAppSelector((state) => isFormValid(state, form));
  /** Why the last try didn't work: in words, or what a call has rejected with. */
  const problem = useRef<unknown>(undefined);

  const submitValues = async (values: FormValues) => {
    try {
      problem.current = await onSubmit(values);
    } catch (error) {
      const refusal = readRefusal(error, values);
      problem.current = refusal.isTold ? new ToldFailure(error) : error;
      throw refusal.error;
    }
    if (problem.current) throw new SubmitError({});
  };
  return (
    <FormScope
      {...{ form, subject, initialValues, enableReinitialize, validate }}
      tellsWhenLeft
      isOneOfMany
      onSubmit={submitValues}
    >
      {(submit) => (
        <FormDialog
          {...rest}
          open
          isDirty={isDirty}
          canSubmit={canSubmit && isValid && (isDirty || isInitialValid)}
          onSubmit={async () => {
            // Where a check refuses the values, they aren't sent, and the fields say why.
            problem.current = new ToldFailure(undefined);
            await submit();
            if (problem.current instanceof Error) throw problem.current;
            return problem.current as string | undefined;
          }}
        />
      )}
    </FormScope>
  );
}
