/*
 * Lets people change the name and description of the open team, beside the picker for its image.
 * The record comes from the context behind useOpenTeam, fills the form, and serves again as the
 * base a save is compared with. A save goes through the store, and its answer supplies the name
 * for the success message. Neither text may be blank.
 */
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { FormValues } from '#/core/forms/formRecord';
import { pickChanges } from '#/core/forms/pickChanges';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { teamThunks } from '../../teamCommands';
import { useOpenTeam } from './openTeam';
import { ServiceTeamImagePicker } from './ServiceTeamImagePicker';

/** What the open team is called, and how it looks on the cards of its cases. */
export function ServiceTeamSettingsTab() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { id, name, description = '' } = useOpenTeam();
  const initialValues = { name, description };

  const save = async (values: FormValues) => {
    const changes = pickChanges(values, initialValues);
    // The toast needs this answer. When the save rejects, the error leaves here for the form and
    // no success is told.
    const saved = await dispatch(teamThunks.saveServiceTeam(id, changes));
    dispatch(
      tellSuccess('console.desk.team_saved', {
        title: 'console.toast.success',
        values: { name: saved.name },
      }),
    );
  };
  return (
    <StoreSaveForm
      form="ServiceTeamSettings"
      subject={id}
      initialValues={initialValues}
      enableReinitialize="merge"
      validate={({ name: typedName, description: typedDescription }) => {
        const text = formatMessage({ id: 'label.required_field' });
        // One problem is told at a time: with both fields blank only the name is marked, and the
        // description gets its message once the name is filled.
        if (isBlank(typedName)) return { name: text };
        return isBlank(typedDescription) ? { description: text } : {};
      }}
      onSubmit={save}
    >
      <Section>
        <ServiceTeamImagePicker />
        <FormField
          name="name"
          required
          showErrorsWithoutSubmitting
          label={formatMessage({ id: 'console.desk.service_team_name' })}
          placeholder={formatMessage({ id: 'console.desk.team_name_hint' })}
        />
        <FormField
          name="description"
          component={TextAreaField}
          required
          rows={3}
          showErrorsWithoutSubmitting
          label={formatMessage({ id: 'console.desk.service_team_description' })}
          placeholder={formatMessage({ id: 'label.enter_description' })}
        />
      </Section>
    </StoreSaveForm>
  );
}

function isBlank(value: unknown): boolean {
  // Spaces alone count as blank, and so does a value that isn't a string, such as undefined.
  return typeof value !== 'string' || !value.trim();
}
