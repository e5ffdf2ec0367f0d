import { useState } from 'react';

export interface OpenProps {
  /** Whether it is open at first. */
  readonly defaultOpen?: boolean;
  /** Given, the owner decides whether it is open. */
  readonly open?: boolean;
  readonly onOpenChange?: (isOpen: boolean) => void;
}

/** Whether something is open, decided by its owner or by itself. */
export function useOpenState({ defaultOpen = false, open, onOpenChange }: OpenProps) {
  const [isOpenInside, setOpenInside] = useState(defaultOpen);
  const isOpen = open ?? isOpenInside;
  const setOpen = (next: boolean) => {
    if (next === isOpen) return;
    setOpenInside(next);
    onOpenChange?.(next);
  };
  return [isOpen, setOpen] as const;
}
