import type { ReactNode } from 'react';
import { Message } from '#/ui/kit/Message';

/** Stands in the place of a widget that can't be drawn, for whoever has configured it. */
export function WidgetErrorBox({ message }: { readonly message: ReactNode }) {
  return (
    <Message kind="error">
      <h4>Error</h4>
      {message}
    </Message>
  );
}
