import { useIntl } from '#/i18n/useIntl';
import { Segment } from '#/ui/kit/Segment';
import styles from './Empty.module.css';

/** Says that there is nothing to show. */
export function Empty() {
  const { formatMessage } = useIntl();
  return (
    <Segment className={styles.empty}>{formatMessage({ id: 'console.lumeno.empty' })}</Segment>
  );
}
