import { useState, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Trigger, type TriggerElement } from '#/ui/kit/Trigger';
import { QvrModal } from '#/ui/modals/QvrModal';
import { HierarchyLevels } from './HierarchyLevels';
import styles from './HierarchySelect.module.css';
import { PickerTrigger } from './PickerTrigger';
import type { HierarchyTreeNode } from './records';
import { useHierarchySelect, type HierarchySelectOptions } from './useHierarchySelect';

export interface HierarchySelectProps extends Omit<HierarchySelectOptions, 'tree'> {
  /** Opens the picker in place of its own control, for instance an "Add" button. */
  readonly trigger?: TriggerElement;
  readonly placeholder?: string;
  /** Shows the names of all levels, not only of the last. */
  readonly displayFullAddress?: boolean;
  /** Without a choice the dialog can only be closed. */
  readonly selectOptionRequired?: boolean;
  readonly disabled?: boolean;
  readonly fluid?: boolean;
  readonly onOpen?: () => void;
  readonly onClose?: () => void;
  readonly renderDecoratedDropdown?: (field: ReactNode) => ReactNode;
  readonly 'aria-label'?: string;
}

interface HierarchySelectFrameProps
  extends HierarchySelectProps, Pick<HierarchySelectOptions, 'tree'> {
  readonly header: string;
  readonly formatNode: (node: HierarchyTreeNode) => string;
  /** What was chosen stays when the dialog is closed without confirming. */
  readonly keepsUnconfirmed?: boolean;
}

/** A control that shows one place or department, and the dialog in which it is chosen level by level. */
export function HierarchySelect({
  header,
  formatNode,
  keepsUnconfirmed = false,
  trigger,
  placeholder,
  displayFullAddress = false,
  selectOptionRequired = false,
  disabled,
  fluid,
  onOpen,
  onClose,
  renderDecoratedDropdown,
  'aria-label': label,
  ...options
}: HierarchySelectFrameProps) {
  const intl = useIntl();
  const [isOpen, setOpen] = useState(false);
  const choice = useHierarchySelect(options);
  const { path, confirmed, isLoading, isLost, isComplete } = choice;

  const shown = (displayFullAddress && isOpen ? path : confirmed)
    .map((id) => choice.nodes[id])
    .filter((node) => node !== undefined);
  const text = displayFullAddress
    ? shown.map(({ name }) => name).join(', ')
    : shown.slice(-1).map(formatNode).join('');
  const notice = isLost ? intl.formatMessage({ id: 'ui.load.failed' }) : placeholder;

  const close = () => {
    setOpen(false);
    onClose?.();
  };
  return (
    <>
      <Trigger
        element={
          trigger ?? (
            <PickerTrigger
              text={text}
              placeholder={isLoading ? undefined : notice}
              disabled={disabled || isLoading}
              loading={isLoading}
              fluid={fluid}
              aria-label={label}
            />
          )
        }
        aria-haspopup="dialog"
        onClick={() => {
          setOpen(true);
          onOpen?.();
        }}
      />
      <QvrModal
        open={isOpen}
        header={header}
        className={styles.dialog}
        onClose={() => {
          if (!keepsUnconfirmed) choice.reset();
          close();
        }}
        content={
          <HierarchyLevels choice={choice} renderDecoratedDropdown={renderDecoratedDropdown} />
        }
        actions={
          <Button
            primary={isComplete || !selectOptionRequired}
            basic={!isComplete && selectOptionRequired}
            disabled={selectOptionRequired && path.length === 0}
            onClick={(event) => {
              choice.confirm(event);
              close();
            }}
          >
            {intl.formatMessage({ id: 'label.select' })}
          </Button>
        }
      />
    </>
  );
}
