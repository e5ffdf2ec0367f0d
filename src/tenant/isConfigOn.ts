import type { TenantConfigValue } from './records';

/** Whether a value of the company's configuration switches something on. Some servers keep `false` as a text. */
export function isConfigOn(value: TenantConfigValue['value'] | null | undefined): boolean {
  return Boolean(value) && !/^false$/i.test(String(value));
}
