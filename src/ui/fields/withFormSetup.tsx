import type { ComponentType, Ref } from 'react';
import { FieldChecksContext } from '#/core/forms/FieldChecks';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { useLocalForm, type LocalForm } from '#/core/forms/useLocalForm';
import type { ControlData } from './fieldProps';

export interface FormSetup<OwnerProps, Values extends FormValues> {
  readonly mapPropsToValues: (props: OwnerProps) => Values;
  /** `true` begins anew when the owner's properties give other values; "merge" then keeps whatever was typed. */
  readonly enableReinitialize?: boolean | 'merge';
  readonly validate?: (values: Values) => FormErrors;
  /** Whether the form counts as valid before any change. */
  readonly isInitialValid?: boolean;
  readonly onSubmit?: (values: Values, props: OwnerProps) => unknown;
}

/** What the form component gets beside its owner's properties. */
export interface SetupFormProps<Values extends FormValues> extends Omit<
  LocalForm<Values>,
  'fieldChecks'
> {
  /** For the `onChange` of a field: stores the value that its control tells. */
  readonly handleChange: (event: unknown, data?: ControlData) => void;
  /** The same on leaving; the field then counts as touched. */
  readonly handleBlur: (event: unknown, data?: ControlData) => void;
}

/**
 * Gives a component a form of its own, which the store doesn't know:
 *
 * `export const RuleForm = withFormSetup({ mapPropsToValues: ({ rule }: RuleProps) => ({ order: rule.order }) })(RuleFields);`
 */
export function withFormSetup<OwnerProps extends object, Values extends FormValues>(
  setup: FormSetup<OwnerProps, Values>,
) {
  if (typeof setup !== 'object' || setup === null) throw new Error('Invalid setup provided');

  return (FormComponent: ComponentType<OwnerProps & SetupFormProps<Values>>) => {
    if (!isComponent(FormComponent)) throw new Error('Invalid Form, must be a component');

    return function SetupForm({
      setRef,
      ...rest
    }: OwnerProps & { readonly setRef?: Ref<unknown> }) {
      const props = rest as unknown as OwnerProps;
      const { fieldChecks, ...form } = useLocalForm<Values>({
        ...setup,
        initialValues: setup.mapPropsToValues(props),
        onSubmit: (values) => setup.onSubmit?.(values, props),
      });
      const storeData = (data: ControlData | undefined) => {
        if (!data?.name) return false;
        const value = 'value' in data ? data.value : data.checked;
        form.setFieldValue(data.name as keyof Values & string, value);
        return true;
      };
      return (
        <FieldChecksContext value={fieldChecks}>
          <FormComponent
            {...props}
            {...form}
            {...(setRef ? { ref: setRef } : undefined)}
            handleChange={(_event, data) => void storeData(data)}
            handleBlur={(_event, data) => {
              if (data && storeData(data)) form.setFieldTouched(data.name as keyof Values & string);
            }}
          />
        </FieldChecksContext>
      );
    };
  };
}

function isComponent(value: unknown): boolean {
  return typeof value === 'function' || (typeof value === 'object' && value !== null);
}
