import type { FormErrors } from '#/core/forms/formRecord';
import { hasErrors } from '#/core/forms/formSelectors';
import { joinNames } from '#/i18n/joinNames';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import styles from '../manage.module.css';

const PARTS: readonly (readonly [field: string, name: MessageId])[] = [
  ['subject', 'label.title'],
  ['eta_time', 'label.time'],
  ['action', 'label.action_button'],
  ['actions', 'label.action_button'],
  ['schedule', 'label.scheduling'],
];

interface MissingPartsProps {
  readonly errors: FormErrors;
  /** Somebody would get it. */
  readonly isAddressed: boolean;
}

/** Says why a draft can't be published yet. */
export function MissingParts({ errors, isAddressed }: MissingPartsProps) {
  const { formatMessage } = useIntl();
  const parts = PARTS.filter(([field]) => hasErrors(errors[field])).map(([, name]) => name);
  if (!isAddressed) parts.push('label.audience');
  if (parts.length === 0) return null;
  const names = parts.map((id) => formatMessage({ id }));
  return (
    <p className={styles.missing}>
      {formatMessage({ id: 'ui.announcements.missing' }, { parts: joinNames(names) })}
    </p>
  );
}
