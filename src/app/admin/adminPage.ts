import { lazyPage } from '#/core/routes/lazyPage';
import { openConsoleTexts } from '#/i18n/languages';
// Menus and links anywhere ask this table what is built.
import './adminPages';

/** The administration console, for the table of root pages. Its texts load beside it. */
export const AdminPage = lazyPage(async () => {
  const [{ AdminShell }] = await Promise.all([import('./AdminShell'), openConsoleTexts()]);
  return AdminShell;
});
