import { Button, type ButtonProps } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';

interface PanelButtonProps extends Pick<
  ButtonProps,
  'loading' | 'disabled' | 'onClick' | 'children'
> {
  /** Why the last press didn't work, in words. */
  readonly failure?: string;
}

/** What a column of the wizard is for. */
export function PanelButton({ failure, ...rest }: PanelButtonProps) {
  return (
    <>
      {failure && <Message kind="error" size="tiny" header={failure} />}
      <Button {...rest} primary fluid />
    </>
  );
}
