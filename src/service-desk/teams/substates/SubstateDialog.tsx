/*
 * Edits a substate of a team, or adds one, in a small form dialog. The draft fills the form once,
 * and its id alone decides between editing and adding. Task types and states for the two selects
 * come from the store and are fetched only when one of the lists is empty. On submit the form
 * values are turned into a record for the server, and one kind of refusal becomes a message in the
 * dialog, while other errors are thrown on to it.
 */
import { useCallback, useState } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { CASE_STATE_FILTER_OPTIONS } from '#/cases/caseFilterTables';
import { CASE_TASK_TYPES } from '#/cases/records';
import { writeTaskStatus, writeTaskType } from '#/cases/taskTexts';
import type { FormValues } from '#/core/forms/formRecord';
import { hasErrors } from '#/core/forms/formSelectors';
import { readRefusedFields } from '#/core/forms/readRefusedFields';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl, type ViewIntl } from '#/i18n/useIntl';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import { FormField } from '#/ui/fields/FormField';
import { SelectField } from '#/ui/fields/SelectField';
import { Fields } from '#/ui/kit/Fields';
import { deskLookupThunks } from '../../deskLookupCommands';
import type { TaskSubStatus, TaskTypeRecord } from '../../records';
import { substateThunks } from '../../substateCommands';

/** The substate to edit, or, without an id, what a new one begins with. */
export type SubstateDraft = Partial<TaskSubStatus>;

interface SubstateDialogProps {
  readonly draft: SubstateDraft;
  /**
   * Written into the record on each save, so an edited substate is assigned to this team as well.
   */
  readonly teamEid: string;
  /** The page of the list behind, which loads again with a new one. */
  readonly limit: number;
  readonly offset: number;
  readonly onClose: () => void;
}

type SubstateForm = {
  /** Eids. */
  readonly task_type: string | null;
  /**
   * The state that the substate refines, such as the one chosen in the second select.
   */
  readonly parent: string | null;
  readonly sub_status: string;
  readonly order: number | null;
};

/**
 * Serves the number input as its maximum and the check below, so the two can't drift apart.
 */
const HIGHEST_ORDER = 1_000_000;

