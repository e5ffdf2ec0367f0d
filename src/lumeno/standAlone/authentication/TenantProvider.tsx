import { useEffect, useReducer, type ReactNode } from 'react';
import { KitTenantForm } from './KitTenantForm';
import { loadTenant } from './loadTenant';
import { namedCompany } from './namedCompany';
import { useIsInShell } from './PlatformContext';
import { isLocalDevelopment, resolveTenantUrls } from './resolveTenantUrls';
import { TenantContext } from './TenantContext';
import { createTenantState, tenantReducer } from './tenantReducer';
import { useKitMessage } from './useKitMessage';

/** Draws its children once the company is known. A browser tells it by its address; in the shells people name it. */
export function TenantProvider({ children }: { readonly children?: ReactNode }) {
  const isInShell = useIsInShell();
  const [state, dispatch] = useReducer(tenantReducer, undefined, () =>
    createTenantState(isInShell ? namedCompany.read() : resolveTenantUrls().apiBaseURL),
  );
  const { baseURL, firstRender, isDefault, status, tenant } = state;
  const message = useKitMessage(state.message);
  const isWaiting = status === 'NO_TENANT' && baseURL !== null && !isLocalDevelopment(baseURL);

  useEffect(() => {
    if (!isWaiting) return undefined;
    let isWanted = true;
    loadTenant(baseURL).then(
      (payload) => {
        if (isWanted) dispatch({ type: 'FETCH_TENANT_SUCCESS', payload });
      },
      (error: unknown) => {
        console.error(error);
        const payload = error instanceof Error ? error : new Error(String(error));
        if (isWanted) dispatch({ type: 'UNSET_BASE_URL', payload });
      },
    );
    return () => {
      isWanted = false;
    };
  }, [isWaiting, baseURL]);

  const handleSubmit = (typed: string) => {
    const name = typed.replace(/\s/g, '');
    // Any other sign would lead to a host outside the company domain.
    if (!/^[\w-]+(\.[\w-]+)*$/.test(name)) {
      return dispatch({ type: 'UNSET_BASE_URL', payload: 'message.selected_tenant_not_exist' });
    }
    const { apiBaseURL, webBaseURL } = resolveTenantUrls(name);
    dispatch({ type: 'SET_BASE_URL', payload: apiBaseURL });
    namedCompany.keep(apiBaseURL);
    const isHere = new URL(webBaseURL).origin === window.location.origin;
    // Assigned, this page's own address would lose the place within the page.
    if (isHere) window.location.reload();
    else window.location.assign(webBaseURL);
  };
  const clearTenant = () => {
    namedCompany.forget();
    dispatch({ type: 'UNSET_BASE_URL' });
  };
  if (firstRender && isWaiting) return null;
  if (status !== 'READY') {
    const kind = status === 'ERROR' ? 'error' : 'info';
    return <KitTenantForm kind={kind} message={message} onSubmit={handleSubmit} />;
  }
  const shown = { baseURL, isDefault, message, tenant };
  return (
    <TenantContext value={isInShell ? { ...shown, clearTenant } : shown}>{children}</TenantContext>
  );
}
