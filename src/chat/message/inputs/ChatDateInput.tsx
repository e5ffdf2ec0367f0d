import { useState } from 'react';
import { chatFrameThunks } from '#/chat/chatFrameCommands';
import type { ChannelType } from '#/chat/records';
import { getShortDatePattern } from '#/core/dates/dateLocales';
import { getOwnLocale } from '#/core/dates/getOwnLocale';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import type { Dayjs } from '#/core/dates/dateLibrary';
import { useAppDispatch } from '#/core/store/hooks';
import { DatePicker } from '#/lumeno/dates/DatePicker';
import { findPickerLocale } from '#/lumeno/dates/locales';
import { useDateLocale } from '#/ui/calendar/useDateLocale';
import styles from './pickers.module.css';

export interface ChatPickerProps {
  readonly channelId: string;
  readonly channelType?: ChannelType;
}

/** Answers the agent's question for a day, once. */
export function ChatDateInput({ channelId, channelType }: ChatPickerProps) {
  const dispatch = useAppDispatch();
  const [isSent, setSent] = useState(false);
  const handleChange = (date: Dayjs | null) => {
    if (!date || isSent) return;
    setSent(true);
    const message = date.format(DATE_FORMATS.DATE_FORMAT);
    const answer = { message, isPicker: true, messageType: 'date' } as const;
    dispatch(chatFrameThunks.sendMessage({ channelId, channelType }, answer));
  };
  const locale = getOwnLocale();
  useDateLocale(locale);
  const isKnown = findPickerLocale(locale) !== undefined;
  const format = isKnown ? undefined : getShortDatePattern(locale);
  return (
    <div className={styles.picker}>
      <DatePicker
        name="chatDate"
        lang={locale}
        format={format}
        disabled={isSent}
        onChange={handleChange}
      />
    </div>
  );
}
