import { useCallback, useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { pickChanges } from '#/core/forms/pickChanges';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import { useLocalForm } from '#/core/forms/useLocalForm';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl, type ViewIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Input } from '#/ui/kit/Input';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { departmentThunks, type CategoryValues } from '../../departmentCommands';
import { deskLookupThunks } from '../../deskLookupCommands';
import { fetchDeskPage } from '../../fetchDeskPage';
import type { ServiceTeam, TaskCategory } from '../../records';
import { useOpenDepartment } from '../detail/openDepartment';

interface CategoryDialogProps {
  /** The one to edit; without it, a new one is made. */
  readonly category?: TaskCategory;
  readonly onClose: () => void;
  readonly onSaved: () => void;
}

type CategoryForm = {
  readonly classification: number | null;
  readonly display_name: string;
  /** As typed. */
  readonly response_sla: string;
  readonly resolve_sla: string;
  /** Null until somebody has chosen; none at all is a choice, too. */
  readonly teams: readonly number[] | null;
};

/** Makes or edits what cases of the open department can be about. */
export function CategoryDialog({ category, onClose, onSaved }: CategoryDialogProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useAppDispatch();
  const { id: departmentID } = useOpenDepartment();
  const [initialValues] = useState(() => toCategoryForm(category));
  const form = useLocalForm<CategoryForm>({
    initialValues,
    validate: (values) => checkCategory(values, intl),
  });
  useInterruptedForm({ ...form, form: 'CaseCategory', subject: category?.id, initialValues });
  const { values, setFieldValue } = form;
  const frame = (name: keyof CategoryForm) => ({
    required: true,
    error: form.touched[name] && form.errors[name],
    onBlur: () => form.setFieldTouched(name),
  });

  const save = async () => {
    const sent = toCategoryValues(values);
    await dispatch(
      category
        ? departmentThunks.updateTaskCategory(
            category.id,
            departmentID,
            pickChanges(sent, toCategoryValues(initialValues)),
          )
        : departmentThunks.createTaskCategory(departmentID, sent),
    );
    dispatch(
      tellSuccess(category ? 'console.desk.category_updated' : 'console.desk.category_created', {
        title: 'console.toast.success',
        values: { name: sent.display_name },
      }),
    );
    onSaved();
  };
  const drawMinutes = (name: 'response_sla' | 'resolve_sla') => (
    <Field label={formatMessage({ id: `console.desk.${name}` })} {...frame(name)}>
      <Input
        type="number"
        placeholder={formatMessage({ id: 'console.desk.type_sla' })}
        value={values[name]}
        onChange={(event) => setFieldValue(name, event.target.value)}
      />
    </Field>
  );
  return (
    <FormDialog
      open
      size="small"
      title={formatMessage({ id: 'console.desk.add_category' })}
      submitLabel={formatMessage({ id: category ? 'label.save' : 'label.create' })}
      canSubmit={form.isValid}
      isDirty={form.dirty}
      onSubmit={save}
      onClose={onClose}
    >
      <Field
        label={formatMessage({ id: 'console.desk.classification' })}
        {...frame('classification')}
      >
        <ClassificationDropdown
          value={values.classification}
          onChange={(id) => setFieldValue('classification', id)}
        />
      </Field>
      <Field
        label={formatMessage({ id: 'console.desk.category_name' })}
        hint={formatMessage({ id: 'console.desk.match_hint' })}
        {...frame('display_name')}
      >
        <Input
          placeholder={formatMessage({ id: 'console.desk.type_name' })}
          value={values.display_name}
          onChange={(event) => setFieldValue('display_name', event.target.value)}
        />
      </Field>
      <Fields layout="equal">
        {drawMinutes('response_sla')}
        {drawMinutes('resolve_sla')}
      </Fields>
      <Field label={formatMessage({ id: 'console.desk.teams' })} {...frame('teams')}>
        <TeamsDropdown value={values.teams} onChange={(ids) => setFieldValue('teams', ids)} />
      </Field>
    </FormDialog>
  );
}

/** What the platform knows that cases of such a department can be about. */
function ClassificationDropdown(props: {
  readonly value: number | null;
  readonly onChange: (id: number) => void;
}) {
  const { formatMessage, locale } = useIntl();
  const dispatch = useAppDispatch();
  const { id: departmentID } = useOpenDepartment();
  const { state, answer, reload } = useLoad(
    useCallback(
      () => dispatch(deskLookupThunks.loadTaskClassification(departmentID)),
      [dispatch, departmentID],
    ),
  );
  return (
    <Dropdown
      {...props}
      search
      placeholder={formatMessage({ id: 'label.select_one' })}
      options={(answer ?? [])
        .map(({ id, name }) => ({ value: id, text: name }))
        .toSorted((left, right) => left.text.localeCompare(right.text, locale))}
      loading={state === 'loading'}
      onRetry={state === 'failed' ? reload : undefined}
    />
  );
}

/** Out of the teams of the open department. */
function TeamsDropdown(props: {
  readonly value: readonly number[] | null;
  readonly onChange: (ids: readonly number[]) => void;
}) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { id: departmentID } = useOpenDepartment();
  const find = async (filter: string, limit?: number) => {
    const { results } = await dispatch(
      fetchDeskPage<ServiceTeam>('qvrCaseMgmt.serviceTeam', { limit, orderBy: 'name' }, filter),
    );
    return results.map(({ id, name }) => ({ value: id, text: name }));
  };
  return (
    <SearchDropdown
      {...props}
      multiple
      wait={300}
      hasFirstOptions
      placeholder={formatMessage({ id: 'console.desk.select_a_team' })}
      onSearch={(words) =>
        find(`service_department__EQ=${departmentID}${words && `&name__IC=${words}`}`)
      }
      onLookUp={(ids) => find(`id__IN=${ids.join(',')}`, ids.length)}
    />
  );
}

function toCategoryForm(category?: TaskCategory): CategoryForm {
  return {
    classification: category?.classification ?? null,
    display_name: category?.name ?? '',
    response_sla: String(category?.response_sla ?? ''),
    resolve_sla: String(category?.resolve_sla ?? ''),
    teams: category ? (category.teams ?? []) : null,
  };
}

function toCategoryValues(form: CategoryForm): CategoryValues {
  return {
    classification: form.classification ?? 0,
    display_name: form.display_name.trim(),
    response_sla: Number(form.response_sla),
    resolve_sla: Number(form.resolve_sla),
    teams: form.teams ?? [],
  };
}

function checkCategory(values: CategoryForm, { formatMessage }: ViewIntl) {
  const empty = formatMessage({ id: 'console.desk.empty' });
  return {
    ...(!values.classification && { classification: empty }),
    ...(!values.display_name.trim() && { display_name: empty }),
    ...(!Number(values.response_sla) && { response_sla: empty }),
    ...(!Number(values.resolve_sla) && { resolve_sla: empty }),
    ...(!values.teams && { teams: formatMessage({ id: 'console.desk.select_team' }) }),
  };
}
