import { useCallback, useEffect, useState } from 'react';
import { toastActions } from '#/backend/toasts/toastActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Button } from '#/ui/kit/Button';
import { announcementThunks } from '../announcementCommands';
import { selectAnnouncement } from '../announcementSelectors';
import { ANNOUNCEMENT_STATUSES, NEW_ANNOUNCEMENT } from '../records';
import styles from './AnnouncementsList.module.css';
import { StatusList } from './StatusList';

const { STATUS_DRAFT, STATUS_PUBLISHED, STATUS_RESOLVED, STATUS_UPDATED } = ANNOUNCEMENT_STATUSES;

interface StatusGroup {
  readonly title: MessageId;
  readonly none: MessageId;
  readonly statuses: readonly string[];
}

const DRAFTS: StatusGroup = {
  title: 'label.draft',
  none: 'message.no_drafts_announcements',
  statuses: [STATUS_DRAFT],
};
const ACTIVE: StatusGroup = {
  title: 'label.active',
  none: 'message.no_active_announcements',
  statuses: [STATUS_UPDATED, STATUS_PUBLISHED],
};
const RESOLVED: StatusGroup = {
  title: 'label.resolved',
  none: 'message.no_resolved_announcements',
  statuses: [STATUS_RESOLVED],
};
const GROUPS = [DRAFTS, ACTIVE, RESOLVED];

interface AnnouncementsListProps {
  readonly params: { readonly announcementID?: number | string };
}

/** All announcements of the company: what is being written, what people see now, and what is over. */
export function AnnouncementsList({
  params: { announcementID: openId = '' },
}: AnnouncementsListProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  usePageTitle(formatMessage({ id: 'label.navigation_announcements' }));
  const openStatus = useAppSelector((state) => selectAnnouncement(state, openId)?.status);
  const [shown, setShown] = useState<readonly StatusGroup[]>([ACTIVE]);
  const [knownStatus, setKnownStatus] = useState<string>();

  // Whoever opens an announcement finds it in the list; what they open and close there afterwards stays so.
  if (openStatus && openStatus !== knownStatus) {
    setKnownStatus(openStatus);
    setShown(GROUPS.filter(({ statuses }) => statuses.includes(openStatus)));
  }
  const [failed, setFailed] = useState<readonly StatusGroup[]>([]);
  const load = useCallback(
    async (group: StatusGroup) => {
      const setMissing = (isMissing: boolean) =>
        setFailed((before) => [
          ...before.filter((other) => other !== group),
          ...(isMissing ? [group] : []),
        ]);
      setMissing(false);
      const answers = await Promise.all(
        group.statuses.map((status) =>
          dispatch(announcementThunks.loadAnnouncementsByStatus(status)),
        ),
      );
      const isComplete = answers.every(Boolean);
      setMissing(!isComplete);
      return isComplete;
    },
    [dispatch],
  );
  useEffect(() => GROUPS.forEach((group) => void load(group)), [load]);
  const loadMore = async (group: StatusGroup) => {
    if (await load(group)) return;
    dispatch(toastActions.error({ title: formatMessage({ id: 'ui.announcements.failed' }) }));
  };

  const newPath = appRoutes.genPath('app.announcements.manage', {
    announcementID: NEW_ANNOUNCEMENT,
  });
  return (
    <Boundaries>
      <div className={styles.head}>
        <Button basic fluid icon="add" render={<Link to={newPath} />}>
          {formatMessage({ id: 'label.create_new_announcement' })}
        </Button>
      </div>
      {GROUPS.map((group) => (
        <StatusList
          key={group.title}
          title={formatMessage({ id: group.title })}
          emptyText={formatMessage({ id: group.none })}
          statuses={group.statuses}
          openId={openId}
          hasFailed={failed.includes(group)}
          open={shown.includes(group)}
          onOpenChange={(isOpen) =>
            setShown(isOpen ? [...shown, group] : shown.filter((other) => other !== group))
          }
          onLoad={() => void load(group)}
          onLoadMore={() => void loadMore(group)}
        />
      ))}
    </Boundaries>
  );
}
