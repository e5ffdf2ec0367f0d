import type { MouseEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';

interface ExternalLoginPanelProps {
  readonly externalLoginUri: string;
  readonly loginExternally: (address: string) => void;
}

/** The way to the company's identity provider. */
export function ExternalLoginPanel({ externalLoginUri, loginExternally }: ExternalLoginPanelProps) {
  const { formatMessage } = useIntl();
  const handleClick = ({ detail }: MouseEvent) => {
    // The second click of a double click would open a second window in the mobile shell.
    if (detail < 2) loginExternally(externalLoginUri);
  };
  return (
    <>
      <p>{formatMessage({ id: 'ui.login.external_hint' })}</p>
      <Button primary fluid size="large" onClick={handleClick}>
        {formatMessage({ id: 'ui.login.external' })}
      </Button>
    </>
  );
}
