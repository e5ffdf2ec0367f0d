import { useEffect, useId, useRef, type ReactNode } from 'react';
import { Floating } from './Floating';
import type { Placement } from './placeFloating';
import { Trigger, type TriggerElement } from './Trigger';
import { useOpenState, type OpenProps } from './useOpenState';

export interface PopupProps extends OpenProps {
  readonly trigger: TriggerElement;
  /** "hover" also opens when the trigger is focused, and is for words only; "click" may hold controls. */
  readonly on?: 'click' | 'hover';
  readonly placement?: Placement;
  readonly className?: string;
  readonly children: ReactNode;
}

/**
 * A small panel beside its trigger. It closes when the focus goes elsewhere: a dialog that it opens stands beside it, not among its children.
 *
 * `<Popup on="hover" trigger={<Button icon="info circle" aria-label="Details" />}>Only you can see this.</Popup>`
 */
export function Popup({ on = 'click', ...rest }: PopupProps) {
  return on === 'hover' ? <HoverPopup {...rest} /> : <ClickPopup {...rest} />;
}

function ClickPopup({ trigger, placement, className, children, ...openProps }: PopupProps) {
  const [isOpen, setOpen] = useOpenState(openProps);
  const anchor = useRef<HTMLElement>(null);
  const panelId = useId();
  const handleClose = (reason: 'escape' | 'outside') => {
    setOpen(false);
    if (reason === 'escape') anchor.current?.focus();
  };
  return (
    <>
      <Trigger
        element={trigger}
        anchor={anchor}
        aria-expanded={isOpen}
        aria-controls={isOpen ? panelId : undefined}
        onClick={() => setOpen(!isOpen)}
      />
      {isOpen && (
        <Floating
          id={panelId}
          anchor={anchor}
          placement={placement}
          className={`${className ?? ''} popup`}
          onClose={handleClose}
        >
          {children}
        </Floating>
      )}
    </>
  );
}

const HOVER_DELAY = 300;
const LEAVE_DELAY = 120;

function HoverPopup({ trigger, placement = 'top', className, children, ...openProps }: PopupProps) {
  const [isOpen, setOpen] = useOpenState(openProps);
  const anchor = useRef<HTMLElement>(null);
  const panelId = useId();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const setOpenLater = (next: boolean, delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setOpen(next), delay);
  };
  const close = () => {
    clearTimeout(timer.current);
    setOpen(false);
  };
  return (
    <>
      <Trigger
        element={trigger}
        anchor={anchor}
        aria-describedby={isOpen ? panelId : undefined}
        onPointerEnter={(event) => event.pointerType !== 'touch' && setOpenLater(true, HOVER_DELAY)}
        onPointerLeave={() => setOpenLater(false, LEAVE_DELAY)}
        onFocus={(event) => event.target.matches(':focus-visible') && setOpen(true)}
        onBlur={close}
      />
      {isOpen && (
        <Floating
          id={panelId}
          role="tooltip"
          anchor={anchor}
          placement={placement}
          className={`${className ?? ''} tip popup`}
          onClose={close}
          onPointerEnter={() => clearTimeout(timer.current)}
          onPointerLeave={() => setOpenLater(false, LEAVE_DELAY)}
        >
          {children}
        </Floating>
      )}
    </>
  );
}
