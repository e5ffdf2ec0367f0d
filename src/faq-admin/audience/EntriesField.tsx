/*
 * Shows the entries of one audience list, as labels when it is read-only and otherwise as a
 * searchable dropdown. Entries and choices are turned into options with text values, since the
 * dropdown works with strings. What it reports is turned back into entries before it goes to
 * `onChange`.
 */
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Label } from '#/ui/kit/Label';
import { PickedLabels } from '#/ui/lists/PickedLabels';
import type { AudienceEntry } from './records';

interface EntriesFieldProps {
  readonly label: string;
  readonly entries: readonly AudienceEntry[] | undefined;
  /** What can be chosen, as it would stand in the condition. */
  readonly choices: readonly AudienceEntry[];
  readonly readOnly: boolean;
  readonly onChange: (entries: readonly AudienceEntry[]) => void;
}

/** Several entries of one list. Those that can't be chosen any more stay until somebody takes them out. */
export function EntriesField({
  label,
  entries = [],
  choices,
  readOnly,
  onChange,
}: EntriesFieldProps) {
  const { formatMessage } = useIntl();
  // An empty list restricts nothing, so both forms say "all" for it.
  const all = formatMessage({ id: 'label.all' });
  const toOption = (entry: AudienceEntry) => {
    // Ids are compared as text because an entry read from a stored condition has the id "7" where
    // the choice may have the number 7.
    const choice = choices.find(({ id }) => String(id) === String(entry.id));
    // Entries read from a text can have an empty name. Then the name of the matching choice is
    // used, and the bare id if there is none.
    return { value: String(entry.id), text: entry.name || choice?.name || String(entry.id) };
  };
  const chosen = entries.map(toOption);
  // Entries come before choices, so one that was already picked is kept as it was, with all it
  // carries. Cutting to one avoids a double when an id is in both; an unknown id gives an empty
  // array and drops out.
  const find = (id: string) =>
    [...entries, ...choices].filter((entry) => String(entry.id) === id).slice(0, 1);
  return (
    <Field label={label}>
      {readOnly ? (
        <PickedLabels>
          {chosen.length > 0
            ? chosen.map(({ value, text }) => <Label key={value}>{text}</Label>)
            : [<Label key="all">{all}</Label>]}
        </PickedLabels>
      ) : (
        <Dropdown
          multiple
          search
          placeholder={all}
          options={choices.map(toOption)}
          chosenOptions={chosen}
          value={chosen.map(({ value }) => value)}
          onChange={(ids) => onChange(ids.flatMap(find))}
        />
      )}
    </Field>
  );
}
