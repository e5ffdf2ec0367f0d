/*
 * Lists the questions answered for an approval and lets each answer be edited in place. The editor
 * decides between the list, a notice and the loading state; each Question has its own form but is
 * given the whole list, because saving replaces all answers at once. A saved answer comes back
 * through the task in the store, not through local state.
 */
import { useState } from 'react';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { InputField } from '#/ui/fields/InputField';
import { Button } from '#/ui/kit/Button';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import detail from '../frame/detail.module.css';
import { approvalThunks } from '../approvalCommands';
import { TaskUnavailable } from '../frame/TaskUnavailable';
import type { ApprovalDetails, Task } from '../records';
import styles from './approvals.module.css';

type Questions = NonNullable<ApprovalDetails['approval_questions']>;

interface ApprovalQuestionsEditorProps {
  readonly task: Task;
  readonly isLoaded: boolean;
  readonly hasFailed: boolean;
  readonly tryAgain: () => void;
}

/**
 * One shared empty list, so that a task without questions yields the same reference at each
 * render.
 */
const NONE: Questions = [];

/** What was answered before something could be asked for. Whoever decides may correct it. */
export function ApprovalQuestionsEditor({
  task,
  isLoaded,
  ...reading
}: ApprovalQuestionsEditorProps) {
  const { formatMessage } = useIntl();
  const questions = task.approval_details?.approval_questions ?? NONE;
  // An empty list means "no questions" only once the task is loaded. Questions that are already
  // known are shown without waiting for that.
  if (questions.length === 0 && !isLoaded) return <TaskUnavailable {...reading} />;
  // The place is part of the key because the same question may occur twice.
  return (
    <div className={detail.page}>
      {questions.length === 0 ? (
        <NoticeMessage content={formatMessage({ id: 'label.questions_not_found' })} />
      ) : (
        <ol className={styles.questions}>
          {questions.map(({ question }, place) => (
            <li key={`${place} ${question}`}>
              <Question taskId={task.id} questions={questions} place={place} />
            </li>
          ))}
        </ol>
      )}
    </div>
  );
}

interface QuestionProps {
  readonly taskId: number;
  readonly questions: Questions;
  readonly place: number;
}

function Question({ taskId, questions, place }: QuestionProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // Task and place make the name unique: the first question of task 12 uses ApprovalAnswer_12_0.
  // Without the place, questions of one task would share what is typed.
  const form = `ApprovalAnswer_${taskId}_${place}`;
  // What somebody has typed, and left, is there again.
  const isBegun = useAppSelector((state) => state.form[form] !== undefined);
  // isBegun counts only at mount; afterwards the buttons alone switch between reading and editing.
  const [isEditing, setEditing] = useState(isBegun);
  // The first flag covers all questions, not just this one. Each save sends the full list as it
  // was known here, so two at once could undo each other's answer.
  const isBusy = useAppSelector(
    ({ cases }) =>
      cases.isLoadingSetApprovalQuestions || Boolean(cases.cardsState[taskId]?.isDoingAction),
  );
  const { question = '', answer = '' } = questions[place] ?? {};

  const close = () => {
    dispatch(formActions.reset(form));
    setEditing(false);
  };
  const save = async ({ answer: typed }: FormValues) => {
    // A value that isn't text, such as a missing one, is saved as an empty answer.
    const next = typeof typed === 'string' ? typed : '';
    // With three questions and place 1, entries 0 and 2 are passed on as they are, and entry 1 is
    // copied with the new answer. The list from the store is not changed itself.
    const changed = questions.map((one, index) =>
      index === place ? { ...one, answer: next } : one,
    );
    await dispatch(approvalThunks.updateApprovalTaskQuestions({ taskId, questions: changed }));
    // Reached only when the save succeeded. A failure is thrown from the line above, so the form
    // stays open with what was typed.
    close();
  };
  if (!isEditing) {
    return (
      <>
        <p>{question}</p>
        <p className={styles.answer}>{answer}</p>
        <Button basic size="small" disabled={isBusy} onClick={() => setEditing(true)}>
          {formatMessage({ id: 'label.edit' })}
        </Button>
      </>
    );
  }
  return (
    <ErrorForm
      form={form}
      subject={question}
      initialValues={{ answer }}
      enableReinitialize="merge"
      destroyOnUnmount="unless changed"
      onSubmit={save}
    >
      <FormField name="answer" component={InputField} label={question} forceFocus />
      <div className={detail.actions}>
        <Button basic size="small" disabled={isBusy} onClick={close}>
          {formatMessage({ id: 'label.cancel' })}
        </Button>
        <Button primary size="small" type="submit" loading={isBusy}>
          {formatMessage({ id: 'label.save' })}
        </Button>
      </div>
    </ErrorForm>
  );
}
