import { useContext } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { TenantContext } from './TenantContext';

/** Leads back to the question for the company, where people can change it. */
export function ChangeTenantButton() {
  const { formatMessage } = useIntl();
  const clearTenant = useContext(TenantContext)?.clearTenant;
  return (
    clearTenant && (
      <Button basic fluid onClick={clearTenant}>
        {formatMessage({ id: 'console.kit.change_tenant' })}
      </Button>
    )
  );
}
