import { useEffect, useEffectEvent } from 'react';
import { isPlain } from '#/core/forms/areValuesEqual';
import { useStoreField } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { FieldError } from '#/ui/fields/FieldError';
import { Button } from '#/ui/kit/Button';
import { Input } from '#/ui/kit/Input';
import styles from './teaching.module.css';

interface PhraseListProps {
  /** The field: records with a phrase each, by position, or a list of them. It stays what it is. */
  readonly name: string;
  readonly addText?: string;
  readonly placeholder: string;
  readonly loading?: boolean;
  readonly readOnly?: boolean;
  readonly error?: string;
}

type Entry = Readonly<Record<string, unknown>>;

const EMPTY: Entry = { phrase: '' };

/** Short texts, the newest on top. */
export function PhraseList({
  name,
  addText,
  placeholder,
  loading,
  readOnly = false,
  error,
}: PhraseListProps) {
  const { formatMessage } = useIntl();
  const { value, onChange } = useStoreField(name).input;
  const stored = readEntries(value);
  const entries = stored.length > 0 ? stored : [EMPTY];
  const write = (next: readonly Entry[]) =>
    onChange(Array.isArray(value) ? next : Object.fromEntries(next.entries()));

  // What was left empty the last time would stand between the others.
  const tidy = useEffectEvent(() => {
    const filled = stored.filter(({ phrase }) => phrase);
    if (filled.length < stored.length) write(filled);
  });
  useEffect(() => tidy(), []);
  return (
    <div className={styles.phrases}>
      {!readOnly && (
        <Button basic icon="add" onClick={() => write([...entries, EMPTY])}>
          {addText || formatMessage({ id: 'console.teach.add_new' })}
        </Button>
      )}
      {entries
        .map(({ phrase }, place) => {
          const label = formatMessage({ id: 'console.teach.phrase' }, { number: place + 1 });
          const text = typeof phrase === 'string' ? phrase : '';
          const isRemovable = place > 0 || (entries.length > 1 && text !== '');
          return (
            // oxlint-disable-next-line react/no-array-index-key -- a phrase is nothing but its place
            <div key={place} className={styles.phrase}>
              <Input
                fluid
                aria-label={label}
                placeholder={placeholder}
                loading={loading}
                readOnly={readOnly}
                value={text}
                onChange={({ target }) =>
                  write(entries.with(place, { ...entries[place], phrase: target.value }))
                }
              />
              {isRemovable && !readOnly && (
                <Button
                  transparent
                  icon="close"
                  aria-label={formatMessage({ id: 'ui.common.remove' }, { name: text || label })}
                  onClick={() => write(entries.toSpliced(place, 1))}
                />
              )}
            </div>
          );
        })
        .toReversed()}
      {error && <FieldError pointing="above" inputName={name} error={error} />}
    </div>
  );
}

function readEntries(value: unknown): readonly Entry[] {
  if (typeof value === 'string') return value ? [{ phrase: value }] : [];
  const items = typeof value === 'object' && value ? Object.values(value) : [];
  return items.map((item) => (isPlain(item) ? item : { phrase: item }));
}
