import { useContext, useEffect, useRef, type ReactNode } from 'react';
import { FormElementContext } from '#/core/forms/FormElementContext';
import { formThunks } from '#/core/forms/formCommands';
import { useFormContext } from '#/core/forms/FormContext';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { Form } from '#/ui/kit/Form';
import styles from './schedules.module.css';

interface ScheduleFrameProps {
  /** Whoever leaves is asked first. */
  readonly isUnsaved: boolean;
  /** Typed while it is being saved, something would be lost with the answer. */
  readonly isSaving: boolean;
  /** The templates, where some can be added. */
  readonly picker?: ReactNode;
  /** Its `ScheduleButtons`. */
  readonly buttons: ReactNode;
  /** The schedule itself. */
  readonly children: ReactNode;
}

/** How the page of a schedule is laid out, inside its `FormScope`. */
export function ScheduleFrame({
  isUnsaved,
  isSaving,
  picker,
  buttons,
  children,
}: ScheduleFrameProps) {
  const { formatMessage } = useIntl();
  useLeadToProblem(isSaving);
  return (
    <Form className={styles.editor} data-unsaved={isUnsaved || undefined}>
      <div className={styles.columns} inert={isSaving}>
        <div className={styles.schedule}>{children}</div>
        {picker}
      </div>
      {buttons}
      <LeaveQuestion
        isDirty={isUnsaved}
        question={formatMessage({ id: 'message.unsaved_changes_content' })}
      />
    </Form>
  );
}

/** A field that the server has refused may be out of sight: whoever has pressed the button is led there. */
function useLeadToProblem(isSaving: boolean): void {
  const dispatch = useAppDispatch();
  const { form } = useFormContext();
  const element = useContext(FormElementContext);
  const wasSaving = useRef(false);
  useEffect(() => {
    if (wasSaving.current && !isSaving) {
      dispatch(formThunks.leadToProblem(form, element?.current ?? null));
    }
    wasSaving.current = isSaving;
  }, [dispatch, element, form, isSaving]);
}
