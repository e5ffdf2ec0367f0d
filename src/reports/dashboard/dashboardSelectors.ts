import { createSelector } from '@reduxjs/toolkit';
import { DateTools } from '#/core/dates/DateTools';
import type { RootState } from '#/core/store/rootState';
import { DATE_RANGE_LIMITS } from './dashboardDateRange';

export const selectIsLoadingDeploymentDate = (state: RootState) =>
  state.adminReports.deploymentDate.isLoading;

export const selectIsDeploymentDateLoaded = (state: RootState) =>
  state.adminReports.deploymentDate.isAlreadyLoaded;

/** The first day that can be asked for: a year ago, or a month before the company has had its agent. */
export function selectEarliestDashboardDate(state: RootState): string {
  const { date, isAlreadyLoaded, isLoading } = state.adminReports.deploymentDate;
  const { MAX, MAX_BEFORE_DEPLOYMENT_DATE } = DATE_RANGE_LIMITS;
  const today = DateTools.getTodaysDate();
  const isKnown = isAlreadyLoaded && !isLoading && DateTools.isValid(date);
  return isKnown && DateTools.getDiffInDays(today, date) <= MAX
    ? DateTools.subtractDays(date, MAX_BEFORE_DEPLOYMENT_DATE, 'day')
    : DateTools.subtractDays(today, MAX, 'day');
}

export const selectIsLoadingLocations = (state: RootState) => state.dashboard.locations.isLoading;

/** The countries in which the company has places. */
export const selectDashboardCountryCodes = createSelector(
  (state: RootState) => state.dashboard.locations,
  ({ isLoading, results }): readonly string[] =>
    isLoading
      ? []
      : [...new Set(results.map(({ iso_country_code: code }) => code))].filter(
          (code) => typeof code === 'string',
        ),
);
