/*
 * Draws one action as a button and reports a press as a copy of the action under its resolved
 * name.
 */
import { Button } from '#/ui/kit/Button';
import type { ButtonAction, LumenoActionEvent } from '../records';

interface ActionButtonProps {
  readonly action: ButtonAction;
  readonly onPress: (event: LumenoActionEvent) => void;
}

/** One of the owner's actions on a record. */
export function ActionButton({ action, onPress }: ActionButtonProps) {
  // `actionName` wins over `name`; the button and the event carry the same result.
  const name = action.actionName ?? action.name;
  return (
    <Button
      basic
      size={action.size}
      name={name}
      aria-label={action.label}
      onClick={() => onPress({ ...action, name })}
    >
      {action.content ?? action.label ?? name}
    </Button>
  );
}
