import type { FilterPickerProps } from '#/ui/filter/filterRecords';
import { Label } from '#/ui/kit/Label';
import { PickedLabels } from '#/ui/lists/PickedLabels';
import { PickerTrigger } from '../hierarchy/PickerTrigger';
import { formatUserName } from '../names/formatUserName';
import { useUserData } from '../users/useUserData';
import type { UserSelectOptions } from './UserSelectDialog';
import { UserSelectModal } from './UserSelectModal';

type UserFilterPickerProps = FilterPickerProps & Pick<UserSelectOptions, 'scope' | 'serviceTeam'>;

/** Several people for a filter: `{ value: 'some', text: 'label.specific_people', type: 'user', picker: UserFilterPicker }`. */
export function UserFilterPicker({
  ids,
  onChange,
  label,
  header = label,
  disabled,
  ...people
}: UserFilterPickerProps) {
  return (
    <>
      <PickedLabels>
        {ids.map((id) => (
          <PickedUser
            key={id}
            id={id}
            onRemove={disabled ? undefined : () => onChange(ids.filter((other) => other !== id))}
          />
        ))}
      </PickedLabels>
      <UserSelectModal
        {...people}
        trigger={
          <PickerTrigger
            data-testid="userpicker_dropdown"
            text=""
            placeholder={label}
            aria-label={label}
            disabled={disabled}
            fluid
          />
        }
        header={header}
        isSearchable
        defaultSelectedUsers={ids}
        onUserSelect={({ userID }) => onChange([...ids, userID])}
      />
    </>
  );
}

interface PickedUserProps {
  readonly id: number;
  readonly onRemove: (() => void) | undefined;
}

function PickedUser({ id, onRemove }: PickedUserProps) {
  const { userData } = useUserData(id);
  return <Label onRemove={onRemove}>{formatUserName(userData ?? {})}</Label>;
}
