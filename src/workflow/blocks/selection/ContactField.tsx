import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { formatUserName } from '#/people/names/formatUserName';
import { userLoadThunks } from '#/people/users/userLoadCommands';
import { useUserData } from '#/people/users/useUserData';
import { searchActions } from '#/search/searchActions';
import { searchThunks } from '#/search/searchCommands';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { FixedAnswer } from '../FixedAnswer';

interface ContactFieldProps {
  /** The group to which those belong who are offered, written small. */
  readonly name: string;
  readonly label: string;
  readonly readOnly: boolean;
  readonly onClear: () => void;
}

/** One of those who look after somebody new. */
export function ContactField({ readOnly, ...props }: ContactFieldProps) {
  return readOnly ? <KnownContact {...props} /> : <ContactSearch {...props} />;
}

function KnownContact({ name, label }: Pick<ContactFieldProps, 'name' | 'label'>) {
  const { formatMessage } = useIntl();
  const { userData } = useUserData(Number(useStoreField(name).input.value));
  const text = userData ? formatUserName(userData) : formatMessage({ id: 'ui.workflow.not_set' });
  return <FixedAnswer label={label} text={text} />;
}

function ContactSearch({ name, label, onClear }: Omit<ContactFieldProps, 'readOnly'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const search = async (words: string) => {
    dispatch(searchActions.setUserSearchInput(words));
    const found = await dispatch(searchThunks.searchUsers(name.toUpperCase()));
    return (found ?? []).map(({ pk, nickname, last_name }) => ({
      value: Number(pk),
      text: formatUserName({ nickname, last_name }),
    }));
  };
  const lookUp = async (ids: readonly unknown[]) => {
    const { results } = await dispatch(userLoadThunks.getListUsersByID(ids.map(Number)));
    return results.map((person) => ({ value: person.id, text: formatUserName(person) }));
  };
  return (
    <FormField
      name={name}
      component={SearchDropdownField}
      label={label}
      placeholder={formatMessage({ id: 'ui.workflow.search_by_name' })}
      wait={300}
      isClearable
      onSearch={search}
      onLookUp={lookUp}
      onChange={(contact) => {
        if (!contact) onClear();
      }}
    />
  );
}
