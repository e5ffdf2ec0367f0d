import { useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import {
  getTenantFeatureFlags,
  getTenantRecord,
  selectIsCompanyKnown,
} from '#/core/tenant/tenantSelectors';

/**
 * Whether the company hides the colleagues from each other. Before its record is there, nobody is shown. While it is asked
 * for again, and after a failure, it stays as it was.
 */
export function useAreContactsHidden(): boolean {
  const hasRecord = useAppSelector((state) => getTenantRecord(state) !== null);
  const hasAnswer = useAppSelector(selectIsCompanyKnown);
  const isWished = useAppSelector((state) =>
    Boolean(getTenantFeatureFlags(state).disableDirectory_hideContacts),
  );
  const [before, setBefore] = useState<boolean>();
  // A company whose record can't be loaded at all hides nobody.
  const areHidden = hasRecord || (hasAnswer && before === undefined) ? isWished : before;
  if (areHidden !== before) setBefore(areHidden);
  return areHidden ?? true;
}
