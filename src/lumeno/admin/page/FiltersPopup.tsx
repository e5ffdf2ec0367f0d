import { useState, type ReactNode } from 'react';
import { Button } from '#/ui/kit/Button';
import { Popup } from '#/ui/kit/Popup';
import styles from './FiltersPopup.module.css';

interface FiltersPopupProps {
  readonly label: string;
  readonly disabled?: boolean;
  /** A `Field` for each filter. */
  readonly children: ReactNode;
}

/** Filters that would take too much room above figures: `<FiltersPopup label="Filters"><Field label="Country"><Dropdown ... /></Field></FiltersPopup>`. */
export function FiltersPopup({ label, disabled, children }: FiltersPopupProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <Popup
      open={isOpen}
      onOpenChange={setOpen}
      placement="bottom start"
      className={styles.filters}
      trigger={
        <Button basic iconAtEnd icon={isOpen ? 'chevron up' : 'chevron down'} disabled={disabled}>
          {label}
        </Button>
      }
    >
      {children}
    </Popup>
  );
}
