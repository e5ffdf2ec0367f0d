import { INPUT_FORMATS } from './dateFormats';

/** What to type into a date or time input where the browser offers no picker; nothing where it does. */
export function dateInputFormatFallback(kind: string | undefined): string | undefined {
  if (kind !== 'date' && kind !== 'time') return undefined;
  if (hasNativeDateInput()) return undefined;
  return kind === 'date' ? INPUT_FORMATS.INPUT_DATE_FORMAT : INPUT_FORMATS.INPUT_TIME_FORMAT;
}

function hasNativeDateInput(): boolean {
  const input = document.createElement('input');
  input.type = 'date';
  input.value = 'not-a-date';
  return input.value !== 'not-a-date';
}
