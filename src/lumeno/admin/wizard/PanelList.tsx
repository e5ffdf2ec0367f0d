/*
 * Draws the rows of one wizard column inside a `LoadFrame`, which takes the load state and hears
 * whether there are no items. An item becomes an entry with a click handler and small buttons or,
 * while it has `editable`, a text input in the same place. A click first tells the owner, then
 * asks the wizard through `WizardContext` to show the next column. No state is kept here: what is
 * active, typed or being edited comes in with the items, and changes go back through their
 * callbacks.
 */
import { use, type KeyboardEvent, type ReactNode } from 'react';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import type { IconName } from '#/ui/kit/icons';
import { Input } from '#/ui/kit/Input';
import { isComposingWord } from '#/ui/kit/isComposingWord';
import { List } from '#/ui/kit/List';
import { ListEntry } from '#/ui/kit/ListEntry';
import { LoadFrame, type LoadFrameProps } from '../page/LoadFrame';
import { WizardContext } from './WizardContext';
import styles from './Panel.module.css';

export interface PanelItem {
  readonly key: string;
  readonly name?: ReactNode;
  readonly description?: ReactNode;
  readonly active?: boolean;
  readonly actions?: readonly {
    /**
     * Also the React key of its button, so an item can't have the same icon twice.
     */
    readonly icon: IconName;
    readonly label: string;
    readonly onClick: () => void;
  }[];
  /** Makes an input of the item. Meanwhile nothing else in the list can be used. */
  readonly editable?: {
    readonly label: string;
    readonly value: string;
    readonly onChange: (value: string) => void;
    /**
     * Doesn't end the editing by itself: the input stays until the owner passes the item without
     * `editable`.
     */
    readonly onEnter: () => void;
  };
}

/**
 * Items may have fields of their own: `onSelection` gets back the same object, with its full type.
 */
interface PanelListProps<Item extends PanelItem> extends Pick<
  LoadFrameProps,
  'state' | 'onRetry' | 'empty'
> {
  readonly items: readonly Item[];
  readonly isNumbered?: boolean;
  /** Makes the items selectable. */
  readonly onSelection?: (item: Item) => void;
}

/** What there is to choose in a wizard's column: `<PanelList items={items} state={state} onRetry={reload} onSelection={({ key }) => select(key)} />`. */
export function PanelList<Item extends PanelItem>({
  items,
  isNumbered,
  onSelection,
  ...load
}: PanelListProps<Item>) {
  // Outside a wizard the context's default does nothing, so a click there only selects.
  const { goOn } = use(WizardContext);
  // One item being edited is enough to take the click handlers and buttons from the others.
  const isEditing = items.some(({ editable }) => editable);
  return (
    <LoadFrame {...load} isEmpty={items.length === 0}>
      <List
        divided={!isNumbered}
        selection={onSelection !== undefined}
        className={classNames(styles.list, isNumbered && styles.numbered)}
      >
        {items.map((item) =>
          item.editable ? (
            <li key={item.key} className="item">
              <WordInput {...item.editable} />
            </li>
          ) : (
            <ListEntry
              key={item.key}
              header={item.name}
              description={item.description}
              active={item.active}
              onClick={
                onSelection && !isEditing
                  ? ({ currentTarget }) => {
                      // The owner comes first, so that the column this choice leads to can be on
                      // its way when `goOn` looks for it, one animation frame later. The clicked
                      // element tells `goOn` in which column the list stands.
                      onSelection(item);
                      goOn(currentTarget);
                    }
                  : undefined
              }
              action={
                !isEditing &&
                item.actions?.map(({ icon, label, onClick }) => (
                  <Button
                    key={icon}
                    transparent
                    size="small"
                    icon={icon}
                    aria-label={label}
                    onClick={onClick}
                  />
                ))
              }
            />
          ),
        )}
      </List>
    </LoadFrame>
  );
}

function WordInput({ label, value, onChange, onEnter }: NonNullable<PanelItem['editable']>) {
  const handleKeyDown = (event: KeyboardEvent) => {
    // While a word is still being composed, as with a Japanese input method, Enter only accepts
    // that word and must not finish the input.
    if (event.key === 'Enter' && !isComposingWord(event)) onEnter();
  };
  return (
    <Input
      // oxlint-disable-next-line jsx-a11y/no-autofocus -- it appears because somebody asked to type here
      autoFocus
      fluid
      aria-label={label}
      placeholder={label}
      value={value}
      onChange={(event) => onChange(event.target.value)}
      onKeyDown={handleKeyDown}
    />
  );
}
