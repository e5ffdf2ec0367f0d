/*
 * Shows a card with one question and three radio buttons. The answer lives in this component's
 * state alone, so it is lost when the card is unmounted.
 */
import { useId, useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Radio } from '#/ui/kit/Radio';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { ChatAvatar } from '../kinds/ChatAvatar';
import styles from './TicketResolved.module.css';

/**
 * The labels are message ids, translated as the buttons are drawn; the values serve as keys and as
 * the stored answer.
 */
const TICKET_RESOLVED_CHOICES = [
  { value: 'yes', label: 'ui.chat_kit.resolved' },
  { value: 'no', label: 'ui.chat_kit.not_resolved' },
  { value: 'reopen', label: 'ui.chat_kit.reopen' },
] as const;

/** Asks once whether a request is done with. Nobody else hears the answer. */
export function TicketResolved() {
  const { formatMessage } = useIntl();
  // One id does two jobs: it names the heading for the section and the group, and it ties the
  // radio buttons together, apart from those of another survey on the page.
  const name = useId();
  // Undefined means not answered yet. The first choice sets it and thereby disables all three
  // buttons, so it can't be changed.
  const [answer, setAnswer] = useState<string>();
  return (
    <section
      className={styles.card}
      aria-labelledby={name}
      aria-roledescription={formatMessage({ id: 'ui.chat_kit.survey' })}
    >
      <div className={styles.head}>
        <ChatAvatar square imageUrl={IMAGE_ASSETS.TELLWYN_AVATAR} />
        <strong id={name}>{formatMessage({ id: 'ui.chat_kit.is_resolved' })}</strong>
      </div>
      <div role="radiogroup" aria-labelledby={name} className={styles.choices}>
        {TICKET_RESOLVED_CHOICES.map(({ label, value }) => (
          <Radio
            key={value}
            name={name}
            value={value}
            label={formatMessage({ id: label })}
            checked={answer === value}
            disabled={answer !== undefined}
            onChange={() => setAnswer(value)}
          />
        ))}
      </div>
    </section>
  );
}
