import { useMemo, useState } from 'react';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import type { Tenant } from '#/core/tenant/records';
import type { TenantImageRecord } from '../records';
import { readBranding, type BrandingValues } from './brandingValues';

const NOTHING: Partial<BrandingValues> = {};

/** What is saved, with somebody's changes laid over it. They outlast a save of which a part has failed. */
export function useBrandingDraft(tenant: Tenant, images: readonly TenantImageRecord[]) {
  const saved = useMemo(() => readBranding(tenant, images), [tenant, images]);
  const [changes, setChanges] = useState(NOTHING);
  useInterruptedForm({
    form: 'Branding',
    initialValues: NOTHING,
    values: changes,
    setValues: setChanges,
  });
  return {
    saved,
    values: { ...saved, ...changes },
    isDirty: !areValuesEqual({ ...saved, ...changes }, saved),
    change: (fields: Partial<BrandingValues>) => setChanges((last) => ({ ...last, ...fields })),
    reset: () => setChanges({}),
  };
}
