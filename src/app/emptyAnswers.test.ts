import { mapValues } from 'es-toolkit/object';
import { delay } from 'es-toolkit/promise';
import { afterEach, expect, test, vi } from 'vitest';
import { APIcall } from '#/backend/apiClient';
import { activeSessionThunks } from '#/backend/session/activeSessionCommands';
import { profileThunks } from '#/backend/session/profileCommands';
import { caseThunks } from '#/cases/caseCommands';
import { myRequestsThunks } from '#/cases/requests/myRequestsCommands';
import { bundleThunks } from '#/catalog-admin/bundleCommands';
import { dpcThunks } from '#/catalog-admin/dpcCommands';
import { productThunks } from '#/catalog-admin/productCommands';
import { cartThunks } from '#/catalog/cart/cartCommands';
import { assetThunks } from '#/catalog/equipment/assetCommands';
import { chatMessageThunks } from '#/chat/chatMessageCommands';
import { postTellwynWidgetResponse } from '#/chat/message/postTellwynWidgetResponse';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { appSettingsThunks } from '#/core/appSettings/appSettingsCommands';
import { appHistory } from '#/core/routes/appHistory';
import type { Command } from '#/core/store/command';
import { knowledgeArticleThunks } from '#/faq-admin/articles/knowledgeArticleCommands';
import { faqChangeThunks } from '#/faq-admin/faqChangeCommands';
import { matchingWizardThunks } from '#/faq-admin/matchingWizardCommands';
import { announcementThunks } from '#/feed/announcements/announcementCommands';
import { groupThunks } from '#/feed/announcements/groupCommands';
import { cardThunks } from '#/feed/cardCommands';
import { authThunks } from '#/integrations/auth/authCommands';
import { azureThunks } from '#/integrations/auth/azure/azureCommands';
import { oktaThunks } from '#/integrations/auth/okta/oktaCommands';
import { contentSourceThunks } from '#/integrations/contentSync/contentSourceCommands';
import { csvScheduleThunks } from '#/integrations/csv/csvScheduleCommands';
import { gmailThunks } from '#/integrations/email/gmailCommands';
import { inboxThunks } from '#/integrations/email/inboxCommands';
import { snowThunks } from '#/integrations/servicenow/snowCommands';
import { botThunks } from '#/integrations/teams/botCommands';
import { slackThunks } from '#/integrations/teams/slackCommands';
import { performanceThunks } from '#/onboarding/performanceCommands';
import { recipientGroupThunks } from '#/onboarding/recipientGroupCommands';
import { scheduleThunks } from '#/onboarding/scheduleCommands';
import { templateThunks } from '#/onboarding/templateCommands';
import { offboardingTemplateThunks } from '#/onboarding/templates/offboardingTemplateCommands';
import { favoriteUserThunks } from '#/people/directory/favoriteUserCommands';
import { userGroupThunks } from '#/people/groups/userGroupCommands';
import { userAssignmentThunks } from '#/people/users/userAssignmentCommands';
import { userChangeThunks } from '#/people/users/userChangeCommands';
import { interactionThunks } from '#/reports/dashboard/interactionCommands';
import { savedViewThunks } from '#/reports/dashboard/savedViewCommands';
import { caseMgmtThunks } from '#/service-desk/caseMgmtCommands';
import { tellwynSearchConditionThunks } from '#/service-desk/searchConditionCommands';
import { emailPolicyThunks } from '#/tenant/emailPolicy/emailPolicyCommands';
import { notificationPolicyThunks } from '#/tenant/notifications/policyCommands';
import { saveOnFreshTenant } from '#/tenant/saving/saveOnFreshTenant';
import { tenantActions } from '#/tenant/tenantActions';
import { tenantThunks } from '#/tenant/tenantCommands';
import { chatTipThunks } from '#/tenant/tips/chatTipCommands';
import { linkThunks } from '#/workflow-editor/linkCommands';
import { taskThunks } from '#/workflow-editor/taskCommands';
import { wfIntlThunks } from '#/workflow-editor/translations/wfIntlCommands';
import { workflowListThunks } from '#/workflow-editor/workflowListCommands';
import { sendAppLink } from '#/workflow/blocks/accounts/sendAppLink';
import { workflowThunks } from '#/workflow/workflowCommands';
import { createAppStore } from './createAppStore';

