import { hasDesktopBridge, hasMobilePlatform } from '#/backend/shells/shellGlobals';
import { appStorage } from '#/backend/storage/appStorage';
import { deploymentSettings } from '#/core/deploymentSettings';
import { PathsTree } from '#/core/paths/PathsTree';
import type { PathArguments } from '#/core/paths/pathParams';
import { ENDPOINT_TABLE, type EndpointKey } from './endpointTable';

type EndpointTable = typeof ENDPOINT_TABLE;

/** The server's addresses, and which host it lives on. Every address is absolute and ends with "/". */
export class ApiPathsTree extends PathsTree<EndpointTable> {
  protocol = '';
  hostname = '';
  TLD = '';
  domain = '';
  apiServer = '';
  wsServer = '';

  constructor(baseAddress: string) {
    super(ENDPOINT_TABLE, 'api');
    this.setDomainResolution(baseAddress);
  }

  override genPath<K extends EndpointKey>(
    key: K,
    ...args: PathArguments<EndpointTable, K>
  ): string {
    return `${this.getApiServer()}${super.genPath(key, ...args)}/`;
  }

  /** Points the tree at a back end. The port is never kept; a deployment that needs one names the whole address. */
  setDomainResolution(baseAddress: string): void {
    const [scheme, rest] = baseAddress.includes('://')
      ? baseAddress.split('://')
      : ['https', baseAddress];
    this.protocol = scheme ?? '';
    this.hostname = (rest ?? '').split('/')[0]?.split(':')[0] ?? '';
    this.TLD = this.hostname.split('.').at(-1) ?? '';
    this.domain = this.getDomain();
    this.apiServer = this.getApiServer();
    this.wsServer = this.getWSServer();
  }

  isLocalRemoteDomain(): boolean {
    return this.TLD === 'dev' || this.TLD === 'local';
  }

  getDomain(): string {
    return this.isLocalRemoteDomain()
      ? this.hostname.replace(/\.(dev|local)$/, '.com')
      : this.hostname;
  }

  getApiServer(): string {
    if (deploymentSettings.apiServer) return deploymentSettings.apiServer;
    return `${this.isLocalRemoteDomain() ? 'https' : this.protocol}://${this.getDomain()}`;
  }

  getWSServer(): string {
    if (deploymentSettings.apiServer)
      return `${deploymentSettings.apiServer.replace(/^http/, 'ws')}/ws`;
    const isSecure = this.protocol === 'https' || this.isLocalRemoteDomain();
    return `${isSecure ? 'wss' : 'ws'}://${this.getDomain()}/ws`;
  }
}

export const apiEndpoints = new ApiPathsTree(findBaseAddress());

/** A shell remembers which company was chosen; in a browser the server is the host that served the page. */
export function findBaseAddress(): string {
  const isShell = hasMobilePlatform() || hasDesktopBridge();
  const storedAddress = isShell ? appStorage.get('TENANT_URL') : null;
  return storedAddress || (globalThis.location?.origin ?? 'http://localhost');
}
