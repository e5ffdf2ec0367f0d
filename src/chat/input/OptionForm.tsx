import { useId, useRef, useState, type KeyboardEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Input } from '#/ui/kit/Input';
import { isComposingWord } from '#/ui/kit/isComposingWord';
import type { Message, MessageOption } from '../records';
import styles from './ChatForm.module.css';
import { OptionList } from './OptionList';
import { SendButton } from './SendButton';
import { useFocusAtEnd } from './useFocusAtEnd';
import { useOfferedOptions } from './useOfferedOptions';

interface OptionFormProps {
  /** The agent's question, with more options than fit into the conversation. */
  readonly question: Message;
  readonly disabled: boolean;
  readonly takesFocus: boolean;
  readonly onChoose: (option: MessageOption) => void;
  /** Answers in other words than the offered ones. */
  readonly onWrite: (text: string) => void;
}

/** Answers a question with one of many options: Enter takes an option, and a second Enter sends it. */
export function OptionForm({ question, disabled, takesFocus, onChoose, onWrite }: OptionFormProps) {
  const { formatMessage } = useIntl();
  const listId = useId();
  const input = useRef<HTMLInputElement>(null);
  const [term, setTerm] = useState('');
  const [chosen, setChosen] = useState<MessageOption>();
  const [list, setList] = useState<'untouched' | 'open' | 'closed'>('untouched');
  const { isLoading, options } = useOfferedOptions(question, term);
  useFocusAtEnd(input, takesFocus);

  const value = chosen?.label ?? term;
  const isOpen = list === 'open';
  const place = Math.max(
    0,
    options.findIndex((option) => isSameOption(option, chosen)),
  );
  const canSend = !disabled && list === 'closed' && value.trim() !== '';

  const choose = (option: MessageOption | undefined) => {
    if (!option) return;
    setChosen(option);
    setList('closed');
    input.current?.focus();
  };
  const send = () => {
    if (!canSend) return;
    if (chosen) onChoose(chosen);
    else onWrite(term);
    setTerm('');
    setChosen(undefined);
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    if (isComposingWord(event)) return;
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
    if (step) {
      event.preventDefault();
      setList('open');
      setChosen(options.at((place + step) % options.length));
    } else if (event.key === 'Enter') {
      event.preventDefault();
      if (event.repeat) return;
      if (list === 'closed') send();
      else choose(options[place]);
    } else if (event.key === 'Escape' && isOpen) {
      // The window around it stays open.
      event.stopPropagation();
      setList('closed');
    }
  };

  return (
    <div data-component="ChatForm" className={styles.form}>
      {isOpen && <OptionList id={listId} options={options} active={place} onChoose={choose} />}
      <div className={styles.bar}>
        <Input
          ref={input}
          data-focus-home
          transparent
          loading={isLoading}
          className={styles.text}
          // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- it is an input
          role="combobox"
          autoComplete="off"
          aria-autocomplete="list"
          aria-expanded={isOpen}
          aria-controls={isOpen ? listId : undefined}
          aria-activedescendant={isOpen && options.length > 0 ? `${listId}-${place}` : undefined}
          aria-label={formatMessage({ id: 'label.choose_an_option' })}
          placeholder={formatMessage({ id: 'ui.chat.search_options' })}
          disabled={disabled}
          value={value}
          onChange={({ target }) => {
            setChosen(undefined);
            setTerm(target.value);
            setList('open');
          }}
          onKeyDown={handleKeyDown}
        />
        <Button
          transparent
          circular
          disabled={disabled}
          icon={isOpen ? 'chevron down' : 'chevron up'}
          aria-expanded={isOpen}
          aria-label={formatMessage({ id: 'ui.chat.show_options' })}
          onClick={() => setList(isOpen ? 'closed' : 'open')}
        />
        <SendButton disabled={!canSend} onClick={send} />
      </div>
    </div>
  );
}

function isSameOption(one: MessageOption, other: MessageOption | undefined): boolean {
  return other !== undefined && (one.pk ?? one.eid) === (other.pk ?? other.eid);
}