/** Something of everything: whatever is read has the fields that its kind is known by. */
const RECORD = {
  id: 1,
  eid: 'e1',
  url: 'https://api.example.com/api/x/1/',
  name: 'One',
  status: 'CREATED',
  value: true,
  state: 'ACTIVE',
  article_id: '1',
  auth_backend: 'AZURE',
  language: 'en',
  user: 1,
  product: 1,
  caseGeneratorID: 1,
};
const RECORDS = { ...RECORD, count: 1, next: null, previous: null, results: [RECORD] };
/** For commands that take a record. */
const ONE = RECORD as never;

/** What can be changed by a signed-in person with an empty store. Creations are no changes: their callers need the record. */
const CHANGES: Readonly<Record<string, Command<Promise<unknown>>>> = {
  // cards and announcements
  dismissCard: cardThunks.dismissCard(1),
  followCard: cardThunks.followCard(1),
  snoozeCard: cardThunks.snoozeCard(1),
  nudgeCard: cardThunks.nudgeCard(1),
  cancelCard: cardThunks.cancelCard(1),
  deleteCard: cardThunks.deleteCard(1),
  confirmCard: cardThunks.confirmCard(1),
  unsubscribeCard: cardThunks.unsubscribeCard(1, 1, 1),
  cancelRequestCard: cardThunks.cancelRequestCard(1),
  markTodoStateAs: cardThunks.markTodoStateAs(1, 'COMPLETE'),
  answerSurvey: cardThunks.answerSurvey({ card_id: 1, choice: 1 }),
  answerAnnouncementSurvey: cardThunks.answerAnnouncementSurvey(1, {}),
  updateHomeFilter: cardThunks.updateHomeFilter({}),
  updateAnnouncement: announcementThunks.updateAnnouncement(1, { subject: 'Lunch' }),
  recall: announcementThunks.recall(1),
  deleteAnnouncement: announcementThunks.deleteAnnouncement(1),
  testAnnouncement: announcementThunks.testAnnouncement(1, 'ann@example.com'),
  saveAnnouncementGroup: groupThunks.saveGroup(ONE, 1),
  deleteAnnouncementGroup: groupThunks.deleteGroup(ONE),

  // cases
  resolveTask: caseThunks.resolveTask(1),
  reOpenTask: caseThunks.reOpenTask(1),
  discardTask: caseThunks.discardTask(1),
  cancelByAgentTask: caseThunks.cancelByAgentTask(1),
  approveTask: caseThunks.approveTask(1),
  rejectTask: caseThunks.rejectTask(1),
  approveAll: caseThunks.approveAll([1]),
  assignTo: caseThunks.assignTo(1, 1, 2),
  assignToMe: caseThunks.assignToMe(1),
  changeTeam: caseThunks.changeTeam(1, 1),
  changeType: caseThunks.changeType(1, 'incident'),
  changeAuthor: caseThunks.changeAuthor(1, 1),
  changeLocation: caseThunks.changeLocation(1, 1),
  saveCase: caseThunks.saveCase(1, { title: 'Lamp' }),
  postCaseNote: caseThunks.postCaseNote(1, 'Broken'),
  sendCard: caseThunks.sendCard(1),
  updateCaseFromTellwynSearch: caseThunks.updateCaseFromTellwynSearch(ONE, ONE, true),
  updateApprovalTaskQuestions: caseThunks.updateApprovalTaskQuestions({ taskId: 1, questions: [] }),
  updateTellwynSearchCondition: caseThunks.updateTellwynSearchCondition(1, [ONE]),
  saveSubscriber: caseThunks.saveSubscriber(1, 1),
  unsubscribeUser: caseThunks.unsubscribeUser(1, 1),
  saveSubscriptionScope: caseThunks.saveSubscriptionScope(1, { locationId: 1 }),
  nudgeRequest: myRequestsThunks.nudgeRequest(ONE),
  cancelRequest: myRequestsThunks.cancelRequest(1),

  // orders, equipment and the catalog
  updateProduct: cartThunks.updateProduct(1, 1, 2),
  removeProduct: cartThunks.removeProduct(1),
  clearCartItems: cartThunks.clearCartItems(1),
  saveCartItemAnswer: cartThunks.saveCartItemAnswer(1, '1', 'Oak'),
  submitCartItems: cartThunks.submitCartItems(1),
  submitOrder: cartThunks.submitOrder(),
  returnAssets: assetThunks.returnAssets([ONE]),
  changeAssetFrequency: assetThunks.changeAssetFrequency(1, 'DAILY', [ONE]),
  removeArrayOfAssets: assetThunks.removeArrayOfAssets([1], [ONE]),
  changeProductCategory: productThunks.changeProductCategory(1, 1),
  updateProductAttributes: productThunks.updateProductAttributes(1, { name: 'Lamp' }),
  changeProductStatus: productThunks.changeProductStatus(1, 'ACTIVE'),
  saveFulfillmentAnswers: productThunks.saveFulfillmentAnswers(1, { 1: 'Oak' }),
  copyToCatalog: dpcThunks.copyToCatalog(['e1']),
  updateBundle: bundleThunks.updateBundle(1, { name: 'Desk' }),
  changeBundleStatus: bundleThunks.changeBundleStatus(1, 'ACTIVE'),
  deleteBundleImage: bundleThunks.deleteBundleImage(1),

  // conversations and what the agent knows
  sendFile: chatMessageThunks.sendFile(new Blob(['x']), 'c'),
  confirmClick: chatMessageThunks.confirmClick('m'),
  postTellwynWidgetResponse: postTellwynWidgetResponse('c', 'm', 'w', {}),
  saveFaqDetails: faqChangeThunks.saveFaqDetails('e1', { name: 'Lamp?' }),
  editTriggers: faqChangeThunks.editTriggers(['Lamp?'], 'e1'),
  convertFaqToKbArticle: faqChangeThunks.convertFaqToKbArticle(false, 'e1'),
  saveFaqAdditionalInformation: faqChangeThunks.saveFaqAdditionalInformationToKBArticle('x', 'e1'),
  updateKnowledgeArticle: knowledgeArticleThunks.updateKnowledgeArticle('1', { active: true }),
  editKeyword: matchingWizardThunks.editKeyword('e1', 'e1', 'Lamp'),
  deleteKeyword: matchingWizardThunks.deleteKeyword('e1', 'e1'),
  editSynonym: matchingWizardThunks.editSynonym('e1', 'e1', 'e1', 'Light'),
  deleteSynonym: matchingWizardThunks.deleteSynonym('e1', 'e1', 'e1'),

  // people and onboarding
  removeAccessTokensFor: activeSessionThunks.removeAccessTokensFor(ONE),
  updateUserProfile: profileThunks.updateUserProfile({ first_name: 'Ann' }),
  assignDelegate: profileThunks.assignDelegate(1),
  updteUserImages: profileThunks.updteUserImages({ id: 1, data: {} }),
  deleteUserImage: profileThunks.deleteUserImage(1),
  favoriteUser: favoriteUserThunks.favoriteUser(2),
  unfavoriteUser: favoriteUserThunks.unfavoriteUser(2),
  addOrRemoveRoleToUser: userChangeThunks.addOrRemoveRoleToUser(1, 'MANAGER', true),
  changeDepartmentUser: userChangeThunks.changeDepartmentUser(1, 1),
  terminateUser: userChangeThunks.terminateUser(1),
  activateUser: userChangeThunks.activateUser(1),
  changeStartDateUser: userChangeThunks.changeStartDateUser(1, '2027-01-04', 'Moves'),
  takeAssignmentForGroup: userAssignmentThunks.takeAssignmentForGroup(1, ['BUDDY']),
  removeAssignmentFromGroup: userAssignmentThunks.removeAssignmentFromGroup(1, ['BUDDY']),
  takeAssignmentForGroupAdmin: userAssignmentThunks.takeAssignmentForGroupAdmin(1, [
    { id: 1, name: 'BUDDY' },
  ]),
  updateGroup: userGroupThunks.updateGroup(ONE, 'Two', { users: [], filters: [] }),
  deleteGroup: userGroupThunks.deleteGroup(ONE),
  escalateProgressByUser: performanceThunks.escalateProgressByUser(1),
  saveRecipientGroup: recipientGroupThunks.saveGroup(ONE, 1),
  deleteRecipientGroup: recipientGroupThunks.deleteGroup(ONE),
  saveScheduleStatus: scheduleThunks.saveStatus(1, 'PUBLISHED'),
  updateTemplate: templateThunks.updateTemplate(1, {}),
  changeTemplateStatus: templateThunks.changeTemplateStatus(1, 'ACTIVE'),
  putOffboardingTemplate: offboardingTemplateThunks.putOffboardingTemplate(1, {}),
  postOffboardingTemplateStatus: offboardingTemplateThunks.postOffboardingTemplateStatus(
    1,
    'ACTIVE',
  ),

  // integrations
  enableAuthLayer: authThunks.enableAuthLayer(true, ONE),
  setRemoteUserCreateFlag: authThunks.setRemoteUserCreateFlag({ value: true }),
  deleteAuthBackend: authThunks.deleteAuthBackend(ONE),
  saveAzureAccount: azureThunks.saveAzureAccount({ name: 'Azure' }),
  saveOktaAccount: oktaThunks.saveOktaAccount({ api_key: 'k', base_url: 'b', enable_saml: true }),
  setConfluenceCredentials: contentSourceThunks.setConfluenceCredentials(ONE),
  setSharepointCredentials: contentSourceThunks.setSharepointCredentials(ONE),
  updateCSVSchedule: csvScheduleThunks.updateCSVSchedule(1, {}),
  testCSVSchedule: csvScheduleThunks.newTestCSVSchedule(1),
  deleteCsvSchedule: csvScheduleThunks.deleteCsvSchedule(ONE),
  editEmailCredentials: inboxThunks.editEmailCredentials(ONE),
  editInbox: inboxThunks.editEmailCredentialsAndServiceDepartement(ONE),
  testEmailCredential: gmailThunks.testEmailCredential(1, ONE),
  deleteInbox: inboxThunks.deleteInbox(1, 1, false),
  postSnowCredentials: snowThunks.postSnowCredentials(),
  saveServicenowWorkflowMap: snowThunks.saveServicenowWorkflowMap(1, {
    default_product: 1,
    snow_category_id: 'c',
  }),
  postTeamsToken: botThunks.postTeamsToken(),
  removeTeamsToken: botThunks.removeTeamsToken(),
  updateTellwynBotIntegration: botThunks.updateTellwynBotIntegration('teams', {}),
  removeSlack: slackThunks.removeSlack(),

  // departments, reports and settings
  editDepartment: caseMgmtThunks.editDepartment(ONE, { serviceDepartmentID: 1 }),
  deleteOneDepartment: caseMgmtThunks.deleteOneDepartment(1),
  updateTaskCategory: caseMgmtThunks.updateTaskCategory(1, 1, {}),
  deleteTaskCategories: caseMgmtThunks.deleteTaskCategories(1),
  saveServiceTeam: caseMgmtThunks.saveServiceTeam(1, { name: 'Desk' }),
  deleteOneTeam: caseMgmtThunks.deleteOneTeam(1),
  deleteRelationMember: caseMgmtThunks.deleteRelationMember(1, 1),
  setFeedRead: caseMgmtThunks.setFeedRead(1),
  setConfigDefaultServiceTeam: caseMgmtThunks.setConfigDefaultServiceTeam('e1'),
  editSubstate: caseMgmtThunks.editSubstate(1, {}),
  removeSubstate: caseMgmtThunks.removeSubstate(ONE),
  updateCondition: tellwynSearchConditionThunks.updateCondition(ONE),
  toggleCondition: tellwynSearchConditionThunks.toggleCondition(1, true),
  swapCondition: tellwynSearchConditionThunks.swapCondition('e1', 'e2'),
  updateInteraction: interactionThunks.updateInteraction({ deflected: true }, 'e1'),
  changeSavedView: savedViewThunks.change(RECORD.url, 'Mine', ONE),
  saveTenant: appSettingsThunks.saveTenant(1, { name: 'Lamps' }),
  saveUserSettings: appSettingsThunks.saveUserSettings(1, {}),
  updateTenant: tenantThunks.updateTenant(1, { name: 'Lamps' }),
  uploadTenantFile: tenantThunks.uploadTenantFile(new File(['x'], 'x.pdf')),
  setTenantLabelConfiguration: tenantThunks.setTenantLabelConfiguration([ONE]),
  selectDomain: emailPolicyThunks.selectDomain(1),
  setTestEmail: emailPolicyThunks.setTestEmail('ann@example.com'),
  setTestEmailEnabled: emailPolicyThunks.setTestEmailEnabled(true),
  saveChannels: notificationPolicyThunks.saveChannels(1, []),
  patchLocalizationText: chatTipThunks.patchLocalizationText(1, ONE),

  // workflows
  sendAppLink: sendAppLink('IOS'),
  moveNextWorkflowTask: workflowThunks.moveNextWorkflowTask(1),
  movePrevWorkflowTask: workflowThunks.movePrevWorkflowTask(1),
  skipCurrentTask: workflowThunks.skipCurrentTask(1),
  saveAttributes: workflowThunks.saveAttributes({}, 1),
  validateOTP: workflowThunks.validateOTP('123456'),
  editWorkFlow: workflowListThunks.editWorkFlow({ name: 'Welcome' }, ONE),
  setPostCondition: linkThunks.setPostCondition(ONE, null),
  updateTaskName: taskThunks.updateTaskName(ONE, 'First day'),
  editTranslation: wfIntlThunks.editTranslation(1, 'Hallo', 'hello'),
};

