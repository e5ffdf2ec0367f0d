/*
 * Refreshes the branding on each opening and hands the tenant record to the form. A record that
 * the store already has is shown at once, with isLoading telling the form to wait; without one
 * there is a fallback.
 */
import { useEffect, useState } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { ErrorFallback } from '#/ui/boundary/ErrorFallback';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import { BrandingForm } from './BrandingForm';
import { refreshBranding } from './refreshBranding';

/** The company's name, colours and pictures. */
export function BrandingSettings() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const tenant = useAppSelector(getTenantRecord);
  const [isLoading, setLoading] = useState(true);
  usePageTitle(formatMessage({ id: 'label.admin_title_global_settings' }));

  // Another administrator may have changed something since the application began.
  useEffect(() => {
    // Setting isLoading again is all that the error fallback needs for another try, as this effect
    // depends on it.
    if (isLoading) void dispatch(refreshBranding()).then(() => setLoading(false));
  }, [dispatch, isLoading]);

  if (tenant) return <BrandingForm tenant={tenant} isLoading={isLoading} />;
  return isLoading ? (
    <SuspenseFallback />
  ) : (
    <ErrorFallback resetErrorBoundary={() => setLoading(true)} />
  );
}
