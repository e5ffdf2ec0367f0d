import { useState } from 'react';
import { lateModule } from '#/ui/kit/lateModule';
import { Trigger, type TriggerElement } from '#/ui/kit/Trigger';
import type { UserSelectOptions } from './UserSelectDialog';

interface UserSelectModalProps extends UserSelectOptions {
  /** Opens it when pressed. */
  readonly trigger?: TriggerElement;
  /** Given, the owner decides, and closes it in answer to `onClose`. */
  readonly open?: boolean;
  readonly defaultOpen?: boolean;
  readonly onClose?: () => void;
}

const useLateDialog = lateModule(() => import('./UserSelectDialog'));

/**
 * The dialog in which somebody is picked out of a list or a search. It loads when it is first opened.
 *
 * `<UserSelectModal trigger={<Button>Assign</Button>} scope="agents" header="Assign to" isSearchable onUserSelect={assign} />`
 */
export function UserSelectModal({
  trigger,
  open,
  defaultOpen = false,
  onClose,
  ...options
}: UserSelectModalProps) {
  const [isOpen, setOpen] = useState(defaultOpen);
  const isShown = open ?? isOpen;
  const [opening, setOpening] = useState({ isShown: false, count: 0 });
  if (opening.isShown !== isShown) {
    setOpening({ isShown, count: opening.count + Number(isShown) });
  }
  const late = useLateDialog(isShown);
  return (
    <>
      {trigger && (
        <Trigger element={trigger} aria-haspopup="dialog" onClick={() => setOpen(true)} />
      )}
      {late && opening.count > 0 && (
        <late.UserSelectDialog
          // Each opening begins anew. The closed dialog stays, to give the focus back.
          key={opening.count}
          {...options}
          open={isShown}
          onClose={() => {
            setOpen(false);
            onClose?.();
          }}
        />
      )}
    </>
  );
}
