import type { OwnMessages } from '../messageIds';
import { OWN_EN } from './en';

/** The British English of `en.ts`. American English, except where people in Britain write differently. */
export const OWN_EN_GB: OwnMessages = {
  ...OWN_EN,
  'ui.audience.new_hires': 'Available to new starters',
  'ui.cart.add_failed': 'Error adding item to basket',
  'ui.cart.changed': 'Your basket has changed',
  'ui.chat.unsubscribed': 'You have unsubscribed from the request',
  'ui.equipment.report_hint':
    'Do you need help with this item? You can contact Tellwyn for instant help desk service in minutes',
  'ui.equipment.used_frequenly': 'I use it frequently',
  'ui.login.refused': 'Unable to log in with the credentials provided',
  'ui.people.federal_state': 'County',
  'ui.reset_password.phone': 'Mobile Phone',
  'ui.shop.in_cart': '{count} in basket',
  'ui.widget.required':
    'Hello there! We need to log you in to your organisation. Click the button below to log in.',
  'ui.workflow.employee_created': 'The new user has been created',
  'ui.workflow.no_department':
    'No department ID has been passed. This workflow may not have been launched from the FAQ admin',
  'ui.workflow.report_sent': 'A report has been sent',
};

export default OWN_EN_GB;
