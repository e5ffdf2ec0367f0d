/*
 * Draws the answers that a message offers: a few as buttons, more as a dropdown. Either way an
 * answer acts through its own `onClick`; nothing is reported to the parent.
 */
import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import type { ChatKitOption } from '../records';
import { Bubble, type BubbleProps } from './Bubble';
import styles from './ChatOptions.module.css';

interface ChatOptionsProps extends BubbleProps {
  readonly options?: readonly ChatKitOption[];
}

/**
 * The most that still stand as buttons: three answers make three buttons, four make a dropdown.
 */
const MOST_BUTTONS = 3;

export function ChatOptions({ options = [], ...props }: ChatOptionsProps) {
  return (
    <Bubble {...props} name="Chat.Options">
      {options.length > MOST_BUTTONS ? (
        <OptionPicker options={options} />
      ) : (
        <div className={styles.buttons}>
          {options.map(({ content, onClick }, position) => (
            <Button key={position} fluid onClick={onClick}>
              {content}
            </Button>
          ))}
        </div>
      )}
    </Bubble>
  );
}

function OptionPicker({ options }: { readonly options: readonly ChatKitOption[] }) {
  const { formatMessage } = useIntl();
  // The position of the chosen answer in `options`, undefined until one is picked. It would point
  // to another answer if the list changed its order.
  const [chosen, setChosen] = useState<number>();
  const placeholder = formatMessage({ id: 'ui.chat_kit.select_option' });
  return (
    <Dropdown
      className={styles.picker}
      aria-label={placeholder}
      placeholder={placeholder}
      noResultsMessage={formatMessage({ id: 'ui.chat_kit.no_option' })}
      // Their keys may be missing.
      options={options.map(({ content }, value) => ({ text: content, value }))}
      value={chosen}
      onChange={(position) => {
        // The dropdown's values are positions, so the same number marks the choice and finds the
        // answer to run.
        setChosen(position);
        options[position]?.onClick();
      }}
    />
  );
}
