import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { tellwynReducer } from '#/agent/tellwynState';
import { errorsApiReducer } from '#/backend/errorsApi/errorsApiState';
import { sessionReducer } from '#/backend/session/sessionState';
import { mobileShellStateReducer } from '#/backend/shells/mobileShellState';
import { wsReducer } from '#/backend/socket/wsState';
import { toastNotificationsReducer } from '#/backend/toasts/toastNotificationsState';
import { approvalsFilterReducer } from '#/cases/approvalsFilterState';
import { casesFilterReducer } from '#/cases/casesFilterState';
import { casesReducer } from '#/cases/casesState';
import { requestsReducer } from '#/cases/requestsState';
import { adminSearchReducer } from '#/catalog-admin/adminSearchState';
import { dpcReducer } from '#/catalog-admin/dpcState';
import { productPermissionsReducer } from '#/catalog-admin/productPermissionsState';
import { assetReducer } from '#/catalog/equipment/assetState';
import { bundlesReducer } from '#/catalog/bundles/bundlesState';
import { cartReducer } from '#/catalog/cart/cartState';
import { catalogReducer } from '#/catalog/catalogState';
import { selectMyGearReducer } from '#/catalog/selectMyGear/selectMyGearState';
import { shopModalReducer } from '#/catalog/shopModal/shopModalState';
import { channelsFilterReducer } from '#/chat/channelsFilterState';
import { chatStateReducer } from '#/chat/chatState';
import { socializeReducer } from '#/chat/socializeState';
import { ACTION_TYPES } from '#/core/actionTypes';
import { appUIReducer } from '#/core/appUI/appUIState';
import { containersStatusReducer } from '#/core/containersStatus/containersStatusState';
import { formReducer } from '#/core/forms/formState';
import { routerLocationReducer } from '#/core/routes/routerLocationState';
import type { RootState } from '#/core/store/rootState';
import { compatibilityCheckReducer } from '#/core/version/compatibilityState';
import { appVersionReducer } from '#/core/version/versionState';
import { adminFaqsReducer } from '#/faq-admin/adminFaqsState';
import { matchingWizardReducer } from '#/faq-admin/matchingWizardState';
import { topicFaqsReducer } from '#/faq-admin/topicFaqsState';
import { announcementReducer } from '#/feed/announcements/announcementState';
import { homeFilterReducer } from '#/feed/homeFilterState';
import { todoReducer } from '#/feed/todoState';
import { intlReducer } from '#/i18n/intlState';
import { inboxesReducer } from '#/integrations/inboxesState';
import { integrationReducer } from '#/integrations/integrationState';
import { onboardActivityReducer } from '#/onboarding/onboardActivityState';
import { onboardProgressManagerViewReducer } from '#/onboarding/onboardProgressManagerViewState';
import { adminLocationsReducer } from '#/people/locations/adminLocationsState';
import { directoryReducer } from '#/people/directory/directoryState';
import { hierarchySelectReducer } from '#/people/hierarchy/hierarchySelectState';
import { profileReducer } from '#/people/profile/profileState';
import { usersAdminReducer } from '#/people/users/usersAdminState';
import { adminReportsReducer } from '#/reports/adminReportsState';
import { csvCasesReportReducer } from '#/reports/cases/csvCasesReportState';
import { dashboardReducer } from '#/reports/dashboard/dashboardState';
import { surveysReducer } from '#/reports/surveys/surveysState';
import { searchReducer } from '#/search/searchState';
import { caseMgmtReducer } from '#/service-desk/caseMgmtState';
import { anonResetPasswordReducer } from '#/sign-in/anonResetPasswordState';
import { emailPoliciesReducer } from '#/tenant/emailPoliciesState';
import { tenantReducer } from '#/tenant/tenantState';
import { workflowEditorReducer } from '#/workflow-editor/editorState';
import { wfIntlReducer } from '#/workflow-editor/translations/wfIntlState';
import { workflowStateReducer } from '#/workflow/workflowState';
import { entitiesReducer } from './entitiesReducer';

const SLICES: { readonly [Slice in keyof RootState]: Reducer<RootState[Slice]> } = {
  adminFaqs: adminFaqsReducer,
  adminLocations: adminLocationsReducer,
  adminReports: adminReportsReducer,
  adminSearch: adminSearchReducer,
  announcement: announcementReducer,
  anonResetPassword: anonResetPasswordReducer,
  appUI: appUIReducer,
  appVersion: appVersionReducer,
  approvalsFilter: approvalsFilterReducer,
  asset: assetReducer,
  tellwyn: tellwynReducer,
  bundles: bundlesReducer,
  cart: cartReducer,
  caseMgmt: caseMgmtReducer,
  cases: casesReducer,
  casesFilter: casesFilterReducer,
  catalog: catalogReducer,
  channelsFilter: channelsFilterReducer,
  chatState: chatStateReducer,
  compatibilityCheck: compatibilityCheckReducer,
  containersStatus: containersStatusReducer,
  mobileShellState: mobileShellStateReducer,
  csvCasesReport: csvCasesReportReducer,
  dashboard: dashboardReducer,
  directory: directoryReducer,
  dpc: dpcReducer,
  editor: workflowEditorReducer,
  emailPolicies: emailPoliciesReducer,
  entities: entitiesReducer,
  errorsApi: errorsApiReducer,
  form: formReducer,
  hierarchySelect: hierarchySelectReducer,
  homeFilter: homeFilterReducer,
  inboxes: inboxesReducer,
  integration: integrationReducer,
  intl: intlReducer,
  matchingWizard: matchingWizardReducer,
  onboardActivity: onboardActivityReducer,
  onboardProgressManagerView: onboardProgressManagerViewReducer,
  productPermissions: productPermissionsReducer,
  profile: profileReducer,
  routerLocation: routerLocationReducer,
  requests: requestsReducer,
  search: searchReducer,
  selectMyGear: selectMyGearReducer,
  session: sessionReducer,
  shopModal: shopModalReducer,
  socialize: socializeReducer,
  surveys: surveysReducer,
  tenant: tenantReducer,
  toastNotifications: toastNotificationsReducer,
  todo: todoReducer,
  topicFaqs: topicFaqsReducer,
  usersAdmin: usersAdminReducer,
  wfIntl: wfIntlReducer,
  workflowState: workflowStateReducer,
  ws: wsReducer,
};

const reduceSlices = combineReducers(SLICES);

const RESETS: readonly string[] = [ACTION_TYPES.USER_LOGOUT, ACTION_TYPES.IMPERSONATING_START];

/**
 * Another person begins with a new state: every slice starts over, as of this moment.
 * The company, its agent and the address to return to stay.
 */
export const rootReducer: Reducer<RootState> = (state, action) => {
  if (!state || !RESETS.includes(action.type)) return reduceSlices(state, action);
  const fresh = reduceSlices(undefined, action);
  const { tenant, tellwyn } = state;
  const { previousUrl } = state.session;
  return { ...fresh, tenant, tellwyn, session: { ...fresh.session, previousUrl } };
};
