import { useState, type CSSProperties, type ReactNode, type Ref, type RefObject } from 'react';
import type { FormProps } from './Form';
import { lateModule } from './lateModule';

export interface DialogProps {
  readonly open: boolean;
  /** Escape, the close button, or a press beside the dialog. The owner sets `open` to false. */
  readonly onClose: () => void;
  /** The title, which also names the dialog. Without it give an `aria-label`. */
  readonly header?: ReactNode;
  /** Buttons at the bottom, the main one last. They stay in sight while the content scrolls. */
  readonly actions?: ReactNode;
  readonly size?: 'small' | 'medium' | 'large' | 'full';
  /** False for a dialog with something to lose: a press beside it does nothing. */
  readonly closeOnDimmerClick?: boolean;
  /** Replaces the close button at the top; `null` shows none. */
  readonly closeButton?: ReactNode;
  /** Draws only the frame, and the children fill it. */
  readonly isBare?: boolean;
  /** Makes all of it one form, which Enter or the button of `type="submit"` among the actions sends. */
  readonly onSubmit?: FormProps['onSubmit'];
  /** What takes the focus first; otherwise the first control of the content. */
  readonly initialFocus?: RefObject<HTMLElement | null>;
  readonly role?: 'dialog' | 'alertdialog';
  readonly id?: string;
  readonly className?: string;
  readonly style?: CSSProperties;
  readonly ref?: Ref<HTMLDivElement>;
  readonly 'aria-label'?: string;
  readonly 'aria-describedby'?: string;
  readonly children?: ReactNode;
}

const useLateFrame = lateModule(() => import('./DialogFrame'), 'ahead');

/**
 * A window over the page, which waits behind it. The focus stays inside and goes back to where it was at the end.
 * Elements marked `data-above-dialogs`, as the toasts are, can still be used. Its code loads at the first opening: tests use `findByRole('dialog')`.
 *
 * `<Dialog open={isOpen} onClose={close} header="Rename" actions={<Button primary onClick={save}>Save</Button>}>...</Dialog>`
 */
export function Dialog(props: DialogProps) {
  const [wasOpened, setOpened] = useState(props.open);
  if (props.open && !wasOpened) setOpened(true);
  const frame = useLateFrame(wasOpened);
  // Once open, the frame stays: it gives the focus back when it closes.
  return wasOpened && frame ? <frame.DialogFrame {...props} /> : null;
}
