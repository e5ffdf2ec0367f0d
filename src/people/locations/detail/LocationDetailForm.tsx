import { startCase } from 'es-toolkit/string';
import { useEffect, useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import { useLocalForm } from '#/core/forms/useLocalForm';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { SaveForm } from '#/lumeno/admin/page/SaveForm';
import { Section } from '#/lumeno/Section';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { TextArea } from '#/ui/kit/TextArea';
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
  const [failure, setFailure] = useState<string>();
  const [isSaved, setSaved] = useState(false);
  const managers = location.customLocations ?? [];
  const form = useLocalForm({
    initialValues: {
      note: location.note ?? '',
      choices: Object.fromEntries(
        managers.map(({ id, user, user_full_name }): [number, Choice] => [
          id,
          { user, user_full_name },
        ]),
      ),
    },
    // Managers arrive later, and come anew when only half of a save has worked.
    enableReinitialize: 'merge',
    onSubmit: async ({ note, choices }) => {
      const changed = managers.flatMap(({ id, user }) => {
        const choice = choices[id]?.user ?? user;
        return choice === user ? [] : [{ id, user: choice }];
      });
      setFailure(undefined);
      try {
        await dispatch(
          adminLocationsThunks.submitLocations({
            id: location.id,
            note: note === (location.note ?? '') ? undefined : note,
            locations: changed,
          }),
        );
      } catch (error) {
        const reason = describeFailure(error);
        setFailure(formatMessage({ id: 'console.page.not_saved' }, { reason }));
        return;
      }
      dispatch(
        toastActions.success({
          title: formatMessage({ id: 'console.toast.success' }),
          message: formatMessage({ id: 'console.locations.saved' }),
        }),
      );
      setSaved(true);
    },
  });
  // Only now nothing is unsaved any more, and the page lets go.
  useEffect(() => {
    if (isSaved) onClose();
  }, [isSaved, onClose]);

  const { note, choices } = form.values;
  return (
    <SaveForm
      isDirty={form.dirty && !isSaved}
      isSaving={form.isSubmitting}
      onSave={form.handleSubmit}
      onReset={onClose}
      isClosable
      failure={failure}
      asksBeforeLeaving
    >
      <Section>
        <FactList facts={listLocationFacts(intl, location)} />
        <Fields layout="equal">
          {managers.map(({ id, label }) => (
            <Field key={id} label={label}>
              <UserSelectModal
                header={formatMessage({ id: 'console.locations.add_manager' })}
                isSearchable
                trigger={<PickerTrigger fluid text={choices[id]?.user_full_name ?? ''} />}
                onUserSelect={({ userID, name }) =>
                  form.setFieldValue('choices', {
                    ...choices,
                    [id]: { user: userID, user_full_name: calmName(name) },
                  })
                }
              />
            </Field>
          ))}
        </Fields>
        <Field label={formatMessage({ id: 'console.locations.notes' })}>
          <TextArea
            rows={5}
            value={note}
            onChange={(event) => form.setFieldValue('note', event.target.value)}
          />
        </Field>
      </Section>
    </SaveForm>
  );
}

/** Some companies' records shout: "ALPHA-BETA GAMMA". */
function calmName(name: string): string {
  return name === name.toUpperCase() ? startCase(name.toLowerCase()) : name;
}
