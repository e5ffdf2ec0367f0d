/*
 * Edits the note of a place and the user behind each of its managers. The fields start from the
 * location passed in; on saving, each is compared with that location again, and just the
 * differences go to submitLocations. Success is announced after the dispatch has resolved, and
 * StoreSaveForm gets onClose both for saving and for cancelling.
 */
import { startCase } from 'es-toolkit/string';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { FormValues } from '#/core/forms/formRecord';
import type { FieldInput } from '#/core/forms/useStoreField';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { PickerTrigger } from '../../hierarchy/PickerTrigger';
import { UserSelectModal } from '../../pickers/UserSelectModal';
import { adminLocationsThunks } from '../adminLocationsCommands';
import type { AdminLocation, LocationManager } from '../adminLocationsState';
import { listLocationFacts } from './listLocationFacts';

interface LocationDetailFormProps {
  readonly location: AdminLocation;
  /** Back to mere looking. */
  readonly onClose: () => void;
}

type Choice = Pick<LocationManager, 'user' | 'user_full_name'>;

/** Lets an administrator choose who looks after a place, and write notes. */
export function LocationDetailForm({ location, onClose }: LocationDetailFormProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useAppDispatch();
  const managers = location.customLocations ?? [];

  const save = async (values: FormValues) => {
    const note = values['note'] as string;
    // An untouched note goes as undefined, not as text. A missing note is compared as '', the same
    // value the field starts with, so null against '' is no change.
    await dispatch(
      adminLocationsThunks.submitLocations({
        id: location.id,
        note: note === (location.note ?? '') ? undefined : note,
        locations: managers.flatMap(({ id, user }) => {
          // Relies on initialValues having given this manager a field; without one, reading
          // choice.user would throw.
          const choice = values[getFieldName(id)] as Choice;
          // Manager 2 without a user, for whom 8 is chosen, gives { id: 2, user: 8 }; manager 1,
          // still at 5, gives an empty array, which flatMap leaves out.
          return choice.user === user ? [] : [{ id, user: choice.user }];
        }),
      }),
    );
    // A rejected dispatch throws at the await above, so this is not reached and the rejection goes
    // on to the caller of save.
    dispatch(tellSuccess('console.locations.saved', { title: 'console.toast.success' }));
  };
  return (
    <StoreSaveForm
      form="LocationDetailForm"
      subject={location.id}
      initialValues={{
        note: location.note ?? '',
        ...Object.fromEntries(
          managers.map(({ id, user, user_full_name }) => [
            getFieldName(id),
            { user, user_full_name },
          ]),
        ),
      }}
      // Managers arrive later, and come anew when only half of a save has worked.
      enableReinitialize="merge"
      onSubmit={save}
      isEditing
      onSaved={onClose}
      onCancel={onClose}
    >
      <Section>
        <FactList facts={listLocationFacts(intl, location)} />
        <Fields layout="equal">
          {managers.map(({ id, label }) => (
            <FormField key={id} name={getFieldName(id)} component={ManagerField} label={label} />
          ))}
        </Fields>
        <FormField
          name="note"
          component={TextAreaField}
          label={formatMessage({ id: 'console.locations.notes' })}
          rows={5}
        />
      </Section>
    </StoreSaveForm>
  );
}

/**
 * Initial values, fields and save must agree on this key: manager 2 is found under "manager2".
 */
function getFieldName(managerID: number): string {
  return `manager${managerID}`;
}

interface ManagerFieldProps {
  readonly input: FieldInput;
  readonly label: string;
}

function ManagerField({ input, label }: ManagerFieldProps) {
  const { formatMessage } = useIntl();
  // Id and name are held together: the name is for the trigger, the id is what save compares and
  // sends. A choice must hand on both, or the trigger would show no name.
  const choice = input.value as Choice | undefined;
  return (
    <Field label={label}>
      <UserSelectModal
        scope="employees"
        header={formatMessage({ id: 'console.locations.add_manager' })}
        isSearchable
        trigger={<PickerTrigger fluid text={choice?.user_full_name ?? ''} />}
        onUserSelect={({ userID, name }) =>
          input.onChange({ user: userID, user_full_name: calmName(name) })
        }
      />
    </Field>
  );
}

/** Some companies' records shout: "ALPHA-BETA GAMMA". */
function calmName(name: string): string {
  // A name with any small letter stays as it is. Otherwise startCase splits at the hyphen too, so
  // the example becomes "Alpha Beta Gamma".
  return name === name.toUpperCase() ? startCase(name.toLowerCase()) : name;
}
