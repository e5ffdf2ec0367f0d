import { createContext, useContext } from 'react';
import type { KitTenant } from './records';
import type { TenantState } from './tenantReducer';

export interface TenantContextValue extends Pick<TenantState, 'baseURL' | 'isDefault' | 'tenant'> {
  /** What people are told about the company; mostly nothing. */
  readonly message: string;
  /** Asks for the company's name again. Only in the shells: a browser knows it from the address. */
  readonly clearTenant?: () => void;
}

export const TenantContext = createContext<TenantContextValue | null>(null);

/** The company that people sign in to. */
export function useTenant(): KitTenant {
  const context = useContext(TenantContext);
  if (!context) throw new Error('useTenant Hook can only be called inside TenantContext.Provider!');
  return context.tenant;
}
