import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { defaultPropsFromSchema, propTypesFromSchema } from './attributeSchemaProps';
import { withFormSetup, type SetupFormProps } from './withFormSetup';

interface RuleProps {
  readonly order: string;
}

function RuleFields({
  values,
  errors,
  isValid,
  handleChange,
  handleBlur,
}: RuleProps & SetupFormProps<{ order: string }>) {
  return (
    <input
      aria-label="Order"
      value={values.order}
      aria-invalid={!isValid}
      title={String(errors.order)}
      onChange={(event) => handleChange(event, { name: 'order', value: event.target.value })}
      onBlur={handleBlur}
    />
  );
}

test('a form of its own checks its values and begins anew with its owner', async () => {
  const RuleForm = withFormSetup({
    mapPropsToValues: ({ order }: RuleProps) => ({ order }),
    enableReinitialize: true,
    validate: ({ order }) => (/^\d+$/.test(order) ? {} : { order: 'Order should be a number' }),
  })(RuleFields);
  const { rerender } = render(<RuleForm order="1" />);
  const input = screen.getByLabelText<HTMLInputElement>('Order');
  expect(input.getAttribute('aria-invalid')).toBe('true');
  await userEvent.type(input, '2');
  expect(input.value).toBe('12');
  expect(input.getAttribute('aria-invalid')).toBe('false');
  await userEvent.type(input, 'x');
  expect(input.title).toBe('Order should be a number');
  rerender(<RuleForm order="7" />);
  expect(input.value).toBe('7');
});

test('a check of a single field blocks its form until it is taken back', async () => {
  const save = vi.fn<(values: object) => void>();
  const WordField = ({ isSkipped }: { readonly isSkipped: boolean }) => {
    useFieldCheck('word', isSkipped ? undefined : (word) => !word && 'Choose a word');
    return null;
  };
  const WordForm = withFormSetup({
    mapPropsToValues: (_props: { readonly isSkipped: boolean }) => ({ word: '' }),
    isInitialValid: true,
    onSubmit: save,
  })(
    ({
      isSkipped,
      errors,
      handleSubmit,
    }: { isSkipped: boolean } & SetupFormProps<{ word: string }>) => (
      <form onSubmit={handleSubmit}>
        <WordField isSkipped={isSkipped} />
        <button type="submit">Save</button>
        {Object.values(errors)}
      </form>
    ),
  );
  const { rerender } = render(<WordForm isSkipped={false} />);
  await userEvent.click(screen.getByText('Save'));
  expect(screen.getByText('Choose a word')).toBeTruthy();
  expect(save).not.toHaveBeenCalled();

  rerender(<WordForm isSkipped />);
  expect(screen.queryByText('Choose a word')).toBeNull();
  await userEvent.click(screen.getByText('Save'));
  expect(save).toHaveBeenCalledOnce();
});

test('a schema gives defaults by presence, and checks', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const schema = {
    a: { required: true },
    b: {},
    c: { default: false },
    id: { type: 'string', required: true },
    list: {
      type: 'arrayOf',
      arrayShape: { text: { type: 'string', required: true } },
      default: [],
    },
  };
  expect(defaultPropsFromSchema(schema)).toEqual({ c: false, list: [] });
  expect(warn.mock.calls).toEqual([['attribute b is not required but does not have a default']]);
  warn.mockRestore();

  const checks = propTypesFromSchema(schema);
  expect([checks.id?.(7), checks.id?.(undefined), checks.c?.(undefined)]).toEqual([
    true,
    false,
    true,
  ]);
  expect([checks.list?.([{ text: 'x' }]), checks.list?.([{}])]).toEqual([true, false]);
});
