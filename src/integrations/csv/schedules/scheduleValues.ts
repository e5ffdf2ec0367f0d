import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs } from '#/core/dates/dateLibrary';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { createUuid } from '#/core/utilities/createUuid';
import { formatMessage } from '#/i18n/formatMessage';
import type { ImportFrequency, ScheduleSettings } from '../buildSchedulePayload';
import type { CsvImportSchedule } from '../records';

/** One line of the form, in local time. */
export interface FrequencyRow {
  readonly key: string;
  readonly start_date: string;
  readonly start_time: string;
  readonly periodicity: string;
  readonly interval: number;
}

export interface ScheduleValues extends FormValues, Omit<ScheduleSettings, 'port_number'> {
  readonly port_number: number | null;
  readonly password: string;
  /** Each becomes a schedule of its own. */
  readonly import_frequency: readonly FrequencyRow[];
}

/** How many units may lie between two runs. */
export const INTERVALS = { DAYS: { least: 1, most: 365 }, HOURS: { least: 12, most: 24 } } as const;

/** Tomorrow in UTC, so that no first run lies in the past. */
export function getFirstDay(): string {
  return dayjs.utc().add(1, 'day').format(DATE_FORMATS.DATE_FORMAT);
}

export function createFrequencyRow(frequency: Partial<ImportFrequency> = {}): FrequencyRow {
  const { start_time: start, periodicity, interval } = frequency;
  const first = start ? dayjs(start) : undefined;
  return {
    key: createUuid(),
    start_date: first?.format(DATE_FORMATS.DATE_FORMAT) ?? getFirstDay(),
    start_time: first?.format(DATE_FORMATS.TIME_FORMAT) ?? '12:00',
    periodicity: periodicity ?? 'DAYS',
    interval: interval ?? 1,
  };
}

export function readFrequency({
  start_date,
  start_time,
  periodicity,
  interval,
}: FrequencyRow): ImportFrequency {
  const start = dayjs(`${start_date} ${start_time}`, 'YYYY-MM-DD HH:mm');
  return { periodicity, interval, start_time: start.toISOString() };
}

/** The password is never shown. */
export function toScheduleValues(schedule?: CsvImportSchedule): ScheduleValues {
  return {
    business_object: schedule?.business_object ?? null,
    protocol: schedule?.protocol ?? null,
    remote_file_path: schedule?.remote_file_path ?? '',
    server: schedule?.ip_address ?? schedule?.dns_name ?? '',
    port_number: Number(schedule?.port_number) || null,
    username: schedule?.username ?? '',
    password: '',
    parse_now: schedule?.parse_now ?? false,
    import_frequency: [createFrequencyRow(schedule)],
  };
}

/** A saved schedule keeps its password, but those that are made beside it need one. */
export function needsPassword({ import_frequency: rows }: ScheduleValues, isSaved: boolean) {
  return !isSaved || rows.length > 1;
}

/** What is missing. */
export function checkSchedule(values: ScheduleValues, isSaved: boolean): FormErrors {
  const { import_frequency: rows } = values;
  const missing = {
    business_object: !values.business_object,
    remote_file_path: !values.remote_file_path.trim(),
    server: !values.server.trim(),
    port_number: !values.port_number,
    username: !values.username.trim(),
    password: needsPassword(values, isSaved) && !values.password.trim(),
    import_frequency: rows.some(({ start_date, start_time }) => !start_date || !start_time),
  };
  const required = formatMessage({ id: 'ui.form.required' });
  const names = Object.entries(missing).flatMap(([name, isMissing]) => (isMissing ? [name] : []));
  return Object.fromEntries(names.map((name) => [name, required]));
}
