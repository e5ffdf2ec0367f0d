/**
 * Texts beside the fixed catalogue: accessible names, empty states, failures. Everybody adds lines here, and the same
 * ones to `de.ts`. An id is `ui.` + where it stands + what it says: 'ui.dialog.close_without_saving'. Arguments are ICU.
 */
export const OWN_EN = {
  'ui.dropdown.remove': 'Remove {name}',
  'ui.failure.download': '{name} could not be downloaded. Try it again.',
  'ui.failure.offline': 'You seem to be offline. Check your connection and try again.',
  'ui.failure.try_again': 'Try again',
  'ui.page.failed': "This page couldn't be shown",
  'ui.page.failed_hint': 'Try again, or reload the page if that does not help.',
  'ui.page.loading': 'Loading',
  'ui.start.failed': "We couldn't load your workspace",
  'ui.start.failed_hint': 'The server did not answer as expected. Please try again in a moment.',
  'ui.toasts.name': 'Notices',
  'ui.update.check': 'Look for updates',
  'ui.update.get': 'Get the latest version',
  'ui.update.hint':
    'This version of the application no longer works with your company. Please install the latest one.',
  'ui.update.none_found': 'No update was found yet. Please try again later, or ask your IT team.',
  'ui.update.title': 'Time for an update',
};
