import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Dropdown } from '#/ui/kit/Dropdown';
import styles from './ListChoice.module.css';

interface ListChoiceProps {
  readonly label: string;
  /** Their texts, by value. */
  readonly options: Readonly<Record<string, MessageId>>;
  readonly value: string;
  readonly onChange: (value: string) => void;
}

/** How a list is narrowed or sorted. Closed, it says both what is chosen and what for. */
export function ListChoice({ label, options, ...rest }: ListChoiceProps) {
  const { formatMessage } = useIntl();
  return (
    <Dropdown
      {...rest}
      className={styles.choice}
      aria-label={label}
      options={Object.entries(options).map(([value, id]) => {
        const text = formatMessage({ id });
        return { value, text, shortText: withLabel(label, text) };
      })}
    />
  );
}
