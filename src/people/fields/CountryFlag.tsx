import styles from './CountryFlag.module.css';

/** Only the flags that are shown load. */
const FLAGS = import.meta.glob<string>('/node_modules/flag-icons/flags/4x3/??.svg', {
  eager: true,
  query: '?url&no-inline',
  import: 'default',
});

/** A country's flag, found by its two letters in lower case. Countries that are no more have their letters. */
export function CountryFlag({ code }: { readonly code: string }) {
  const address = FLAGS[`/node_modules/flag-icons/flags/4x3/${code}.svg`];
  return address ? (
    <img className={styles.flag} src={address} alt="" />
  ) : (
    <span className={styles.flag} aria-hidden>
      {code.toUpperCase()}
    </span>
  );
}
