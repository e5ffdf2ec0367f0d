import { useEffect, useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './ChatForm.module.css';
import { PATIENCE } from './useSentTexts';

interface ReopenButtonProps {
  readonly disabled: boolean;
  readonly onWrite: (text: string) => void;
}

/** Answers for people that their issue isn't settled. What has got lost on the way can be sent again, as a text can. */
export function ReopenButton({ disabled, onWrite }: ReopenButtonProps) {
  const { formatMessage } = useIntl();
  const [answer, setAnswer] = useState<'none' | 'sent' | 'lost'>('none');
  const isSent = answer === 'sent';
  useEffect(() => {
    if (!isSent) return undefined;
    const timer = setTimeout(() => setAnswer('lost'), PATIENCE);
    return () => clearTimeout(timer);
  }, [isSent]);

  const words = formatMessage({ id: 'ui.chat.reopen' });
  return (
    <>
      <Button
        basic
        primary
        size="large"
        fluid
        disabled={disabled}
        loading={isSent}
        onClick={() => {
          setAnswer('sent');
          onWrite(words);
        }}
      >
        {words}
      </Button>
      <output className={styles.hint}>
        {answer === 'lost' && formatMessage({ id: 'ui.chat.not_sent' })}
      </output>
    </>
  );
}
