import { getShell } from './getShell';

/** Hands the person over to the company's identity provider, and to the pages that end a session there. */
export const externalAuthHandoff = {
  loginExternally: (url: string): void => getShell().loginExternally(url),
  logoutExternallyWithHTML: (html: string): void => getShell().logoutExternallyWithHTML(html),
  logoutExternallyWithURL: (url: string): void => getShell().logoutExternallyWithURL(url),
};
