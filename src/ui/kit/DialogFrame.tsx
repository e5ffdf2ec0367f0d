import { Dialog as FocusDialog, DialogHeading } from '@ariakit/react/dialog';
import { CloseButton } from '../modals/CloseButton';
import { classNames } from './classNames';
import type { DialogProps } from './Dialog';
import { Form } from './Form';

/** Where nothing has this mark when a dialog opens, the library adds an unseen button that reads "Dismiss popup" in every language. */
const WAY_OUT = { 'data-dialog-dismiss': '' };

/** The open part of a `Dialog`. */
export function DialogFrame({
  open,
  onClose,
  header,
  actions,
  size = 'small',
  closeOnDimmerClick = true,
  closeButton,
  isBare,
  initialFocus,
  onSubmit,
  className,
  children,
  ...rest
}: DialogProps) {
  const hasHeader = header != null && header !== '';
  const inside = isBare ? (
    children
  ) : (
    <>
      {hasHeader && <DialogHeading className="header" render={<h2>{header}</h2>} />}
      <div className="content">{children}</div>
      {actions != null && (
        <div className="actions" {...WAY_OUT}>
          {actions}
        </div>
      )}
    </>
  );
  return (
    <FocusDialog
      {...rest}
      open={open}
      onClose={(event) => {
        // The owner decides: it may ask first, and stay open.
        event.preventDefault();
        onClose();
      }}
      unmountOnHide
      hideOnInteractOutside={closeOnDimmerClick}
      getPersistentElements={() => document.querySelectorAll('[data-above-dialogs]')}
      initialFocus={initialFocus}
      backdrop={<div className="ui veil" />}
      className={classNames('ui', size, isBare && 'bare', 'modal', className)}
    >
      {onSubmit ? <Form onSubmit={onSubmit}>{inside}</Form> : inside}
      {/* The last in order, so that a dialog opens with the focus on its first field. */}
      {closeButton === undefined ? (
        <CloseButton text="label.close" className="close" onClick={onClose} />
      ) : (
        (closeButton ?? <span hidden {...WAY_OUT} />)
      )}
    </FocusDialog>
  );
}