const formerStore = APIcall.store;

afterEach(() => {
  APIcall.store = formerStore;
  vi.unstubAllGlobals();
});

const refuse = () => Response.json({ detail: 'Not yours' }, { status: 403 });

test.each<[string, () => Response, string, (() => Response)?]>([
  ['without a body', () => new Response(null, { status: 204 }), 'done'],
  [
    'with the record, but refuse each look after them',
    () => Response.json(RECORDS),
    'done',
    refuse,
  ],
  ['with null', () => Response.json(null), 'done'],
  ['with an empty record', () => Response.json({}), 'done'],
  ['by a proxy, with a page', () => new Response('<!doctype html><p>Sign in'), 'failed'],
  ['with a refusal', refuse, 'failed'],
])('changes that are answered %s', async (_way, answer, expected, look) => {
  let sent = 0;
  vi.stubGlobal('fetch', async (_url: string, { method }: RequestInit) => {
    await delay(0);
    if (method === 'GET') return sent > 0 && look ? look() : Response.json(RECORDS);
    sent += 1;
    return answer();
  });
  const outcomes: Record<string, string> = {};
  for (const [name, change] of Object.entries(CHANGES)) {
    const store = createAppStore({ APIcall });
    APIcall.setStore(store);
    store.dispatch(appBootstrapActions.appBootstrapSuccess({}, ONE));
    appHistory.replace('/here');
    sent = 0;
    const isDone = await store.dispatch(change).then(
      (result) => result !== false,
      () => false,
    );
    const isTold = store
      .getState()
      .toastNotifications.some(({ className }) => className === 'error');
    outcomes[name] = isDone && !isTold ? 'done' : 'failed';
    if (sent === 0) outcomes[name] = 'never sent';
    if (appHistory.location.pathname !== '/here') outcomes[name] = 'led away';
  }
  // Whether products were copied is known only once they are found.
  const copyToCatalog = look ? 'failed' : expected;
  expect(outcomes).toEqual({ ...mapValues(CHANGES, () => expected), copyToCatalog });
});

test('whoever may no longer read the settings stays on the page when they save them', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ detail: 'Not yours' }, { status: 403 }));
  const store = createAppStore({ APIcall });
  APIcall.setStore(store);
  store.dispatch(tenantActions.getTenantSuccess(ONE));
  appHistory.replace('/here');
  const save = store.dispatch(saveOnFreshTenant(tenantThunks.saveTenantLocale('de')));
  await expect(save).rejects.toThrow('403');
  expect(appHistory.location.pathname).toBe('/here');
});
