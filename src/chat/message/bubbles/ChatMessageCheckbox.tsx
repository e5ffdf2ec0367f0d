/*
 * Keeps no state of its own: the caller passes `checked`, and a change only calls back without
 * arguments, so the caller has to work out the new value and draw it again.
 */
import { useIntl } from '#/i18n/useIntl';
import { Checkbox } from '#/ui/kit/Checkbox';
import styles from './ChatMessageCheckbox.module.css';

interface ChatMessageCheckboxProps {
  readonly checked?: boolean;
  readonly onCheckboxClick: () => void;
}

/** Picks a message. */
export function ChatMessageCheckbox({
  checked = false,
  onCheckboxClick,
}: ChatMessageCheckboxProps) {
  const { formatMessage } = useIntl();
  return (
    <div data-component="ChatMessageCheckbox" className={styles.checkbox}>
      <Checkbox
        aria-label={formatMessage({ id: 'ui.chat.pick' })}
        checked={checked}
        onChange={() => onCheckboxClick()}
      />
    </div>
  );
}
