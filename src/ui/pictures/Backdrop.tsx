import styles from './Backdrop.module.css';

/** Fills the window in the company's colour, behind the forms of people who haven't signed in. */
export function Backdrop() {
  return <div className={styles.backdrop} aria-hidden />;
}
