import type { HttpResponse } from '#/backend/http/httpTypes';
import { deploymentSettings } from '#/core/deploymentSettings';

export interface StartedJob {
  /** Where the job tells how far it has come. */
  readonly status_url: string;
}

/** The address of a job that was started. A back end on a developer's own machine has no certificate. */
export function readStatusUrl(
  { body }: HttpResponse<StartedJob>,
  { localBackendHost } = deploymentSettings,
): string {
  const { status_url: url } = body;
  return localBackendHost && url.includes(localBackendHost) ? url.replace('https', 'http') : url;
}
