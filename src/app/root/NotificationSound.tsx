import { debounce } from 'es-toolkit/function';
import { useEffect, useRef } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { playNotificationSound } from './playNotificationSound';
import { selectUnreadTotal } from './unreadSelectors';

/** A burst of messages is heard when it begins, and once more when it is over. */
const playOncePerBurst = debounce(playNotificationSound, 3000, { edges: ['leading', 'trailing'] });

/** Lets people hear new messages. The very first unread one is heard even where the company has turned sounds off. */
export function NotificationSound() {
  const unread = useAppSelector(selectUnreadTotal);
  const isSoundEnabled = useAppSelector(
    (state) => getTenantRecord(state)?.ui_config?.notifications_config?.sounds_enabled ?? true,
  );
  const lastUnread = useRef(unread);

  useEffect(() => {
    const last = lastUnread.current;
    lastUnread.current = unread;
    if (isHeard(last, unread, isSoundEnabled)) playOncePerBurst();
  }, [unread, isSoundEnabled]);
  return null;
}

/** A count that becomes known says nothing new. */
export function isHeard(last: number | null, unread: number | null, isSoundEnabled: boolean) {
  if (last === null || unread === null || unread <= last) return false;
  return last === 0 || isSoundEnabled;
}
