import type { OwnMessages } from '../messageIds';

/** The German of `en.ts`. People are addressed as "du", warmly and briefly. */
export const OWN_DE: OwnMessages = {
  'ui.dropdown.remove': '{name} entfernen',
  'ui.failure.download': '{name} konnte nicht heruntergeladen werden. Versuche es noch einmal.',
  'ui.failure.offline':
    'Du bist anscheinend offline. Prüfe deine Verbindung und versuche es noch einmal.',
  'ui.failure.try_again': 'Noch einmal versuchen',
};
