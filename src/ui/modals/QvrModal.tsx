import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import { classNames } from '#/ui/kit/classNames';
import { Dialog, type DialogProps } from '#/ui/kit/Dialog';
import { Trigger, type TriggerElement } from '#/ui/kit/Trigger';
import { CloseButton } from './CloseButton';
import styles from './QvrModal.module.css';

export interface ModalHandle {
  readonly open: () => void;
  readonly close: () => void;
}

export interface QvrModalProps extends Pick<
  DialogProps,
  'header' | 'actions' | 'size' | 'closeOnDimmerClick' | 'onSubmit' | 'aria-label'
> {
  /** Opens it when pressed. */
  readonly trigger?: TriggerElement;
  /** Given, it alone decides: every request to close only calls `onClose`. Otherwise the modal keeps it itself. */
  readonly open?: boolean;
  readonly defaultOpen?: boolean;
  readonly onOpen?: () => void;
  readonly onClose?: () => void;
  readonly content?: ReactNode;
  /** CSS padding of the content. */
  readonly contentPadding?: string | number;
  /** Stands above the content and stays while that scrolls, as a search box does. */
  readonly preScrollContent?: ReactNode;
  /** Fills the whole frame in place of header, content and actions. */
  readonly contentOnly?: ReactNode;
  readonly closeIcon?: ReactNode;
  readonly className?: string;
  readonly ref?: Ref<ModalHandle>;
}

/**
 * The application's dialog: header and actions stay in sight while the content between them scrolls.
 *
 * `<QvrModal trigger={<Button>Edit</Button>} header="Edit" content={<Fields />} actions={<Button primary>Save</Button>} />`
 */
export function QvrModal({
  trigger,
  open,
  defaultOpen = false,
  onOpen,
  onClose,
  content,
  contentPadding,
  preScrollContent,
  contentOnly,
  closeIcon,
  className,
  ref,
  ...rest
}: QvrModalProps) {
  const [isOpen, setOpen] = useState(defaultOpen);
  const handleClose = () => {
    onClose?.();
    setOpen(false);
  };
  const tellOpened = useEffectEvent(() => onOpen?.());
  useEffect(() => {
    if (isOpen) tellOpened();
  }, [isOpen]);
  useImperativeHandle(ref, () => ({ open: () => setOpen(true), close: handleClose }));

  return (
    <>
      {trigger && (
        <Trigger element={trigger} aria-haspopup="dialog" onClick={() => setOpen(true)} />
      )}
      <Dialog
        {...rest}
        data-component="QvrModal"
        open={open ?? isOpen}
        onClose={handleClose}
        isBare={contentOnly != null}
        closeButton={
          closeIcon === undefined ? (
            <CloseButton className="close" onClick={handleClose} />
          ) : (
            closeIcon
          )
        }
        className={classNames(className, styles.modal, 'scrolling')}
      >
        {contentOnly ?? (
          <>
            {preScrollContent != null && <div className={styles.fixed}>{preScrollContent}</div>}
            {content != null && <div style={{ padding: contentPadding }}>{content}</div>}
          </>
        )}
      </Dialog>
    </>
  );
}
