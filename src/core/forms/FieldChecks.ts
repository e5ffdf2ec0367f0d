import { createContext } from 'react';
import { readField, toFieldPath, writeField, type FieldPath } from './fieldPath';
import type { FormErrors, FormValues } from './formRecord';

/** Gives a text, or `true`, when something is wrong with the value. */
export type FieldCheck = (value: unknown, values: FormValues) => string | boolean | undefined;

/** The checks that the fields of one form bring along. Fields use `useFieldCheck`. */
export class FieldChecks {
  private readonly checks = new Map<string, { path: FieldPath; check: FieldCheck }>();
  private checkForm: () => void = () => undefined;

  /** Tells where a field's name leads to. */
  private readonly toPath: (name: string) => FieldPath;

  constructor(toPath: (name: string) => FieldPath = toFieldPath) {
    this.toPath = toPath;
  }

  /** How the form looks at its values anew. It does so now, and whenever a check comes, goes or changes. */
  connect(checkForm: () => void): void {
    this.checkForm = checkForm;
    checkForm();
  }

  /** Sets the check of one field component, or takes it back. */
  set(owner: string, name: string, check: FieldCheck | undefined): void {
    if (!check && !this.checks.has(owner)) return;
    if (check) this.checks.set(owner, { path: this.toPath(name), check });
    else this.checks.delete(owner);
    this.checkForm();
  }

  /** Adds what is wrong to what the form itself has found, whose texts stay. Only NaN it may have taken for nothing. */
  addErrors(errors: FormErrors, values: FormValues): FormErrors {
    let all = errors;
    for (const { path, check } of this.checks.values()) {
      const value = readField(values, path);
      const error = (Number.isNaN(value) || !readField(all, path)) && check(value, values);
      if (error) all = writeField(all, path, error);
    }
    return all;
  }
}

export const FieldChecksContext = createContext<FieldChecks | undefined>(undefined);
