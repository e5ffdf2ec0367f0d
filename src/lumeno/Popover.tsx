import type { ComponentProps } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Popup } from '#/ui/kit/Popup';
import type { TriggerElement } from '#/ui/kit/Trigger';

export interface PopoverProps extends ComponentProps<'div'> {
  /** Opens and closes the panel, and stays where it stands. */
  readonly trigger: TriggerElement;
}

/** A small editor that opens from a button or a tag: `<Popover trigger={<Button basic>Operator</Button>} aria-label="Operator">...</Popover>`. */
export function Popover({ trigger, className, ...rest }: PopoverProps) {
  const { formatMessage } = useIntl();
  return (
    <Popup trigger={trigger} placement="bottom end" className={className}>
      {/* oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- a fieldset is for fields */}
      <div role="group" aria-label={formatMessage({ id: 'console.lumeno.menu' })} {...rest} />
    </Popup>
  );
}
