import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { QvrModal, type QvrModalProps } from '#/ui/modals/QvrModal';
import { walkToRows } from './walkToRows';

interface UserSelectModalFrameProps extends Pick<
  QvrModalProps,
  'content' | 'header' | 'trigger' | 'open' | 'defaultOpen' | 'onOpen' | 'onClose'
> {
  readonly isSearchable?: boolean;
  /** Keeps the place of the search box free while there is nothing to search. */
  readonly isSearchHidden?: boolean;
  readonly isLoadingSearch?: boolean;
  readonly label?: string;
  readonly placeholder?: string;
  readonly onSearch?: (text: string) => void;
  /** What the search box holds, for owners who take it away at times. */
  readonly searchText?: string;
  /** A step in which a team is picked has nobody to search for. */
  readonly pickTeam?: boolean;
  /** Somebody is marked, so that "Select" can be pressed. */
  readonly selectButtonEnabled?: boolean;
  readonly onUserSelect: () => void;
}

/** The dialog in which people are picked: a search box, the owner's list, and a button that takes the choice. */
export function UserSelectModalFrame({
  isSearchable = true,
  isSearchHidden = false,
  isLoadingSearch,
  label,
  placeholder,
  onSearch,
  searchText,
  pickTeam,
  selectButtonEnabled = false,
  onUserSelect,
  ...modal
}: UserSelectModalFrameProps) {
  const intl = useIntl();
  const searchBox = (
    <Field
      label={label || intl.formatMessage({ id: 'label.navigation_search' })}
      isLabelHidden={!label}
      style={isSearchHidden ? { visibility: 'hidden' } : undefined}
    >
      <Input
        type="search"
        icon="search"
        placeholder={placeholder}
        loading={isLoadingSearch}
        value={searchText}
        onChange={(event) => onSearch?.(event.target.value)}
        onKeyDown={walkToRows}
      />
    </Field>
  );
  return (
    <QvrModal
      {...modal}
      preScrollContent={isSearchable && !pickTeam ? searchBox : undefined}
      actions={
        <Button primary disabled={!selectButtonEnabled} onClick={onUserSelect}>
          {intl.formatMessage({ id: 'label.select' })}
        </Button>
      }
    />
  );
}
