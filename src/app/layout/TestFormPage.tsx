import type { ReactNode } from 'react';
import { ChatMessageText } from '#/chat/markdown/ChatMessageText';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import styles from './TestFormPage.module.css';

const NAME = { name: { entity: 'users.QvrUser', label: 'Ada Example', pk: 1 } };

/** A form that goes nowhere, to try how forms behave in a company's surroundings. */
export function TestFormPage({ children }: { readonly children?: ReactNode }) {
  if (children) return children;
  return (
    <div className={styles.page}>
      <h1 className="only-heard">Form</h1>
      <ErrorForm form="FormX" validate={validate} onSubmit={doNothing}>
        <ChatMessageText text="Hello, my name is {{name}}" paramValues={NAME} isTellwyn />
        <FormField name="username" label="Username" />
        <FormField name="password" label="Password" type="password" />
        <Button primary type="submit">
          Submit Form
        </Button>
      </ErrorForm>
    </div>
  );
}

function validate({ username, password }: FormValues): FormErrors {
  const missing = 'Please add a value';
  return { ...(!username && { username: missing }), ...(!password && { password: missing }) };
}

function doNothing(): void {}
