import type { Message } from '#/chat/records';
import { getOwnLocale } from '#/core/dates/getOwnLocale';
import { readDate } from '#/core/dates/readDate';
import { BLOCK_INPUT_KINDS as KINDS, type BlockInputKind } from './inputKinds';

export interface DateTimeFormat {
  /** The message carries a date or a time. */
  readonly isDateTimeToLocalize: boolean;
  readonly type: BlockInputKind | null;
}

/** Whether a message asks for a date or a time, or holds one to be written in the person's own way. */
export function getDateTimeFormat(message: Message, last: Message | undefined): DateTimeFormat {
  const { bot_metadata: bot, param_values: values } = message.metadata ?? {};
  const { date0, time0 } = values ?? {};
  const isDateTimeToLocalize = [
    bot?.input_type,
    bot?.input_message,
    date0?.entity,
    time0?.entity,
  ].some((mark) => mark !== undefined);

  const isLast = message.id === last?.id;
  let type: BlockInputKind | null = null;
  if (isLast && bot?.input_type === 'time') type = KINDS.INPUT_TIME;
  else if (isLast && bot?.input_type === 'date') type = KINDS.INPUT_DATE;
  else if (bot?.input_message === 'date') type = KINDS.DATE;
  else if (bot?.input_message === 'time') type = KINDS.TIME;
  else if (date0?.entity) type = KINDS.SYS_ISO_DATE;
  else if (time0?.entity) type = KINDS.SYS_ISO_TIME;
  return { isDateTimeToLocalize, type };
}

/** The text as the person writes dates and times. One of another form stays as it is. */
export function localizeMessageText(text: string, format: DateTimeFormat | undefined): string {
  if (!format?.isDateTimeToLocalize) return text;
  if (format.type === KINDS.TIME) return localizeTime(text);
  if (format.type === KINDS.DATE) return localizeDate(text);
  return format.type === KINDS.SYS_ISO_TIME ? localizeDateTime(text) : text;
}

/** "14:30:00-06:00" becomes "02:30 PM". The picker always sends the same offset, which says nothing. */
export function localizeTime(text: string): string {
  const [, hour, minute] = /^(\d{2}):(\d{2})(?::\d{2})?[+-]\d{2}:\d{2}$/.exec(text) ?? [];
  if (!hour || !minute) return text;
  const time = new Date();
  time.setHours(Number(hour), Number(minute));
  return time.toLocaleTimeString(getOwnLocale(), { hour: '2-digit', minute: '2-digit' });
}

export function localizeDate(text: string): string {
  const date = readDate(text);
  return date.isValid() ? date.toDate().toLocaleDateString(getOwnLocale()) : text;
}

/** Rewrites the time at the end of a text. */
export function localizeDateTime(text: string): string {
  const time = /\d{2}:\d{2}:\d{2}[+-]\d{2}:\d{2}$/.exec(text)?.[0];
  return time ? `${text.slice(0, -time.length)} ${localizeTime(time)}` : text;
}
