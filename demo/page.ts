import { escapeHtml } from './engine/escapeHtml';
import type { World } from './world';

/** Fills in what a deployment writes into the page: texts for shared links, build identity and settings. */
export function fillPage(
  html: string,
  { control, tenantImages, tenants }: World,
  origin: string,
): string {
  const [tenant] = tenants.all();
  const image = tenantImages.all().findLast(({ type }) => type === 'meta' || type === 'logo');
  const texts: Readonly<Record<string, string>> = {
    '{{BRANCH}}': 'main',
    '{{BUILDID}}': control.build,
    __TITLE__: 'Quarvel',
    __DESCRIPTION__: tenant?.description ?? '',
    __OG_IMAGE__: `${origin}${image?.image ?? image?.svg ?? ''}`,
  };
  const settings = JSON.stringify({
    apiServer: origin,
    updateSetUrl: `${origin}/api/demo/update_set`,
  }).replaceAll('<', '\\u003c');
  return (
    html
      // The build takes a picture's placeholder for a path, and puts a slash in front.
      .replace(/\{\{[A-Z]+\}\}|\/?__[A-Z_]+__/g, (name) =>
        escapeHtml(texts[name.replace('/', '')] ?? name),
      )
      .replace(/<script id="deployment-settings"[^>]*>/, (element) => element + settings)
  );
}
