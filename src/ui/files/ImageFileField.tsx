import type { FieldInput } from '#/core/forms/useStoreField';
import { FormField, type FormFieldProps } from '#/ui/fields/FormField';
import { ImageFileInput, type ImageFileInputProps } from './ImageFileInput';

type BoundProps = ImageFileInputProps & { readonly input: FieldInput };

/** An `ImageFileInput` that belongs to the form around it; `setRef` then also gets the binding `input`. */
export function ImageFileField(props: FormFieldProps<BoundProps>) {
  return <FormField<BoundProps> {...props} component={ImageFileInput} />;
}
