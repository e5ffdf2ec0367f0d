import { Link } from '#/core/routes/Link';
import { Button } from '#/ui/kit/Button';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { buttonDefinition } from './presentationDefinitions';

type ButtonBlockProps = Pick<BlockProps<typeof buttonDefinition>, 'text' | 'to'>;

/** Leads to a page of the application, if it names one. */
export function ButtonBlock({ text, to }: ButtonBlockProps) {
  return (
    <BlockFrame align="centered">
      <Button basic size="large" render={to ? <Link to={to} /> : undefined}>
        {text}
      </Button>
    </BlockFrame>
  );
}

/** Older workflows have it; the form's own button leads on. */
export function NextButtonBlock({ text }: ButtonBlockProps) {
  return <ButtonBlock text={text} to="" />;
}
