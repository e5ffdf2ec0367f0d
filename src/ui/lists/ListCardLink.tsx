import { Link, type LinkProps } from '#/core/routes/Link';
import styles from './ListCardLink.module.css';

/** The header of a `ListCard` that can be pressed as a whole: `header={<ListCardLink to={path}>CS-7: Printer</ListCardLink>}`. */
export function ListCardLink(props: LinkProps) {
  return <Link {...props} className={styles.title} />;
}
