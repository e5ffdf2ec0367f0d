import { SearchDropdown, type SearchDropdownProps } from '#/ui/kit/SearchDropdown';
import { BoundField } from './BoundField';
import { useDropdownField, type DropdownFieldBase } from './useDropdownField';

type Handed = 'onSearch' | 'wait' | 'hasFirstOptions' | 'chosenOptions' | 'onLookUp';
type Look = 'placeholder' | 'loading' | 'upward' | 'noResultsMessage';

export interface SearchDropdownFieldProps
  extends DropdownFieldBase, Pick<SearchDropdownProps<unknown>, Handed | Look> {
  /** What is chosen can be taken away again; then the form holds null. */
  readonly isClearable?: boolean;
}

/**
 * One choice, or several, out of what a search finds, in a form:
 *
 * `<FormField name="lead" component={SearchDropdownField} label="Team lead" wait={300} onSearch={searchPeople} />`
 */
export function SearchDropdownField({ isClearable, ...props }: SearchDropdownFieldProps) {
  const { frame, dropdown, clear } = useDropdownField(props);
  return (
    <BoundField {...frame}>
      {dropdown.multiple ? (
        <SearchDropdown {...dropdown} />
      ) : (
        <SearchDropdown {...dropdown} onClear={isClearable ? clear : undefined} />
      )}
    </BoundField>
  );
}
