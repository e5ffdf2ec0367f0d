import { requestRules, taskRules } from '#/cases/taskRules';
import { jobRoleRules, userRuleRules } from '#/catalog-admin/jobRoleRules';
import { bundleRules } from '#/catalog/bundles/bundleRules';
import { orderRules } from '#/catalog/equipment/orderRules';
import { productImageRules, productRules } from '#/catalog/productRules';
import { channelRules } from '#/chat/channelRules';
import { createEntitiesReducer } from '#/core/entities/createEntitiesReducer';
import { cardRules } from '#/feed/cardRules';
import { performanceRules } from '#/onboarding/performanceRules';
import { departmentRules, locationRules } from '#/people/hierarchy/hierarchyRules';
import { userRules } from '#/people/users/userRules';

export const entitiesReducer = createEntitiesReducer({
  bundles: bundleRules,
  cards: cardRules,
  channels: channelRules,
  departments: departmentRules,
  jobRoles: jobRoleRules,
  locations: locationRules,
  orders: orderRules,
  performances: performanceRules,
  productImages: productImageRules,
  products: productRules,
  requests: requestRules,
  tasks: taskRules,
  userRules: userRuleRules,
  users: userRules,
});
