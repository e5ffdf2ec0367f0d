/*
 * Draws the closed field, the floating list and the messages of a dropdown, while useDropdown
 * holds the open state, the search term and the choices. The focus stays on one combobox, an input
 * with search and a button without, and the active option is only pointed to by its id. Keys go
 * from there to the hook, and presses on the box, the labels or the options call the hook's
 * functions. The surrounding box is also what the list is anchored to.
 */
import { useId, useRef, type FocusEvent } from 'react';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { Button } from './Button';
import { classNames } from './classNames';
import { DropdownList } from './DropdownList';
import type { DropdownProps } from './dropdownTypes';
import { useFieldWiring } from './fieldWiring';
import { Floating } from './Floating';
import { Icon } from './Icon';
import { useDropdown } from './useDropdown';

/**
 * One or several choices out of a list, which may have thousands of options.
 *
 * `<Dropdown aria-label="Team" options={[{ value: 3, text: 'HR' }]} value={team} onChange={setTeam} />`
 * `<Dropdown multiple search options={people} value={ids} onChange={setIds} />`
 */
export function Dropdown<Value>(props: DropdownProps<Value>) {
  // In this component 'outside' differs from a plain `search` only in its icon, a magnifying glass
  // instead of the arrow.
  const { search, multiple, disabled, readOnly, loading, placeholder = '' } = props;
  const intl = useIntl();
  // Options are addressed by this id and their position, so the third match is `${listId}-2`.
  // DropdownList gets the same id and has to follow that pattern.
  const listId = useId();
  const box = useRef<HTMLDivElement>(null);
  // Filled by whichever of the input and the button is drawn, so the handlers needn't know which
  // it is.
  const combobox = useRef<HTMLElement>(null);
  // `panel` is null while the list is closed and carries the typed term while it is open. `active`
  // is a position in `matches`, not in all options, and below 0 it points to none. Values are
  // compared with Object.is, so objects count as chosen only if they are the same object.
  const { panel, active, matches, values, chosen, ...dropdown } = useDropdown(props);
  // Stays undefined with `multiple`, where each choice has its own label and there is no cross for
  // all. For a single choice such as "Finance", a closed search field has that text as its value.
  // While open it has the typed term, with "Finance" as the placeholder as long as nothing is
  // typed.
  const shown = multiple ? undefined : chosen[0];
  // Stands in place of the list when nothing matches, and is also read out with a search. Loading
  // goes first, so that an unfinished search isn't called empty. An empty noResultsMessage falls
  // back to the standard text.
  const notice = loading
    ? intl.formatMessage({ id: 'category.loading' })
    : props.noResultsMessage || intl.formatMessage({ id: 'message.no_matching_results' });

  // Without onRetry this is undefined, and no button is drawn under the notice.
  const retry = props.onRetry && intl.formatMessage({ id: 'ui.failure.try_again' });

  // Shared by the input and the button. What stands below the field wiring overrides it. The list
  // and the active option are referred to only while they can exist, and Delete is announced only
  // when there is something to clear.
  const comboboxProps = {
    ...useFieldWiring(props),
    role: 'combobox',
    'aria-label': props['aria-label'],
    'aria-haspopup': 'listbox',
    'aria-expanded': panel !== null,
    'aria-controls': panel ? listId : undefined,
    'aria-activedescendant': active >= 0 ? `${listId}-${active}` : undefined,
    'aria-readonly': readOnly || undefined,
    'aria-keyshortcuts': dropdown.clear ? 'Delete' : undefined,
    disabled,
    onKeyDown: dropdown.handleKeyDown,
  } as const;

  const handleBlur = (event: FocusEvent<HTMLElement>) => {
    // In React a blur also bubbles up from the parts inside. Going from the combobox to a button
    // in the same box is no leaving, so the owner isn't told. When the focus goes nowhere,
    // relatedTarget is null and the owner is told.
    if (!event.currentTarget.contains(event.relatedTarget)) props.onBlur?.(event);
  };
  return (
    // oxlint-disable-next-line jsx-a11y/click-events-have-key-events, jsx-a11y/no-static-element-interactions -- widens the combobox inside
    <div
      ref={box}
      data-testid={props['data-testid']}
      className={classNames(
        'ui',
        props.size,
        props.fluid && 'fluid',
        props.inline ? 'inline' : 'selection',
        multiple && 'multiple',
        search && 'search',
        disabled && 'disabled',
        readOnly && 'transparent',
        loading && 'loading',
        panel && 'active visible',
        'dropdown',
        props.className,
      )}
      onClick={() => {
        // A press on the arrow or the empty room of the box counts as one on the combobox.
        combobox.current?.focus();
        // A second press closes a plain list. With a search it doesn't, since people also press
        // into the text to move the cursor.
        if (panel && !search) dropdown.close();
        else dropdown.open();
      }}
      onFocus={props.onFocus}
      onBlur={handleBlur}
    >
      {multiple &&
        chosen.map((option) => (
          <span key={option.key ?? String(option.value)} className="ui label">
            <span>{option.text}</span>
            {!disabled && !readOnly && (
              <button
                type="button"
                tabIndex={-1}
                aria-label={intl.formatMessage({ id: 'ui.common.remove' }, { name: option.text })}
                onClick={(event) => {
                  // Otherwise the press would reach the box and open or close the list as well.
                  event.stopPropagation();
                  dropdown.remove(option.value);
                }}
              >
                <Icon name="close" />
              </button>
            )}
          </span>
        ))}
      {search ? (
        <input
          {...comboboxProps}
          ref={(element) => void (combobox.current = element)}
          autoComplete="off"
          aria-autocomplete="list"
          readOnly={readOnly}
          value={panel ? panel.term : (shown?.text ?? '')}
          placeholder={shown?.text ?? (chosen.length > 0 ? '' : placeholder)}
          onChange={(event) => dropdown.searchFor(event.target.value)}
        />
      ) : (
        <button
          {...comboboxProps}
          ref={(element) => void (combobox.current = element)}
          type="button"
          className={chosen.length > 0 ? undefined : 'placeholder'}
        >
          {shown?.image}
          {shown?.icon && <Icon name={shown.icon} />}
          <span
            className={(multiple && chosen.length > 0) || shown?.shortText ? 'only-heard' : 'text'}
          >
            {chosen.length > 0 ? joinNames(chosen.map((option) => option.text)) : placeholder}
          </span>
          {shown?.shortText}
        </button>
      )}
      {shown && dropdown.clear && (
        <button
          type="button"
          // Delete does the same by keyboard, and Tab leads to the next field.
          tabIndex={-1}
          className="clear"
          aria-label={intl.formatMessage({ id: 'label.clear' })}
          onClick={(event) => {
            // Keeps the box from taking the press as a wish to open the list.
            event.stopPropagation();
            dropdown.clear?.();
            // The cross disappears together with the choice, and the focus would be lost with it.
            combobox.current?.focus();
          }}
        >
          <Icon name="close" />
        </button>
      )}
      {!readOnly && (
        <Icon
          name={search === 'outside' ? 'search' : 'chevron down'}
          className={search === 'outside' ? 'glass arrow' : 'arrow'}
        />
      )}
      {search && (
        // There before it has something to say: else screen readers miss it.
        <output className="only-heard">
          {panel &&
            (matches.length > 0
              ? !loading && intl.formatMessage({ id: 'ui.search.count' }, { count: matches.length })
              : classNames(notice, retry))}
        </output>
      )}
      {panel && (
        <Floating
          anchor={box}
          placement={props.upward ? 'top start' : 'bottom start'}
          hasAnchorWidth
          isGrowing={Boolean(search)}
          className="options"
          onClose={dropdown.close}
        >
          {matches.length > 0 ? (
            <DropdownList
              id={listId}
              options={matches}
              active={active}
              isMultiple={multiple ?? false}
              isChosen={(value) => values.some((chosenValue) => Object.is(chosenValue, value))}
              onActivate={dropdown.activate}
              onChoose={dropdown.choose}
            />
          ) : (
            <div className="nothing">
              {notice}{' '}
              {retry && (
                <Button
                  text
                  tabIndex={-1}
                  // The focus stays in the field, where Enter does the same.
                  onMouseDown={(event) => event.preventDefault()}
                  onClick={props.onRetry}
                >
                  {retry}
                </Button>
              )}
            </div>
          )}
        </Floating>
      )}
    </div>
  );
}
