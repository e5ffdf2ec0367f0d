import { useEffect, useRef, useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { isHeard } from './NotificationSound';
import { selectUnreadTotal } from './unreadSelectors';

/** In milliseconds. What comes into the open conversation is read at once, and read out there. */
const PATIENCE = 1000;

/** Tells people who can't see the number in the menu when it has risen. */
export function UnreadNews() {
  const { formatMessage } = useIntl();
  const unread = useAppSelector(selectUnreadTotal);
  const lastUnread = useRef(unread);
  const [count, setCount] = useState<number | null>(null);

  useEffect(() => {
    const timer = setTimeout(() => {
      setCount(isHeard(lastUnread.current, unread, true) ? unread : null);
      lastUnread.current = unread;
    }, PATIENCE);
    return () => clearTimeout(timer);
  }, [unread]);
  return (
    <output className="only-heard">
      {count !== null && formatMessage({ id: 'ui.frame.unread' }, { count })}
    </output>
  );
}
