import styles from './FileExtensionIcon.module.css';

/** A sheet of paper with the kind of file on it: `<FileExtensionIcon extension="pdf" />`. */
export function FileExtensionIcon({ extension = null }: { readonly extension?: string | null }) {
  return (
    <span data-component="FileExtensionIcon" className={styles.icon} aria-hidden>
      <svg viewBox="0 0 32 40" fill="none" stroke="currentColor" strokeWidth="2">
        <path d="M4 1.5h16l8.5 8.5v26a2.5 2.5 0 0 1-2.5 2.5H6A2.5 2.5 0 0 1 3.5 36V4" />
        <path d="M3.5 5V4A2.5 2.5 0 0 1 6 1.5M20 1.5V8a2 2 0 0 0 2 2h6.5" />
      </svg>
      <span>{extension?.slice(0, 4)}</span>
    </span>
  );
}
