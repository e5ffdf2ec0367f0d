import type { ConsoleMessages } from '../messageIds';
import { CONSOLE_EN } from './en';

/**
 * The British English of `en.ts`, where it says which texts belong here. American English, except where people in Britain write differently.
 * Alphabetical order, as there.
 */
const CONSOLE_EN_GB: ConsoleMessages = {
  ...CONSOLE_EN,
  'console.activities.due_never': "With a due date, days and hours can't both be zero",
  'console.activities.no_templates':
    'Click the button above to add your first onboarding task template.',
  'console.answer.size_limit': 'The maximum allowed file size is {size}MB',
  'console.branding.background_hint':
    'Background image will show on all login and onboarding workflow pages when a user is outside of the main application.',
  'console.branding.bot_section_hint':
    'Customisations here apply to the web and mobile applications only. To customise an integration, please contact your customer success representative.',
  'console.branding.choose_color': 'Choose a colour: {name}',
  'console.branding.colors': 'Colours',
  'console.branding.hard_to_read':
    "White text on this colour is hard to read. A darker shade is easier on everybody's eyes.",
  'console.branding.header_color': 'Header Colour',
  'console.branding.header_color_hint':
    'Header colour for the web application. If no colour is specified, the primary colour above will be used.',
  'console.branding.own_header': 'Customise Header Colour',
  'console.branding.primary_color': 'Primary Colour',
  'console.branding.primary_color_hint':
    'Primary colour will be applied throughout the user interface.',
  'console.branding.safe_area_hint':
    'For your custom bot icon to display correctly everywhere in our user interface, it must have safe area padding. Use a 512px grid and maintain a 64px gutter. Your icon should not extend into the red area in the preview below. This icon should not have any background fill and it should only have a single colour fill. This fill colour will change to match the colour configured in the "Primary Colour" controls on the left.',
  'console.bundles.hidden_item':
    'is in the {status} state and will not be displayed with this bundle',
  'console.bundles.search_item': 'Search for a catalogue item...',
  'console.csv.no_schedules_hint':
    'Set up an important business object for importing at regular intervals',
  'console.csv.parse_now_hint':
    'If not ticked, import will not happen until the next scheduled time',
  'console.csv.schedule_created': 'The CSV schedule has been created',
  'console.csv.schedule_updated': 'The CSV schedule has been updated',
  'console.csv.status_canceled': 'Cancelled',
  'console.customization.labels': 'Label Customisation',
  'console.customization.store': 'Show Shop',
  'console.dashboard.sources_hint': 'Interactions broken down by source',
  'console.dashboard.without_article_hint':
    'List of most popular intents that did not show a knowledge article',
  'console.desk.condition_deleted': 'Condition successfully deleted',
  'console.desk.describe_team':
    'E.g. general questions related to work life, rules of conduct, personnel issues',
  'console.desk.match_hint':
    "This is what Tellwyn will use to match a user's phrase when it does not match an existing intent.",
  'console.desk.only_lead':
    'You cannot delete the only LEAD of this team. Please add another LEAD before removing this one',
  'console.desk.order_integer': 'Order should be an integer',
  'console.desk.search_why':
    'Require Tellwyn Search to be used on cases where certain conditions are met.',
  'console.desk.select_user': 'Select a user',
  'console.desk.team_created': 'The team {name} has been created',
  'console.desk.team_description': 'Describe the type of issues handled by this team',
  'console.desk.team_description_hint':
    'This description will be shown to a user when Tellwyn does not understand the intent and must ask the user to select the right team.',
  'console.desk.team_updated': 'The team {name} has been updated',
  'console.desk.type_sla': 'Type an SLA',
  'console.faqs.assigned_to_help':
    'Assign a specific FAQ to an individual within your organisation.',
  'console.faqs.hint':
    "Below are the responses for your employees. You can personalise the response based on their context (e.g. location, job role) by clicking on 'ADD RESPONSE'. You can also edit responses by clicking on the pencil. Responses without a pencil cannot be edited but can be disabled.",
  'console.faqs.hint_article':
    'If you need to create responses to target different groups of people and/or add conditions to the visibility of this FAQ KB article, then you must switch this article to a standard FAQ format and use the advanced matching wizard.',
  'console.faqs.new_hires': 'New starters',
  'console.faqs.production_hint':
    'Your organisation has a sub production environment and it is recommended to edit/modify your FAQ there and then sync your changes over to your production environment. You can go to the FAQ in sub production by clicking the button.',
  'console.faqs.topic_hint':
    'Below are the responses for your employees. You can personalise the response based on their context.',
  'console.groups.deleted': 'The user group {name} has been deleted',
  'console.groups.in_use':
    'This group cannot be deleted because it is currently being used in the following:',
  'console.inboxes.authorize': 'Authorise Gmail',
  'console.inboxes.authorized_by': 'User Authorised',
  'console.inboxes.deleted': 'Successfully deleted',
  'console.inboxes.first': 'Set up your first inbox',
  'console.inboxes.name_hint': 'E.g. Human Resources',
  'console.inboxes.none_hint':
    'Set up a Tellwyn inbox to deflect requests by scanning incoming questions for a specific topic/department',
  'console.inboxes.read_what':
    'Ticking this box will allow the Virtual Agent to periodically check this email account and respond to new messages.',
  'console.inboxes.save_first':
    'To authorise or change your Gmail account you must save first by clicking on the button below.',
  'console.inboxes.unauthorize': 'Deauthorise Gmail',
  'console.inboxes.unauthorize_question':
    'Deauthorising Gmail will disable all email notifications from Tellwyn.',
  'console.kit.connecting_provider': 'Connecting to your SSO provider...',
  'console.kit.name_company': 'Please type your company name',
  'console.link_metadata.saved': 'The metadata has been updated',
  'console.matching.convert_refused_hint':
    'Multiple condition-based responses are not supported with FAQ KB Articles. Adding this type of response will require you to switch this over to a traditional FAQ where the advanced matching wizard must be used.',
  'console.matching.delete_keyword':
    'You are about to delete this keyword. The keyword and its synonyms will be deleted',
  'console.matching.keywords_hint':
    'Find the most important keyword specific to your FAQ and explore/add synonyms specific to your organisation.',
  'console.matching.request_keywords_hint':
    'If you have not found a keyword list that works for your use case, please give us information about what you are trying to do, so we can have one of our VTN team members work with you to create one.',
  'console.matching.synonyms_hint':
    'Synonyms are words that are generally considered equivalent to the selected keyword. You may also add terms that are unique to your organisation',
  'console.matching.unstructured_more':
    'If you need or prefer a much more detailed, structured matching mechanism, use the Advanced Matching Wizard by clicking the button to your right.',
  'console.methods.question_school': 'City where you went to primary school',
  'console.methods.question_team': 'Favourite sports team',
  'console.methods.reset_about':
    'The following option allows the Virtual Agent to remotely reset the password for employees as a self-service. Please refer to this document for the specific steps that the Azure administrator also has to perform.',
  'console.new_faq.failed': 'The new FAQ was not created',
  'console.offboarding.save_first':
    'Please save this schedule as a draft first in order to add offboarding activity templates',
  'console.product.bi_weekly': 'FORTNIGHTLY',
  'console.product.copy': 'Search Catalogue',
  'console.product.copy_hint':
    'If you choose, you can search and select a pre-existing item from the Tellwyn catalogue that matches your item. You can then copy over any attributes that you wish to help prepopulate the item in your shop.',
  'console.product.copy_item': 'Search Catalogue Items',
  'console.product.fulfillment': 'Fulfilment',
  'console.product.store_item': 'Traditional Shop Item',
  'console.progress.new_hire': 'New Starter: {name}',
  'console.progress.no_role': 'No type has been passed',
  'console.progress.nobody': 'No performances available with these filters',
  'console.questions.link': 'ServiceNow Catalogue Link',
  'console.questions.title': 'Fulfilment Options Questions',
  'console.reference.copy':
    '{count, plural, =0 {Copy To Catalogue} one {Copy (#) To Catalogue} other {Copy (#) To Catalogue}}',
  'console.reference.copy_one': 'Copy to Catalogue',
  'console.reference.date_added': 'Date added from Reference Catalogue',
  'console.reference.family':
    'Product Family ({count, plural, one {# Product} other {# Products}})',
  'console.reference.not_owned': 'Not in my catalogue',
  'console.reference.owned': 'Already in my catalogue',
  'console.reference.unknown': 'This product is no longer in the reference catalogue.',
  'console.reports.generating': 'Generating...',
  'console.reports.request_types_hint':
    'Report showing the total count of service requests and incidents created on behalf of your employees.',
  'console.schedules.no_templates':
    'Click the button above to add your first onboarding task template.',
  'console.settings.customization': 'Customisation',
  'console.survey_report.anonymous': 'Anonymise users',
  'console.survey_report.no_answers': 'There was no data or response',
  'console.sync.sites_hint':
    "List of sites that should be exposed to the Virtual Agent chat. Use the site key and separate multiple spaces with a comma (e.g. EN, HR, IT). You can find the site key by looking at the site URL /sites/'{SITEKEY}'. All published DOC and DOCX files within these sites will be made available to users through Virtual Agent chat.",
  'console.sync.spaces_hint':
    'List of spaces that should be exposed to Virtual Agent chat. Use the space key and separate multiple spaces with a comma (e.g. EN, HR, IT). All published articles within these spaces will be made available to users through Virtual Agent chat.',
  'console.sync.vtn_limits': 'VTN sync schedule is restricted to between 18:00 and 06:00 GMT.',
  'console.teach.created': 'The new FAQ has been created',
  'console.teach.entity_updated': 'The entity has been updated',
  'console.teach.found': '{count, plural, one {# FAQ} other {# FAQs}} found',
  'console.teach.select_department': 'Please select a service department',
  'console.timing.not_positive': 'Should be greater than 0',
  'console.tips.color': 'Tip Background Colour',
  'console.tips.color_hint':
    'Input a hex value to change the background of the tip. Text colour will automatically adjust to provide for appropriate contrast.',
  'console.tips.links': 'Hyperlinks - [Link Text](https://www.example.com)',
  'console.topics.override_hint':
    'Overriding will render all user requests/enquiries about a specific topic to a designated single response.',
  'console.users.active_tokens': 'Active token information for this user: {name}',
  'console.users.confirm_password': 'Please confirm the password',
  'console.users.organization': 'Organisation Details',
  'console.users.other_email': 'Alternative Email',
  'console.workflow.color': 'colour',
  'console.workflow.delete_attribute':
    'Are you sure you want to delete the attribute "{name}"?\nBe sure that this attribute is not in use any more.',
  'console.workflow.instance_name': 'Instance Name',
  'console.workflow.scrim_color': 'Scrim colour',
};

export default CONSOLE_EN_GB;
