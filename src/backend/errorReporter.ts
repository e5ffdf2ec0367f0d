import type Rollbar from 'rollbar';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeShell } from '#/backend/shells/describeShell';
import { platformDetect } from '#/backend/shells/platformDetect';
import { deploymentSettings } from '#/core/deploymentSettings';

interface ReportingOptions {
  readonly isEnabled: boolean;
  /** As the bootstrap names it; "devserver" counts as development. */
  readonly environment: string;
  /** The eid of the signed-in user. */
  readonly personId: string;
  /** Which builds run here and on the server, in clear text. */
  readonly clientId: string;
  readonly systemId: string;
}

/**
 * Fields that no report holds: our own secrets, since a refusal may repeat what was typed, and the answer's text, in which
 * nobody would find them.
 */
const SECRET_FIELDS = [
  'admin_password',
  'api_key',
  'api_token',
  'azure_client_secret',
  'client_secret',
  'new_password',
  'secret_id',
  'security_answer',
  'plainResponse',
  'text',
];

let client: Promise<Rollbar | undefined> | undefined;

/** Tells the error-reporting service what went wrong, once the bootstrap and the deployment both ask for it. */
export const errorReporter = {
  start(options: ReportingOptions): void {
    const { development, production } = deploymentSettings.errorReportingTokens ?? {};
    const isDevelopment = options.environment === 'devserver';
    const accessToken = isDevelopment ? development : production;
    if (!options.isEnabled || !accessToken) return;

    const configuration = createConfiguration(options, accessToken, isDevelopment);
    client = Promise.all([client, import('rollbar')])
      .then(([running, { default: Reporter }]) =>
        running ? running.configure(configuration) : new Reporter(configuration),
      )
      .catch((error: unknown) => {
        console.warn('Error reporting did not start.', error);
        return undefined;
      });
  },

  /** Does nothing until reporting has been started. */
  report(message: string, details: object = {}): void {
    void client?.then((running) => running?.error(message, describeErrors(details)));
  },
};

/** An error's own words would be lost on the way: they are no fields of its own. */
function describeErrors(details: object): object {
  const entries = Object.entries(details).map(([name, value]: [string, unknown]) => [
    name,
    value instanceof Error
      ? Object.assign({}, value, { message: value.message, stack: value.stack })
      : value,
  ]);
  return Object.fromEntries(entries) as object;
}

function createConfiguration(
  { environment, personId, clientId, systemId }: ReportingOptions,
  accessToken: string,
  isDevelopment: boolean,
): Rollbar.Configuration {
  const isMobileShell = platformDetect.isMobileShell();
  const isDesktopShell = platformDetect.isDesktopShell();
  return {
    accessToken,
    captureUncaught: true,
    captureUnhandledRejections: false,
    verbose: false,
    // WebKit says so of sizes that settle a moment later.
    ignoredMessages: ['ResizeObserver loop'],
    // Nobody's clicks and typed texts go to an outside service.
    autoInstrument: false,
    scrubFields: SECRET_FIELDS,
    payload: {
      environment: isDevelopment ? 'development' : 'production',
      client: {
        javascript: {
          CLIENT_ID: clientId || environment,
          code_version: clientId,
          guess_uncaught_frames: true,
          source_map_enabled: true,
          is_mobile_shell: isMobileShell,
          is_desktop_shell: isDesktopShell,
          is_native: isMobileShell || isDesktopShell,
          native_info: describeShell(),
        },
      },
      person: { id: personId },
      server: { host: apiEndpoints.getApiServer() },
      system: { SYSTEM_ID: systemId },
    },
  };
}
