import type { CsvImportSchedule } from './records';

/** When a file is fetched for the first time, and how often after that. */
export type ImportFrequency = Pick<CsvImportSchedule, 'periodicity' | 'interval' | 'start_time'>;

/** Where a file is fetched from, and what it holds. */
export interface ScheduleSettings {
  readonly business_object: number | null;
  readonly protocol: string | null;
  readonly remote_file_path: string;
  /** A name or an address. */
  readonly server: string;
  readonly port_number: string;
  readonly username: string;
  /** Left out, the stored one stays. */
  readonly password?: string;
  readonly parse_now: boolean;
}

/** Seconds. */
const CONNECTION_TIMEOUT = 30;

/** As it is sent: all of a new schedule, or what has changed of a saved one. */
export function buildSchedulePayload({
  server,
  ...settings
}: Partial<ScheduleSettings & ImportFrequency>): Partial<CsvImportSchedule> {
  const isAddress = server !== undefined && isIPv4Address(server);
  return {
    ...(settings as Partial<CsvImportSchedule>),
    ...(server !== undefined && {
      ip_address: isAddress ? server : null,
      dns_name: isAddress ? null : server,
    }),
    connection_timeout: CONNECTION_TIMEOUT,
  };
}

/** What begins with a 0 may be meant in another way, so names are looked up for it. */
function isIPv4Address(text: string): boolean {
  const isNumbers = /^[1-9]\d{0,2}(\.\d{1,3}){3}$/.test(text);
  return isNumbers && text.split('.').every((part) => Number(part) <= 255);
}
