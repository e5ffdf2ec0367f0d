/*
 * Shows a button whose label, icon and colour follow one state. A click sets it to the outcome of
 * the copying, and a timer sets it back to `ready`.
 */
import { useEffect, useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button, type ButtonProps } from '#/ui/kit/Button';
import { copyText } from './copyText';

interface CopyButtonProps extends Omit<ButtonProps, 'children' | 'icon' | 'onClick' | 'text'> {
  readonly text: string;
}

/**
 * In milliseconds.
 */
const SHOWN_FOR = 3000;
const LABELS = {
  ready: 'message.click_to_copy',
  copied: 'message.copied_to_your_clipboard',
  failed: 'ui.copy.failed',
} as const;

/** Copies a text, and says for a moment how that went: `<CopyButton text={token} />`. */
export function CopyButton({ text, ...rest }: CopyButtonProps) {
  const { formatMessage } = useIntl();
  const [state, setState] = useState<keyof typeof LABELS>('ready');

  // Runs only when the state changes: a second success after 2 seconds leaves the first timer
  // running, while a change from `copied` to `failed` clears it and starts a new one. The cleanup
  // also stops the timer when the button goes away.
  useEffect(() => {
    if (state === 'ready') return undefined;
    const timer = setTimeout(() => setState('ready'), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [state]);

  const handleClick = async () => setState((await copyText(text)) ? 'copied' : 'failed');
  return (
    <>
      <Button
        basic
        {...rest}
        icon={state === 'copied' ? 'check' : 'copy outline'}
        positive={state === 'copied'}
        negative={state === 'failed'}
        onClick={() => void handleClick()}
      >
        {formatMessage({ id: LABELS[state] })}
      </Button>
      <output className="only-heard">
        {state !== 'ready' && formatMessage({ id: LABELS[state] })}
      </output>
    </>
  );
}
