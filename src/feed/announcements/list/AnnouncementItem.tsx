import { toLanguageTag } from '#/core/dates/toLanguageTag';
import { appRoutes } from '#/core/routes/appRoutes';
import { useIntl } from '#/i18n/useIntl';
import { ListItem } from '#/ui/lists/ListItem';
import { ANNOUNCEMENT_CATEGORIES } from '../../announcementTables';
import { CardText } from '../../card/CardText';
import { DEFAULT_CATEGORY } from '../announcementForm';
import type { Announcement } from '../records';
import styles from './AnnouncementsList.module.css';

interface AnnouncementItemProps {
  readonly announcement: Announcement;
  readonly isOpen: boolean;
}

/** An entry of the company's announcements. */
export function AnnouncementItem({ announcement, isOpen }: AnnouncementItemProps) {
  const { formatMessage, locale } = useIntl();
  const { id, subject, body, category } = announcement;
  const { element: Icon } = (ANNOUNCEMENT_CATEGORIES[category ?? ''] ??
    ANNOUNCEMENT_CATEGORIES[DEFAULT_CATEGORY])!;
  const time = writeShortEta(announcement, locale);
  return (
    <ListItem
      isAnnouncement
      to={appRoutes.genPath('app.announcements.manage', { announcementID: id })}
      active={isOpen}
      header={subject || `#${id}`}
      description={
        body && (
          <div className={styles.body}>
            <CardText text={body} isTitle />
          </div>
        )
      }
      image={
        <div className={styles.picture}>
          <Icon />
        </div>
      }
      meta={time && formatMessage({ id: 'ui.announcements.eta' }, { time })}
    />
  );
}

/** "03/15 @ 2PM", or as the language writes it; nothing without a time. */
function writeShortEta(
  { eta, has_eta: isShown }: Announcement,
  locale: string,
): string | undefined {
  const date = new Date(eta ?? '');
  if (!isShown || Number.isNaN(date.getTime())) return undefined;
  const tag = toLanguageTag(locale);
  const parts = { month: '2-digit', day: '2-digit' } as const;
  if (!/^en\b/.test(tag)) {
    return date.toLocaleString(tag, { ...parts, hour: 'numeric', minute: '2-digit' });
  }
  const day = date.toLocaleDateString(tag, parts);
  const hour = date.toLocaleTimeString(tag, { hour: 'numeric' });
  return `${day} @ ${hour.replace(/\s(?=[AP]M$)/, '')}`;
}
