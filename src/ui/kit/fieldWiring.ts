import { createContext, useContext } from 'react';

/** What a `Field` tells the one control inside it. */
export interface FieldWiring {
  readonly controlId: string;
  readonly noteIds: string | undefined;
  readonly isInvalid: boolean;
  readonly isRequired: boolean;
}

export const FieldContext = createContext<FieldWiring | undefined>(undefined);

interface ControlProps {
  readonly id?: string | undefined;
  readonly required?: boolean | undefined;
  readonly 'aria-describedby'?: string | undefined;
  readonly 'aria-invalid'?: boolean | 'true' | 'false' | 'grammar' | 'spelling' | undefined;
}

/** Ties a control to the label, the hint and the error of the `Field` around it; own properties go first. */
export function useFieldWiring(props: ControlProps) {
  const field = useContext(FieldContext);
  return {
    id: props.id ?? field?.controlId,
    'aria-describedby': props['aria-describedby'] ?? field?.noteIds,
    'aria-invalid': props['aria-invalid'] ?? (field?.isInvalid || undefined),
    'aria-required': props.required || field?.isRequired || undefined,
  };
}
