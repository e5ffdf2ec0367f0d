import type { RootState } from '#/core/store/rootState';

/** Whether the signed file links of a record that came at this time (in milliseconds) no longer work. */
export function isTimestampExpired(
  timestamp: number,
  { appUI }: Pick<RootState, 'appUI'>,
): boolean {
  if (!Number.isInteger(timestamp)) {
    console.warn('Argument timestamp must be passed in miliseconds. Received', timestamp);
    return false;
  }
  const { enabled, sign_duration: seconds } = appUI.s3_signed_url_cfg;
  return !enabled || Date.now() > timestamp + (seconds ?? 0) * 1000;
}
