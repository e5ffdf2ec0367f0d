import {
  useContext,
  useMemo,
  type ComponentProps,
  type KeyboardEvent,
  type SubmitEvent,
} from 'react';
import { FormElementContext } from '#/core/forms/FormElementContext';
import { classNames } from './classNames';
import { isComposingWord } from './isComposingWord';
import { joinRefs } from './joinRefs';
import { leadToUnreadable } from './leadToUnreadable';

export interface FormProps extends Omit<ComponentProps<'form'>, 'onSubmit'> {
  /** Enter in a field, or a press on the button with `type="submit"`. The page is never loaded anew. */
  readonly onSubmit?: (event: SubmitEvent<HTMLFormElement>) => void;
}

/** Fields that are sent together: `<Form onSubmit={save}><Field ...>...</Field><Button type="submit" primary>Save</Button></Form>`. */
export function Form({ onSubmit, className, ref, ...rest }: FormProps) {
  const owner = useContext(FormElementContext);
  const joined = useMemo(() => joinRefs(ref, owner), [ref, owner]);
  return (
    // A form in a dialog over this one has nothing to do with its owner.
    <FormElementContext value={undefined}>
      {/* oxlint-disable-next-line jsx-a11y/no-noninteractive-element-interactions -- the keys belong to the fields inside */}
      <form
        noValidate
        onKeyDown={keepComposedWord}
        {...rest}
        ref={joined}
        className={classNames('ui form', className)}
        onSubmit={(event) => {
          event.preventDefault();
          // A dialog that a form opens may hold one of its own, and sends only that.
          event.stopPropagation();
          if (!owner && leadToUnreadable(event.currentTarget)) return;
          onSubmit?.(event);
        }}
      />
    </FormElementContext>
  );
}

function keepComposedWord(event: KeyboardEvent) {
  if (event.key === 'Enter' && isComposingWord(event)) event.preventDefault();
}
