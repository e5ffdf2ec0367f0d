/** How a value is shown and edited. */
export type DataModuleName =
  | 'checkbox'
  | 'color'
  | 'date'
  | 'datetime'
  | 'email'
  | 'file'
  | 'image'
  | 'json'
  | 'month'
  | 'number'
  | 'password'
  | 'radio'
  | 'range'
  | 'select'
  | 'tel'
  | 'text'
  | 'textarea'
  | 'time'
  | 'url'
  | 'week';

export interface DataOption {
  readonly key?: string | number;
  readonly value?: string | number | null;
  readonly text?: string | number;
  /** What a "radio" shows and gives. */
  readonly label?: string;
}

/** Describes a field of a form or a column of a table. */
export interface DataDisplayEntry {
  readonly module: DataModuleName;
  /** Which value of the record it shows. Without it an edited value comes under the label. */
  readonly attribute?: string;
  readonly label?: string;
  /** False: it stays as it is while the rest is edited. */
  readonly isEditable?: boolean;
  /** False: only screen readers get the label. */
  readonly isLabeled?: boolean;
  /** The choices of "select" and "radio". */
  readonly options?: readonly DataOption[];
  /** The address of an "image" whose record has none. */
  readonly src?: string;
}

/** Fields side by side where there is room. */
export interface FieldRowEntry {
  readonly module: 'row';
  readonly fields?: readonly DataDisplayEntry[];
  /** How wide the fields are to each other: `[1, 2]`. */
  readonly ratio?: readonly number[];
}

/** A press on it is told to `onAction` under its name. */
export interface ButtonAction {
  readonly module: 'button';
  readonly name: string;
  /** Goes before `name` in what a press tells. */
  readonly actionName?: string;
  /** The button's text; otherwise its label, then its name. */
  readonly content?: string;
  /** What screen readers call it, where that isn't its text. */
  readonly label?: string;
  readonly size?: 'small';
}

/** Lets people change the record in its place. */
export interface EditAction {
  readonly module: 'edit';
  readonly name?: string;
  readonly content?: string;
  readonly editLabel?: string;
  readonly saveLabel?: string;
  readonly cancelLabel?: string;
}

export type RecordAction = ButtonAction | EditAction;

/**
 * What somebody did: "edit.start", "edit.save" or "edit.cancel", "select" or "unselect" with the selection, or a press
 * on one of the owner's actions, with its fields.
 */
export interface LumenoActionEvent extends Partial<Omit<ButtonAction, 'name'>> {
  readonly name: string;
  /** The ids of the selected rows. After "unselect" the id that was taken away stands in it twice. */
  readonly selection?: readonly string[];
}

/** A value of a record of any type. */
export function readAttribute(record: object, attribute: string | undefined): unknown {
  return attribute === undefined
    ? undefined
    : (record as Readonly<Record<string, unknown>>)[attribute];
}
