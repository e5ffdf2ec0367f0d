import { openConsoleTexts } from '#/i18n/languages';

// In the application they come with the console; a test draws its pages without it.
await openConsoleTexts();
