/*
 * Starts the requests that fill the lists of the filters, side by side and without waiting for
 * them. Locations and the deployment date are skipped when they are there or on their way; the
 * others are asked for at every call.
 */
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { audienceThunks } from '#/feed/announcements/audienceCommands';
import { intlThunks } from '#/i18n/intlCommands';
import { departmentThunks } from '#/service-desk/departmentCommands';
import { dashboardThunks } from '../dashboard/dashboardCommands';
import {
  selectDashboardCountryCodes,
  selectIsLoadingLocations,
} from '../dashboard/dashboardSelectors';
import { reportSettingsThunks } from '../reportSettingsCommands';

/** What can be chosen in filters. The client tells of failures: the list does without. */
export function loadFilterChoices(): Command {
  return (dispatch, getState) => {
    // Read once, before anything is dispatched, so both checks judge the same state.
    const state = getState();
    const { isAlreadyLoaded, isLoading } = state.adminReports.deploymentDate;
    const hasCountries = selectDashboardCountryCodes(state).length > 0;
    if (!selectIsLoadingLocations(state) && !hasCountries)
      void dispatch(dashboardThunks.getLocations());
    // Nobody awaits this promise, so its failure is caught here and doesn't surface as an
    // unhandled rejection.
    if (!isLoading && !isAlreadyLoaded)
      dispatch(reportSettingsThunks.loadFirstDeploymentDate()).catch(passOver);
    void dispatch(audienceThunks.loadDepartments());
    dispatch(departmentThunks.loadQvrServiceDepartmentList()).catch(passOver);
    dispatch(intlThunks.loadSupportedLanguages()).catch(passOver);
  };
}
