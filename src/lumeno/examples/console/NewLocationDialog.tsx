import { useState } from 'react';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { FormDialog } from '../../admin/page/FormDialog';
import { wait, type ExampleLocation, type LocationKind } from './locations';
import { useWords } from './words';

interface NewLocationDialogProps {
  readonly open: boolean;
  readonly taken: readonly string[];
  readonly onClose: () => void;
  readonly onCreate: (location: ExampleLocation) => void;
}

const NOTHING = { name: '', city: '', kind: undefined as LocationKind | undefined };

export function NewLocationDialog({ open, taken, onClose, onCreate }: NewLocationDialogProps) {
  const words = useWords();
  const [values, setValues] = useState(NOTHING);
  const { name, city, kind } = values;
  const create = async () => {
    await wait();
    if (taken.includes(name)) return words.taken;
    if (!kind) return undefined;
    onCreate({ id: name, name, city, kind, people: 0, cases: 0, isOpen: true });
    return undefined;
  };
  return (
    <FormDialog
      open={open}
      title={words.newLocation}
      submitLabel={words.create}
      canSubmit={name !== '' && kind !== undefined}
      isDirty={values !== NOTHING}
      onSubmit={create}
      onClose={() => {
        setValues(NOTHING);
        onClose();
      }}
    >
      <Field label={words.name} required>
        <Input
          value={name}
          onChange={(event) => setValues({ ...values, name: event.target.value })}
        />
      </Field>
      <Field label={words.kind} required>
        <Dropdown
          options={Object.entries(words.kinds).map(([value, text]) => ({
            value: value as LocationKind,
            text,
          }))}
          value={kind}
          onChange={(next) => setValues({ ...values, kind: next })}
        />
      </Field>
      <Field label={words.city}>
        <Input
          value={city}
          onChange={(event) => setValues({ ...values, city: event.target.value })}
        />
      </Field>
    </FormDialog>
  );
}
