import { useEffect, useRef, useSyncExternalStore } from 'react';
import { pageTitles } from '#/core/routes/pageTitles';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { selectUnreadTotal } from './unreadSelectors';

/** Names the window: "(3) Cases - Acme". In the background it changes only when more messages come. */
export function WindowTitle() {
  const page = useSyncExternalStore(pageTitles.subscribe, pageTitles.getCurrent) ?? 'Home';
  const tenantName = useAppSelector((state) => getTenantRecord(state)?.name) || 'Quarvel';
  const unread = useAppSelector(selectUnreadTotal);
  const title = `${unread ? `(${unread}) ` : ''}${page} - ${tenantName}`;
  const lastUnread = useRef(unread);

  useEffect(() => {
    const hasMore = Boolean(lastUnread.current) && (unread ?? 0) > (lastUnread.current ?? 0);
    lastUnread.current = unread;
    const write = () => {
      if (!document.hidden) document.title = title;
    };
    if (hasMore) document.title = title;
    else write();
    document.addEventListener('visibilitychange', write);
    return () => document.removeEventListener('visibilitychange', write);
  }, [title, unread]);
  return null;
}
