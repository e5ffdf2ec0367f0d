/**
 * Texts that only the administration console uses: its frame, its pages, and the parts of `lumeno/` that nobody else
 * draws. They load with the console. What people see outside it, or both, stands in `../own/`; a page that outgrows the
 * console takes its texts along.
 *
 * An id is `console.` + page or part + what it says: 'console.branding.choose_color'. Arguments are ICU. Keep the ids in
 * alphabetical order: then lines that several people add at once land in different places. `de.ts` gets the same ones.
 */
export const CONSOLE_EN = {
  'console.branding.app_view': 'Application View',
  'console.branding.background': 'Background Image (Optional)',
  'console.branding.background_hint':
    'Background image will show on all login and onboard workflow pages when a user is outside of the main application.',
  'console.branding.bot_icon': 'ChatBot Icon/Logo',
  'console.branding.bot_icon_hint':
    'Icon/Logo must be in SVG format. Paste in SVG code into text box above.',
  'console.branding.bot_name': 'ChatBot Name',
  'console.branding.bot_section': 'Bot Identity & Branding',
  'console.branding.bot_section_hint':
    'Customizations here apply to the web and mobile applications only. To customize an integration please reach out to your customer success representative.',
  'console.branding.chat_view': 'Chat View',
  'console.branding.choose_color': 'Choose a color: {name}',
  'console.branding.colors': 'Colors',
  'console.branding.favicon': 'Favicon',
  'console.branding.hard_to_read':
    "White text on this color is hard to read. A darker shade is easier on everybody's eyes.",
  'console.branding.header_color': 'Header Color',
  'console.branding.header_color_hint':
    'Header color for the web application. If no color is specified the primary color above will be used.',
  'console.branding.images': 'Images',
  'console.branding.invalid_color': 'Invalid hexadecimal value',
  'console.branding.login_logo': 'Log In Page Logo (Optional)',
  'console.branding.login_logo_hint':
    'Log in page logo is used to define an image to display on the login screen or in workflows whenever an image background is present. It is not required.',
  'console.branding.login_view': 'Login View',
  'console.branding.logo': 'Application Logo',
  'console.branding.logo_alt': 'Logo',
  'console.branding.logo_hint': 'Logo is used for branding across the whole application.',
  'console.branding.name': 'Name',
  'console.branding.name_hint':
    'Name will show up in workflows, transactional emails, and SMS messages.',
  'console.branding.own_header': 'Customize Header Color',
  'console.branding.previews_hint': 'The previews show what is saved.',
  'console.branding.primary_color': 'Primary Color',
  'console.branding.primary_color_hint':
    'Primary color will be applied throughout the user interface.',
  'console.branding.safe_area': 'Bot Icon Safe Area',
  'console.branding.safe_area_hint':
    'In order for your custom bot icon to display correctly in all locations in our user interface, it must safe area padding. Use a 512px grid and maintain 64px gutter. Your icon should not extend into the red area in the preview below. This icon should not have any background fill and it should only have a single color fill. This fill color will change to match the color configured in the "Primary Color" controls on the left.',
  'console.branding.sample': 'Button',
  'console.branding.save': 'Save Changes',
  'console.branding.saved': 'Tenant has been updated',
  'console.branding.title': 'Application Identity & Branding',
  'console.branding.you': 'You',
  'console.columns.all_chosen': 'All selected',
  'console.columns.down': 'Move down: {name}',
  'console.columns.none_found': 'No results',
  'console.columns.search': 'Search...',
  'console.columns.title': 'Columns',
  'console.columns.up': 'Move up: {name}',
  'console.figures.empty': 'There are no figures for this period.',
  'console.frame.authentication': 'Authentication',
  'console.frame.back_to_app': 'Back to App',
  'console.frame.feedback': 'Feedback and Help',
  'console.frame.navigation': 'Administration',
  'console.frame.offboarding': 'Offboarding',
  'console.frame.onboarding': 'Onboarding',
  'console.frame.section': 'Section Navigation',
  'console.frame.user_list': 'List',
  'console.frame.workflows': 'Workflows',
  'console.list.clear_selection': 'Clear selection',
  'console.list.no_matches': 'Nothing matches your search.',
  'console.list.reset': 'Reset search',
  'console.list.search': 'Search',
  'console.list.select_all': 'Select all on this page',
  'console.list.selected': '{count} selected',
  'console.lumeno.abandon_changes': 'Abandon unsaved changes?',
  'console.lumeno.empty': 'There is nothing here yet.',
  'console.lumeno.keep_editing': 'Keep editing',
  'console.lumeno.menu': 'Menu',
  'console.lumeno.unknown_module': 'There is no module "{name}", only {options}.',
  'console.page.failed': 'This could not be loaded.',
  'console.page.outdated': 'Loading again failed: this may be out of date.',
  'console.pager.per_page': 'per page',
  'console.pager.range': 'Current Records',
  'console.pager.record_count': 'Record Count',
  'console.pager.records': '{count, plural, one {# record} other {# records}}',
  'console.settings.branding': 'Branding',
  'console.settings.customization': 'Customization',
  'console.settings.email_policy': 'Email Policy',
  'console.settings.files': 'Files',
  'console.settings.help': 'Help',
  'console.settings.link_metadata': 'Link Metadata',
  'console.settings.notifications': 'Notifications',
  'console.settings.title': 'Settings',
  'console.settings.vtn': 'VTN',
  'console.steps.next': 'Next',
  'console.steps.position': 'Step {step} of {count}',
};
