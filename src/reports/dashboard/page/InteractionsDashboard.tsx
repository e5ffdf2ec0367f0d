import { useEffect } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { isFeatureEnabled } from '#/core/flags/featureFlags';
import { useLocation } from '#/core/routes/useLocation';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { audienceThunks } from '#/feed/announcements/audienceCommands';
import { useIntl } from '#/i18n/useIntl';
import { Dashboard } from '#/lumeno/dashboard/Dashboard';
import { LastUpdated } from '#/lumeno/dashboard/LastUpdated';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { PageTools } from '#/lumeno/admin/page/PageTools';
import { departmentThunks } from '#/service-desk/departmentCommands';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import { DateRangeFields } from '#/ui/calendar/DateRangeFields';
import { useWayBackDown } from '#/ui/movement/useWayBackDown';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { reportSettingsThunks } from '../../reportSettingsCommands';
import { dashboardActions } from '../dashboardActions';
import { dashboardThunks } from '../dashboardCommands';
import {
  selectDashboardCountryCodes,
  selectEarliestDashboardDate,
  selectIsLoadingDeploymentDate,
  selectIsLoadingLocations,
} from '../dashboardSelectors';
import { DASHBOARD_VIEW_SETTINGS } from '../savedViews';
import { useSavedViews } from '../views/useSavedViews';
import { ViewSettings } from '../views/ViewSettings';
import { DashboardColumns } from './DashboardColumns';
import { DashboardFilters } from './DashboardFilters';
import { SaveAsPdf } from './SaveAsPdf';
import { useDashboardFilters } from './useDashboardFilters';
import { checkRange } from './useFigures';
import { useWidgets } from './useWidgets';

const ID = 'interactions_dashboard';

/** How much people ask the agent, what about, and what comes of it. Behind each figure stand its interactions. */
export function InteractionsDashboard() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { search } = useLocation();
  const { values, request, change, refresh } = useDashboardFilters();
  const views = useSavedViews({
    configUrl: apiEndpoints.genPath('qvrConfig.dashboardConfig'),
    viewSettingType: DASHBOARD_VIEW_SETTINGS.interactions.SELECTED_VIEW_SETTINGS,
  });
  const { widgets, askedAt } = useWidgets({
    preset: views.preset,
    request,
    search,
    onRetry: refresh,
  });
  useWayBackDown(widgets !== null);
  const earliest = useAppSelector(selectEarliestDashboardDate);
  const isDateLoading = useAppSelector(selectIsLoadingDeploymentDate);
  const isPdfOffered = useAppSelector((state) =>
    Boolean(isFeatureEnabled('saveInteractionsDashboardAsPdf', state)),
  );
  useEffect(() => dispatch(openDashboard()), [dispatch]);
  return (
    <ConsolePage
      title={formatMessage({ id: 'label.admin_title_interactions' })}
      sub={views.chosenName}
      actions={
        <>
          <LastUpdated time={askedAt} onRefresh={refresh} />
          {isPdfOffered && <SaveAsPdf elementId={ID} isSingle={widgets?.length === 1} />}
          <ViewSettings views={views} />
        </>
      }
    >
      <PageTools>
        <DateRangeFields
          layout="inline"
          takesBlockedText
          value={{ start: values.start_date, end: values.end_date }}
          earliest={earliest}
          disabled={isDateLoading}
          onChange={(side, date) => {
            const field = side === 'start' ? 'start_date' : 'end_date';
            const changed = { [field]: date };
            // Without one of its days a period asks for nothing: the day that was there comes back.
            if (date) change(changed, field);
            else dispatch(checkRange({ values: { ...values, ...changed } }));
          }}
        />
        <DashboardFilters values={values} onChange={change} />
      </PageTools>
      {widgets && <Dashboard id={ID} as={DashboardColumns} config={widgets} />}
      {!widgets && views.state === 'failed' && (
        <LoadFailure
          header={formatMessage({
            id: views.views ? 'console.interactions.no_view' : 'ui.load.failed',
          })}
          onTry={views.reload}
        />
      )}
      {!widgets && views.state !== 'failed' && <SuspenseFallback />}
    </ConsolePage>
  );
}

/** What the filters offer. Once for each opening: a company without places would otherwise be asked for ever. */
function openDashboard(): Command {
  return (dispatch, getState) => {
    const state = getState();
    const { isAlreadyLoaded, isLoading } = state.adminReports.deploymentDate;
    dispatch(dashboardActions.resetReportData());
    if (!isAlreadyLoaded && !isLoading) {
      dispatch(reportSettingsThunks.loadFirstDeploymentDate()).catch(passOver);
    }
    if (!selectIsLoadingLocations(state) && selectDashboardCountryCodes(state).length === 0) {
      void dispatch(dashboardThunks.getLocations({ limit: 200 }));
    }
    dispatch(departmentThunks.loadQvrServiceDepartmentList()).catch(passOver);
    void dispatch(audienceThunks.loadDepartments());
  };
}
