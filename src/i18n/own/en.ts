/**
 * Texts beside the fixed catalogue: accessible names, empty states, failures. Everybody adds lines here, and the same
 * ones to `de.ts`. An id is `ui.` + where it stands + what it says: 'ui.dialog.close_without_saving'. Arguments are ICU.
 */
export const OWN_EN = {
  'ui.dropdown.remove': 'Remove {name}',
  'ui.failure.download': '{name} could not be downloaded. Try it again.',
  'ui.failure.offline': 'You seem to be offline. Check your connection and try again.',
  'ui.failure.try_again': 'Try again',
};
