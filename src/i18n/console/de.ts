import type { ConsoleMessages } from '../messageIds';

/**
 * The German of `en.ts`, where it says which texts belong here. People are addressed as "du", warmly and briefly.
 * Alphabetical order, as there.
 */
const CONSOLE_DE: ConsoleMessages = {
  'console.branding.app_view': 'Ansicht der Anwendung',
  'console.branding.background': 'Hintergrundbild (optional)',
  'console.branding.background_hint':
    'Das Hintergrundbild ist auf allen Seiten zu sehen, auf denen man sich anmeldet oder neu anfängt, also außerhalb der eigentlichen Anwendung.',
  'console.branding.bot_icon': 'Symbol des Chatbots',
  'console.branding.bot_icon_hint':
    'Das Symbol muss ein SVG sein. Füge den SVG-Code in das Textfeld ein.',
  'console.branding.bot_name': 'Name des Chatbots',
  'console.branding.bot_section': 'Erscheinungsbild des Chatbots',
  'console.branding.bot_section_hint':
    'Was du hier einstellst, gilt nur im Browser und in den Apps. Wenn du eine Integration anpassen möchtest, wende dich an deine Ansprechperson bei uns.',
  'console.branding.chat_view': 'Ansicht des Chats',
  'console.branding.choose_color': 'Farbe auswählen: {name}',
  'console.branding.colors': 'Farben',
  'console.branding.favicon': 'Favicon',
  'console.branding.hard_to_read':
    'Weiße Schrift ist auf dieser Farbe schwer zu lesen. Ein dunklerer Ton macht es allen leichter.',
  'console.branding.header_color': 'Farbe der Kopfzeile',
  'console.branding.header_color_hint':
    'Die Farbe der Kopfzeile im Browser. Ohne eigene Farbe gilt die Hauptfarbe von oben.',
  'console.branding.images': 'Bilder',
  'console.branding.invalid_color': 'Kein gültiger Hexadezimalwert',
  'console.branding.login_logo': 'Logo der Anmeldeseite (optional)',
  'console.branding.login_logo_hint':
    'Dieses Logo steht auf der Anmeldeseite und in Workflows, wenn es dort ein Hintergrundbild gibt. Es muss keines geben.',
  'console.branding.login_view': 'Ansicht der Anmeldung',
  'console.branding.logo': 'Logo der Anwendung',
  'console.branding.logo_alt': 'Logo',
  'console.branding.logo_hint': 'Das Logo ist überall in der Anwendung zu sehen.',
  'console.branding.name': 'Name',
  'console.branding.name_hint': 'Der Name steht in Workflows, automatischen E-Mails und SMS.',
  'console.branding.own_header': 'Eigene Farbe für die Kopfzeile',
  'console.branding.previews_hint': 'Die Vorschau zeigt, was gespeichert ist.',
  'console.branding.primary_color': 'Hauptfarbe',
  'console.branding.primary_color_hint': 'Die Hauptfarbe begegnet dir überall in der Oberfläche.',
  'console.branding.safe_area': 'Schutzraum des Symbols',
  'console.branding.safe_area_hint':
    'Damit dein eigenes Symbol überall richtig aussieht, braucht es einen freien Rand. Zeichne es auf einem Raster von 512 px und lass ringsum 64 px frei: Es soll nicht in den roten Bereich der Vorschau ragen. Es soll keinen Hintergrund haben und nur eine Farbe. Diese Farbe richtet sich nach der „Hauptfarbe“ auf der linken Seite.',
  'console.branding.sample': 'Schaltfläche',
  'console.branding.save': 'Änderungen speichern',
  'console.branding.saved': 'Die Änderungen sind gespeichert',
  'console.branding.title': 'Erscheinungsbild der Anwendung',
  'console.branding.you': 'Du',
  'console.columns.all_chosen': 'Alle ausgewählt',
  'console.columns.down': 'Nach unten: {name}',
  'console.columns.none_found': 'Keine Treffer',
  'console.columns.search': 'Suchen …',
  'console.columns.title': 'Spalten',
  'console.columns.up': 'Nach oben: {name}',
  'console.frame.authentication': 'Anmeldung',
  'console.frame.back_to_app': 'Zurück zur App',
  'console.frame.feedback': 'Feedback und Hilfe',
  'console.frame.navigation': 'Verwaltung',
  'console.frame.offboarding': 'Offboarding',
  'console.frame.onboarding': 'Onboarding',
  'console.frame.section': 'Seiten dieses Bereichs',
  'console.frame.user_list': 'Liste',
  'console.frame.workflows': 'Workflows',
  'console.lumeno.abandon_changes': 'Nicht gespeicherte Änderungen verwerfen?',
  'console.lumeno.empty': 'Hier gibt es noch nichts.',
  'console.lumeno.keep_editing': 'Weiter bearbeiten',
  'console.lumeno.menu': 'Menü',
  'console.lumeno.unknown_module': 'Es gibt kein Modul „{name}“, nur {options}.',
  'console.pager.per_page': 'pro Seite',
  'console.pager.range': 'Gezeigte Einträge',
  'console.pager.record_count': 'Anzahl der Einträge',
  'console.pager.records': '{count, plural, one {# Eintrag} other {# Einträge}}',
  'console.settings.branding': 'Erscheinungsbild',
  'console.settings.customization': 'Anpassung',
  'console.settings.email_policy': 'E-Mail-Richtlinie',
  'console.settings.files': 'Dateien',
  'console.settings.help': 'Hilfe',
  'console.settings.link_metadata': 'Link-Vorschau',
  'console.settings.notifications': 'Benachrichtigungen',
  'console.settings.title': 'Einstellungen',
  'console.settings.vtn': 'VTN',
};

export default CONSOLE_DE;
