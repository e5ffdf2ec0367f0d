import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { useBootstrapStart } from './AuthContext';
import { ChangeTenantButton } from './ChangeTenantButton';
import { KitPageFrame } from './KitPageFrame';
import { PlatformContext } from './PlatformContext';
import { TenantContext } from './TenantContext';

/** Hands people over to their company's identity provider as soon as it is there. */
export function KitSsoPanel() {
  const { formatMessage } = useIntl();
  const { handleSingleSignOn } = useContext(PlatformContext);
  const { baseURL, tenant } = useContext(TenantContext) ?? {};
  const { onSuccessfulSSO, onFailedSSO } = useBootstrapStart();
  const hasBegun = useRef(false);
  const begin = useEffectEvent(() => {
    if (hasBegun.current || !tenant?.authorizationEndpoint || !baseURL) return;
    hasBegun.current = true;
    handleSingleSignOn(tenant.authorizationEndpoint, baseURL).then(
      (result) => onSuccessfulSSO?.(result),
      (error: unknown) => onFailedSSO?.(error),
    );
  });
  useEffect(() => begin(), []);
  return (
    <KitPageFrame tenant={tenant}>
      <output>{formatMessage({ id: 'console.kit.connecting_provider' })}</output>
      <ChangeTenantButton />
    </KitPageFrame>
  );
}
