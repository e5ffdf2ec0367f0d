import styles from './QuarvelLogo.module.css';

/** The maker's mark, in the colour of the text around it. */
export function QuarvelLogo() {
  return (
    <span className={styles.logo}>
      <svg viewBox="0 0 24 24" aria-hidden>
        <path
          fillRule="evenodd"
          d="M12 3C6.5 3 2 6.8 2 11.6c0 2.5 1.2 4.7 3.2 6.3-.1 1.1-.6 2.2-1.4 3.1 1.8 0 3.4-.6 4.7-1.5 1.1.3 2.3.5 3.5.5 5.5 0 10-3.7 10-8.4S17.5 3 12 3ZM8.6 9a1.4 1.4 0 1 1 0 2.8 1.4 1.4 0 0 1 0-2.8Zm6.8 0a1.4 1.4 0 1 1 0 2.8 1.4 1.4 0 0 1 0-2.8ZM8.2 13.8h7.6a3.9 3.1 0 0 1-7.6 0Z"
        />
      </svg>
      Quarvel
    </span>
  );
}
