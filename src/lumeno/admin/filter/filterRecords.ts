import type { AddressQuery } from '#/core/urls/queryText';
import type { MessageId } from '#/i18n/messageIds';

/** Decides which control a condition gets for its value, and which operators it offers. */
export const FILTER_INPUT_KINDS = {
  string: 'string',
  date: 'date',
  boolean: 'boolean',
  datetime: 'datetime-local',
  options: 'options',
  dropdown: 'options',
  nullBoolean: 'nullBoolean',
  UUIDField: 'UUIDField',
  FloatField: 'FloatField',
  ForeignKey: 'ForeignKey',
  JSONFIELD: 'JSONFIELD',
  IntegerField: 'IntegerField',
} as const;

export type FilterInputKind = (typeof FILTER_INPUT_KINDS)[keyof typeof FILTER_INPUT_KINDS];

/** The server's field types. */
export const FIELD_TYPE_INPUTS: Readonly<Record<string, FilterInputKind>> = {
  AutoField: 'string',
  BooleanField: 'boolean',
  CharField: 'string',
  choicesField: 'options',
  DateField: 'date',
  DateTimeField: 'datetime-local',
  FloatField: 'FloatField',
  ForeignKey: 'ForeignKey',
  IntegerField: 'IntegerField',
  JSONField: 'string',
  NullBooleanField: 'nullBoolean',
  TextField: 'string',
  UUIDField: 'UUIDField',
};

export const ADVANCED_FILTER_OPERATORS = {
  EQUALTO: 'equalTo',
  DIFFERENTTO: 'differentTo',
  STARTSWITH: 'startsWith',
  ENDSWITH: 'endsWith',
  CONTAINS: 'contains',
  ISNULL: 'isNull',
  NOTNULL: 'notNull',
  IN: 'in',
  NOTIN: 'notIn',
  GREATERTHAN: 'greaterThan',
  LESSTHAN: 'lessThan',
} as const;

export type FilterOperator =
  (typeof ADVANCED_FILTER_OPERATORS)[keyof typeof ADVANCED_FILTER_OPERATORS];

/**
 * A list's conditions as they stand in its address: `status=open&operator_status=equalTo`. On dates the operator is part
 * of the name, since one date can have two: `start_date_operator_greaterThan=2024-02-01`. `match` is "&" or "or".
 */
export type FilterParams = AddressQuery;

/** Whether all conditions must hold, or any. */
export type FilterMatch = '&' | 'or';

interface FilterChoice {
  readonly key: string;
  readonly text: string;
  readonly value: string;
}

interface ConditionTraits {
  /** Offers "is equal to" alone. */
  readonly isCustom?: boolean;
  /** The same, for what the plain names `start_date` and `end_date` ask. */
  readonly isUnique?: boolean;
  /** Can't be removed. */
  readonly isRequired?: boolean;
  /** Bounds of a date. */
  readonly min?: string;
  readonly max?: string;
  readonly placeholder?: string;
}

/** Something that a page's records can be filtered by. */
export interface AttributeFilterOption extends ConditionTraits {
  readonly key: string;
  readonly value: string;
  readonly text: string;
  readonly field_type?: FilterInputKind;
  readonly choices?: readonly FilterChoice[];
  /** Holds whatever the address says. */
  readonly operator?: string;
  readonly customValue?: string;
}

/** A row of the filter. What isn't chosen yet is an empty text. */
export interface FilterCondition extends ConditionTraits {
  readonly id: string;
  readonly attribute: string;
  readonly fieldType?: FilterInputKind;
  readonly operator: FilterOperator | '';
  readonly value: string | readonly string[];
  readonly choicesOptions?: readonly FilterChoice[];
  /** Why the filter can't be applied with it. */
  readonly message?: MessageId;
  /** What is wrong with its value. */
  readonly error?: MessageId;
}