export function SubstateDialog({ draft, teamEid, limit, offset, onClose }: SubstateDialogProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useAppDispatch();
  // Taken from the draft on the first render only. The object stays the same afterwards, so later
  // renders give the form no new start values.
  const [initialValues] = useState<SubstateForm>(() => ({
    task_type: draft.task_type ?? null,
    parent: draft.parent ?? null,
    sub_status: draft.sub_status ?? '',
    order: draft.order ?? null,
  }));
  const types = useAppSelector(({ caseMgmt }) => caseMgmt.taskTypes.list);
  // The select lists these in the order of CASE_STATE_FILTER_OPTIONS and leaves out statuses that
  // aren't among those options.
  const statuses = useAppSelector(({ caseMgmt }) => caseMgmt.taskStatuses.list);
  // One empty list is enough to load both again.
  const isMissing = types.length === 0 || statuses.length === 0;
  const { state, reload } = useLoad(
    useCallback(async () => {
      // Also ends the run that follows once both lists have arrived and isMissing has turned
      // false.
      if (!isMissing) return;
      await Promise.all([
        dispatch(deskLookupThunks.loadTaskTypes()),
        dispatch(deskLookupThunks.loadTaskStatuses()),
      ]);
    }, [dispatch, isMissing]),
  );
  // Shared by both selects, as their lists load together: they wait, fail and are retried as one.
  const lookup = {
    placeholder: formatMessage({ id: 'label.select' }),
    loading: isMissing && state === 'loading',
    onRetry: state === 'failed' ? reload : undefined,
  };

  const save = async (form: FormValues) => {
    const values = form as SubstateForm;
    // The name typed once is sent as sub_status and as label. Null choices are left undefined, and
    // checkSubstate refuses an order of null, which Number would turn into 0.
    const substate = {
      task_type: values.task_type ?? undefined,
      parent: values.parent ?? undefined,
      sub_status: values.sub_status,
      label: values.sub_status,
      order: Number(values.order),
      service_team: teamEid,
    };
    try {
      await dispatch(
        draft.id
          ? substateThunks.editSubstate(draft.id, substate)
          : substateThunks.addSubstate({ ...substate, active: true }, limit, offset),
      );
      return undefined;
    } catch (error) {
      // A 400 that names no refused field is taken to mean that such a substate exists already.
      // With field errors, or with another status, the error goes on to the form.
      const isTwice =
        isHttpFailure(error) && error.status === 400 && !hasErrors(readRefusedFields(error));
      if (!isTwice) throw error;
      return formatMessage({ id: 'console.desk.substate_twice' });
    }
  };
  return (
    <StoreFormDialog
      form="Substate"
      subject={draft.id}
      initialValues={initialValues}
      validate={(values) => checkSubstate(values as SubstateForm, intl)}
      size="small"
      title={formatMessage({
        id: draft.id ? 'console.desk.edit_substate' : 'console.desk.add_substate',
      })}
      submitLabel={formatMessage({ id: draft.id ? 'label.update' : 'label.add' })}
      onSubmit={save}
      onClose={onClose}
    >
      <Fields layout="equal">
        <SelectField
          {...lookup}
          name="task_type"
          required
          label={formatMessage({ id: 'label.task_type' })}
          options={listTypes(types)}
        />
        <SelectField
          {...lookup}
          name="parent"
          required
          label={formatMessage({ id: 'label.state' })}
          options={CASE_STATE_FILTER_OPTIONS.flatMap(({ value }) =>
            statuses
              .filter(({ status }) => status === value)
              .map(({ eid, status }) => ({ value: eid, text: writeTaskStatus(status) })),
          )}
        />
      </Fields>
      <FormField
        name="sub_status"
        required
        label={formatMessage({ id: 'label.substate' })}
        placeholder={formatMessage({ id: 'label.substate' })}
      />
      <FormField
        name="order"
        required
        label={formatMessage({ id: 'console.common.order' })}
        hint={formatMessage({ id: 'console.desk.order_hint' })}
        type="number"
        min={1}
        max={HIGHEST_ORDER}
        placeholder={formatMessage({ id: 'console.desk.order_example' })}
      />
    </StoreFormDialog>
  );
}

/**
 * Added to the names of these two types so that people can tell them apart; other types get no
 * prefix.
 */
const REQUEST_PREFIXES: Readonly<Record<string, string>> = {
  [CASE_TASK_TYPES.SERVICE_REQUEST]: '(QVR) ',
  [CASE_TASK_TYPES.SNOW_SERVICE_REQUEST]: '(SNOW) ',
};

/** Two of them have the same name. */
function listTypes(types: readonly TaskTypeRecord[]) {
  // Sorted by the bare name before the prefix is added. Otherwise the bracket would pull both
  // request types away from their place in the alphabet.
  return types
    .map(({ eid, type }) => ({
      value: eid,
      name: writeTaskType(type),
      prefix: REQUEST_PREFIXES[type] ?? '',
    }))
    .toSorted((one, other) => one.name.localeCompare(other.name))
    .map(({ value, name, prefix }) => ({ value, text: prefix + name }));
}

/**
 * A key appears only where there is a problem: spreading false or undefined adds nothing, so valid
 * input gives an empty object.
 */
function checkSubstate({ order, sub_status }: SubstateForm, { formatMessage }: ViewIntl) {
  const problem = findOrderProblem(order);
  return {
    ...(!sub_status.trim() && {
      sub_status: formatMessage({ id: 'ui.form.empty' }),
    }),
    ...(problem && { order: formatMessage({ id: problem }) }),
  };
}

function findOrderProblem(order: number | null) {
  if (order === null) return 'ui.form.empty';
  // Has to come before the integer check, which NaN would fail too and so get the wrong message.
  if (Number.isNaN(order)) return 'console.desk.order_number';
  // So 2.5 is refused here, -3 by the next line and 1,000,001 by the last, while 1,000,000 itself
  // still passes.
  if (!Number.isInteger(order)) return 'console.desk.order_integer';
  if (order < 0) return 'console.desk.order_low';
  return order > HIGHEST_ORDER ? 'console.desk.order_high' : undefined;
}
