import styles from './people.module.css';

/** Stays in sight over the people of its letter. */
export function LetterDivider({ letter }: { readonly letter: string }) {
  return letter && <h2 className={styles.letter}>{letter}</h2>;
}
