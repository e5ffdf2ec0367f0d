/*
 * Shows a value as JSON, with the default indent of `toJson`.
 */
import styles from './showJson.module.css';
import { toJson } from './toText';

export function showJson(value: unknown) {
  return <code className={styles.json}>{toJson(value)}</code>;
}
