import { useId, useRef, type ReactNode } from 'react';
import styles from './FilterFrame.module.css';
import { ListFilterMenu } from './ListFilterMenu';
import { ListFilterTrigger, type ListFilterTriggerProps } from './ListFilterTrigger';
import { useLeave } from './useLeave';

interface FilterFrameProps extends Omit<ListFilterTriggerProps, 'open' | 'menuId' | 'onClick'> {
  readonly isOpen: boolean;
  readonly onOpenChange: (isOpen: boolean) => void;
  /** What the filter holds; nothing while that is on its way. */
  readonly children: ReactNode;
}

/** The line above a list, and what unfolds below it until somebody presses or goes elsewhere. */
export function FilterFrame({ isOpen, onOpenChange, children, ...trigger }: FilterFrameProps) {
  const menuId = useId();
  const box = useRef<HTMLDivElement>(null);
  useLeave(box, isOpen, () => onOpenChange(false));
  return (
    <div
      ref={box}
      className={styles.filter}
      data-component="ListFilterContainer"
      data-open={isOpen}
    >
      <ListFilterTrigger
        {...trigger}
        open={isOpen}
        menuId={menuId}
        onClick={() => onOpenChange(!isOpen)}
      />
      <ListFilterMenu id={menuId} open={isOpen && children != null}>
        {children}
      </ListFilterMenu>
    </div>
  );
}
