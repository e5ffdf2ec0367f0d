import type { FocusEvent, ReactNode } from 'react';
import type { IconName } from './icons';

export interface DropdownOption<Value> {
  readonly value: Value;
  readonly text: string;
  /** Needed only where the value is no text or number. */
  readonly key?: string | number;
  /** Stands for it in the closed drop-down, where there is little room. */
  readonly shortText?: string;
  /** Quieter words behind the text. */
  readonly description?: string;
  readonly icon?: IconName;
  /** A small picture, mostly an avatar, before the text. */
  readonly image?: ReactNode;
  readonly disabled?: boolean;
}

interface SharedProps<Value> {
  readonly options: readonly DropdownOption<Value>[];
  readonly placeholder?: string;
  /** A field to search the options by. "outside": the owner brings fitting options in answer to `onSearchChange`. */
  readonly search?: boolean | 'outside';
  readonly onSearchChange?: (term: string) => void;
  readonly onOpenChange?: (isOpen: boolean) => void;
  /** Chosen options that the list may not hold just now. */
  readonly chosenOptions?: readonly DropdownOption<Value>[];
  /** Given, the list offers to try again where it has no options. */
  readonly onRetry?: () => void;
  /** Options are on their way. */
  readonly loading?: boolean;
  readonly disabled?: boolean;
  readonly readOnly?: boolean;
  readonly required?: boolean;
  /** As wide as its surroundings; inside a `Field` it always is. */
  readonly fluid?: boolean;
  /** Looks like a word of the text around it. */
  readonly inline?: boolean;
  readonly size?: 'small';
  /** Opens to the top where there is room. */
  readonly upward?: boolean;
  /** Tab takes the option that the arrow keys have reached; without it only Enter and a press do. */
  readonly selectOnBlur?: boolean;
  readonly noResultsMessage?: string;
  readonly id?: string;
  readonly className?: string;
  readonly onFocus?: (event: FocusEvent<HTMLElement>) => void;
  /** The focus has left the whole drop-down. */
  readonly onBlur?: (event: FocusEvent<HTMLElement>) => void;
  readonly 'aria-label'?: string;
  readonly 'data-testid'?: string;
  readonly 'aria-invalid'?: boolean;
  readonly 'aria-describedby'?: string;
}

interface SingleProps<Value> {
  readonly multiple?: false;
  readonly value?: Value | null;
  readonly onChange?: (value: Value) => void;
  /** Given, a chosen value can be taken away again. */
  readonly onClear?: () => void;
}

interface MultipleProps<Value> {
  readonly multiple: true;
  readonly value?: readonly Value[] | null;
  readonly onChange?: (values: Value[]) => void;
}

export type DropdownProps<Value> = SharedProps<Value> & (SingleProps<Value> | MultipleProps<Value>);
