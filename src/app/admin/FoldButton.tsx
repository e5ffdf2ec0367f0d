import { useContext, useEffect } from 'react';
import { useLocation } from '#/core/routes/useLocation';
import { useIntl } from '#/i18n/useIntl';
import { AdminStructureContext } from '#/lumeno/admin/AdminStructureContext';
import { Button } from '#/ui/kit/Button';
import styles from './AdminHeader.module.css';

/** On a phone the menu is behind this button, and folds away again when somebody has chosen a page. */
export function FoldButton() {
  const { formatMessage } = useIntl();
  const location = useLocation();
  const { isSizeMedium, menuNav } = useContext(AdminStructureContext);
  const isOpen = Boolean(menuNav?.isOpen);
  const setOpen = menuNav?.setOpen;

  useEffect(() => setOpen?.(false), [location, setOpen]);
  useEffect(() => {
    if (!isOpen || !isSizeMedium) return undefined;
    const handleKey = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented) setOpen?.(false);
    };
    document.addEventListener('keydown', handleKey);
    return () => document.removeEventListener('keydown', handleKey);
  }, [isOpen, isSizeMedium, setOpen]);
  if (!isSizeMedium) return null;
  return (
    <Button
      transparent
      icon={isOpen ? 'close' : 'bars'}
      aria-label={formatMessage({ id: 'console.lumeno.menu' })}
      aria-expanded={isOpen}
      aria-controls="administration"
      className={styles.fold}
      onClick={() => setOpen?.(!isOpen)}
    />
  );
}
