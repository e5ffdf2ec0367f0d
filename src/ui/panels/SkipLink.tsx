import type { MouseEvent, RefObject } from 'react';
import { useIntl } from '#/i18n/useIntl';
import styles from './SkipLink.module.css';

/** Leads keyboards past the menus, to what has the id "content". It shows only while it has the focus. */
export function SkipLink({ content }: { readonly content: RefObject<HTMLElement | null> }) {
  const { formatMessage } = useIntl();
  const skip = (event: MouseEvent) => {
    // In the shells the part of the address behind "#" is the page.
    event.preventDefault();
    content.current?.focus();
  };
  return (
    <a className={styles.skip} href="#content" onClick={skip}>
      {formatMessage({ id: 'ui.frame.skip' })}
    </a>
  );
}
