import { useState } from 'react';
import { platformDetect } from '#/backend/shells/platformDetect';
import { chatFrameThunks } from '#/chat/chatFrameCommands';
import type { Dayjs } from '#/core/dates/dateLibrary';
import { getOwnLocale } from '#/core/dates/getOwnLocale';
import { useAppDispatch } from '#/core/store/hooks';
import { TimePicker } from '#/lumeno/dates/TimePicker';
import type { ChatPickerProps } from './ChatDateInput';
import styles from './pickers.module.css';

/** The agent expects an offset, and always this one. */
const FIXED_OFFSET = '-06:00';

/** Answers the agent's question for a time, once. */
export function ChatTimeInput({ channelId, channelType }: ChatPickerProps) {
  const dispatch = useAppDispatch();
  const [isSent, setSent] = useState(false);
  const handleChange = (time: Dayjs) => {
    if (!time.isValid() || isSent) return;
    setSent(true);
    const message = `${time.format('HH:mm:ss')}${FIXED_OFFSET}`;
    const answer = { message, isPicker: true, messageType: 'time' } as const;
    dispatch(chatFrameThunks.sendMessage({ channelId, channelType }, answer));
  };
  return (
    <div className={styles.picker}>
      <TimePicker
        name="chatTime"
        lang={getOwnLocale()}
        format={hasHalfDays() ? 'h:mm a' : 'H:mm'}
        useNativeInput={platformDetect.isMobileShell()}
        disabled={isSent}
        onChange={handleChange}
      />
    </div>
  );
}

function hasHalfDays(): boolean {
  return /AM|PM/.test(new Date().toLocaleTimeString(getOwnLocale()));
}
