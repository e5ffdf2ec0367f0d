export const LOCAL_IDENTITY = 'local';

/** The build that a page carries in its head: branch, "/" and build; null on a page that no build filled in. */
export function getClientBuildId(page: Document = document): string | null {
  const branch = readMeta(page, 'branch', '{{BRANCH}}');
  const build = readMeta(page, 'build', '{{BUILDID}}');
  return branch && build ? `${branch}/${build}` : null;
}

/** A build's identity without the prefix of release branches; "local" where there is none. */
export function cleanIdentity(identity: string | null | undefined): string {
  return identity?.replace(/release[/_]/gi, '') || LOCAL_IDENTITY;
}

/** The form in which the store keeps an identity and the server is told of it. */
export function toStoredIdentity(
  identity: string | null | undefined,
  isEncodeForced = false,
  environment?: string,
): string {
  const clean = cleanIdentity(identity);
  return environment === 'devserver' && !isEncodeForced ? clean : encodeBase64(clean);
}

function readMeta(page: Document, name: string, placeholder: string): string | null {
  const content = page.querySelector(`meta[name="${name}"]`)?.getAttribute('content');
  return content && content !== placeholder ? content : null;
}

/** `btoa` alone throws on letters beyond Latin-1, which a branch may have. */
function encodeBase64(text: string): string {
  return btoa(String.fromCharCode(...new TextEncoder().encode(text)));
}
