/*
 * Shows one contact, either as fixed text or as a search for people. The name serves twice: as it
 * stands it is the form field, and in capitals it goes to usePersonSearch as the group. The
 * field's value is read as the number of a user, from which KnownContact gets the name to show.
 */
import { useStoreField } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { formatUserName } from '#/people/names/formatUserName';
import { usePersonSearch } from '#/people/pickers/usePersonSearch';
import { useUserData } from '#/people/users/useUserData';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { FixedAnswer } from '../FixedAnswer';

interface ContactFieldProps {
  /** The group to which those belong who are offered, written small. */
  readonly name: string;
  readonly label: string;
  readonly readOnly: boolean;
  readonly hint?: string;
  /**
   * Called when the field is emptied, so that the owner can drop what it has kept.
   */
  readonly onClear: () => void;
}

/** One of those who look after somebody new. */
export function ContactField({ readOnly, ...props }: ContactFieldProps) {
  // Two components, because hooks can't be called conditionally within one: a fixed contact sets
  // up no search, and a search asks for no user data.
  return readOnly ? <KnownContact {...props} /> : <ContactSearch {...props} />;
}

function KnownContact({ name, label }: Pick<ContactFieldProps, 'name' | 'label'>) {
  const { formatMessage } = useIntl();
  const { userData } = useUserData(Number(useStoreField(name).input.value));
  // As long as there are no user data, the text says that nothing is set.
  const text = userData ? formatUserName(userData) : formatMessage({ id: 'ui.workflow.not_set' });
  return <FixedAnswer label={label} text={text} />;
}

function ContactSearch({ name, label, hint, onClear }: Omit<ContactFieldProps, 'readOnly'>) {
  const { formatMessage } = useIntl();
  const people = usePersonSearch(name.toUpperCase());
  return (
    <FormField
      name={name}
      component={SearchDropdownField}
      label={label}
      hint={hint}
      placeholder={formatMessage({ id: 'ui.workflow.search_by_name' })}
      {...people}
      isClearable
      onChange={(contact) => {
        // A new choice needs no call, as ContactsBlock reads the chosen people from the form when
        // the step is submitted.
        if (!contact) onClear();
      }}
    />
  );
}
