import { createSelector } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { useIntl } from '#/i18n/useIntl';
import { Accordion } from '#/ui/kit/Accordion';
import { Button } from '#/ui/kit/Button';
import { List } from '#/ui/kit/List';
import type { OpenProps } from '#/ui/kit/useOpenState';
import { ListItem } from '#/ui/lists/ListItem';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import type { AnnouncementId } from '../records';
import { AnnouncementItem } from './AnnouncementItem';
import styles from './AnnouncementsList.module.css';

interface StatusListProps extends Pick<OpenProps, 'open' | 'onOpenChange'> {
  readonly title: string;
  readonly emptyText: string;
  readonly statuses: readonly string[];
  /** The announcement beside the list. */
  readonly openId: AnnouncementId;
  /** The last load of these did. */
  readonly hasFailed: boolean;
  /** Tries again to load the first page. */
  readonly onLoad: () => void;
  /** Loads the next one, and says so when it doesn't come. */
  readonly onLoadMore: () => void;
}

/** The announcements that have come equally far, newest first, and how many there are. */
export function StatusList({
  title,
  emptyText,
  statuses,
  openId,
  hasFailed,
  onLoad,
  onLoadMore,
  ...openProps
}: StatusListProps) {
  const { formatMessage } = useIntl();
  const select = useMemo(() => createStatusSelector(statuses), [statuses]);
  const announcements = useAppSelector(select);
  const { countByStatus, pagination, isLoading, error } = useAppSelector(
    ({ announcement }) => announcement,
  );
  const count = statuses.reduce((sum, status) => sum + (countByStatus[status] ?? 0), 0);
  const isKnown = statuses.every((status) => pagination[status]);
  const isMissing = !isKnown && hasFailed;
  const hasMore = statuses.some((status) => pagination[status]?.next);
  return (
    <Accordion
      {...openProps}
      className={styles.status}
      title={
        <span className={styles.title}>
          {title}
          {isKnown && (
            <span className={styles.count}>
              {formatMessage({ id: 'ui.announcements.count' }, { count })}
            </span>
          )}
        </span>
      }
    >
      <List divided aria-label={title}>
        {announcements.map((announcement) => (
          <AnnouncementItem
            key={announcement.id}
            announcement={announcement}
            isOpen={String(announcement.id) === String(openId)}
          />
        ))}
        {!isKnown &&
          !isMissing &&
          announcements.length === 0 &&
          LOADING_PLACEHOLDERS.PLACEHOLDER_ANNOUNCEMENTS.map(({ id, subject, body, image }) => (
            <ListItem
              key={id}
              isAnnouncement
              isLoading
              header={subject}
              description={body}
              image={image}
            />
          ))}
      </List>
      {isKnown && announcements.length === 0 && <NoticeMessage content={emptyText} />}
      {isMissing && (
        <LoadFailure
          header={formatMessage({ id: 'ui.announcements.failed' })}
          reason={error}
          onTry={onLoad}
        />
      )}
      {isKnown && hasMore && (
        <div className={styles.more}>
          <Button basic loading={isLoading} onClick={onLoadMore}>
            {formatMessage({ id: 'label.load_more' })}
          </Button>
        </div>
      )}
    </Accordion>
  );
}

function createStatusSelector(statuses: readonly string[]) {
  return createSelector(
    [({ announcement }: RootState) => announcement.announcements],
    (announcements) =>
      announcements
        .filter(({ status = '' }) => statuses.includes(status))
        .toSorted((one, other) => readMoment(other) - readMoment(one)),
  );
}

function readMoment({ sys_date_updated: updated = '' }: { readonly sys_date_updated?: string }) {
  return Date.parse(updated) || 0;
}
