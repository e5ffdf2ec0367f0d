import { useCallback, useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { FormValues } from '#/core/forms/formRecord';
import { pickChanges } from '#/core/forms/pickChanges';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl, type ViewIntl } from '#/i18n/useIntl';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { SelectField } from '#/ui/fields/SelectField';
import { Fields } from '#/ui/kit/Fields';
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
  /** In minutes. */
  readonly response_sla: number | null;
  readonly resolve_sla: number | null;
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
  const save = async (values: FormValues) => {
    const sent = toCategoryValues(values as CategoryForm);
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
  const minutes = {
    required: true,
    type: 'number',
    placeholder: formatMessage({ id: 'console.desk.type_sla' }),
  } as const;
  return (
    <StoreFormDialog
      form="CaseCategory"
      subject={category?.id}
      initialValues={initialValues}
      validate={(values) => checkCategory(values as CategoryForm, intl)}
      size="small"
      title={formatMessage({ id: 'console.desk.add_category' })}
      submitLabel={formatMessage({ id: category ? 'label.save' : 'label.create' })}
      onSubmit={save}
      onClose={onClose}
    >
      <ClassificationField />
      <FormField
        name="display_name"
        required
        label={formatMessage({ id: 'console.desk.category_name' })}
        hint={formatMessage({ id: 'console.desk.match_hint' })}
        placeholder={formatMessage({ id: 'console.desk.type_name' })}
      />
      <Fields layout="equal">
        <FormField
          {...minutes}
          name="response_sla"
          label={formatMessage({ id: 'console.desk.response_sla' })}
        />
        <FormField
          {...minutes}
          name="resolve_sla"
          label={formatMessage({ id: 'console.desk.resolve_sla' })}
        />
      </Fields>
      <TeamsField />
    </StoreFormDialog>
  );
}

/** What the platform knows that cases of such a department can be about. */
function ClassificationField() {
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
    <SelectField
      name="classification"
      required
      label={formatMessage({ id: 'console.desk.classification' })}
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
function TeamsField() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { id: departmentID } = useOpenDepartment();
  const ofDepartment = `service_department__EQ=${departmentID}`;
  const find = async (filter: string, limit?: number) => {
    const { results } = await dispatch(
      fetchDeskPage<ServiceTeam>('qvrCaseMgmt.serviceTeam', { limit, orderBy: 'name' }, filter),
    );
    return results.map(({ id, name }) => ({ value: id, text: name }));
  };
  // Whoever has to make a team first hears of it before all else is filled in.
  const { answer } = useLoad(
    useCallback(
      () => dispatch(fetchDeskPage('qvrCaseMgmt.serviceTeam', { limit: 1 }, ofDepartment, true)),
      [dispatch, ofDepartment],
    ),
  );
  const notice =
    answer?.count === 0 ? formatMessage({ id: 'console.desk.no_department_teams' }) : undefined;
  return (
    <FormField
      name="teams"
      component={SearchDropdownField}
      required
      label={formatMessage({ id: 'console.desk.teams' })}
      hint={notice}
      noResultsMessage={notice}
      multiple
      wait={300}
      hasFirstOptions
      placeholder={formatMessage({ id: 'console.desk.select_a_team' })}
      onSearch={(words: string) => find(`${ofDepartment}${words && `&name__IC=${words}`}`)}
      onLookUp={(ids: readonly number[]) => find(`id__IN=${ids.join(',')}`, ids.length)}
    />
  );
}

function toCategoryForm(category?: TaskCategory): CategoryForm {
  return {
    classification: category?.classification ?? null,
    display_name: category?.name ?? '',
    response_sla: category?.response_sla ?? null,
    resolve_sla: category?.resolve_sla ?? null,
    teams: category ? (category.teams ?? []) : null,
  };
}

function toCategoryValues(form: CategoryForm): CategoryValues {
  return {
    classification: form.classification ?? 0,
    display_name: form.display_name.trim(),
    response_sla: form.response_sla ?? 0,
    resolve_sla: form.resolve_sla ?? 0,
    teams: form.teams ?? [],
  };
}

function checkCategory(values: CategoryForm, { formatMessage }: ViewIntl) {
  const empty = formatMessage({ id: 'console.common.not_empty' });
  return {
    ...(!values.classification && { classification: empty }),
    ...(!values.display_name.trim() && { display_name: empty }),
    ...(!values.response_sla && { response_sla: empty }),
    ...(!values.resolve_sla && { resolve_sla: empty }),
    ...(!values.teams && { teams: formatMessage({ id: 'console.desk.select_team' }) }),
  };
}
