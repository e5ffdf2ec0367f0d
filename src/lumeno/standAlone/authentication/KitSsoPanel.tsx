import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { useBootstrapStart } from './AuthContext';
import { ChangeTenantButton } from './ChangeTenantButton';
import { KitPageFrame } from './KitPageFrame';
import { PlatformContext, useIsInShell } from './PlatformContext';
import { TenantContext } from './TenantContext';

/**
 * Leads to the company's identity provider. The shells begin at once; a browser waits for a press, or whoever has just
 * signed out would be signed in again by a provider that still knows them.
 */
export function KitSsoPanel() {
  const { formatMessage } = useIntl();
  const isInShell = useIsInShell();
  const { handleSingleSignOn } = useContext(PlatformContext);
  const { baseURL, tenant } = useContext(TenantContext) ?? {};
  const { onSuccessfulSSO, onFailedSSO } = useBootstrapStart();
  const hasBegun = useRef(false);
  const begin = () => {
    if (!tenant?.authorizationEndpoint || !baseURL) return;
    handleSingleSignOn(tenant.authorizationEndpoint, baseURL).then(
      (result) => onSuccessfulSSO?.(result),
      (error: unknown) => onFailedSSO?.(error),
    );
  };
  const beginAtOnce = useEffectEvent(() => {
    if (!isInShell || hasBegun.current) return;
    hasBegun.current = true;
    begin();
  });
  useEffect(() => beginAtOnce(), []);
  return (
    <KitPageFrame tenant={tenant}>
      {isInShell ? (
        <output>{formatMessage({ id: 'console.kit.connecting_provider' })}</output>
      ) : (
        <Button primary fluid size="large" onClick={begin}>
          {formatMessage({ id: 'ui.login.external' })}
        </Button>
      )}
      <ChangeTenantButton />
    </KitPageFrame>
  );
}
