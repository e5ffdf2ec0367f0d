import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
  type Ref,
  type RefObject,
} from 'react';
import { createPortal } from 'react-dom';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { isComposingWord } from '#/ui/kit/isComposingWord';
import { Trigger, type TriggerElement } from '#/ui/kit/Trigger';
import styles from './BlockModal.module.css';
import type { ModalHandle } from './QvrModal';

export interface BlockModalProps {
  readonly trigger?: TriggerElement;
  /** True keeps it open, whatever was pressed. */
  readonly open?: boolean;
  readonly onOpen?: () => void;
  readonly onClose?: () => void;
  readonly closeText?: string;
  readonly modalTitle?: string;
  readonly modalActions?: ReactNode;
  /** The element that it covers; the whole page if there is none. */
  readonly mountNodeSelector?: string;
  /** False for a body that scrolls by itself. */
  readonly useScroll?: boolean;
  readonly withFooter?: boolean;
  readonly className?: string;
  readonly ref?: Ref<ModalHandle>;
  readonly children?: ReactNode;
}

/** A dialog that covers one part of the page, as the steps of a workflow need it. A click beside it doesn't close it. */
export function BlockModal({
  trigger,
  open = false,
  onOpen,
  onClose,
  closeText,
  modalTitle = '',
  modalActions,
  mountNodeSelector = '.qvr-workflow',
  useScroll = true,
  withFooter = true,
  className,
  ref,
  children,
}: BlockModalProps) {
  const { formatMessage } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const isShown = open || isOpen;
  const mountNode = useMountNode(mountNodeSelector, isShown);
  const tellOpened = useEffectEvent(() => onOpen?.());
  useEffect(() => {
    if (isOpen) tellOpened();
  }, [isOpen]);
  const handleClose = () => {
    onClose?.();
    setOpen(false);
  };
  useImperativeHandle(ref, () => ({ open: () => setOpen(true), close: handleClose }));

  return (
    <>
      {trigger && (
        <Trigger element={trigger} aria-haspopup="dialog" onClick={() => setOpen(true)} />
      )}
      {isShown &&
        mountNode &&
        createPortal(
          <div className={classNames('qvr-workflow-modal', styles.cover, className)}>
            <BlockFrame title={modalTitle} onClose={handleClose}>
              <button
                type="button"
                className={classNames('item close', styles.close)}
                onClick={handleClose}
              >
                {closeText ?? formatMessage({ id: 'label.close' })}
              </button>
              <div className={classNames('ui form', styles.frame)}>
                {modalTitle.trim() && (
                  <div className={classNames('header', styles.header)}>{modalTitle}</div>
                )}
                <div
                  className={classNames(
                    'content collapsed blockModal',
                    withFooter && 'withFooter',
                    styles.content,
                    useScroll && styles.scrolling,
                  )}
                >
                  {children}
                </div>
                {modalActions != null && (
                  <div className={classNames('actions', styles.actions)}>{modalActions}</div>
                )}
              </div>
            </BlockFrame>
          </div>,
          mountNode,
        )}
    </>
  );
}

interface BlockFrameProps {
  readonly title: string;
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/** Takes the focus while it is there, and gives it back. What it covers can't be reached meanwhile. */
function BlockFrame({ title, onClose, children }: BlockFrameProps) {
  const frame = useRef<HTMLDivElement>(null);
  useEscape(frame, onClose);
  const [before] = useState(() => document.activeElement);
  useEffect(() => {
    // A field inside may have taken it already.
    if (!frame.current?.contains(document.activeElement)) frame.current?.focus();
    const cover = frame.current?.parentElement;
    const covered = [...(cover?.parentElement?.children ?? [])].filter(
      (element) => element !== cover && !element.hasAttribute('inert'),
    );
    for (const element of covered) element.setAttribute('inert', '');
    return () => {
      for (const element of covered) element.removeAttribute('inert');
      if (before instanceof HTMLElement) before.focus();
    };
  }, [before]);
  return (
    <div
      ref={frame}
      // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- the element brings a place and a look of its own
      role="dialog"
      aria-label={title.trim() || undefined}
      tabIndex={-1}
      className={classNames('ui small modal active block-modal', styles.block)}
    >
      {children}
    </div>
  );
}

/** Closes the innermost thing only: a list that is open inside goes first, and a dialog around it stays. */
function useEscape(frame: RefObject<HTMLElement | null>, onClose: () => void) {
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    const element = frame.current;
    if (event.key !== 'Escape' || isComposingWord(event)) return;
    if (!element?.contains(event.target as Node) || element.querySelector('.floating')) return;
    event.preventDefault();
    event.stopPropagation();
    onClose();
  });
  useEffect(() => {
    const listen = (event: KeyboardEvent) => handleKey(event);
    // Before the dialog around it hears of the key.
    window.addEventListener('keydown', listen, true);
    return () => window.removeEventListener('keydown', listen, true);
  }, []);
}

function useMountNode(selector: string, isShown: boolean): Element | undefined {
  const [node, setNode] = useState<Element>();
  useLayoutEffect(() => {
    // Looked up after drawing: the element may be around this one, and new too.
    // oxlint-disable-next-line react/set-state-in-effect -- there is no event for it
    if (isShown) setNode(document.querySelector(selector) ?? document.body);
  }, [selector, isShown]);
  return node;
}
