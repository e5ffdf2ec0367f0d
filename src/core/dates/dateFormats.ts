export const DATE_FORMATS = {
  /** Dates of date inputs and of the server's date fields. */
  DATE_FORMAT: 'YYYY-MM-DD',
  TIME_FORMAT: 'HH:mm',
  /** Stands for ISO 8601 in UTC with milliseconds, the form of the server's time stamps. */
  ISO_DATE_TIME_FORMAT: 'YYYY-MM-DDTHH:mm:ss.sssZ',
  DATE_TIME_FORMAT: 'YYYY-MM-DD HH:mm:ss',
} as const;

export const INPUT_FORMATS = {
  INPUT_DATE_FORMAT: DATE_FORMATS.DATE_FORMAT,
  INPUT_TIME_FORMAT: DATE_FORMATS.TIME_FORMAT,
} as const;
