/*
 * Turns a list of actions into the items of a menu, which opens from the given trigger or else
 * from an icon button. Choosing an item hands its action to `onPress`.
 */
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Menu } from '#/ui/kit/Menu';
import type { TriggerElement } from '#/ui/kit/Trigger';
import type { ButtonAction, LumenoActionEvent } from '../records';

interface ActionsMenuProps {
  /**
   * Names must differ within the list, because each serves as the key of its item.
   */
  readonly actions: readonly ButtonAction[];
  readonly onPress: (event: LumenoActionEvent) => void;
  readonly trigger?: TriggerElement;
}

/** The actions on a record that have no button of their own. */
export function ActionsMenu({ actions, onPress, trigger }: ActionsMenuProps) {
  const { formatMessage } = useIntl();
  // An item's text falls back to `name` when `content` is missing or empty.
  return (
    <Menu
      trigger={
        trigger ?? (
          <Button
            transparent
            size="small"
            icon="ellipsis vertical"
            aria-label={formatMessage({ id: 'label.actions' })}
          />
        )
      }
      placement="bottom end"
      items={actions.map((action) => ({
        key: action.name,
        text: action.content || action.name,
        onSelect: () => onPress(action),
      }))}
    />
  );
}
