import { useLayoutEffect, useRef, useState, type MouseEvent } from 'react';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Icon } from '#/ui/kit/Icon';
import { Input } from '#/ui/kit/Input';
import { createKeys } from '../createKeys';
import styles from './ColumnChoice.module.css';
import type { ViewConfigState, ViewEntry } from './useViewConfigState';

interface ColumnChoiceProps<Entry extends ViewEntry> {
  readonly options: readonly Entry[];
  readonly state: ViewConfigState<Entry>;
  readonly title: string;
}

/** The chosen columns in their order, and those that can still be chosen. */
export function ColumnChoice<Entry extends ViewEntry>({
  options,
  state,
  title,
}: ColumnChoiceProps<Entry>) {
  const { formatMessage } = useIntl();
  const [search, setSearch] = useState('');
  const { panel, keepFocus } = useKeptFocus(state.currentSelection);
  const chosen = state.currentSelection;
  const available = options.filter(
    (option) =>
      isMatching(option.label ?? '', search) &&
      !chosen.some((entry) => areValuesEqual(entry, option)),
  );
  const chosenKeys = createKeys(chosen.map(({ label }) => label));
  const availableKeys = createKeys(available.map(({ label }) => label));
  return (
    // oxlint-disable-next-line jsx-a11y/click-events-have-key-events, jsx-a11y/no-static-element-interactions -- follows the presses on the buttons inside
    <div ref={panel} className={styles.panel} onClick={keepFocus}>
      {title && <h4>{title}</h4>}
      {chosen.length > 0 && (
        <ul className={styles.chosen}>
          {chosen.map((entry, index) => (
            <li key={chosenKeys[index]}>
              <button
                type="button"
                aria-pressed
                data-keeps={entry.label}
                onClick={() => state.itemRemove(entry)}
              >
                <Icon name="check" />
                <span>{entry.label}</span>
              </button>
              <Button
                transparent
                size="small"
                icon="arrow up"
                aria-label={formatMessage({ id: 'console.columns.up' }, { name: entry.label })}
                data-keeps={`${entry.label} up`}
                disabled={index === 0}
                onClick={() => state.moveItemUp(entry)}
              />
              <Button
                transparent
                size="small"
                icon="arrow down"
                aria-label={formatMessage({ id: 'console.columns.down' }, { name: entry.label })}
                data-keeps={`${entry.label} down`}
                disabled={index === chosen.length - 1}
                onClick={() => state.moveItemDown(entry)}
              />
            </li>
          ))}
        </ul>
      )}
      <Input
        type="search"
        size="small"
        fluid
        icon="search"
        placeholder={formatMessage({ id: 'message.search_placeholder' })}
        aria-label={formatMessage({ id: 'message.search_placeholder' })}
        value={search}
        onChange={(event) => setSearch(event.target.value)}
      />
      <ul>
        {available.map((entry, index) => (
          <li key={availableKeys[index]}>
            <button
              type="button"
              aria-pressed={false}
              data-keeps={entry.label}
              onClick={() => state.itemAdd(entry)}
            >
              <Icon name="add" />
              <span>{entry.label}</span>
            </button>
          </li>
        ))}
      </ul>
      {available.length === 0 && (
        <output>
          {formatMessage({
            id: search ? 'console.columns.none_found' : 'console.columns.all_chosen',
          })}
        </output>
      )}
    </div>
  );
}

/** The search text is a pattern; one that is none yet is looked for as it stands. */
function isMatching(label: string, search: string): boolean {
  try {
    return new RegExp(search, 'i').test(label);
  } catch {
    return label.toLowerCase().includes(search.toLowerCase());
  }
}

/** A pressed column is drawn anew in another place: the focus goes with it. */
function useKeptFocus(selection: unknown) {
  const panel = useRef<HTMLDivElement>(null);
  const pressed = useRef<string>(undefined);
  useLayoutEffect(() => {
    const name = pressed.current;
    if (name === undefined) return;
    pressed.current = undefined;
    const buttons = panel.current?.querySelectorAll<HTMLElement>('[data-keeps]:enabled') ?? [];
    const find = (wanted: string) => [...buttons].find((button) => button.dataset.keeps === wanted);
    (find(name) ?? find(name.replace(/ (up|down)$/, '')))?.focus();
  }, [selection]);

  const keepFocus = (event: MouseEvent<HTMLElement>) => {
    const target = event.target as HTMLElement;
    pressed.current = target.closest<HTMLElement>('[data-keeps]')?.dataset.keeps;
  };
  return { panel, keepFocus };
}
