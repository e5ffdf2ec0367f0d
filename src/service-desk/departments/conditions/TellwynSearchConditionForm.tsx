import { useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import { useLocalForm } from '#/core/forms/useLocalForm';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { faqThunks } from '#/faq-admin/faqCommands';
import { intentThunks } from '#/faq-admin/intentCommands';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import type { TellwynSearchCondition } from '../../records';
import { tellwynSearchConditionThunks } from '../../searchConditionCommands';
import { useOpenDepartment } from '../detail/openDepartment';

interface TellwynSearchConditionFormProps {
  /** The one to edit; without it, a new one is made. */
  readonly condition?: TellwynSearchCondition;
  readonly onClose: () => void;
}

/** All but the action are eids. */
type ConditionForm = {
  readonly action: string;
  readonly service_team: string | null;
  readonly task_intent: string | null;
  readonly task_type: string | null;
  readonly task_category: string | null;
  readonly order_at_bottom: boolean;
};

const MANY_OPTIONS = 10;
const MOST_INTENTS = 5;

/** For which cases of the open department agents have to ask Tellwyn, and before which step. */
export function TellwynSearchConditionForm({
  condition,
  onClose,
}: TellwynSearchConditionFormProps) {
  const { formatMessage, locale } = useIntl();
  const dispatch = useAppDispatch();
  const { eid: departmentEid = '' } = useOpenDepartment();
  const { serviceDepartmentCategories, serviceDepartmentTeam, taskTypes, tellwynSearchConditions } =
    useAppSelector(({ caseMgmt }) => caseMgmt);
  const [initialValues] = useState<ConditionForm>(() => ({
    action: condition?.action ?? 'REASSIGN_SERVICE_TEAM',
    service_team: condition?.service_team ?? null,
    task_intent: condition?.task_intent ?? null,
    task_type: condition?.task_type ?? null,
    task_category: condition?.task_category ?? null,
    order_at_bottom: condition?.order_at_bottom ?? false,
  }));
  const form = useLocalForm<ConditionForm>({ initialValues });
  useInterruptedForm({ ...form, form: 'SearchCondition', subject: condition?.eid, initialValues });
  const { values, dirty, setFieldValue } = form;

  const save = async () => {
    if (condition) {
      await dispatch(tellwynSearchConditionThunks.updateCondition({ ...condition, ...values }));
    } else {
      const order_of_execution = values.order_at_bottom ? tellwynSearchConditions.list.length : 0;
      const created = { ...values, order_of_execution, service_department: departmentEid };
      await dispatch(
        tellwynSearchConditionThunks.createCondition(created, !values.order_at_bottom),
      );
    }
    dispatch(
      tellSuccess(condition ? 'console.desk.condition_updated' : 'console.desk.condition_created', {
        title: 'console.toast.success',
      }),
    );
  };
  const drawChoice = (
    name: 'service_team' | 'task_category' | 'task_type',
    rows: readonly { readonly eid?: string; readonly text: string }[],
  ) => (
    <Field label={formatMessage({ id: `console.desk.condition_${name}` })}>
      <Dropdown
        search={rows.length > MANY_OPTIONS}
        disabled={rows.length === 0}
        placeholder={formatMessage({ id: `console.desk.choose_${name}` })}
        options={rows
          .flatMap(({ eid, text }) => (eid ? [{ value: eid, text }] : []))
          .toSorted((one, other) => one.text.localeCompare(other.text, locale))}
        value={values[name]}
        onChange={(eid) => setFieldValue(name, eid)}
        onClear={() => setFieldValue(name, null)}
      />
    </Field>
  );
  return (
    <FormDialog
      open
      size="small"
      title={formatMessage({
        id: condition ? 'console.desk.update_condition_title' : 'console.desk.add_condition_title',
      })}
      submitLabel={formatMessage({
        id: condition ? 'console.desk.update_condition' : 'console.desk.add_condition',
      })}
      isDirty={dirty}
      onSubmit={save}
      onClose={onClose}
    >
      <Fields layout="equal">
        <Field label={formatMessage({ id: 'label.action' })}>
          <Dropdown
            options={[
              {
                value: 'REASSIGN_SERVICE_TEAM',
                text: formatMessage({ id: 'console.desk.change_team' }),
              },
              { value: 'RESOLVE_TASK', text: formatMessage({ id: 'console.desk.resolve_task' }) },
            ]}
            value={values.action}
            onChange={(action) => setFieldValue('action', action)}
          />
        </Field>
        {drawChoice(
          'task_type',
          taskTypes.list.map(({ eid, label }) => ({ eid, text: label })),
        )}
      </Fields>
      <Fields layout="equal">
        {drawChoice(
          'service_team',
          serviceDepartmentTeam.list.map(({ eid, name }) => ({ eid, text: name })),
        )}
        {drawChoice(
          'task_category',
          serviceDepartmentCategories.list.map(({ eid, name }) => ({ eid, text: name })),
        )}
      </Fields>
      <Field label={formatMessage({ id: 'console.desk.target_intent' })}>
        <SearchDropdown
          wait={1000}
          placeholder={formatMessage({ id: 'console.desk.search_intent' })}
          value={values.task_intent}
          onChange={(eid) => setFieldValue('task_intent', eid)}
          onClear={() => setFieldValue('task_intent', null)}
          onSearch={async (query) => {
            const answer = await dispatch(
              faqThunks.loadTopFaqMatches({ query, limit: MOST_INTENTS }),
            );
            return answer === 'dropped' ? [] : answer.results.map(toOption);
          }}
          onLookUp={async (eids) => {
            const found = eids.map((eid) => dispatch(intentThunks.lookUpIntent(eid)));
            return (await Promise.all(found)).flat().map(toOption);
          }}
        />
      </Field>
      {!condition && (
        <Checkbox
          label={formatMessage({ id: 'console.desk.order_at_bottom' })}
          checked={values.order_at_bottom}
          onChange={(event) => setFieldValue('order_at_bottom', event.target.checked)}
        />
      )}
    </FormDialog>
  );
}

function toOption({ eid, name }: { readonly eid?: unknown; readonly name?: unknown }) {
  return { value: String(eid), text: String(name) };
}
