/** Fills in what a deployment writes into the page: title, build identity and settings. */
export function fillPage(html: string, origin: string): string {
  const settings = JSON.stringify({ apiServer: origin });
  return html
    .replace('{{BRANCH}}', 'main')
    .replace('{{BUILDID}}', '1')
    .replace('__TITLE__', 'Quarvel')
    .replace('__DESCRIPTION__', 'Everything you need from your company, in one place.')
    .replace(/(<script id="deployment-settings"[^>]*>)/, `$1${settings}`);
}
