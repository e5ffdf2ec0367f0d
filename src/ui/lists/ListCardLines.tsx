/*
 * Lays out the words and pictures of a card from whichever properties are given, leaving out rows
 * that would have nothing in them. `children` replace the title, picture and foot rows together,
 * while the eta line depends on neither and can stand below them. The picture, with its count of
 * unread things, is drawn by a helper that gets the same properties.
 */
import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import type { IconName } from '#/ui/kit/icons';
import { Image } from '#/ui/kit/Image';
import styles from './ListCard.module.css';

export interface ListCardLinesProps {
  /**
   * An `icon` has no row of its own: with neither a header nor a menu it isn't drawn.
   */
  readonly header?: ReactNode;
  /** Stands before the header. */
  readonly icon?: IconName;
  /** A picture's address, or an element such as a `UserAvatar`. */
  readonly image?: ReactNode;
  /**
   * Null and 0 show no badge. It sits on the picture, so without an `image` no count is seen.
   */
  readonly unreadCount?: number | null;
  readonly unreadIcon?: IconName;
  readonly content?: ReactNode;
  /** When an announced trouble should be over. */
  readonly eta?: string | null;
  readonly meta?: ReactNode;
  readonly action?: ReactNode;
  /**
   * Here it only lets `eta` appear; an `eta` without it is ignored.
   */
  readonly isAnnouncement?: boolean;
  readonly isComplete?: boolean;
  /**
   * Hides the words of `meta` but keeps their row, and the `action` stays.
   */
  readonly isLoading?: boolean;
  /** Stand in the place of header, image, content, meta and action. */
  readonly children?: ReactNode;
}

/** What stands on a card: a title line, a picture with words, and a note with a button. */
export function ListCardLines(props: ListCardLinesProps & { readonly hasMenu: boolean }) {
  const { header, icon, image, content, eta, meta, action, children, isLoading } = props;
  const { formatMessage } = useIntl();
  // Compared with null, as the other parts are, so a 0 given as content still gets its row.
  const hasImage = image != null;
  return (
    <div className={classNames(styles.lines, props.isComplete && styles.complete)}>
      {children}
      {children == null && (header != null || props.hasMenu) && (
        <div
          className={classNames(styles.header, props.hasMenu && styles.beforeToggle)}
          data-component="ListCardHeader"
        >
          {icon && <Icon name={icon} />}
          <div>{header}</div>
        </div>
      )}
      {children == null && (hasImage || content != null) && (
        <div className={styles.row}>
          {hasImage && <CardImage {...props} />}
          <div className={styles.content} data-component="ListCardContent">
            {content}
          </div>
        </div>
      )}
      {props.isAnnouncement && eta != null && (
        <p className={styles.eta} data-component="ListCardETA">
          {formatMessage({ id: 'ui.feed.eta' }, { time: eta })}
        </p>
      )}
      {children == null && (meta != null || action != null) && (
        <div className={classNames(styles.row, styles.foot)}>
          <div className={styles.meta} data-component="ListCardMeta">
            {!isLoading && meta}
          </div>
          <div className={styles.action} data-component="ListCardAction">
            {action}
          </div>
        </div>
      )}
    </div>
  );
}

/**
 * An address becomes an `Image` with an empty `alt`, an element is drawn as it is. `Boolean`
 * matters for the count: React would print the 0 of a bare `unreadCount &&`.
 */
function CardImage({ image, unreadCount, unreadIcon = 'chat' }: ListCardLinesProps) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.image} data-component="ListCardImage">
      {typeof image === 'string' ? <Image src={image} alt="" fluid rounded /> : image}
      {Boolean(unreadCount) && (
        <span className={styles.unread} data-component="ListCardUnread">
          <Icon name={unreadIcon} />
          {unreadCount}
          <span className="only-heard">{formatMessage({ id: 'ui.list.unread' })}</span>
        </span>
      )}
    </div>
  );
}
