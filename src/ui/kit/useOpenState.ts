import { useState } from 'react';

export interface OpenProps {
  /** Given, the owner decides whether it is open. */
  readonly open?: boolean;
  readonly onOpenChange?: (isOpen: boolean) => void;
}

/** Whether something is open, decided by its owner or by itself. */
export function useOpenState({ open, onOpenChange }: OpenProps) {
  const [isOpenInside, setOpenInside] = useState(false);
  const isOpen = open ?? isOpenInside;
  const setOpen = (next: boolean) => {
    if (next === isOpen) return;
    setOpenInside(next);
    onOpenChange?.(next);
  };
  return [isOpen, setOpen] as const;
}
