/*
 * Ties each kind of field to the way its value is read and edited. For reading, a stored value
 * goes through `show`. For editing, `toContent` first turns it into what `Control` can hold, and
 * from then on the form compares and keeps that content, not the stored value. The kinds that need
 * just a plain input come from one factory and differ in their input type and in the part of a
 * text that they accept.
 */
import type { ComponentType, ReactNode } from 'react';
import type { DataDisplayEntry, DataModuleName } from '../records';
import { CheckboxControl } from './CheckboxControl';
import type { ControlProps } from './controlProps';
import { FileControl } from './FileControl';
import { InputControl } from './InputControl';
import { PictureControl } from './PictureControl';
import { RadioControl } from './RadioControl';
import { SelectControl } from './SelectControl';
import { showJson } from './showJson';
import { showTick } from './Tick';
import { TextAreaControl } from './TextAreaControl';
import { toJson, toText } from './toText';

export interface DataModule {
  /** The value for reading. */
  readonly show: (value: unknown, entry: DataDisplayEntry) => ReactNode;
  /** What the control holds before anybody touches it. */
  readonly toContent: (value: unknown) => unknown;
  readonly Control: ComponentType<ControlProps>;
  /** The type of a plain input. */
  readonly type?: string;
  /** The control draws its label itself. */
  readonly hasOwnLabel?: boolean;
}

/**
 * The `Record` type makes a kind without a module a type error. `password` overrides `show` after
 * the spread, so the order matters: the other way round, the text itself would be shown.
 */
export const dataModules: Readonly<Record<DataModuleName, DataModule>> = {
  checkbox: {
    show: showTick,
    toContent: Boolean,
    Control: CheckboxControl,
    hasOwnLabel: true,
  },
  color: createInputModule('color'),
  date: createInputModule('date', /^\d{4}-\d\d-\d\d/),
  datetime: createInputModule('datetime-local', /^\d{4}-\d\d-\d\d[T ]\d\d:\d\d/),
  email: createInputModule('email'),
  file: { show: toText, toContent: () => undefined, Control: FileControl },
  image: { show: (_, { src }) => src, toContent: toText, Control: PictureControl },
  json: { show: showJson, toContent: (value) => toJson(value), Control: TextAreaControl },
  month: createInputModule('month', /^\d{4}-\d\d/),
  number: createInputModule('number'),
  password: { ...createInputModule('password'), show: () => '******' },
  radio: { show: toText, toContent: toText, Control: RadioControl, hasOwnLabel: true },
  range: createInputModule('range'),
  select: { show: toText, toContent: toText, Control: SelectControl },
  tel: createInputModule('tel'),
  text: createInputModule('text'),
  textarea: { show: toText, toContent: toText, Control: TextAreaControl },
  time: createInputModule('time', /^\d\d:\d\d/),
  url: createInputModule('url'),
  week: createInputModule('week', /^\d{4}-W\d\d/),
};

/** Native controls for dates and times refuse other texts, such as those with a time zone: they get the part they know. */
function createInputModule(type: string, knownPart?: RegExp): DataModule {
  // From "2027-03-31T14:30:00Z", `date` takes "2027-03-31" and `datetime` takes
  // "2027-03-31T14:30". A text that doesn't begin with the known part becomes empty, as the
  // patterns are tied to the start.
  const toContent = (value: unknown) => {
    const text = toText(value);
    return knownPart ? (knownPart.exec(text)?.[0] ?? '') : text;
  };
  // Reading shows the whole text; only the control gets the shortened one.
  return { show: toText, toContent, Control: InputControl, type };
}
