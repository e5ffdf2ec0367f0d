/*
 * Shows the editable fields of a case in a form named after its id, and works out what differs
 * from the values the form began with. Those differences decide whether the update button appears,
 * and they alone are sent when it is pressed. The type goes another way: choosing one sends it at
 * once, and a refusal puts the former one back. A closed case shows summary, category and type as
 * plain text instead of fields.
 */
import { formActions } from '#/core/forms/formActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { filterAllowedTaskTypes } from '#/service-desk/filterAllowedTaskTypes';
import type { ServiceDepartment } from '#/service-desk/records';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { SelectField } from '#/ui/fields/SelectField';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { Field } from '#/ui/kit/Field';
import { HIGH_LEVEL_TASK_TYPES, TASK_STATUSES, type Task } from '../records';
import { writeTaskStatus, writeTaskType } from '../taskTexts';
import { caseDetailThunks } from './caseDetailCommands';
import styles from './CaseFields.module.css';
import { findChanges, getCaseFormName, readCaseValues, validateCase } from './caseForm';
import { CategoryField } from './CategoryField';
import { SummaryField } from './SummaryField';
import { useCaseSwitches } from './useCaseSwitches';
import { useSubstateOptions } from './useSubstateOptions';

interface CaseFieldsProps {
  readonly task: Task;
  readonly department: ServiceDepartment | undefined;
  readonly isBusy: boolean;
}

/** What a case is about, and how it stands. What somebody has begun to change waits for them. */
export function CaseFields({ task, department, isBusy }: CaseFieldsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { hasServiceRequests } = useCaseSwitches();
  // The team is optional here: a case without one passes undefined to the category field.
  const { id, service_team: team, status, type } = task;
  const form = getCaseFormName(id);
  // The form's record is missing until the form has been set up in the store. Until then there are
  // no changes, so the first render shows no update button.
  const record = useAppSelector((state) => state.form[form]);
  const changes = record ? findChanges(record.values, record.initialValues) : {};
  // With only the summary edited, changes holds one key and the button shows; typing the old
  // summary again should leave none, and the button goes.
  const isDirty = Object.keys(changes).length > 0;
  // The form's own submit leads here as well as the button, and it can come while the button is
  // hidden. The check keeps an empty set of changes from being sent.
  const save = () => (isDirty ? dispatch(caseDetailThunks.save(id, changes)) : undefined);

  /** Saved at once. What is refused doesn't stay there as if it were saved. */
  const changeType = async (chosen: string) => {
    // The select already shows the chosen type while the request is on its way.
    const isChanged = await dispatch(caseDetailThunks.changeType(id, chosen));
    // The type is the one from the render in which the choice was made. If a case of type A is
    // switched to B and that is refused, the field goes from B back to A.
    if (!isChanged) dispatch(formActions.change(form, 'type', type));
  };

  const substates = useSubstateOptions(task);
  // The department may still be undefined, and the list needn't contain the type the case has now.
  // That is why the field gets the current type separately, as its chosen option.
  const types = filterAllowedTaskTypes(
    department?.allowed_high_level_task_types,
    Boolean(task.parent),
    formatMessage,
  );
  // A missing count is taken as 0. One subtask is enough to lock the type, just as a parent or
  // type_locked does.
  const hasSubtasks = (task.children_info?.count ?? 0) > 0;
  const isClosed = status === TASK_STATUSES.CLOSED;
  // Purchase requests have no category row at all, whether they are closed or not.
  const isPurchase = type === HIGH_LEVEL_TASK_TYPES.CATALOG_REQUEST;
  return (
    <ErrorForm
      form={form}
      initialValues={readCaseValues(task)}
      enableReinitialize="merge"
      destroyOnUnmount="unless changed"
      validate={validateCase}
      onSubmit={save}
      className={styles.fields}
    >
      <div className={styles.wide}>
        {isClosed ? (
          <Known label={formatMessage({ id: 'label.summary' })} text={task.title} />
        ) : (
          <SummaryField form={form} stored={task.title} />
        )}
      </div>
      {!isPurchase &&
        (isClosed ? (
          <Known label={formatMessage({ id: 'label.category' })} text={task.category_name} />
        ) : (
          <CategoryField
            form={form}
            teamId={team?.id}
            departmentId={task.service_department?.id}
            task={task}
          />
        ))}
      {hasServiceRequests &&
        (isClosed ? (
          <Known label={formatMessage({ id: 'label.type' })} text={writeTaskType(type)} />
        ) : (
          <SelectField
            name="type"
            label={formatMessage({ id: 'label.type' })}
            options={types}
            chosenOptions={[{ value: type, text: writeTaskType(type) }]}
            disabled={Boolean(task.parent) || task.type_locked === true || hasSubtasks}
            onChange={(chosen) => void changeType(String(chosen))}
          />
        ))}
      <Known
        className={styles.state}
        label={formatMessage({ id: 'label.state' })}
        text={writeTaskStatus(status)}
      />
      {substates.length > 0 && (
        <SelectField
          name="sub_status"
          label={formatMessage({ id: 'label.substate' })}
          options={substates}
        />
      )}
      {isDirty && (
        <Button
          primary
          size="small"
          className={styles.save}
          loading={isBusy}
          onClick={() => void save()}
        >
          {formatMessage({ id: 'label.update' })}
        </Button>
      )}
    </ErrorForm>
  );
}

interface KnownProps {
  readonly label: string;
  readonly text: string | undefined;
  readonly className?: string;
}

/** What can't be changed here. */
function Known({ label, text, className }: KnownProps) {
  return (
    <Field label={label} className={classNames(styles.known, className)}>
      <output>{text}</output>
    </Field>
  );
}
