import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import { OVERALL_PROGRESS_STATES } from '../records';
import styles from './OverallState.module.css';

const { AT_RISK, COMPLETED, LATE, NOT_STARTED, ON_TRACK } = OVERALL_PROGRESS_STATES;

const TEXTS: Readonly<Record<string, MessageId>> = {
  [AT_RISK]: 'label.at_risk',
  [COMPLETED]: 'label.completed',
  [LATE]: 'label.late',
  [NOT_STARTED]: 'label.not_started',
  [ON_TRACK]: 'label.on_track',
};

/** How somebody is doing, in a word. It stands out where help is needed. */
export function OverallState({ state = '' }: { readonly state?: string }) {
  const { formatMessage } = useIntl();
  const text = TEXTS[state];
  return (
    <span className={styles.state}>
      {state === LATE && <Icon name="warning" className={styles.late} />}
      {state === AT_RISK && <Icon name="exclamation circle" className={styles.atRisk} />}
      {text ? formatMessage({ id: text }) : state}
    </span>
  );
}
