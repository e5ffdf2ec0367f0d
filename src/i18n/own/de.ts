import type { OwnMessages } from '../messageIds';

/** The German of `en.ts`. People are addressed as "du", warmly and briefly. */
export const OWN_DE: OwnMessages = {
  'ui.dropdown.remove': '{name} entfernen',
  'ui.failure.download': '{name} konnte nicht heruntergeladen werden. Versuche es noch einmal.',
  'ui.failure.offline':
    'Du bist anscheinend offline. Prüfe deine Verbindung und versuche es noch einmal.',
  'ui.failure.try_again': 'Noch einmal versuchen',
  'ui.page.failed': 'Diese Seite konnte nicht angezeigt werden',
  'ui.page.failed_hint': 'Versuche es noch einmal. Wenn das nicht hilft, lade die Seite neu.',
  'ui.page.loading': 'Wird geladen',
  'ui.start.failed': 'Dein Arbeitsplatz konnte nicht geladen werden',
  'ui.start.failed_hint':
    'Der Server hat nicht wie erwartet geantwortet. Bitte versuche es gleich noch einmal.',
  'ui.toasts.name': 'Hinweise',
  'ui.update.check': 'Nach Updates suchen',
  'ui.update.get': 'Neueste Version holen',
  'ui.update.hint':
    'Diese Version der Anwendung arbeitet nicht mehr mit deiner Firma zusammen. Bitte installiere die neueste.',
  'ui.update.none_found':
    'Noch wurde kein Update gefunden. Bitte versuche es später noch einmal oder frage deine IT.',
  'ui.update.title': 'Zeit für ein Update',
};
