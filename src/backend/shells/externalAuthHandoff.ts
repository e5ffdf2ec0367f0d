import { getShell } from './getShell';
import { runsCode } from './runsCode';

/** Hands the person over to the company's identity provider, and to the pages that end a session there. */
export const externalAuthHandoff = {
  loginExternally: (url: string): void => follow(url, getShell().loginExternally),
  logoutExternallyWithHTML: (html: string): void => getShell().logoutExternallyWithHTML(html),
  logoutExternallyWithURL: (url: string): void => follow(url, getShell().logoutExternallyWithURL),
};

function follow(url: string, open: (url: string) => void): void {
  if (runsCode(url)) console.error('Refused to open', url);
  else open(url);
}
