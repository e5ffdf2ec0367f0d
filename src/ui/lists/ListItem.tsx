import { memo, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import { Image } from '#/ui/kit/Image';
import { Label } from '#/ui/kit/Label';
import { Boundaries } from '../boundary/Boundaries';
import { ItemFooter, type ItemFooterProps } from './ItemFooter';
import { ItemTarget, type ItemTargetProps } from './ItemTarget';
import styles from './ListItem.module.css';

export interface ListItemProps extends ItemFooterProps, Omit<ItemTargetProps, 'children'> {
  /** The title. It carries the link or the press of the whole entry, as `name` does where there is no header. */
  readonly header?: ReactNode;
  readonly name?: ReactNode;
  readonly content?: ReactNode;
  readonly email?: ReactNode;
  readonly description?: ReactNode;
  /** A picture's address, or an element such as a `UserAvatar`. */
  readonly image?: ReactNode;
  /** Stands on the lower corner of the picture. */
  readonly imageIcon?: ReactNode;
  /** Draws the address as a round picture. */
  readonly isAvatar?: boolean;
  /** Stands on the upper corner of the picture. */
  readonly unreadCount?: number;
  /** Stands right of the title: a time, a menu. */
  readonly headerAction?: ReactNode;
  /** Stands right behind the name. */
  readonly newHireIcon?: ReactNode;
  /** A strip above the entry. */
  readonly attachedHeader?: ReactNode;
  readonly ribbon?: ReactNode;
  /** A control that selects the entry. */
  readonly selectable?: ReactNode;
  /** Marks the first entry while none is active. */
  readonly activeEmpty?: boolean;
  readonly isUnread?: boolean;
  readonly isGreyedOut?: boolean;
  /** Draws bars where the words will stand. */
  readonly isLoading?: boolean;
  readonly isAnnouncement?: boolean;
  readonly isCard?: boolean;
  readonly isCartItem?: boolean;
  readonly isSearchResult?: boolean;
  readonly className?: string;
}

/**
 * An entry of a `List`: a person, a product, a conversation, a find. With `to` or `onClick` all of it can be pressed,
 * and still hold buttons of its own.
 *
 * `<ListItem image={<UserAvatar userId={12} />} header="Ada Okafor" description="See you!" isUnread to={path} />`
 */
export const ListItem = memo(function ListItem(props: ListItemProps) {
  const { active, activeEmpty, isAnnouncement, isCard, isGreyedOut, isLoading, disabled } = props;
  const isLink = active !== undefined || (props.to !== undefined && !isLoading);
  return (
    <li
      className={classNames(
        'item',
        styles.item,
        active && 'active',
        activeEmpty && !active && 'active-empty',
        isAnnouncement && 'announcement',
        (isCard || isAnnouncement) && 'card',
        props.isCartItem && 'cart-item',
        disabled && 'disabled',
        isGreyedOut && styles.greyedOut,
        isLink && 'link',
        isLoading && 'loading',
        props.isSearchResult && 'search',
        props.selectable != null && 'selectable',
        props.isUnread && 'unread',
        props.className,
      )}
      aria-busy={isLoading || undefined}
    >
      <Boundaries resetKey={props}>
        <ItemBody {...props} />
      </Boundaries>
    </li>
  );
});

function ItemBody(props: ListItemProps) {
  const { attachedHeader, image, isSelected, ribbon, selectable } = props;
  return (
    <>
      {attachedHeader != null && (
        <div className="attached-header">
          <div className="text">{attachedHeader}</div>
        </div>
      )}
      {ribbon != null && (
        <Label ribbon size="small">
          {ribbon}
        </Label>
      )}
      <div className={styles.row}>
        {selectable != null && <div className="select-action">{selectable}</div>}
        {image != null && <ItemPicture {...props} />}
        <ItemWords {...props} />
        {isSelected && <Icon name="check" size="large" className={styles.check} />}
      </div>
      <ItemFooter {...props} />
    </>
  );
}

function ItemPicture(props: ListItemProps) {
  const { image, imageIcon, isAvatar, isLoading, unreadCount = 0 } = props;
  const { formatMessage } = useIntl();
  const isAddress = typeof image === 'string';
  return (
    <div className="image-container">
      {isAddress && isLoading && (
        <div className={classNames(styles.blank, isAvatar && styles.round)} />
      )}
      {isAddress && !isLoading && <Image src={image} alt="" circular={isAvatar} />}
      {!isAddress && image}
      {imageIcon}
      {unreadCount !== 0 && (
        <Label floating tone="negative">
          {unreadCount}
          <span className="only-heard">{formatMessage({ id: 'ui.list.unread' })}</span>
        </Label>
      )}
    </div>
  );
}

function ItemWords(props: ListItemProps) {
  const { header, name, newHireIcon, content, email, description } = props;
  const title = header ?? name;
  return (
    <div className={styles.words}>
      {title != null && <ItemTitle {...props}>{title}</ItemTitle>}
      {header != null && name != null && (
        <div className={styles.name}>
          {name}
          {newHireIcon}
        </div>
      )}
      {content != null && (
        <div className={styles.content}>
          {title == null ? <ItemTarget {...props}>{content}</ItemTarget> : content}
        </div>
      )}
      {email != null && <div className={styles.content}>{email}</div>}
      {description != null && <div className={styles.description}>{description}</div>}
    </div>
  );
}

function ItemTitle(props: ListItemProps & { readonly children: ReactNode }) {
  const { header, newHireIcon, isUnread, headerAction } = props;
  const { formatMessage } = useIntl();
  return (
    <div className={styles.title}>
      <ItemTarget {...props} />
      {header == null && newHireIcon}
      {isUnread && (
        <span className={styles.dot}>
          <span className="only-heard">{formatMessage({ id: 'ui.list.unread' })}</span>
        </span>
      )}
      {headerAction != null && <div className="top-action">{headerAction}</div>}
    </div>
  );
}
