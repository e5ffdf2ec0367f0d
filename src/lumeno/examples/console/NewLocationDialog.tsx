import type { FormValues } from '#/core/forms/formRecord';
import { SubmitError } from '#/core/forms/runSubmit';
import { FormField } from '#/ui/fields/FormField';
import { SelectField } from '#/ui/fields/SelectField';
import { StoreFormDialog } from '../../admin/page/StoreFormDialog';
import { wait, type ExampleLocation, type LocationKind } from './locations';
import { useWords } from './words';

interface NewLocationDialogProps {
  readonly taken: readonly string[];
  readonly onClose: () => void;
  readonly onCreate: (location: ExampleLocation) => void;
}

const NOTHING = { name: '', kind: null, city: '' };

export function NewLocationDialog({ taken, onClose, onCreate }: NewLocationDialogProps) {
  const words = useWords();
  const create = async (values: FormValues) => {
    const { name, city, kind } = values as { name: string; city: string; kind: LocationKind };
    await wait();
    // What a server refuses for a field becomes the same by itself.
    if (taken.includes(name)) throw new SubmitError({ name: words.taken });
    onCreate({ id: name, name, city, kind, people: 0, cases: 0, isOpen: true });
  };
  return (
    <StoreFormDialog
      form="NewLocation"
      initialValues={NOTHING}
      validate={({ name, kind }) => ({
        ...(!name && { name: words.required }),
        ...(!kind && { kind: words.required }),
      })}
      title={words.newLocation}
      submitLabel={words.create}
      onSubmit={create}
      onClose={onClose}
    >
      <FormField name="name" required label={words.name} hint={words.nameHint} />
      <SelectField
        name="kind"
        required
        label={words.kind}
        options={Object.entries(words.kinds).map(([value, text]) => ({ value, text }))}
      />
      <FormField name="city" label={words.city} />
    </StoreFormDialog>
  );
}
