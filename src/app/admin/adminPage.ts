import { lazyPage } from '#/core/routes/lazyPage';
import { openConsoleTexts } from '#/i18n/languages';

/** The administration console, for the table of root pages. The table of its own pages and its texts load with it. */
export const AdminPage = lazyPage(async () => {
  const [{ AdminShell }] = await Promise.all([import('./AdminShell'), openConsoleTexts()]);
  return AdminShell;
});
