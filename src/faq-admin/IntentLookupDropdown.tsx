/*
 * A form field that searches intents by words and turns stored eids back into names. Both ways
 * dispatch a thunk and end in `toOption`, so the form holds the eid while the person sees the
 * name.
 */
import type { Intent } from '#/agent/records';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormField, type FormFieldProps } from '#/ui/fields/FormField';
import {
  SearchDropdownField,
  type SearchDropdownFieldProps,
} from '#/ui/fields/SearchDropdownField';
import { intentThunks } from './intentCommands';

/**
 * Callers can't pass these; the last three are set below, after the spread props.
 */
type IntentLookupDropdownProps = Omit<
  FormFieldProps<SearchDropdownFieldProps>,
  'multiple' | 'onSearch' | 'onLookUp' | 'wait'
>;

/** Something that people ask the agent for, in a form; it holds the eid: `<IntentLookupDropdown name="intent" label="Target Intent" />`. */
export function IntentLookupDropdown(props: IntentLookupDropdownProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  return (
    <FormField
      {...props}
      component={SearchDropdownField}
      wait={300}
      noResultsMessage={formatMessage({ id: 'label.no_intents_found' })}
      onSearch={async (words: string) =>
        (await dispatch(intentThunks.searchIntents(words))).map(toOption)
      }
      onLookUp={async (eids: readonly unknown[]) => {
        // The lookups all start before one is awaited, so they run side by side. A single
        // rejection rejects the whole.
        const found = eids.map((eid) => dispatch(intentThunks.lookUpIntent(String(eid))));
        return (await Promise.all(found)).flat().map(toOption);
      }}
    />
  );
}

function toOption({ eid, name }: Intent) {
  return { value: eid, text: name };
}
