import { useRef, useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Menu } from '#/ui/kit/Menu';
import { TextArea } from '#/ui/kit/TextArea';
import { Toggle } from '#/ui/kit/Toggle';
import { LineFileView } from './LineFileView';
import styles from './lines.module.css';
import { findLineFile, isBlankValue, type EditedLine, type LineValue } from './lineValue';

interface LineFieldProps {
  readonly line: EditedLine;
  /** Counts from 1. */
  readonly number: number;
  readonly count: number;
  readonly isRequired: boolean;
  readonly placeholder?: string;
  readonly rows?: number;
  readonly readOnly?: boolean;
  readonly hasFocusFirst: boolean;
  readonly onChange: (value: LineValue) => void;
  readonly onToggle: () => void;
  /** By so many places; 0 takes the line away. */
  readonly onMove: (step: number) => void;
}

/** One line of an answer: a text to write in, or a file. Lines of the platform's own library can only be switched off. */
export function LineField({
  line,
  number,
  count,
  isRequired,
  placeholder,
  rows = 3,
  readOnly = false,
  hasFocusFirst,
  onChange,
  onToggle,
  onMove,
}: LineFieldProps) {
  const { formatMessage } = useIntl();
  const { value, isOff = false, origin } = line;
  const [isWriting, setWriting] = useState(hasFocusFirst);
  const [wasLeft, setLeft] = useState(false);
  const text = useRef<HTMLTextAreaElement>(null);
  const isProtected = origin?.is_protected === true;
  const isFixed = isProtected || isOff || readOnly;
  // An address that somebody is still typing isn't a file yet.
  const file = typeof value === 'string' && isWriting ? undefined : findLineFile(value);
  const isEmpty = isRequired && wasLeft && isBlankValue(value);
  const name = formatMessage({ id: 'console.teach.line' }, { number });

  const insert = (snippet: string) => {
    const element = text.current;
    if (!element || typeof value !== 'string') return;
    const caret = element.selectionEnd;
    onChange(value.slice(0, caret) + snippet + value.slice(caret));
    // Its title is what people write first.
    requestAnimationFrame(() => {
      element.focus();
      element.setSelectionRange(caret + 2, caret + snippet.indexOf(']'));
    });
  };
  return (
    <div className={styles.line}>
      {file ? (
        <LineFileView value={value} />
      ) : (
        <Field
          label={name}
          isLabelHidden
          required={isRequired}
          error={isEmpty && formatMessage({ id: 'label.field_can_not_empty' })}
        >
          <TextArea
            ref={text}
            growing
            // oxlint-disable-next-line jsx-a11y/no-autofocus -- the person has just asked for this line
            autoFocus={hasFocusFirst}
            rows={rows}
            readOnly={isFixed}
            placeholder={placeholder}
            value={typeof value === 'string' ? value : ''}
            onChange={(event) => onChange(event.target.value)}
            onFocus={() => setWriting(true)}
            onBlur={() => {
              setWriting(false);
              setLeft(true);
            }}
          />
        </Field>
      )}
      <div className={styles.tools}>
        {isProtected && (
          <Toggle
            label={formatMessage({ id: 'console.teach.line_on' }, { number })}
            checked={!isOff}
            onChange={onToggle}
          />
        )}
        {!isFixed && (
          <>
            {!file && (
              <Menu
                placement="bottom end"
                trigger={
                  <Button
                    transparent
                    size="small"
                    icon="link"
                    className={styles.link}
                    data-role="addlink"
                    aria-label={formatMessage({ id: 'console.answer.link' })}
                  />
                }
                items={[
                  {
                    text: formatMessage({ id: 'console.answer.external_link' }),
                    onSelect: () => insert(' [link title](https://example.com) '),
                  },
                  {
                    text: formatMessage({ id: 'console.answer.email_link' }),
                    onSelect: () => insert(' [email title](mailto:name@example.com) '),
                  },
                ]}
              />
            )}
            {number > 1 && (
              <Button
                transparent
                size="small"
                icon="arrow up"
                aria-label={formatMessage({ id: 'console.teach.line_up' }, { number })}
                onClick={() => onMove(-1)}
              />
            )}
            {number < count && (
              <Button
                transparent
                size="small"
                icon="arrow down"
                aria-label={formatMessage({ id: 'console.teach.line_down' }, { number })}
                onClick={() => onMove(1)}
              />
            )}
            {count > 1 && (
              <Button
                transparent
                size="small"
                icon="close"
                aria-label={formatMessage({ id: 'ui.common.remove' }, { name })}
                onClick={() => onMove(0)}
              />
            )}
          </>
        )}
      </div>
    </div>
  );
}
