import { useState } from 'react';
import { chatFrameThunks } from '#/chat/chatFrameCommands';
import type { ChatInput, ChatInputOption } from '#/chat/message/inputKinds';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import styles from './ChatMessageButton.module.css';
import { FeedbackFace } from './FeedbackFace';

interface ChatMessageButtonProps {
  readonly input: ChatInput;
  /** The question, for screen readers. */
  readonly label?: string;
  readonly channelId: string;
  readonly isCaseMgmt: boolean;
}

/**
 * The answers to a question. The first press counts, but an answer that left by the socket may be lost with it: after a
 * new connection people can answer again.
 */
export function ChatMessageButton({ input, label, channelId, isCaseMgmt }: ChatMessageButtonProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const timesConnected = useAppSelector(({ ws }) => ws.times_opened);
  const [clickedAt, setClickedAt] = useState<number>();
  const { type, options = [], value, readOnly, handleOptionSelection } = input;
  const isClicked =
    clickedAt !== undefined &&
    (clickedAt === timesConnected || handleOptionSelection !== undefined);
  const hasValue = value !== undefined && value !== null && value !== '';
  const isLocked = type !== 'BUTTON' && (hasValue || isCaseMgmt || readOnly === true);

  const choose = (option: ChatInputOption) => {
    if (isClicked || isLocked) return;
    // What opens something can be opened again.
    if (value !== null) setClickedAt(timesConnected);
    if (handleOptionSelection) handleOptionSelection(option);
    else if (channelId) dispatch(chatFrameThunks.sendChoice(channelId, 'select', option));
  };
  return (
    <fieldset
      tabIndex={-1}
      data-component="ChatMessageButton"
      aria-label={label || formatMessage({ id: 'label.choose_an_option' })}
      className={classNames(styles.options, type === 'FEEDBACK' && styles.row)}
    >
      {options.map((option, position) => {
        const isSelected = hasValue && option.value === value;
        const props = {
          disabled: isClicked || isLocked,
          onClick: () => choose(option),
        };
        const key = `${option.pk ?? option.id}.${option.label}`;
        if (type === 'BUTTON') {
          return (
            <Button key={key} basic primary className={styles.option} {...props}>
              {option.label}
            </Button>
          );
        }
        return (
          <button
            key={key}
            type="button"
            aria-pressed={isSelected}
            className={classNames(type === 'FEEDBACK' ? styles.rating : styles.choice)}
            {...props}
          >
            {type === 'FEEDBACK' ? (
              <FeedbackFace mood={position} />
            ) : (
              <Icon name={isSelected ? 'dot circle outline' : 'circle outline'} />
            )}
            <span>{option.label}</span>
          </button>
        );
      })}
    </fieldset>
  );
}
