/*
 * Shows the form for a new note and, below it, the saved notes with the newest first. The typed
 * text lives in the form store under a name made from the task id, and both the save button and
 * saveNote read it through selectNote. Saving compares the text before and after the request, so
 * that typing can go on meanwhile.
 */
import { getFormValue } from '#/core/forms/formSelectors';
import { formActions } from '#/core/forms/formActions';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { UserNameById } from '#/people/names/UserNameById';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Button } from '#/ui/kit/Button';
import type { Task } from '../records';
import { writeMoment } from '../taskTexts';
import { caseDetailThunks } from './caseDetailCommands';
import { getNoteFormName, LONGEST_NOTE } from './caseForm';
import styles from './CaseNotes.module.css';
import { useLengthLimit } from './useLengthLimit';

interface CaseNotesProps {
  readonly task: Task;
  readonly isBusy: boolean;
}

/**
 * One object for all renders, so the form is given the same initial values each time.
 */
const NO_NOTE = { notes: '' };

/** What agents have noted for each other. A note that isn't saved yet waits for who began it. */
export function CaseNotes({ task, isBusy }: CaseNotesProps) {
  const { formatMessage, locale } = useIntl();
  const dispatch = useAppDispatch();
  const form = getNoteFormName(task.id);
  const text = useAppSelector((state) => selectNote(state, form));
  // toSorted leaves the task's own array as it is. For times 2000 on the left and 5000 on the
  // right the result is 3000, which is positive, so the later note comes first. Without notes the
  // list is undefined and nothing is drawn.
  const notes = task.task_notes?.toSorted(
    (left, right) => Date.parse(right.sys_date_created) - Date.parse(left.sys_date_created),
  );
  return (
    <section id="case-notes" className={styles.notes}>
      <ErrorForm
        form={form}
        initialValues={NO_NOTE}
        destroyOnUnmount="unless changed"
        onSubmit={() => dispatch(saveNote(task.id, form))}
      >
        <FormField
          name="notes"
          component={TextAreaField}
          label={formatMessage({ id: 'label.case_notes' })}
          rows={2}
          growing
          {...useLengthLimit(LONGEST_NOTE)}
        />
        {text && (
          <Button type="submit" basic size="small" className={styles.save} loading={isBusy}>
            {formatMessage({ id: 'label.save_notes' })}
          </Button>
        )}
      </ErrorForm>
      {notes?.map(({ author, id, notes: words, sys_date_created: created }) => (
        <article key={id} className={styles.note}>
          <header>
            <UserNameById as="strong" userId={author} />{' '}
            <time dateTime={created}>{writeMoment(created, locale)}</time>
          </header>
          <p>{words}</p>
        </article>
      ))}
    </section>
  );
}

/** What was typed while the note was on its way stays. */
function saveNote(taskId: number, form: string): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const text = selectNote(getState(), form);
    // If the note wasn't saved, the field keeps its text for another try.
    if (!(await dispatch(caseDetailThunks.postNote(taskId, text)))) return;
    // Read again, because the state may have changed during the request.
    const now = selectNote(getState(), form);
    // If "Called" was sent and the field now says "Called back later", "back later" stays. If the
    // beginning was edited meanwhile, the sent part can't be cut off, so the whole text stays. An
    // untouched field becomes empty, and the save button goes.
    const rest = now.startsWith(text) ? now.slice(text.length).trimStart() : now;
    dispatch(formActions.change(form, 'notes', rest));
  };
}

function selectNote(state: RootState, form: string): string {
  // A form that isn't set up yet has no value here. Callers can count on a string.
  const text = getFormValue(state, form, 'notes');
  return typeof text === 'string' ? text : '';
}
