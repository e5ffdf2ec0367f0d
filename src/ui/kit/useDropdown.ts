import { useRef, useState, type KeyboardEvent } from 'react';
import type { DropdownOption, DropdownProps } from './dropdownTypes';
import { isComposingWord } from './isComposingWord';
import { searchOptions } from './searchOptions';

/** What is open: the words searched for, and the highlighted option, around which the list may change. */
interface OpenPanel<Value> {
  readonly term: string;
  readonly active: DropdownOption<Value> | undefined;
  readonly isReachedByKey?: boolean;
}

type Options<Value> = readonly DropdownOption<Value>[];

const STEPS: Readonly<Record<string, number>> = {
  ArrowDown: 1,
  ArrowUp: -1,
  PageDown: 10,
  PageUp: -10,
  Home: -Infinity,
  End: Infinity,
};
const TYPING_PAUSE = 700;

/** What a drop-down shows and how it answers. */
export function useDropdown<Value>(props: DropdownProps<Value>) {
  const { options, search, disabled, readOnly } = props;
  const [panel, setPanel] = useState<OpenPanel<Value> | null>(null);
  const [chosenBefore, setChosenBefore] = useState<Options<Value>>([]);
  const typed = useRef({ text: '', at: 0 });

  const matches = panel && search === true ? searchOptions(options, panel.term) : options;
  const active = panel ? findActive(matches, panel.active) : -1;
  const values = readValues(props);
  const chosen = values
    // A search from outside may have taken the chosen options out of the list.
    .map(
      (value) =>
        findOption(options, value) ??
        findOption(props.chosenOptions ?? [], value) ??
        findOption(chosenBefore, value),
    )
    .filter((option) => option !== undefined);

  const show = (next: OpenPanel<Value>) => {
    setPanel(next);
    if (!panel) props.onOpenChange?.(true);
  };
  const open = () => {
    if (panel || disabled || readOnly) return;
    const first = options.findIndex((option) => Object.is(option.value, values[0]));
    show({ term: '', active: options[findEnabled(options, Math.max(first, 0), 1)] });
  };
  const close = () => {
    if (!panel) return;
    if (panel.term) props.onSearchChange?.('');
    typed.current = { text: '', at: 0 };
    setPanel(null);
    props.onOpenChange?.(false);
  };
  const searchFor = (term: string) => {
    show({ term, active: undefined });
    props.onSearchChange?.(term);
  };
  const choose = (option: DropdownOption<Value> | undefined) => {
    if (!option || option.disabled) return;
    if (search === 'outside') setChosenBefore([...chosenBefore, option]);
    if (!props.multiple) {
      if (!Object.is(option.value, props.value)) props.onChange?.(option.value);
      close();
      return;
    }
    const others = values.filter((value) => !Object.is(value, option.value));
    props.onChange?.(others.length < values.length ? others : [...values, option.value]);
    if (panel?.term) {
      setPanel({ term: '', active: option });
      props.onSearchChange?.('');
    }
  };
  const remove = (value: Value | undefined) => {
    if (props.multiple) props.onChange?.(values.filter((other) => !Object.is(other, value)));
  };

  /** There while one choice can be taken away again. */
  const isFixed = props.multiple || disabled || readOnly || props.value == null;
  const clear = isFixed ? undefined : props.onClear;

  const handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    if (isComposingWord(event) || disabled || readOnly) return;
    const isInput = event.target instanceof HTMLInputElement;
    const step = isInput && /Home|End/.test(event.key) ? undefined : STEPS[event.key];
    const activeOption = matches[active];

    if (event.key === 'Enter' || (event.key === ' ' && !isInput)) {
      event.preventDefault();
      if (!panel) open();
      else if (activeOption) choose(activeOption);
      else props.onRetry?.();
    } else if (step !== undefined) {
      event.preventDefault();
      if (!panel) return open();
      const next = matches[findEnabled(matches, active + step, step)];
      setPanel({ ...panel, active: next, isReachedByKey: true });
    } else if (event.key === 'Tab' && panel) {
      if (props.selectOnBlur && panel.isReachedByKey && !props.multiple) choose(activeOption);
      else close();
    } else if (clear && /Backspace|Delete/.test(event.key) && !panel?.term) {
      event.preventDefault();
      clear();
    } else if (event.key === 'Backspace' && isInput && !panel?.term) {
      remove(values.at(-1));
    } else if (!isInput && isLetter(event)) {
      const { text, at } = typed.current;
      typed.current = {
        text: event.timeStamp - at < TYPING_PAUSE ? text + event.key : event.key,
        at: event.timeStamp,
      };
      const next = matches[findTyped(matches, typed.current.text, active)];
      if (next) show({ term: '', active: next, isReachedByKey: true });
    }
  };

  const activate = (index: number) =>
    setPanel((current) => current && { ...current, active: matches[index] });
  return {
    panel,
    active,
    matches,
    values,
    chosen,
    open,
    close,
    searchFor,
    choose,
    remove,
    clear,
    activate,
    handleKeyDown,
  };
}

function readValues<Value>(props: DropdownProps<Value>): readonly Value[] {
  if (props.multiple) return props.value ?? [];
  return props.value == null ? [] : [props.value];
}

/** The place of the highlighted option; without one, or when it has left the list, that of the first. */
function findActive<Value>(options: Options<Value>, active: DropdownOption<Value> | undefined) {
  const place = active ? options.findIndex(({ value }) => Object.is(value, active.value)) : -1;
  return place >= 0 ? place : findEnabled(options, 0, 1);
}

function findOption<Value>(options: Options<Value>, value: Value) {
  return options.find((option) => Object.is(option.value, value));
}

/** The nearest option that can be chosen, looking from a place first in one direction, then in the other. */
function findEnabled<Value>(options: Options<Value>, from: number, direction: number): number {
  const start = Math.max(0, Math.min(from, options.length - 1));
  for (const step of direction < 0 ? [-1, 1] : [1, -1]) {
    for (let index = start; index >= 0 && index < options.length; index += step) {
      if (!options[index]?.disabled) return index;
    }
  }
  return -1;
}

function isLetter(event: KeyboardEvent): boolean {
  return event.key.length === 1 && !event.ctrlKey && !event.metaKey && !event.altKey;
}

/** The next option that begins with the typed letters; a first letter moves on from the highlighted one. */
function findTyped<Value>(options: Options<Value>, text: string, active: number): number {
  const start = text.length > 1 ? Math.max(active, 0) : active + 1;
  for (let offset = 0; offset < options.length; offset++) {
    const index = (start + offset) % options.length;
    const option = options[index];
    if (!option?.disabled && option?.text.toLowerCase().startsWith(text.toLowerCase()))
      return index;
  }
  return -1;
}
